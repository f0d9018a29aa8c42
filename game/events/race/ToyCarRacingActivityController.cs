using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>
/// The race of toy cars: whoever has chosen a car drives on with every red jelly of a level that is won, against four rivals.
/// Presents wait at the roadside, and one at the end for whoever is first.
/// </summary>
public sealed partial class ToyCarRacingActivityController : ActivityController
{
    /// <summary>Told when the player has joined.</summary>
    public const string EVT_PERIOD_CHANGED = "ToyCarRacingActivityController.EVT_PERIOD_CHANGED";

    public const int NPC_COUNT = 4, NPC_GROUP_COUNT = 4;

    private static readonly string[] Bundles = ["dailyeventtoycar.ab", "facebookheadportrait.ab"];

    private readonly ToyCarRacingActivityUserModel progress = new();
    private bool isInited;

    /// <summary>Hearts of the level that count already.</summary>
    private int scoreLastLevel;

    /// <summary>None while there is no race.</summary>
    public static ToyCarRacingActivityController? Current =>
        ActivityManager.Instance?.GetController(ActivityType.ToyCarEvent) as ToyCarRacingActivityController;

    public ToyCarRacingActivityUserModel Progress => progress;

    private bool IsOn => GetActivityStatus() == ActivityStatus.Started && progress.isOpenCutsceneFinished;

    /// <summary>Levels of the other boards have no hearts.</summary>
    private static bool IsInLevelThatCounts => GameManager_N.Instance?.CurrLevelStatus?.IsMainOrBonusLevel() == true;

    /// <summary>What the level that is played has collected so far.</summary>
    public static partial int HeartsOfLevel { get; }

    public override IReadOnlyList<string> GetABNames() => Bundles;
    public override ActivityType GetActivityType() => ActivityType.ToyCarEvent;
    public override ActivityUserModel GetUserModel() => progress;

    public override void Init()
    {
        if (isInited) return;
        isInited = true;
        EventManager.RegisterEvent(EVT_PERIOD_CHANGED, UpdateLvBtnDecoStatus);
    }

    public override void Start()
    {
        base.Start();
        DrawHeads();
    }

    public override void SetConfigData(JxJSONObject? data)
    {
        base.SetConfigData(data);
        if (GetConfig().CloseTime > 0) progress.endTime = GetConfig().CloseTime - 1;
    }

    /// <summary>A new race begins with rivals who remember the last one.</summary>
    public override void SetUserModelData(JxJSONObject? data, long serverTime)
    {
        base.SetUserModelData(data, serverTime);
        // In older games the presents lay farther away.
        progress.UpdatePersonalAwardsLog();
        if (serverTime < 1 || progress.isClosed || progress.startTime > 0) return;
        progress.lastDayPassedLevelCount =
            ActivityManager.Instance?.GetLastCloseUserModel<ToyCarRacingActivityUserModel>(GetActivityType())?.lastDayPassedLevelCount ?? LevelsOnAUsualDay();
    }

    public override bool GetIsShowAwardsInLevel() => IsOn && IsInLevelThatCounts && progress.HasJoined;
    public override bool GetIsCanShowMapEntry() => GetActivityStatus() is ActivityStatus.TimeUp or ActivityStatus.Started && progress.isOpenCutsceneFinished;
    public override bool GetIsCanShowLvBtnDeco() => IsOn && progress.HasJoined;

    /// <summary>Takes a car, once.</summary>
    public bool Join(int carId)
    {
        if (!IsOn || progress.HasJoined || carId < 1) return false;
        (progress.period, progress.carId) = (1, carId);
        EventManager.ExecuteEvent(EVT_PERIOD_CHANGED);
        GameManager_N.Instance?.SaveData();
        return true;
    }

    public override void OnLevelStart()
    {
        scoreLastLevel = 0;
        heartsToFly = 0;
    }

    public override void OnLevelWin()
    {
        if (IsOn && IsInLevelThatCounts) progress.CountPassedLevel(progress.lastRefreshTime);
        TakeHearts();
    }

    public override void OnLevelComplete() => TakeHearts();

    public override void Close(bool byServer)
    {
        if (progress.isClosed) return;
        base.Close(byServer);
        // The game may have been closed since the player was here last.
        progress.lastRefreshTime = Math.Max(progress.lastRefreshTime, TimeUtil.GetUTCTimestamp(second: true));
        progress.RefreshNPCs();
        progress.UpdateTeamAwardLog();
        PayPrizes();
        OnClosed();
    }

    public override void Kill()
    {
        if (progress.isClosed) return;
        base.Kill();
        OnClosed();
    }

    /// <summary>Drives on by some hearts.</summary>
    public void AddScoreAfterLevel(int hearts)
    {
        if (hearts <= 0) return;
        heartsToFly += hearts;
        progress.score += hearts;
        progress.UpdatePersonalAwardsLog();
    }

    /// <summary>How many levels of the house's board the player wins on an average day: three levels in seven are played there.</summary>
    private static int LevelsOnAUsualDay()
    {
        const long Day = 86400;
        if (UserModel.Current is not { } user) return 0;
        var days = Math.Max((TimeUtil.GetUTCTimestamp(second: true) - user.InstallTime) / Day, 1);
        return (int)(PlayerData.GetLevel() * 3L / 7 / days);
    }

    /// <summary>Drives on by the hearts that the level has collected since the last call: the finale of a won level brings more of them.</summary>
    public void TakeHearts()
    {
        if (!GetIsShowAwardsInLevel()) return;
        var hearts = HeartsOfLevel;
        AddScoreAfterLevel(hearts - scoreLastLevel);
        scoreLastLevel = hearts;
    }

    private void OnClosed()
    {
        EventManager.UnregisterEvent(EVT_PERIOD_CHANGED, UpdateLvBtnDecoStatus);
        isInited = false;
    }
}
