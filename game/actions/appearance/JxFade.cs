/*
 * Each action here starts a JxFadeState, which differs only in its two end values and blends
 * linearly between them. A run stepped on its own shows its start value first, so JxFadeIn makes
 * an opaque object transparent at once. JxFadeTo has no Reverse of its own, so reversing it
 * throws.
 */
namespace Velvet.Actions;

/// <summary>Fades from transparent to full.</summary>
public sealed class JxFadeIn(float duration) : JxFiniteTimeAction(duration)
{
    public override JxActionState? StartAction(SceneObject target) => new JxFadeState(this, target, 0, 1);
    public override JxFiniteTimeAction Reverse() => new JxFadeOut(Duration);
}

/// <summary>Fades from full to transparent.</summary>
public sealed class JxFadeOut(float duration) : JxFiniteTimeAction(duration)
{
    public override JxActionState? StartAction(SceneObject target) => new JxFadeState(this, target, 1, 0);
    public override JxFiniteTimeAction Reverse() => new JxFadeIn(Duration);
}

/// <summary>Fades from the opacity that it finds to another one.</summary>
public sealed class JxFadeTo(float duration, float opacity) : JxFiniteTimeAction(duration)
{
    public float Opacity { get; set; } = opacity;

    /// <summary>
    /// The opacity is read when the run starts, so a reused action begins at whatever the object
    /// then shows.
    /// </summary>
    public override JxActionState? StartAction(SceneObject target) => new JxFadeState(this, target, target.getOpacity(), Opacity);
}

public sealed class JxFadeState(JxFiniteTimeAction action, SceneObject target, float from, float to) : JxTargetState(action, target)
{
    protected override void Show(SceneObject item, float t) => item.setOpacity(JxMathHelper.Lerp(from, to, t));
}
