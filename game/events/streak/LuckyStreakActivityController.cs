/*
 * Carries the streak through a level and turns its length into free pieces. OnLevelStart keeps a
 * copy of the saved count, the first move clears the saved one, and a win or a level given back
 * rebuilds it from the copy. The level callbacks do nothing unless CountsLevel holds. Two flags
 * remember a win or a loss until Decorate has shown it in the start box.
 */
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>Whoever wins levels in a row begins the next one with free pieces. The first move of a level puts the streak at stake, and leaving it ends the streak.</summary>
public sealed partial class LuckyStreakActivityController : ActivityController
{
    /// <summary>
    /// Also the last index of Awards, so the two must change together. The count itself goes on: a
    /// streak of 9 still gets the pieces of 6.
    /// </summary>
    public const int MAX_STREAK_COUNT = 6;

    /// <summary>By the length of the streak.</summary>
    private static readonly SystemAwardItem[][] Awards =
    [
        [],
        [Piece(AutoStartPropType.Square, 1)],
        [Piece(AutoStartPropType.Square, 1), Piece(AutoStartPropType.Line, 1)],
        [Piece(AutoStartPropType.Square, 1), Piece(AutoStartPropType.Line, 1), Piece(AutoStartPropType.ColorBomb, 1)],
        [Piece(AutoStartPropType.Square, 2), Piece(AutoStartPropType.Line, 1), Piece(AutoStartPropType.ColorBomb, 1)],
        [Piece(AutoStartPropType.Square, 2), Piece(AutoStartPropType.Line, 2), Piece(AutoStartPropType.ColorBomb, 1)],
        [Piece(AutoStartPropType.Square, 2), Piece(AutoStartPropType.Line, 2), Piece(AutoStartPropType.ColorBomb, 2)],
    ];

    private static readonly string[] Bundles = ["dailyeventluckystreak.ab"];

    private readonly LuckyStreakActivityUserModel progress = new();
    /// <summary>
    /// The streak with which the level began; -1 until one has begun, for which GetAwards gives
    /// null.
    /// </summary>
    private int streakCountBeforeLevel = -1;
    private bool needShowLevelRewardUI;

    /// <summary>A streak has ended, and nobody has seen the carriage roll away.</summary>
    private bool isLossUnseen;

    private bool IsShown => GetActivityStatus() == ActivityStatus.Started && progress.isOpenCutsceneFinished && IsResReady;
    private bool CountsLevel => IsShown && GameManager_N.Instance?.CurrLevelStatus?.IsMainOrBonusLevel() == true;

    public override IReadOnlyList<string> GetABNames() => Bundles;
    public override ActivityType GetActivityType() => ActivityType.DailyEvent_LuckyStreak;
    public override void Init() { }
    public override ActivityUserModel GetUserModel() => progress;

    /// <summary>
    /// Asks the copy, since the saved count is already 0 after the first move.
    /// </summary>
    public override bool GetIsShowAwardsInLevel() => CountsLevel && streakCountBeforeLevel > 0;
    public override bool GetIsCanShowMapEntry() => IsShown;
    public override bool GetIsCanShowLvBtnDeco() => IsShown && progress.streakCount > 0;

    public int GetStreakCount(bool isPlayingLevel) => isPlayingLevel ? streakCountBeforeLevel : progress.streakCount;

    /// <summary>The pieces for a level; none before any level has begun.</summary>
    public IReadOnlyList<SystemAwardItem>? GetAwards(bool isPlayingLevel) =>
        GetStreakCount(isPlayingLevel) is >= 0 and var streak ? Awards[Math.Min(streak, MAX_STREAK_COUNT)] : null;

    public override void OnLevelStart()
    {
        // Must run before the first move, or the copy would hold the cleared count.
        if (CountsLevel) streakCountBeforeLevel = progress.lastStreakCount = progress.streakCount;
    }

    public override void OnLevelMove() => EndStreak();
    public override void OnLevelLeaveWithoutMove() => EndStreak();

    public override void OnLevelGivenBack()
    {
        // Takes back what EndStreak did, including the loss that was still to be shown.
        if (CountsLevel) (progress.streakCount, isLossUnseen) = (streakCountBeforeLevel, false);
    }

    public override void OnLevelWin()
    {
        if (!CountsLevel) return;
        (needShowLevelRewardUI, isLossUnseen) = (true, false);
        // Counts from the copy: a streak of 3 is saved as 0 at the first move and becomes 4 here,
        // not 1.
        progress.streakCount = streakCountBeforeLevel + 1;
    }

    /// <summary>True once after a win.</summary>
    public override bool ShowLevelReward()
    {
        var isNeeded = needShowLevelRewardUI;
        // Cleared on reading, so the carriage gains its new present in one start box only.
        needShowLevelRewardUI = false;
        return isNeeded;
    }

    private void EndStreak()
    {
        if (!CountsLevel) return;
        // Asked before the count is cleared; a streak of 0 has nothing to lose and leaves no loss
        // to show.
        isLossUnseen = progress.streakCount > 0;
        progress.streakCount = 0;
    }

    private static SystemAwardItem Piece(AutoStartPropType type, int count) => new(SysteItemType.AutoStartProp, type, count);
}
