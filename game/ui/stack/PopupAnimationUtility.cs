/*
 * Sets a start value at once and returns a tween to the target, so a part waits out its delay in
 * its starting state.
 */
namespace Popup;

/// <summary>How single parts of a popup come in after its card.</summary>
public static class PopupAnimationUtility
{
    public static Tween AnimateScale(
        Transform transform, Ease ease, float startScale, float targetScale, float duration, float delayTime = 0, bool doKill = true)
    {
        // Older tweens go first, or they would fight over the scale; pass false to keep others on
        // this transform running.
        if (doKill) Tween.KillOf(transform);
        transform.LocalScale = new(startScale, startScale, startScale);
        return Tween.Scale(transform, targetScale, duration).Ease(ease).Delay(delayTime);
    }

    public static Tween AnimateAlpha(
        FadeGroup canvasGroup, Ease ease, float sourceAlpha, float targetAlpha, float duration, float delayTime = 0, bool doKill = true)
    {
        if (doKill) Tween.KillOf(canvasGroup);
        canvasGroup.Alpha = sourceAlpha;
        return Tween.Fade(canvasGroup, targetAlpha, duration).Ease(ease).Delay(delayTime);
    }
}
