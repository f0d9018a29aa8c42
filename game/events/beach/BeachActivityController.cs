using System.Runtime.CompilerServices;
using JxCore;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>
/// The beach party: three stages of levels on a map of its own. The first move of a level puts a shovel at stake, which a win brings back.
/// Whoever loses the last one begins the stage again, once the shovels have rested.
/// </summary>
public sealed partial class BeachActivityController : ActivityController
{
    /// <summary>Told when the shovels are back.</summary>
    public const string EVT_CHANCE_RECOVERED = "BeachActivityController.EVT_CHANCE_RECOVERED";

    public const string ENTERY_ACTIVITY_MAP = "EnteryBeachActivityMap";
    public const string LEAVE_ACTIVITY_MAP = "LeaveBeachActivityMap";
    public const string ENERGY_COUNT_PROP_KEY = "BeachActivity.energyCount";
    public const string ENERGY_RECOVER_SEC_PROP_KEY = "BeachActivity.energyRrecoverSec";

    public const int PERIOD_AMOUNT = 3;
    public const int MAX_ENERGY_COUNT = 3;

    private const ActivityType Type = ActivityType.Summer_Event_A;

    private static readonly string[] Bundles =
    [
        "beachpartyevent.ab", "beachpartyprefab.ab", "env_beachparty_default.ab", "c10_model.ab", "c16_model.ab", "cottoncandy.mp4", "redcarpet.mp4", "umbrella.mp4",
    ];

    private static readonly TimedPart<BeachActivityUserModel> Rest = new(nameof(BeachActivityUserModel.energyRecoverStartTime))
    {
        Kind = TimeKind.Duration,
        Own = static progress => progress.restTime,
        Time = static progress => progress.energyRecoverStartTime > 0 ? new(progress.energyRecoverStartTime, progress.energyRecoverStartTime + Tables.energyRecoverSec) : default,
    };

    private readonly BeachActivityUserModel progress = new();
    private bool isListening;

    /// <summary>Wins and shovels as they stood when the level of the beach began; none outside of such a level.</summary>
    private (int Wins, int Energy)? beforeLevel;
    private LevelResult lastLevel;
    private bool needShowLevelRewardUI;

    private enum LevelResult
    {
        None,
        Left,
        Won,

        /// <summary>Begun, and lost unless it ends otherwise.</summary>
        Started,
    }

    /// <summary>The one that runs; none while there is no party.</summary>
    public static BeachActivityController? Current => ActivityManager.Instance?.GetController(Type) as BeachActivityController;

    public BeachActivityUserModel Progress => progress;

    /// <summary>The party is over behind the level that is played for it. A win that still brings a chest is worth as much as ever.</summary>
    public static bool IsOverBehindLevel => IsInBeachLevel && Current is not ({ OutlastsLevel: true } or { IsForChest: true });

    public override bool HasLvBtnDeco => false;
    public override bool IsResReady => base.IsResReady && BeachActivityConfig.Current.IsReady;

    private static BeachActivityConfig Tables => BeachActivityConfig.Current;
    private static bool IsInBeachLevel => GameManager_N.Instance?.CurrLevelStatus?.IsBeachActivityLevel() == true;

    public override IReadOnlyList<string> GetABNames() => Bundles;
    public override ActivityType GetActivityType() => Type;
    public override ActivityUserModel GetUserModel() => progress;

    public override void Init()
    {
        if (isListening) return;
        isListening = true;
        EventManager.RegisterEvent(VariableLevelCollider.TouchedEvent, OnSandCastleClicked);
        EventManager.RegisterEvent(ENTERY_ACTIVITY_MAP, GoToBeach);
        EventManager.RegisterEvent(LEAVE_ACTIVITY_MAP, LeaveBeach);
    }

    public override void SetUserModelData(JxJSONObject? data, long serverTime)
    {
        base.SetUserModelData(data, serverTime);
        CheckReissueAwards();
        FollowLevel();
    }

    public override bool GetIsShowAwardsInLevel() =>
        GetActivityStatusInLevel() == ActivityStatus.Started && progress.isOpenCutsceneFinished && IsResReady && IsInBeachLevel;

    public override bool GetIsCanShowMapEntry() =>
        GetActivityStatus() is ActivityStatus.Started or ActivityStatus.Completed && progress.isOpenCutsceneFinished && IsResReady;

    /// <summary>Shovels now, or those with which the level was entered.</summary>
    public int GetCurEnergy(bool isPlayingLevel) => isPlayingLevel ? beforeLevel?.Energy ?? -1 : progress.energyLeft;

    /// <summary>The level is played with the last shovel: losing it begins a stage anew in which something was found.</summary>
    public bool HasFindsAtStake => beforeLevel is { Wins: > 0, Energy: 1 };

    /// <summary>Winning the level that is played wins its stage.</summary>
    private bool IsForChest => beforeLevel is { Wins: var wins } && wins + 1 == Tables.GetLevels(progress.period).Count;

    /// <summary>Seconds until the shovels are back.</summary>
    public int RecoverSeconds => Rest.Left(progress);

    public override void OnLevelStart()
    {
        CheckReissueAwards();
        beforeLevel = null;
        // The box in front of the level lets nobody in without a shovel.
        if (!IsInBeachLevel || progress.energyLeft < 1) return;
        beforeLevel = (progress.winCount, progress.energyLeft);
        progress.lastWinCount = progress.winCount;
        (lastLevel, isLevelResultShown) = (LevelResult.Left, false);
    }

    public override void OnLevelMove()
    {
        if (!IsInBeachLevel || beforeLevel is null) return;
        progress.energyLeft--;
        if (progress.energyLeft == 0)
        {
            progress.winCount = 0;
            Rest.SetAside(progress);
            progress.energyRecoverStartTime = TimeUtil.GetUTCTimestamp(second: true);
        }
        lastLevel = LevelResult.Started;
    }

    public override void OnLevelWin()
    {
        if (!IsInBeachLevel || !GiveBack(out var wins)) return;
        needShowLevelRewardUI = true;
        progress.winCount = wins + 1;
        lastLevel = LevelResult.Won;
        if (progress.winCount == Tables.GetLevels(progress.period).Count) WinStage();
        FollowLevel();
    }

    public override void OnLevelLeaveWithoutMove() => beforeLevel = null;

    public override void OnLevelGivenBack()
    {
        if (!IsInBeachLevel || !GiveBack(out var wins)) return;
        progress.winCount = wins;
        lastLevel = LevelResult.Left;
    }

    /// <summary>The places that are dug before the beach has shown how the last level ended.</summary>
    public int WinsToShow => isLevelResultShown || progress.isCompleted && lastLevel != LevelResult.Won ? progress.winCount : lastLevel switch
    {
        LevelResult.Won => progress.winCount - 1,
        LevelResult.Started when progress.energyLeft == 0 => progress.lastWinCount,
        _ => progress.winCount,
    };

    /// <summary>True once after a win.</summary>
    public override bool ShowLevelReward()
    {
        var isNeeded = needShowLevelRewardUI;
        needShowLevelRewardUI = false;
        return isNeeded;
    }

    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();
        // Whoever is there already, or comes from there, needs no invitation.
        if (UserModel.Current?.CurrentMap == MapType.BeachParty) canAutoShowMainUI = false;
        FollowLevel();
    }

    /// <summary>Also lets the shovels come back.</summary>
    public override bool Refresh(float delta)
    {
        if (!base.Refresh(delta)) return false;
        if (progress.energyLeft > 0 || progress.energyRecoverStartTime < 1) return true;
        if (RecoverSeconds > 0) ModelBinder.OnPropChanged(ENERGY_RECOVER_SEC_PROP_KEY, RecoverSeconds);
        else
        {
            Refill();
            EventManager.ExecuteEvent(EVT_CHANCE_RECOVERED);
        }
        return true;
    }

    /// <summary>All shovels are there again.</summary>
    public void Refill()
    {
        progress.energyRecoverStartTime = 0;
        progress.energyLeft = MAX_ENERGY_COUNT;
    }

    [ModuleInitializer]
    internal static void Register() => MapDues.Add("shovels", WakeShovels);

    /// <summary>Coins have woken the shovels of a run. At a start that run is not there yet, only its record.</summary>
    public static void WakeShovels(UserModel user, string run)
    {
        if (Current is { } party && $"{party.GetConfig().Id}" == run) party.Refill();
        else if (user.GetDataModel<ActivityUserDataModel>()?.GetActivityData(run) is { } record) record["energyLeft"] = MAX_ENERGY_COUNT;
    }

    /// <summary>The level that comes next. Behind the last one it stays the last one.</summary>
    public override int GetLevelId()
    {
        var (levels, next) = (Tables.GetLevels(progress.period), progress.winCount);
        if (next < levels.Count) return levels[next];
        return progress.period == PERIOD_AMOUNT - 1 ? levels[^1] : Tables.GetLevels(progress.period + 1)[0];
    }

    /// <summary>Stages that are won, each with its flag on the castle.</summary>
    public int Flags => progress.isCompleted ? PERIOD_AMOUNT : progress.period;

    /// <summary>Levels won in all stages.</summary>
    public int GetTotalWinCount() => progress.winCount + Enumerable.Range(0, progress.period).Sum(static stage => Tables.GetLevels(stage).Count);

    /// <summary>A level's place as players read it, such as "2-1".</summary>
    public static string NameOfLevel(int level)
    {
        for (var stage = 0; stage < PERIOD_AMOUNT; stage++)
            if (Tables.GetLevels(stage).IndexOf(level) is >= 0 and var place) return $"{stage + 1}-{place + 1}";
        return "";
    }

    public override void Close(bool byServer)
    {
        base.Close(byServer);
        StopListening();
        foreach (var panel in new PopupPanel?[]
        {
            BeachActivityBuyEnergyUI.instance,
            BeachActivityIntroUI.instance,
            BeachActivityMainUI.instance,
            BeachActivityStatusUI.instance,
        })
            if (panel is { Owner.Active: true }) panel.Close();
    }

    public override void Kill()
    {
        base.Kill();
        StopListening();
    }

    public override void OnUserLogin()
    {
        if (UserModel.Current?.CurrentMap != MapType.BeachParty) canAutoShowMainUI = true;
    }

    public override void OnPrepareQuitGame()
    {
        if (UserModel.Current?.CurrentMap == MapType.BeachParty) CheckReissueAwards();
    }

    /// <summary>The shovel at stake comes back, with its wins. False when none was at stake.</summary>
    private bool GiveBack(out int wins)
    {
        wins = beforeLevel?.Wins ?? 0;
        if (beforeLevel is not { } before) return false;
        // The others may have come back while the level was played.
        progress.energyLeft = Math.Max(progress.energyLeft, before.Energy);
        beforeLevel = null;
        return true;
    }

    /// <summary>The record of the beach's levels names the present one, and keeps its attempts.</summary>
    private void FollowLevel()
    {
        if (!IsResReady || GetActivityStatus() != ActivityStatus.Started || ActivityManager.Instance is not { } activities) return;
        if (activities.GetLevelStatus(GetLevelId()) is null) activities.AddLevelStatus(LevelGroupType.BeachActivity, GetLevelId());
    }

    private void StopListening()
    {
        if (!isListening) return;
        isListening = false;
        EventManager.UnregisterEvent(VariableLevelCollider.TouchedEvent, OnSandCastleClicked);
        EventManager.UnregisterEvent(ENTERY_ACTIVITY_MAP, GoToBeach);
        EventManager.UnregisterEvent(LEAVE_ACTIVITY_MAP, LeaveBeach);
    }

    private void OnSandCastleClicked()
    {
        if (GetActivityStatus() is ActivityStatus.Started or ActivityStatus.Completed) PopupPanelManager.Show<BeachActivityStatusUI>();
    }

    private static void GoToBeach() => MapScreen.Current?.TravelTo(MapType.BeachParty);
    private void LeaveBeach() => CheckReissueAwards();
}
