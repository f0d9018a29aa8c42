using Velvet.App;
using Velvet.HomeMap;

namespace Velvet.Desktop.Playing;

/// <summary>What the automatic player does with the house on the hill: she goes there when the stars are enough for a task, builds, and comes back.</summary>
internal static class MapHabits
{
    private static readonly Habit[] Go = Read("click Home/House");
    private static readonly Habit[] Build = Read("click Next task/Task");
    private static readonly Habit[] Leave = Read("click Dressing room");

    private static readonly Habit[] Name = Read("text Mila");

    /// <summary>Whatever the map asks for comes first.</summary>
    private static readonly Habit[] Answer = Read(
        "click Skipping/Skip",
        "click RoomCompeleteBox/OK",
        "click TaskUpdateUI/OK",
        "click SkinCustomizePanel/Place",
        "click InputNameBox/OK",
        "click Closeup",
        "click 3.Looks",
        "click 4.Hold");

    public static IEnumerable<Habit> Eager =>
        MapScreen.Current is not { } map ? CanBuild() ? Go : [] : [.. WantsName ? Name : [], .. Answer, .. !map.IsAtRest ? [] : HasEnds(map) || CanBuild() ? Build : Leave];

    private static bool WantsName => World.First<InputNameBox>() is { input: { IsFocused: true, Text: "" } };

    private static UserModel? User => GameManager_N.Instance?.User;

    private static bool HasEnds(MapScreen map) => User is { } user && user.EndedBuilds.Exists(map.CanShowEnd);

    private static bool CanBuild() =>
        PlayerData.GetLevel() >= HomeScene.FirstLevelOfMap && User is { } user
            && user.GetTasks(TaskStatus.Active).Exists(id => IsPayable(user, TaskConfig.Current.GetItem(id)!));

    private static bool IsPayable(UserModel user, TaskItem task) => Builders.CanPay(user, task) && (task.buildTime == 0 || !Builders.AreBusy(user));

    private static Habit[] Read(params string[] acts) => [.. acts.Select(static act => new Habit(act))];
}
