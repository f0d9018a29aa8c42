/*
 * Hands an amplitude from an action to the state of its run, which takes it over when made.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Base of actions that swing by an amplitude.</summary>
public abstract class JxAmplitudeAction(float duration, float amplitude) : JxFiniteTimeAction(duration)
{
    public float Amplitude { get; } = amplitude;
}

public abstract class JxAmplitudeActionState(JxAmplitudeAction action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    public float Amplitude { get; } = action.Amplitude;
    /// <summary>
    /// Starts at 1 and can be changed during a run, unlike Amplitude.
    /// </summary>
    public float AmplitudeRate { get; set; } = 1;
}
