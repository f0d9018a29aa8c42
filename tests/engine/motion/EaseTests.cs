/*
 * Checks the easing functions and the keyed curves by sampling them at chosen times, with no world
 * running.
 */
namespace Velvet.Tests;

public sealed class EaseTests
{
    public static TheoryData<Ease> All => [.. Enum.GetValues<Ease>()];

    [Theory]
    [MemberData(nameof(All))]
    public void EveryEaseGoesFromZeroToOneWithoutJumps(Ease ease)
    {
        // A thousandth of the way may change the value by less than 0.01, so a slope of 10 or more
        // counts as a jump.
        var steps = Enumerable.Range(0, 1001).Select(i => ease.At(i / 1000f)).ToArray();
        Assert.Equal((0f, 1f), (MathF.Round(steps[0], 5), MathF.Round(steps[^1], 5)));
        Assert.All(steps.Zip(steps.Skip(1)), pair => Assert.True(MathF.Abs(pair.Second - pair.First) < 0.01f));
    }

    [Theory]
    [InlineData(Ease.InQuad, 0.25f)]
    [InlineData(Ease.OutQuad, 0.75f)]
    [InlineData(Ease.InOutCubic, 0.5f)]
    [InlineData(Ease.OutQuart, 0.9375f)]
    [InlineData(Ease.InSine, 0.2929f)]
    [InlineData(Ease.OutBack, 1.0877f)]
    [InlineData(Ease.OutBounce, 0.7656f)]
    public void HalfWay(Ease ease, float expected) => Assert.Equal(expected, ease.At(0.5f), 0.0001f);

    [Fact]
    public void ACurveGoesThroughItsKeysAndHoldsItsEnds()
    {
        // The first key leaves with slope 2 and the second arrives flat, so half way gives 0.5 +
        // 0.125 * 2 = 0.75.
        var curve = new Curve(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1));
        Assert.Equal((0f, 0.75f, 1f), (curve.At(-1), curve.At(0.5f), curve.At(2)));
        var line = Curve.Through((0, 0), (0.5f, 2), (1, 1));
        Assert.Equal((2f, 2f, 1f), (line.At(0.5f), Enumerable.Range(0, 100).Max(i => line.At(i / 100f)), line.Length));
        // Where two keys share a time, the later one counts from that time on: 3, not 1.
        var jump = Curve.Through((0, 0), (0.5f, 1), (0.5f, 3), (1, 4));
        Assert.Equal((0.5f, 3f), (jump.At(0.25f), jump.At(0.5f)));
    }
}
