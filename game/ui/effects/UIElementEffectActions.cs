/*
 * Builds the ready-made movements of UI elements as steps that UIElementEffectSteps runs, followed
 * by its finish callback. StepsOf runs once per start: it reads the element's present pose as its
 * rest pose, may move the element to a starting pose, and returns steps that lead from there. The
 * rest pose has to be read before it is changed, and the element has to be at rest when a movement
 * starts, or a shrunken or tilted pose becomes the new rest. The click, none and sway-out
 * movements do not use delayTime.
 */
using Velvet.Actions;

namespace Velvet.Ui;

/// <summary>Sinks in under the finger.</summary>
public sealed class UIElementEffectClickDownAction : UIElementEffectSteps
{
    protected override JxFiniteTimeAction StepsOf(Transform target) => new JxScaleTo(1 / 6f, target.LocalScale * 0.85f);
}

/// <summary>Comes back up.</summary>
public sealed class UIElementEffectClickUpAction : UIElementEffectSteps
{
    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        var full = target.LocalScale;
        // Jumps to the pressed size first, so the movement looks right without a click-down before
        // it; a scale of 1 starts at 0.85 and is back at 1 after 0.1 seconds.
        target.LocalScale = full * 0.85f;
        return new JxScaleTo(0.1f, full);
    }
}

/// <summary>
/// Grows from 90% to full size while becoming opaque, and guarantees full opacity however it ends.
/// </summary>
public sealed class UIElementEffectFadeInAction : UIElementEffectSteps
{
    private Transform? faded;

    /// <summary>
    /// Runs on an interruption and also at the regular end, through FinishAction. Setting the
    /// opacity to 1 keeps a fade that is cut short from leaving the element half transparent.
    /// </summary>
    public override void StopAction()
    {
        base.StopAction();
        faded.setOpacity(1);
        faded = null;
    }

    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        faded = target;
        var full = target.LocalScale;
        target.LocalScale = full * 0.9f;
        target.setOpacity(0);
        // The element waits out the delay invisible and at 90%; growth and fade then share the
        // same 0.1 seconds.
        return new JxSequence(new JxDelayTime(delayTime), new JxSpawn(new JxScaleTo(0.1f, full), new JxFadeIn(0.1f)));
    }
}

/// <summary>
/// Mirrors the fade-in, but leaves the element transparent and at 90% of its size when it ends.
/// </summary>
public sealed class UIElementEffectFadeOutAction : UIElementEffectSteps
{
    protected override JxFiniteTimeAction StepsOf(Transform target) =>
        new JxSequence(new JxDelayTime(delayTime), new JxSpawn(new JxScaleTo(0.1f, target.LocalScale * 0.9f), new JxFadeOut(0.1f)));
}

/// <summary>Is over at once.</summary>
public sealed class UIElementEffectNoneAction : UIElementEffectSteps
{
    /// <summary>
    /// Even a wait of 0 goes through the action runner, so the finish callback comes the same way
    /// as for the other movements.
    /// </summary>
    protected override JxFiniteTimeAction StepsOf(Transform target) => new JxDelayTime(0);
}

/// <summary>Stays as it is for a while.</summary>
public sealed class UIElementEffectStableAction : UIElementEffectSteps
{
    protected override JxFiniteTimeAction StepsOf(Transform target) => new JxDelayTime(delayTime);
}

/// <summary>Drops onto the screen like a stamp.</summary>
public sealed class UIElementEffectTagAction : UIElementEffectSteps
{
    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        var full = target.LocalScale;
        target.LocalScale = full * 3;
        target.setOpacity(0);
        // From three times the size down to 0.8, up to 1.05, then to rest, in about 0.47 seconds.
        // The fade below takes 0.1 seconds, so the element is opaque before the first impact at
        // 0.13.
        var stamp = new JxSequence(new JxScaleTo(2 / 15f, full * 0.8f), new JxScaleTo(1 / 6f, full * 1.05f), new JxScaleTo(1 / 6f, full));
        return new JxSequence(new JxDelayTime(delayTime), new JxSpawn(stamp, new JxFadeIn(0.1f)));
    }
}

/// <summary>Swells out and wobbles.</summary>
public sealed class UIElementEffectPendantJellyPopAction : UIElementEffectSteps
{
    /// <summary>
    /// Shares of the full width and height with the seconds to reach them, about 0.66 in all; the
    /// last entry has to be 1, 1 for the element to end at its own size.
    /// </summary>
    private static readonly (float X, float Y, float Seconds)[] Wobbles =
    [
        (1.1f, 1.05f, 0.2f),
        (0.95f, 0.85f, 0.0833f),
        (1, 1.05f, 0.0833f),
        (0.95f, 0.95f, 0.125f),
        (1, 1, 0.167f),
    ];

    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        var full = target.LocalScale;
        target.LocalScale = Vector3.Zero;
        return new JxSequence([
            new JxDelayTime(delayTime),
            .. System.Array.ConvertAll(Wobbles, to => new JxEaseIn(new JxScaleTo(to.Seconds, full.X * to.X, full.Y * to.Y, 1), 1)),
        ]);
    }
}

/// <summary>Swings in on its string.</summary>
public sealed class UIElementEffectPendantSwayShowAction : UIElementEffectSteps
{
    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        var rest = target.LocalAngles;
        // The element hangs at rest during the delay, then jumps to 22.2 degrees in a step of no
        // length. Each angle counts from rest, not from the step before, so the swings shrink
        // towards it.
        return new JxSequence(
            new JxDelayTime(delayTime),
            new JxRotateTo(0, rest + new Vector3(0, 0, 22.2f)),
            new JxRotateTo(0.2f, rest - new Vector3(0, 0, 6.5f)),
            new JxRotateTo(4 / 15f, rest + new Vector3(0, 0, 5.55f)),
            new JxRotateTo(7 / 30f, rest - new Vector3(0, 0, 3.7f)),
            new JxRotateTo(4 / 15f, rest));
    }
}

/// <summary>Swings out on its string.</summary>
public sealed class UIElementEffectPendantSwayHideAction : UIElementEffectSteps
{
    /// <summary>
    /// Seconds of the first swing back; at 0 the element jumps to that angle.
    /// </summary>
    public float act1Time { get; set; }

    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        var rest = target.LocalAngles;
        return new JxSequence(
            new JxRotateTo(act1Time, rest - new Vector3(0, 0, 7.5f)),
            new JxRotateTo(0.2f, rest + new Vector3(0, 0, 16.9f)),
            new JxRotateTo(4 / 15f, rest));
    }
}
