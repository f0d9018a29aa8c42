using Velvet.Assets;

namespace Velvet.HomeMap;

/// <summary>A room of the house, or a part of the island.</summary>
public sealed class AreaItem
{
    private const string NeverOpen = "PendingEditing";

    public required string id;

    /// <summary>The area opens when this task is offered; an empty one opens it from the start.</summary>
    public string activeTask = "";
    public int order;
    public List<string> finishTasks = [];

    /// <summary>Whom one gets to know here.</summary>
    public List<string> charactors = [];

    /// <summary>The name of the map that it lies on.</summary>
    public string MapType = "";

    /// <summary>The place among all areas.</summary>
    public int listIndex;

    private static string Folder => GameConfig.IsLowMemoryDevice() ? "Assets/Art/AbResources/ZelEnv/Areas_s/" : "Assets/Art/AbResources/ZelEnv/Areas/";

    public static string GetAreaName([NamesText("Name.")] string areaId) => Texts.Of("Name." + areaId);

    public string LockResourceName() => id + "Lock";
    public string UnlockResourceName() => id + "Prefab";
    public string LockResourcePath() => Folder + LockResourceName();
    public string UnlockResourcePath() => $"{UnlockResourceFolder}/{UnlockResourceName()}";

    /// <summary>Where the looks of its things lie.</summary>
    internal string UnlockResourceFolder => Folder + UnlockResourceName();

    /// <summary>The bundles of its icons, scenes and people.</summary>
    public IReadOnlyList<string> UnLockOtherResourceAbNames() => RoomAbInfo.roomAbs.GetValueOrDefault(id, []);

    /// <summary>Always false: everything comes with the game.</summary>
    public bool HasUnlockMissingAsset() => AssetBundleManager.HasMissingAssets(true, [UnlockResourcePath(), .. UnLockOtherResourceAbNames()]);

    public bool IsActive(UserModel user) =>
        activeTask != NeverOpen && (activeTask.Length == 0 || user.GetTaskInfo(activeTask).Status != TaskStatus.Unactive);

    public bool IsFinished(UserModel user) =>
        activeTask.Length == 0 || finishTasks.TrueForAll(task => user.GetTaskInfo(task).Status == TaskStatus.Finish);

    public override string ToString() =>
        $"[AreaItem] ToString id = {id}, activeTask = {activeTask}, finishTasks.Count = {finishTasks.Count}, order = {order}, listIndex = {listIndex}";
}
