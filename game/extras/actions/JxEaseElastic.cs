/*
 * Gives an inner action a springing course in three forms, each passing t and Period to
 * JxEaseMath. Reversing swaps In and Out, while InOut stays InOut, around the reversed inner
 * action.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Base of the eases that swing like a spring, once a period.</summary>
public class JxEaseElastic(JxFiniteTimeAction action, float period = 0.3f) : JxActionEase(action)
{
    public float Period { get; } = period;

    /// <summary>
    /// The base names no counterpart, so a caller must be ready for null unless the ease overrides
    /// this.
    /// </summary>
    public override JxFiniteTimeAction? Reverse() => null;
}

public sealed class JxEaseElasticIn(JxFiniteTimeAction action, float period = 0.3f) : JxEaseElastic(action, period)
{
    public override float Shape(float t) => JxEaseMath.ElasticIn(t, Period);
    /// <summary>
    /// Played backwards, a swing at the start becomes one at the end, hence Out with the same
    /// Period.
    /// </summary>
    public override JxFiniteTimeAction Reverse() => new JxEaseElasticOut(InnerAction.Reversed, Period);
}

public sealed class JxEaseElasticOut(JxFiniteTimeAction action, float period = 0.3f) : JxEaseElastic(action, period)
{
    public override float Shape(float t) => JxEaseMath.ElasticOut(t, Period);
    public override JxFiniteTimeAction Reverse() => new JxEaseElasticIn(InnerAction.Reversed, Period);
}

public sealed class JxEaseElasticInOut(JxFiniteTimeAction action, float period = 0.3f) : JxEaseElastic(action, period)
{
    public override float Shape(float t) => JxEaseMath.ElasticInOut(t, Period);
    public override JxFiniteTimeAction Reverse() => new JxEaseElasticInOut(InnerAction.Reversed, Period);
}
