/*
 * Checks the easing curves as plain functions of time, and one of them in a running action. The
 * theory builds the in, out and in-out form of each family by reflection and compares single
 * points and the types of their reverses. The other tests pin down the end values of the
 * exponential curves and the position that an eased move reaches.
 */
using Velvet.Actions;
using Velvet.Extras;

namespace Velvet.Tests.Actions;

public sealed class EaseTests : GameTest
{
    /// <summary>
    /// The curve tests need it only because an ease wraps an action. In the running test x goes
    /// from 0 to 1, so the position is the eased time itself.
    /// </summary>
    private static readonly JxMoveBy Move = new(1, 1, 0, 0);

    /// <summary>Each family by its place at a quarter of the time, where no two are alike; in and out mirror each other, and both halves of in-out do.</summary>
    [Theory]
    [InlineData(0.0761205f, typeof(JxEaseSineIn), typeof(JxEaseSineOut), typeof(JxEaseSineInOut))]
    [InlineData(0.0625f, typeof(JxEaseQuadIn), typeof(JxEaseQuadOut), typeof(JxEaseQuadInOut))]
    [InlineData(0.015625f, typeof(JxEaseCubicIn), typeof(JxEaseCubicOut), typeof(JxEaseCubicInOut))]
    [InlineData(0.00390625f, typeof(JxEaseQuartIn), typeof(JxEaseQuartOut), typeof(JxEaseQuartInOut))]
    [InlineData(0.0009765625f, typeof(JxEaseQuintIn), typeof(JxEaseQuintOut), typeof(JxEaseQuintInOut))]
    [InlineData(0.0045243f, typeof(JxEaseExponentialIn), typeof(JxEaseExponentialOut), typeof(JxEaseExponentialInOut))]
    [InlineData(0.0317542f, typeof(JxEaseCircIn), typeof(JxEaseCircOut), typeof(JxEaseCircInOut))]
    [InlineData(-0.0641366f, typeof(JxEaseBackIn), typeof(JxEaseBackOut), typeof(JxEaseBackInOut))]
    [InlineData(0.0273438f, typeof(JxEaseBounceIn), typeof(JxEaseBounceOut), typeof(JxEaseBounceInOut))]
    [InlineData(-0.00552427f, typeof(JxEaseElasticIn), typeof(JxEaseElasticOut), typeof(JxEaseElasticInOut))]
    public void FamiliesBendAndMirror(float quarter, Type into, Type outOf, Type both)
    {
        var (ease, mirrored, whole) = (Make(into), Make(outOf), Make(both));
        Assert.Equal(quarter, ease.Shape(0.25f), 5);
        // The out form at 0.75 is one minus the in form at 0.25: for the quadratic family 1 -
        // 0.0625 = 0.9375. The tolerance is wide because the exponential in form lies 0.001 too
        // low.
        Assert.Equal(1 - quarter, mirrored.Shape(0.75f), 0.002f);
        Assert.Equal(1 - whole.Shape(0.125f), whole.Shape(0.875f), 4);
        Assert.Equal((outOf, into, both), (ease.Reverse()!.GetType(), mirrored.Reverse()!.GetType(), whole.Reverse()!.GetType()));
    }

    [Fact]
    public void ExponentialEasesMissTheirEnds()
    {
        Assert.Equal(0.999f, JxEaseMath.ExpoIn(1), 6);
        // This is half of 2 to the power of -10, and the other end misses 1 by the same amount.
        Assert.Equal(0.00048828125f, JxEaseMath.ExpoInOut(0), 8);
        Assert.Equal(0.99951171875f, JxEaseMath.ExpoInOut(1), 6);
    }

    [Fact]
    public void AnEaseMovesItsActionAndHandsItsEndOn()
    {
        var target = new SceneObject();
        target.RunAction(new JxEaseIn(Move, 2));
        Steps(31);
        // After 31 steps half a second has counted, and 0.5 squared is 0.25.
        Assert.Equal(0.25f, target.Transform.LocalPosition.X, 3);
        Steps(31);
        Assert.Equal(1, target.Transform.LocalPosition.X);
    }

    /// <summary>
    /// Activator fills in no optional parameters, so a constructor that takes more than the action
    /// is handed 0.3 explicitly.
    /// </summary>
    private static JxActionEase Make(Type type) => type.GetConstructors()[0].GetParameters().Length == 1
        ? (JxActionEase)Activator.CreateInstance(type, Move)!
        : (JxActionEase)Activator.CreateInstance(type, Move, 0.3f)!;
}
