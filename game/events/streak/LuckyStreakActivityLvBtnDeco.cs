/*
 * Chooses the picture on the Play button by the saved streak, as the controller holds it at the
 * time of asking.
 */
using JxCore;

namespace Velvet.Activities;

/// <summary>The carriage on the map's Play button, with a present for each win in a row.</summary>
public sealed class LuckyStreakActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    [Names<Sprite>]
    private static readonly string[] Pictures =
        ["events/play-streak-1", "events/play-streak-2", "events/play-streak-3", "events/play-streak-4", "events/play-streak-5", "events/play-streak-6"];

    public static LuckyStreakActivityLvBtnDeco? Instance => SingleObject.Get<LuckyStreakActivityLvBtnDeco>();

    protected override RectTransform Place => new() { Anchor = new(1, 1), Pivot = new(0.5f, 0), Size = new(211, 166), AnchoredPosition = new(-285, -26) };

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_LuckyStreak;

    /// <summary>
    /// Held between 1 and 6, then shifted to the array's index: 4 wins give the fourth picture, 9
    /// the sixth. A streak of 0 or a missing controller gives the first, so the index stays in
    /// range.
    /// </summary>
    public override string GetAssetPath() =>
        Pictures[Math.Clamp(LuckyStreakActivityController.Current?.GetStreakCount(isPlayingLevel: false) ?? 1, 1, Pictures.Length) - 1];
}
