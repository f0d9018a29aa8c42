/*
 * Plays another finite action backwards by starting it on the same target and feeding it mirrored
 * progress: at 0.25 the inner run is shown 0.75. Reversing it hands back the inner action itself,
 * not a copy.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Another action from its end to its start.</summary>
public sealed class JxReverseTime(JxFiniteTimeAction other) : JxFiniteTimeAction(other.Duration)
{
    public JxFiniteTimeAction Other { get; } = other;

    public override JxActionState? StartAction(SceneObject target) => new JxReverseTimeState(this, target);
    public override JxFiniteTimeAction Reverse() => Other;
}

public sealed class JxReverseTimeState(JxReverseTime action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    /// <summary>
    /// Null if the inner action gives no run; Update and Stop then do nothing.
    /// </summary>
    private readonly JxActionState? other = action.Other.StartAction(target);

    public override void Update(float t) => other?.Update(1 - t);
    public override void Stop() => other?.Stop();
}
