namespace Velvet.HomeMap;

/// <summary>One step of decorating the home, as the table describes it.</summary>
public sealed class TaskItem
{
    public required string id;

    /// <summary>The tasks that have to be finished before.</summary>
    public List<string> activeTaskArr = [];
    public int starCost;
    [Names<Sprite>("Assets/Art/AbResources/ZelUI/TaskIcons/")] public string icon = "";

    /// <summary>Seconds.</summary>
    public int buildTime;

    /// <summary>Finishing the build early costs nothing.</summary>
    public bool buildFree;
    public string sBuildCutsceneId = "";
    public string eBuildCutsceneId = "";

    /// <summary>The first task of the chain that this one belongs to.</summary>
    public string groupHead = "";

    /// <summary>The place in that chain; -1 outside of chains.</summary>
    public int groupIndex = -1;
    public string buildIcon = "";
    public string areaId = "";

    /// <summary>Mails that come when the task is finished.</summary>
    public string[] localMailWhenFinish = [];
    public string[] UnLockCharactors = [];
    public string[] UnlockFunFacts = [];

    public string GetStartBuildCutsceneIdPath() => PathOf(sBuildCutsceneId);
    public string GetEndBuildCutsceneIdPath() => PathOf(eBuildCutsceneId);

    public override string ToString() =>
        $"[TaskItem] ToString id = {id}, starCost = {starCost}, icon = {icon}, buildTime = {buildTime}, groupHead = {groupHead}, groupIndex = {groupIndex}, "
            + $"sBuildCutsceneId = {sBuildCutsceneId}, eBuildCutsceneId = {eBuildCutsceneId}"
            + Each(nameof(activeTaskArr), activeTaskArr) + Each("UnLockCharactor", UnLockCharactors) + Each(nameof(UnlockFunFacts), UnlockFunFacts);

    private static string Each(string name, IEnumerable<string> entries) => string.Concat(entries.Select((entry, i) => $", {name}[{i}] = {entry}"));

    private string PathOf(string cutscene) => $"Assets/Art/AbResources/Cutscence/{areaId}/{cutscene}.prefab";
}
