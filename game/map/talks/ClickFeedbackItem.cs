namespace Velvet.HomeMap;

/// <summary>How a thing answers when it has been touched so many times.</summary>
public sealed class ClickFeedbackItem
{
    private bool active;

    public required string id;
    public required string objId;
    public bool mutex;
    public HashSet<string> actions = [];

    /// <summary>Numbers of touches. A 0 between two of them stands for all in between, one at the end for all that follow.</summary>
    public List<int> clickCounts = [];
    public List<string> activeTasks = [];
    public List<string> unactiveTasks = [];
    public List<string> cutsceneIds = [];

    /// <summary>Maps by name; none for all.</summary>
    public List<string> unlockMaps = [];

    /// <param name="check">The player's progress may have changed since the last answer.</param>
    public bool IsActive(bool check, UserModel user)
    {
        if (check) active = user.IsActive(activeTasks, unactiveTasks) && (unlockMaps.Count == 0 || unlockMaps.Contains(user.CurrentMap.ToString()));
        return active;
    }

    public bool IsInClickCountArr(int clickCount)
    {
        for (var i = 0; i < clickCounts.Count; i++)
        {
            if (clickCounts[i] == clickCount) return true;
            if (clickCounts[i] != 0 || i == 0 && clickCounts.Count > 1) continue;
            var (from, to) = (i > 0 ? clickCounts[i - 1] : 0, i + 1 < clickCounts.Count ? clickCounts[i + 1] : int.MaxValue);
            if (clickCount > from && clickCount < to) return true;
        }
        return false;
    }

    public string RandomCutsceneId() => cutsceneIds.Count == 0 ? "" : cutsceneIds[RandomSource.Range(0, cutsceneIds.Count)];

    public override string ToString() =>
        $"[ClickFeedbackItem] ToString id = {id}, objId = {objId}, cutsceneId = {cutsceneIds.Count}, activeTasks = {activeTasks.Count}, "
        + $"unactiveTasks = {unactiveTasks.Count}, clickCounts = {clickCounts.Count}, mutex = {mutex}, unlockMaps={unlockMaps.Count}";
}
