namespace Velvet.HomeMap;

/// <summary>A place on the map where people stand and do something.</summary>
public sealed class MapPointItem
{
    public required string id;

    /// <summary>The point is there while all tasks of a group are finished, and none of the group at the same place of the next list.</summary>
    public List<List<string>> activeTasks = [];
    public List<List<string>> unactiveTasks = [];
    public int order;
    public bool boss;
    public int type;

    /// <summary>Nobody stands there while somebody stands here.</summary>
    public List<string> mutexPoints = [];
    public List<string> bossStart = [];
    public List<string> bossEnd = [];
    public List<string> CutsceneIds = [];

    /// <summary>What one person does here, and what several do together.</summary>
    public List<string> sActions = [];
    public List<string> mActions = [];
    public int mMaxCount;
    public ActivityType activeActivity;

    public string RandomCutsceneId => CutsceneIds.Count == 0 ? "" : CutsceneIds[RandomSource.Range(0, CutsceneIds.Count)];

    public static string GetRandomAction(List<string>? actions)
    {
        if (actions is not { Count: > 0 }) return "";
        actions.RandomShuffle();
        return actions[0];
    }

    public override string ToString() =>
        $"[MapPointItem] ToString id = {id}, moveId = {mutexPoints.Count}, cutsceneId = {string.Concat(CutsceneIds.Select(static cutscene => cutscene + "|"))}, order = {order}, "
        + $"mMaxCount = {mMaxCount}, activeTasks = {activeTasks}, unactiveTasks = {unactiveTasks}";
}
