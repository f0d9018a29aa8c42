namespace Velvet.Players;

/// <summary>A film that shows something new of a level. It is skipped once the player is past a main level.</summary>
public sealed record LevelVideoTutorialItem(
    int id, string videoPath, int mainUnlockLevel, [property: NamesText] string descriptionKey, float videoForceShowTime);

/// <summary>The films of the levels that have one.</summary>
public sealed class LevelVideoTutorialConfig : Singleton<LevelVideoTutorialConfig>
{
    private readonly Dictionary<int, LevelVideoTutorialItem> items = [];

    public static LevelVideoTutorialConfig Current => Instance;

    public void Init()
    {
        items.Clear();
        ConfigTable.Read("LevelVideoTutorial", "LevelVideoTutorialConfig::Init: Config", (_, row) =>
        {
            var cells = row.dict ?? throw new KeyNotFoundException("it has no cells");
            items.Add(cells["LevelId"]!.i, new(
                items.Count,
                cells["ObstacleVideoPath"]!.s.ToLowerInvariant(),
                cells["MainUnlockLevel"]!.i,
                cells["DescriptionKey"]!.s,
                cells["ForceShowTime"]!.f));
        });
    }

    public LevelVideoTutorialItem? GetItem(int level) => items.GetValueOrDefault(level);
}
