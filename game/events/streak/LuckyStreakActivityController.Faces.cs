using System.Collections;
using System.Runtime.CompilerServices;
using Velvet.Home;
using Velvet.HomeMap;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Where the lucky streak shows itself: on the maps, on Play, in the start box, and with a scene at its beginning and its end.</summary>
public sealed partial class LuckyStreakActivityController
{
    private const float DriveTime = 1.6f, GoTime = 1.4f, ReadTime = 3.4f;

    /// <summary>So far beside the screen nobody sees the team.</summary>
    private const float Away = 1300;
    private const float TeamSize = 1.2f;

    /// <summary>None while there is no lucky streak.</summary>
    public static LuckyStreakActivityController? Current =>
        ActivityManager.Instance?.GetController(ActivityType.DailyEvent_LuckyStreak) as LuckyStreakActivityController;

    /// <summary>The carriage stands on the map. It comes with the opening, and leaves with the end.</summary>
    public bool IsCarOnMap => progress is { isOpenCutsceneFinished: true, isCloseCutsceneFinished: false } && !IsPlayingCutScene;

    /// <summary>Only the house's board counts.</summary>
    [ModuleInitializer]
    internal static void TellStakes() =>
        LevelStakes.Add("events/icon-streak", static () => Current is { OutlastsLevel: true } streak && streak.GetIsShowAwardsInLevel()
            && GameManager_N.Instance?.CurrLevelStatus is { } level && LevelOrder.At(level.Level).Board is LevelBoard.Grid ? streak.GetStreakCount(isPlayingLevel: true) : 0);

    [ModuleInitializer]
    internal static void Register() => ActivityFace.Add(new(ActivityType.DailyEvent_LuckyStreak, "events/icon-streak", IsLeft: false, Place: 0)
    {
        Open = ShowMainUI,
        OnPlay = static () => new LuckyStreakActivityLvBtnDeco(),
        OnGround = LuckyStreakCarriage.New,
        InStartBox = static level => Current?.Decorate(level),
        AsksToStay = AskToStay,
        AsksBeforeFirstMove = true,
    });

    public void OnMapCarClicked(LuckyStreakCarriage car)
    {
        if (IsPlayingCutScene || MapScreen.Current is not { IsAtRest: true }) return;
        car.PlayClickAnim();
        if (progress.isClosed) CheckCloseCutscenePlay();
        else ShowMainUI();
    }

    /// <summary>The carriage drives up, and tells what it is for.</summary>
    protected override IEnumerator Opening(SceneObject stage) => Pass(stage, "streak.invite", staysFor: true);

    /// <summary>It leaves as empty as it came.</summary>
    protected override IEnumerator Closing(SceneObject stage) => Pass(stage, "streak.end", staysFor: false);

    private static bool AskToStay(QuitRequest request)
    {
        if (Current is not { OutlastsLevel: true } streak || !streak.GetIsShowAwardsInLevel()) return false;
        PopupPanelManager.Show<LuckyStreakPomptAddFive>(request);
        return true;
    }

    private static void ShowMainUI() => PopupPanelManager.Show<LuckyStreakActivityMainUI>();

    private static IEnumerator Pass(SceneObject stage, TextKey words, bool staysFor)
    {
        var team = new StreakTeam("Team", At(-Away, -160, 0, 0), wins: 0) { Rect = { LocalScale = new(TeamSize, TeamSize, 1) } };
        stage.Add(new Veil());
        stage.Add(team);
        var banner = ShowBanner.AddTo(stage, "streak.title", words);
        yield return null;
        yield return team.Drive(new(-170, -160), DriveTime, Ease.OutSine);
        team.Halt();
        banner.Active = true;
        yield return Wait.Seconds(ReadTime);
        if (staysFor) yield break;
        banner.Get<Jump>()!.Leave();
        yield return team.Drive(new(Away, -160), GoTime, Ease.InSine);
    }

    /// <summary>What comes along into the level. A streak that has just ended rolls away once; without any there is nothing to see.</summary>
    private StartDecoration? Decorate(LevelStatus level)
    {
        if (!IsShown || !level.IsMainOrBonusLevel()) return null;
        var wins = progress.streakCount;
        if (wins == 0 && !isLossUnseen) return null;
        if (wins == 0)
        {
            isLossUnseen = false;
            var empty = TeamAbove(0, riderAmong: 0);
            return new()
            {
                KeepsFriends = true,
                Strip = new StreakStrip("Streak", At(0, 0, StreakStrip.Width, StreakStrip.Height), 0, []) { Words = "streak.lost" }.Item,
                Above = new("Streak", At(0, 0, 0, 0)) { empty, new StreakArrival { Team = empty, IsLost = true } },
            };
        }
        var strip = new StreakStrip("Streak", At(0, 0, StreakStrip.Width, StreakStrip.Height), wins, GetAwards(isPlayingLevel: false) ?? [])
        {
            Words = wins == 1 ? "streak.start.one" : ("streak.start", wins),
        };
        var isNew = ShowLevelReward();
        var team = TeamAbove(isNew ? wins - 1 : wins, riderAmong: wins);
        return new()
        {
            Strip = strip.Item,
            Above = new("Streak", At(0, 0, 0, 0))
            {
                new Aura("Light", 0, 240),
                team,
                new StreakArrival { Team = team, Strip = strip, Wins = isNew ? wins : 0 },
                new Badge("Wins", Tint.Orange, At(-190, 146, 100, 94), WordsOf(wins)),
            },
        };
    }

    /// <summary>The first six have words of their own; the others go on in the same way.</summary>
    private static string WordsOf(int wins) => wins <= MAX_STREAK_COUNT ? Texts.Of($"DailyEvent_Streak_Icon_Common{wins}") : $"×{wins}";

    private static StreakTeam TeamAbove(int wins, int riderAmong) => new("Team", At(-190, 49, 0, 0), wins, riderAmong: riderAmong)
    {
        Rect = { LocalScale = new(TeamSize, TeamSize, 1) },
    };
}
