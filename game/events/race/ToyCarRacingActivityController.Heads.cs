namespace Velvet.Activities;

/// <summary>Whom the player drives against: neighbours from the hill.</summary>
public sealed partial class ToyCarRacingActivityController
{
    [Names<Sprite>]
    private static readonly string[] Heads =
    [
        "neighbours/anouk", "neighbours/ines", "neighbours/kofi", "neighbours/linh", "neighbours/mila", "neighbours/noor", "neighbours/tomas", "neighbours/yuki",
    ];

    /// <summary>Nobody drives two cars while there are others.</summary>
    private void DrawHeads()
    {
        var left = new List<string>();
        foreach (var rival in progress.npcs)
        {
            if (rival.headPicPath.Length > 0) continue;
            if (left.Count == 0) left.AddRange(Heads);
            rival.headPicPath = left[RandomSource.Range(0, left.Count)];
            left.Remove(rival.headPicPath);
        }
    }
}
