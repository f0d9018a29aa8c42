/*
 * Slides a banner with the level's goals into place, holds it and lifts it away without a press.
 * MissioninfoSetting fills in the goals; Show puts the banner at Height, then starts the drop and
 * the timer in Stay. When the time is up, Stay closes the popup, and Close ends it only after the
 * lift.
 */
using System.Collections;
using System.Collections.Generic;
using Popup;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Drops in at the start of a level, tells its goals and lifts away; then play begins.</summary>
public sealed partial class PopupGameMessageStart : PopupBase
{
    private const float delayTime = 0.6f;
    private const float dropTime = 0.5f;
    private const float idleTime = 1.5f;
    private const float liftTime = 0.4f;
    private const float Height = 1500;

    public required GoalRow Goals { get; init; }
    public required RectTransform Banner { get; init; }

    public void MissioninfoSetting(IReadOnlyList<LevelGoal> goals) => Goals.Show(goals);

    public override void Show()
    {
        canClose = false;
        Banner.AnchoredPosition = new(0, Height);
        Tween.MoveAnchoredY(Banner, 0, dropTime).Ease(Ease.OutBack).Delay(delayTime);
        StartRoutine(Stay());
    }

    public override void Close(bool forceDestroying) => Tween.MoveAnchoredY(Banner, Height, liftTime).Ease(Ease.InBack).Then(() =>
    {
        // Kept in a local so that the handlers are settled before the popup ends; they are called
        // last.
        var lifted = PostAnimateHideEvent;
        TerminateInternal(forceDestroying);
        lifted?.Invoke();
    });

    private IEnumerator Stay()
    {
        // 0.6 + 0.5 + 1.5 = 2.6 seconds from Show, of which the banner rests for the last 1.5.
        yield return Wait.Seconds(delayTime + dropTime + idleTime);
        canClose = true;
        CloseInternal();
    }
}
