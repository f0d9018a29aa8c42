/*
 * Bends time by a power that the caller chooses: a rate above 1 makes JxEaseIn start slowly and
 * JxEaseOut start fast, and Reverse derives the rate for the way back.
 */
namespace Velvet.Actions;

/// <summary>Base of the eases that follow a power.</summary>
public abstract class JxEaseRateAction(JxFiniteTimeAction action, float rate) : JxActionEase(action)
{
    public float Rate { get; } = rate;

    protected static float Power(float t, float rate) => (float)Math.Pow(t, rate);
}

public sealed class JxEaseIn(JxFiniteTimeAction action, float rate) : JxEaseRateAction(action, rate)
{
    public override float Shape(float t) => Power(t, Rate);
    /// <summary>
    /// Rate 2 reverses into 0.5, the inverse power: 0.5 became 0.25, and 0.25 now becomes 0.5. Rate
    /// must not be 0.
    /// </summary>
    public override JxFiniteTimeAction Reverse() => new JxEaseIn(InnerAction.Reversed, 1 / Rate);
}

public sealed class JxEaseOut(JxFiniteTimeAction action, float rate) : JxEaseRateAction(action, rate)
{
    public override float Shape(float t) => Power(t, 1 / Rate);
    public override JxFiniteTimeAction Reverse() => new JxEaseOut(InnerAction.Reversed, 1 / Rate);
}

public sealed class JxEaseInOut(JxFiniteTimeAction action, float rate) : JxEaseRateAction(action, rate)
{
    /// <summary>
    /// With rate 2, 0.25 gives 0.125 and 0.75 gives 0.875. The halves mirror each other, so Reverse
    /// keeps the rate.
    /// </summary>
    public override float Shape(float t) => 2 * t < 1 ? 0.5f * Power(2 * t, Rate) : 1 - 0.5f * Power(2 - 2 * t, Rate);
    public override JxFiniteTimeAction Reverse() => new JxEaseInOut(InnerAction.Reversed, Rate);
}
