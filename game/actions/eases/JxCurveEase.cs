/*
 * Binds each named ease to a curve and to the ease that plays it backwards. JxActionEaseState asks
 * Shape for the share at which to show the inner action, and Shape calls the curve. Reverse hands
 * the reversed inner action to the given factory, which wraps it in the partner ease. The concrete
 * classes hold no state of their own and differ only in those two arguments.
 */
namespace Velvet.Actions;

/// <summary>An ease that follows one of the curves of <see cref="JxEaseMath"/>.</summary>
public abstract class JxCurveEase(JxFiniteTimeAction action, Func<float, float> curve, Func<JxFiniteTimeAction, JxActionEase> reverse) : JxActionEase(action)
{
    public sealed override float Shape(float t) => curve(t);
    /// <summary>
    /// A reversed inner action shown at s stands where the forward one stood at 1 - s, so the way
    /// back needs the curve 1 - f(1 - t). For QuadIn at t = 0.25 that is 1 - 0.5625 = 0.4375, which
    /// is QuadOut(0.25).
    /// </summary>
    public sealed override JxFiniteTimeAction Reverse() => reverse(InnerAction.Reversed);
}

/// <summary>
/// The partner comes from a factory and not as an instance, since an In that built its Out at once
/// would build another In, and so on without end.
/// </summary>
public sealed class JxEaseSineIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.SineIn, static inner => new JxEaseSineOut(inner));
public sealed class JxEaseSineOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.SineOut, static inner => new JxEaseSineIn(inner));
/// <summary>
/// An InOut curve is its own mirror, f(t) = 1 - f(1 - t), so it reverses into its own kind.
/// </summary>
public sealed class JxEaseSineInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.SineInOut, static inner => new JxEaseSineInOut(inner));

public sealed class JxEaseQuadIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuadIn, static inner => new JxEaseQuadOut(inner));
public sealed class JxEaseQuadOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuadOut, static inner => new JxEaseQuadIn(inner));
public sealed class JxEaseQuadInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuadInOut, static inner => new JxEaseQuadInOut(inner));

public sealed class JxEaseCubicIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.CubicIn, static inner => new JxEaseCubicOut(inner));
public sealed class JxEaseCubicOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.CubicOut, static inner => new JxEaseCubicIn(inner));
public sealed class JxEaseCubicInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.CubicInOut, static inner => new JxEaseCubicInOut(inner));

public sealed class JxEaseQuartIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuartIn, static inner => new JxEaseQuartOut(inner));
public sealed class JxEaseQuartOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuartOut, static inner => new JxEaseQuartIn(inner));
public sealed class JxEaseQuartInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuartInOut, static inner => new JxEaseQuartInOut(inner));

public sealed class JxEaseQuintIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuintIn, static inner => new JxEaseQuintOut(inner));
public sealed class JxEaseQuintOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuintOut, static inner => new JxEaseQuintIn(inner));
public sealed class JxEaseQuintInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.QuintInOut, static inner => new JxEaseQuintInOut(inner));

/// <summary>
/// ExpoIn ends at 0.999 while ExpoOut begins at 0, so this pair mirrors only to within 0.001.
/// </summary>
public sealed class JxEaseExponentialIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.ExpoIn, static inner => new JxEaseExponentialOut(inner));
public sealed class JxEaseExponentialOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.ExpoOut, static inner => new JxEaseExponentialIn(inner));
public sealed class JxEaseExponentialInOut(JxFiniteTimeAction action)
    : JxCurveEase(action, JxEaseMath.ExpoInOut, static inner => new JxEaseExponentialInOut(inner));

public sealed class JxEaseCircIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.CircIn, static inner => new JxEaseCircOut(inner));
public sealed class JxEaseCircOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.CircOut, static inner => new JxEaseCircIn(inner));
public sealed class JxEaseCircInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.CircInOut, static inner => new JxEaseCircInOut(inner));

/// <summary>
/// The curve falls to about -0.1 near t = 0.42, so a JxMoveBy inside first backs away from its
/// goal.
/// </summary>
public sealed class JxEaseBackIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.BackIn, static inner => new JxEaseBackOut(inner));
public sealed class JxEaseBackOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.BackOut, static inner => new JxEaseBackIn(inner));
public sealed class JxEaseBackInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.BackInOut, static inner => new JxEaseBackInOut(inner));

public sealed class JxEaseBounceIn(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.BounceIn, static inner => new JxEaseBounceOut(inner));
/// <summary>
/// The curve reaches 1 at about t = 0.364 and drops back to 0.75 at 0.545, so the inner action is
/// shown at shares that go down as well as up.
/// </summary>
public sealed class JxEaseBounceOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.BounceOut, static inner => new JxEaseBounceIn(inner));
public sealed class JxEaseBounceInOut(JxFiniteTimeAction action) : JxCurveEase(action, JxEaseMath.BounceInOut, static inner => new JxEaseBounceInOut(inner));
