/*
 * Plays the small movements of a chip that leave the board as it is. Touches and landings set
 * triggers on the animator, and pieces without one skip them. The wobble is a tween of the whole
 * chip that runs until the level's event count changes.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>How a chip answers a touch, lands, and draws the player's eye.</summary>
public partial class Chip
{
    private const float ClickTime = 0.5f;

    /// <summary>
    /// Further touches are ignored while this is set. OnSpawned clears it too, so a chip that went
    /// to its pool during a click can answer again.
    /// </summary>
    private bool isPlayingClickAnimation;

    /// <summary>Answers a touch. The board takes no notice of it.</summary>
    public virtual void OnClick()
    {
        if (aniController == null || isPlayingClickAnimation || GameMain.IsCovered) return;
        aniController.SetTrigger("setClick");
        isPlayingClickAnimation = true;
        GameMain.main.EventCounter();
        GameMain.main.shuffleOrder++;
        CallLater(EndOfClickAnimation, ClickTime);
        SoundSFX.PlayCap(SFXIndex.ClickBlock);
    }

    public void Hop() => aniController?.SetTrigger("setClick");

    /// <summary>Wobbles until something happens on the board.</summary>
    public void LookAtMe(int eventCount) => StartRoutine(Wobble(eventCount));

    private void EndOfClickAnimation() => isPlayingClickAnimation = false;

    private void SetBoundEffect()
    {
        // A chip may land while its object is inactive; then only the sound is played.
        if (aniController != null && Owner.ActiveInScene) aniController.SetTrigger("setBounce");
        SoundSFX.PlayCap(SFXIndex.BlockDrop);
    }

    /// <summary>Whether it was still bouncing.</summary>
    protected bool StopBounceEffect() => aniController != null && aniController.Stop("setBounce");

    private IEnumerator Wobble(int eventCount)
    {
        // Kept because the wobble can be stopped at any point, tilted or swollen; both are put
        // back at the end.
        var (scale, angles) = (Transform.LocalScale, Transform.LocalAngles);
        var wobble = Tween.Sequence()
            .Append(Tween.Scale(Transform, 1.3f, 0.3f)).Append(Tween.RotateLocal(Transform, -15, 0.1f))
            .Append(Tween.RotateLocal(Transform, 15, 0.2f).Loop(8, backAndForth: true))
            .Append(Tween.RotateLocal(Transform, 0, 0.1f)).Append(Tween.Scale(Transform, scale, 0.3f))
            .Loop();
        while (GameMain.main.eventCount == eventCount) yield return null;
        wobble.Kill();
        (Transform.LocalScale, Transform.LocalAngles) = (scale, angles);
    }
}
