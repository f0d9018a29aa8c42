using System.Runtime.CompilerServices;
using JxCore;
using Velvet.Home;
using Velvet.HomeMap;
using Velvet.Popups;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>Keeps one controller for each kind of activity that runs, and tells all of them what happens.</summary>
public sealed partial class ActivityManager : Singleton_N<ActivityManager>, IOrderAction
{
    public const string EVT_ACTIVITY_START_CUTSCENE_FINISH = "ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH";
    public const string EVT_ACTIVITY_START = "ActivityManager.EVT_ACTIVITY_START";
    public const string EVT_ACTIVITY_CLOSE = "ActivityManager.EVT_ACTIVITY_CLOSE";

    private bool isNoBlockAutoShowTriggered;

    /// <summary>How the controller of each kind is made. The calendar passes over a kind that is not here.</summary>
    public Dictionary<ActivityType, Func<IActivityController>> Kinds { get; } = new()
    {
        [ActivityType.DailyEvent_LuckyStreak] = static () => new LuckyStreakActivityController(),
        [ActivityType.Summer_Event_A] = static () => new BeachActivityController(),
        [ActivityType.ToyCarEvent] = static () => new ToyCarRacingActivityController(),
    };

    [ModuleInitializer]
    internal static void Register()
    {
        ActivityFace.IsOpen = static type => Instance is { } activities && activities.GetIsResReady(type) && activities.GetIsShowMapEntry(type);
        MapGreetings.Arrived += static () => Instance?.OnEnteredMapScene();
        GameServerStandIn.Runs = static () =>
            UserModel.Current is { } user && ActivityCalendar.RunAt(TimeUtil.GetNow(), run => run.IsOpenTo(user)) is { } run ? [run.SerializeToJson()] : [];
        ActivityFace.IsNewsOnMap = static () => Instance?.HasNews == true;
        Endings.Watch(static () => Instance?.PassOverEnds());
        ActivityFace.TimeLeft = static type => Instance?.GetTimeLeft(type) ?? 0;
    }

    public OrderedDictionary<ActivityType, IActivityController> Controllers { get; } = [];

    public IActivityController? GetController(ActivityType type, bool autoCreate = false)
    {
        if (Controllers.TryGetValue(type, out var activity) || !autoCreate || !Kinds.TryGetValue(type, out var create)) return activity;
        return Controllers[type] = create();
    }

    public T? GetUserModel<T>(ActivityType type) where T : ActivityUserModel => GetController(type)?.GetUserModel<T>();
    public void RemoveController(ActivityType type) => Controllers.Remove(type);

    public ActivityStatus GetActivityStatus(ActivityType type) => GetController(type)?.GetActivityStatus() ?? ActivityStatus.Closed;

    /// <summary>False for an activity that does not run.</summary>
    public bool GetIsShowAwardsInLevel(ActivityType type) => GetController(type)?.GetIsShowAwardsInLevel() == true;

    /// <summary>Its card is to be seen on the maps.</summary>
    public bool GetIsShowMapEntry(ActivityType type) => GetController(type)?.GetIsCanShowMapEntry() == true;
    public bool GetIsResReady(ActivityType type) => GetController(type)?.IsResReady == true;

    /// <summary>When its run opens, and when the player has begun it, in seconds of universal time; as late as can be for what does not run.</summary>
    public long GetConfigOpenTime(ActivityType type) => GetController(type)?.GetConfig().OpenTime ?? long.MaxValue;
    public long GetStartTime(ActivityType type) => GetController(type)?.GetUserModel().startTime ?? long.MaxValue;

    /// <summary>Seconds until it ends; none are left of what does not run.</summary>
    public double GetTimeLeft(ActivityType type) => GetController(type)?.GetUserModel().timeLeft ?? 0;

    /// <summary>Only one decorates the play button: the one that began last.</summary>
    public bool GetIsShowLvBtnDeco(ActivityType type) => Controllers.Values
        .Where(static activity => activity.HasLvBtnDeco && activity.GetIsCanShowLvBtnDeco())
        .Where(static activity => activity.GetUserModel().startTime > 0 || activity.GetConfig().OpenTime > 0)
        .OrderByDescending(static activity => activity.GetUserModel().startTime)
        .ThenByDescending(static activity => activity.GetConfig().OpenTime)
        .FirstOrDefault()?.GetActivityType() == type;

    /// <summary>Something waits on the map: a run that begins or has ended, if it would greet the player now, or whatever its card tells of.</summary>
    public bool HasNews =>
        !Homecoming.IsOver
            && Controllers.Values.Any(static activity => activity.GetUserModel() is { isClosed: false, isOpenCutsceneFinished: false } || IsEndUnseen(activity))
            || ActivityFace.All.Any(static face => face.IsShown && face.HasNews());

    public void OnLevelStart() => Tell(static activity => activity.OnLevelStart());
    public void OnLevelMove() => Tell(static activity => activity.OnLevelMove());
    public void OnLevelGivenBack() => Tell(static activity => activity.OnLevelGivenBack());
    public void OnLevelWin() => Tell(static activity => activity.OnLevelWin());
    public void OnLevelComplete() => Tell(static activity => activity.OnLevelComplete());
    public void OnLevelLeaveWithoutMove() => Tell(static activity => activity.OnLevelLeaveWithoutMove());
    public void UpdateActivityLvBtnDecoStatus() => Tell(static activity => activity.UpdateLvBtnDecoStatus());

    public IOrderActionType CurrOrderActionType() => IOrderActionType.Activity;

    public bool Execute()
    {
        var map = UserModel.Current?.CurrentMap ?? MapType.House;
        // A copy, since an end without a scene lets the next run begin at once, which changes the list.
        foreach (var activity in Controllers.Values.ToArray())
            if (activity.IsResReady && activity.CheckMapSceneAutoShow(map)) return true;
        if (isNoBlockAutoShowTriggered) return false;
        isNoBlockAutoShowTriggered = true;
        foreach (var activity in Controllers.Values)
            if (activity.IsResReady) activity.CheckNoBlockMapSceneAutoShow(map);
        return false;
    }

    protected override void OnCreate()
    {
        EventManager.RegisterEvent(LoadSceneUtility.LEVEL_SCENE_WALLPAPER_HIDED, OnEnteredLevelScene);
        EventManager.RegisterEvent(UserModel.ServerOverriderEvent, OnArchivingChanged);
        EventManager.RegisterEvent<UserModel>(UserModel.USER_MODEL_RESET_EVENT, Reset);
        EventManager.RegisterEvent<ActivityType>(EVT_ACTIVITY_START_CUTSCENE_FINISH, UpdateDecorations);
        EventManager.RegisterEvent<ActivityType>(EVT_ACTIVITY_CLOSE, UpdateDecorations);
        EventManager.RegisterEvent(GameManager_N.EVENT_ON_PREPARE_QUIT_GAME, OnPrepareQuitGame);
    }

    protected override void OnFrame()
    {
        foreach (var activity in Controllers.Values) activity.Refresh(Clock.Delta);
        if (Homecoming.IsOver && MapScreen.Current is not null) Tell(static activity => activity.OpenWithoutScene());
    }

    private void UpdateDecorations(ActivityType type) => UpdateActivityLvBtnDecoStatus();
    private void OnPrepareQuitGame() => Tell(static activity => activity.OnPrepareQuitGame());

    private void OnEnteredLevelScene()
    {
        Tell(static activity => activity.OnEnteredLevelScene());
        SerializeToJson();
    }

    private void Tell(Action<IActivityController> what)
    {
        foreach (var activity in Controllers.Values) what(activity);
    }
}
