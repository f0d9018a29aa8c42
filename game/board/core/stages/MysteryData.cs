namespace Velvet.BoardCore;

/// <summary>How likely each outcome of a mystery piece is: one row a <see cref="MysterySettingType"/>, one weight a <see cref="MysteryItemType"/>.</summary>
public sealed class MysteryData
{
    /// <summary>Outcomes that are pieces and leave no panel behind, the only ones on a belt.</summary>
    public static readonly MysteryItemType[] OnlyItems =
    [
        MysteryItemType.Normal, MysteryItemType.Line, MysteryItemType.Bomb, MysteryItemType.XLine, MysteryItemType.Rainbow,
        MysteryItemType.JellyBear, MysteryItemType.Spiral, MysteryItemType.TimeBomb, MysteryItemType.Chameleon,
    ];

    public List<int[]> List_Prob = [.. Enumerable.Range(0, 10).Select(static _ => new int[(int)MysteryItemType.Last])];

    [LeftOut] public int[] total = [];
    [LeftOut] public int[] totalonlyItem = [];

    public void InitTotal()
    {
        total = [.. List_Prob.Select(static row => row.Sum())];
        totalonlyItem = [.. List_Prob.Select(static row => OnlyItems.Sum(item => row[(int)item]))];
    }
}
