/*
 * Bends an inner action's time by a given function; as that has no known mirror, Reverse wraps
 * this whole eased action in JxReverseTime.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>An ease by any function.</summary>
public sealed class JxEaseCustom(JxFiniteTimeAction action, Func<float, float> easeFunc) : JxActionEase(action)
{
    public Func<float, float> EaseFunc { get; } = easeFunc;

    public override float Shape(float t) => EaseFunc(t);
    public override JxFiniteTimeAction Reverse() => new JxReverseTime(this);
}
