using Velvet.Assets;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>What all kinds of activities share: their configuration, their beginning and end, and the time between. A kind overrides what it needs.</summary>
public abstract partial class ActivityController : IActivityController
{
    /// <summary>What is left of a run whose time is over while a level is played: it lasts until the end of that level.</summary>
    internal const int LastSecond = 1;

    private readonly ActivityConfig config = new();
    private bool isPaused;

    /// <summary>Part of a second that has passed and is not counted yet.</summary>
    private float uncounted;

    public virtual bool IsResReady => !AssetBundleManager.HasMissingAssets(isBundle: true, GetABNames());
    public virtual bool HasMapEntry => true;
    public virtual bool HasLvBtnDeco => true;

    /// <summary>It goes on behind the level that is played. What helps only there is worth nothing otherwise, and nobody is to pay for it.</summary>
    public bool OutlastsLevel => GetUserModel().timeLeft > LastSecond;

    private static bool IsInLevel => GameManager_N.Instance?.isLevelScene() == true;

    /// <summary>The bundles with what only this kind shows.</summary>
    public virtual IReadOnlyList<string> GetABNames() => [];

    public abstract ActivityType GetActivityType();
    public abstract void Init();
    public abstract ActivityUserModel GetUserModel();

    public ActivityConfig GetConfig() => config;
    public T? GetUserModel<T>() where T : ActivityUserModel => GetUserModel() as T;
    public virtual void SetConfigData(JxJSONObject? data) => config.DeserializeFromJson(data);
    public virtual void SetUserModelData(JxJSONObject? data, long serverTime) => GetUserModel().DeserializeFromJson(data);

    public bool GetIsStartConditionPassed() => UserModel.Current is { } user && config.IsOpenTo(user);

    public virtual ActivityStatus GetActivityStatus() => GetUserModel() switch
    {
        { isClosed: true } => ActivityStatus.Closed,
        { startTime: 0 } => ActivityStatus.Opened,
        { isCompleted: true } => ActivityStatus.Completed,
        { timeLeft: <= 0 } => ActivityStatus.TimeUp,
        _ => ActivityStatus.Started,
    };

    public virtual bool Refresh(float delta)
    {
        var progress = GetUserModel();
        if (progress.isClosed || !IsResReady || progress.startTime <= 0) return false;
        uncounted += delta;
        if (uncounted < 1) return false;
        var passed = (long)uncounted;
        uncounted -= passed;
        progress.lastRefreshTime += passed;
        var now = TimeUtil.GetUTCTimestamp(second: true);
        // The game was closed or asleep.
        if (now - progress.lastRefreshTime is > 1 and var missed)
        {
            progress.lastRefreshTime += missed;
            passed += missed;
        }
        // The clock was ahead and has taken time that is still to come: that is given back. A clock that shows a time before the run is wrong itself.
        else if (now < progress.lastRefreshTime - 1 && now >= progress.startTime)
        {
            (progress.lastRefreshTime, progress.timeLeft) = (now, config.CloseTime - now);
            passed = 0;
        }
        if (isPaused) return false;
        // A level is played to its end with what it began with.
        progress.timeLeft = Math.Max(progress.timeLeft - passed, IsInLevel ? LastSecond : 0);
        if (progress.timeLeft > 0) return true;
        Close(byServer: false);
        return false;
    }

    public virtual void Start() => EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START, GetActivityType());

    public virtual void Close(bool byServer)
    {
        var progress = GetUserModel();
        // Whoever has not seen it open need not see it close.
        End(progress.isCloseCutsceneFinished || !progress.isOpenCutsceneTriggered, progress.hasSentMail, isWithdrawn: byServer);
    }

    public virtual void Kill() => End(isSceneFinished: true, hasSentMail: true, isWithdrawn: true);

    public virtual void Pause() => isPaused = true;
    public virtual void Resume() => isPaused = false;
    public virtual bool IsPaused() => isPaused;

    public virtual void CheckUnlockCharacters()
    {
        if (UserModel.Current?.GetDataModel<CharacterInfoUserModel>() is not { } characters) return;
        characters.UnlockCharactors(config.UnlockCharacters);
        characters.UnlockFunFacts(config.UnlockFunFacts);
    }

    private void End(bool isSceneFinished, bool hasSentMail, bool isWithdrawn)
    {
        var progress = GetUserModel();
        if (progress.isClosed) return;
        (progress.isClosed, progress.timeLeft) = (true, 0);
        (progress.isCloseCutsceneFinished, progress.hasSentMail, progress.isWithdrawn) = (isSceneFinished, hasSentMail, isWithdrawn);
        EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_CLOSE, GetActivityType());
    }
}
