using MySkel;

namespace Velvet.HomeMap;

/// <summary>Something that stands on the map, as the table has it.</summary>
public sealed class MapObjectItem
{
    private readonly Dictionary<int, string> skinPaths = [];
    private readonly Dictionary<int, string> skelPaths = [];

    public required string id;

    /// <summary>It is there only while somebody has switched it on.</summary>
    public bool special;

    /// <summary>How many want it switched on now.</summary>
    public int specialActiveCount;

    /// <summary>The stages of its build: all tasks of a group make one.</summary>
    public List<List<string>> activeTasks = [];

    /// <summary>It is shown from a task of the first list on until that of the second at the same place.</summary>
    public List<string> showTasks = [];
    public List<string> hideTasks = [];
    public string areaId = "";

    /// <summary>Whose looks it has; empty for what has none to choose.</summary>
    public string skinId = "";
    [Names<Animation>] public string clickAnim = "";
    public string clickPointId = "";
    [Names<SoundClip>] public string clickSound = "";
    [Names<Animation>] public string skinAnim = "";
    public bool isNoumenonObj;

    private bool IsSwitchedOff => special && specialActiveCount < 1;

    /// <summary>Every stage is built.</summary>
    public bool IsActive(UserModel user) => !IsSwitchedOff && activeTasks.TrueForAll(group => group.TrueForAll(task => IsFinished(user, task)));

    public bool IsShow(UserModel user) => !IsSwitchedOff && user.IsActive(showTasks, hideTasks);

    /// <summary>What to show: minus the number of stages that are still to be built, then the look that the player has chosen, or the first.</summary>
    public int Skin(UserModel? user)
    {
        if (user is null) return -activeTasks.Count;
        var built = activeTasks.FindIndex(group => group.Exists(task => task.Length > 0 && !IsFinished(user, task)));
        if (built >= 0) return built - activeTasks.Count;
        if (skinId.Length == 0) return 0;
        var chosen = user.GetSkinStatus(skinId).CurrSkin;
        return chosen is < 0 or int.MaxValue ? 0 : chosen;
    }

    /// <summary>The template of a look.</summary>
    public string SkinPath(int index) => Known(skinPaths, index, "");

    /// <summary>The template of a look that moves.</summary>
    public string SkinSkelPath(int index) => Known(skelPaths, index, "_skel");

    public string CharactorSkinPath(int skinIndex) => $"Assets/Art/AbResources/ZelEnv/CharactorSkins/{id}_{skinIndex}";

    public override string ToString() =>
        $"[MapObjectItem] ToString id = {id}, activeTask = {activeTasks.Count}, clickSound = {clickSound}, clickAnim = {clickAnim}, clickPointId = {clickPointId}, "
        + $"clickPointId = {skinId}, skinAnim = {skinAnim}, areaId = {areaId}, special = {special}, specialActiveCount = {specialActiveCount}";

    private static bool IsFinished(UserModel user, string task) => task.Length > 0 && user.GetTaskInfo(task).Status == TaskStatus.Finish;

    private string Known(Dictionary<int, string> paths, int index, string ending)
    {
        if (paths.TryGetValue(index, out var known)) return known;
        if (AreaConfig.Current.GetItem(areaId) is not { } area)
        {
            JxDebug.LogError($"[MapObjectItem] {id} stands in no area: {areaId}");
            return "";
        }
        return paths[index] = $"{area.UnlockResourceFolder}/{id}_{index}{ending}";
    }
}
