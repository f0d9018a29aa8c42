/*
 * Fills the window from the current streak as it opens, and keeps its clock up to date. The
 * carriage and strip are added when the opening effect starts, the bubble springs up when it is
 * done, and OnFrame then follows the time left. Without a controller nothing is filled in, and
 * OnFrame closes the window.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>How the lucky streak stands: the carriage with its load, what it brings, and how long it stays.</summary>
public sealed partial class LuckyStreakActivityMainUI : PopupPanel
{
    private const float BubbleTime = 0.3f;

    /// <summary>
    /// No time left equals -1 at the start, so the first frame writes the label even when the time
    /// is 0.
    /// </summary>
    private double lastTimeLeft = -1;

    public required Label timeLabel { get; init; }
    public required Label chatBubbleLabel { get; init; }
    public required SceneObject chatBubble { get; init; }

    /// <summary>Where the carriage stands, and the strip with its presents.</summary>
    public required SceneObject Stage { get; init; }
    public required SceneObject Presents { get; init; }

    private static LuckyStreakActivityUserModel? Progress => LuckyStreakActivityController.Current?.GetUserModel<LuckyStreakActivityUserModel>();

    public void OnClose()
    {
        // OnFrame comes here on each frame without a streak, so a window that is already hiding
        // must not be closed again.
        if (!IsHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (LuckyStreakActivityController.Current is not { } streak) return;
        var wins = streak.GetStreakCount(isPlayingLevel: false);
        // One win has words of its own for the singular; 3 wins take the plural with the number
        // put in.
        chatBubbleLabel.Show(wins switch
        {
            0 => "streak.bubble.A",
            1 => "streak.bubble.B",
            LuckyStreakActivityController.MAX_STREAK_COUNT => "streak.full",
            _ => ("streak.bubble.B_Plural", wins),
        });
        chatBubble.Active = false;
        Stage.Add(new StreakTeam("Team", At(-160, -180, 0, 0), wins, isOnTheWay: false));
        Presents.Add(new StreakStrip("Strip", At(0, 0, StreakStrip.Width, StreakStrip.Height), wins, streak.GetAwards(isPlayingLevel: false) ?? [])
        {
            Words = "streak.invite",
        });
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        chatBubble.Active = true;
        // Set to nothing before the tween, which grows it to 1 and, with OutBack, a little beyond
        // on the way.
        chatBubble.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(chatBubble.Transform, 1, BubbleTime).Ease(Ease.OutBack);
    }

    protected override void OnFrame()
    {
        if (Progress is not { } progress)
        {
            OnClose();
            return;
        }
        // The text is built anew only when the time has changed.
        if (progress.timeLeft == lastTimeLeft) return;
        lastTimeLeft = progress.timeLeft;
        timeLabel.Text = TimeLeft.Of((float)progress.timeLeft);
    }
}
