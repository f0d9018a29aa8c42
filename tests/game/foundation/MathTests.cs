/*
 * Checks the arithmetic, random and curve helpers, together with the transform extensions. The
 * constructor starts the world with a fixed seed, so tests that draw from the shared generators
 * repeat exactly. The shuffle test restarts the world itself to compare whole sequences. Edge
 * cases such as swapped limits, zero weights and empty ranges are spelled out, since the helpers
 * answer them with a value in some places and an exception in others.
 */
using System.Threading;
using tallowkit;
using Velvet.Actions;
using Velvet.Extras;

namespace Velvet.Tests.Foundation;

public sealed class MathTests
{
    public MathTests() => World.Begin(seed: 7);

    /// <summary>
    /// Up to 2 the line simply continues past its end; beyond that t starts again within one
    /// length. So 2.5 gives 0.5, and 4 lands on the end, 1, rather than on the start.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, -0.5f)]
    [InlineData(1.5f, 1.5f)]
    [InlineData(2, 2)]
    [InlineData(2.5f, 0.5f)]
    [InlineData(4, 1)]
    public void LinesGoOnAndStartAgain(float t, float expected) => Assert.Equal(expected, MathUtil.Lerp(Vector3.Zero, Vector3.Right, t).X);

    [Fact]
    public void AnglesHaveASide()
    {
        Assert.Equal(90, MathUtil.AngleBetweenVectors(Vector3.Forward, Vector3.Right), 3f);
        Assert.Equal(-90, MathUtil.AngleBetweenVectors(Vector3.Right, Vector3.Forward), 3f);
        // Rounding can lift the cosine of a vector with itself slightly above 1, where Acos
        // returns NaN.
        Assert.Equal(0, MathUtil.AngleBetweenVectors(new(0.1f, 0.2f, 0.3f), new(0.1f, 0.2f, 0.3f)), 1f);
        Assert.Equal(0, MathUtil.AngleBetweenVectors(Vector3.Zero, Vector3.Right));
    }

    [Fact]
    public void RangesHaveTwoEnds()
    {
        // The limits may come in either order. Between stops at the nearer end, while BetweenLoop
        // goes on at the opposite one: 1 gives 5 and 9 gives 2.
        Assert.Equal((2, 5, 3), (MathUtil.Between(5, 2, 1), MathUtil.Between(5, 2, 9), MathUtil.Between(5, 2, 3)));
        Assert.Equal((5, 2, 3), (MathUtil.BetweenLoop(5, 2, 1), MathUtil.BetweenLoop(5, 2, 9), MathUtil.BetweenLoop(5, 2, 3)));
        // With crossed limits the first one wins, where Math.Clamp would throw.
        Assert.Equal(10, JxMathHelper.Clamp(5, 10, 0));
    }

    [Fact]
    public void DirectionsHaveAStepAndAnOpposite()
    {
        foreach (var direction in Enum.GetValues<Direction>())
        {
            Assert.Equal(direction, DirectionUtil.v2ToDir(DirectionUtil.dirToV2(direction)));
            Assert.True(DirectionUtil.isSameLine(direction, DirectionUtil.GetOppositeDiretion(direction)));
        }
        Assert.Equal(Direction.RightDown, DirectionUtil.GetOppositeDiretion(Direction.LeftUp));
        Assert.False(DirectionUtil.isSameLine(Direction.Up, Direction.Left));
        // A tiny rounding error is forgiven, but 0.9 is no direction.
        Assert.Equal(Direction.Right, DirectionUtil.v2ToDir(new(0.999999f, 0)));
        Assert.Equal(Direction.None, DirectionUtil.v2ToDir(new(0.9f, 0)));
        Assert.Equal((Vector2.Zero, Vector2.Zero), (DirectionUtil.intToV2(9), DirectionUtil.dirToV2((Direction)(-1))));
    }

    [Fact]
    public void WeightsDecide()
    {
        var counts = new int[4];
        for (var i = 0; i < 4000; i++) counts[MathUtil.RandomByWeight(0, 3, 0, 1)]++;
        Assert.Equal((0, 0), (counts[0], counts[2]));
        // Weight 3 out of 4 should come up about 3000 times in 4000.
        Assert.InRange(counts[1], 2800, 3200);
        // A single entry is chosen even with weight 0, several zeros give the last index, and no
        // weights give -1.
        Assert.Equal((0, 1, -1), (MathUtil.RandomByWeight(0), MathUtil.RandomByWeight(0, 0), MathUtil.RandomByWeight()));
    }

    [Fact]
    public void EveryShuffleReplaysFromTheSeed()
    {
        var first = Draw();
        World.Begin(seed: 7);
        Assert.Equal(first, Draw());
        World.Begin(seed: 8);
        Assert.NotEqual(first, Draw());

        static string Draw()
        {
            var lists = Enumerable.Range(0, 4).Select(_ => Enumerable.Range(0, 30).ToList()).ToArray();
            // The positions outside 5 to 20 must keep their numbers, which is checked below.
            DataUtil.ShuffleList(lists[0], 5, 20);
            lists[1].RandomShuffle();
            Util.Shuffle(lists[2]);
            var picked = new int[5];
            MathUtil.RandomGetMFromN([.. lists[3]], ref picked);
            Assert.Equal([0, 1, 2, 3, 4, 21, 22], lists[0].Where((_, at) => at is < 5 or 21 or 22));
            Assert.All(lists, list => Assert.Equal(30, list.Distinct().Count()));
            Assert.Equal(5, picked.Distinct().Count());
            // One more draw from each generator shows that they too depend on the world's seed,
            // including a JxFastRandom made without one.
            return string.Join(' ', lists.SelectMany(list => list).Concat(picked).Append(JxRandom.Next()).Append(new JxFastRandom().Next()));
        }
    }

    [Fact]
    public void EachWorkerDrawsNumbersOfItsOwn()
    {
        var drawn = new uint[4];
        // Each thread writes to a slot of its own, and Join comes before the reading, so no lock
        // is needed. Equal seeds would show up as equal first numbers.
        var workers = drawn.Select((_, i) => new Thread(() => drawn[i] = ThreadSafeRandom.ThisThreadsRandom.Next())).ToArray();
        foreach (var worker in workers) worker.Start();
        foreach (var worker in workers) worker.Join();
        Assert.Equal(4, drawn.Distinct().Count());
    }

    [Fact]
    public void ARangeOfTwoAlwaysSwaps()
    {
        int[] pair = [1, 2];
        // The upper index is included. With two elements the shuffle must swap them; it doesn't
        // pick the old order by chance.
        DataUtil.ShuffleArray(pair, 0, 1);
        Assert.Equal([2, 1], pair);
        // A start past the end and a null array are both accepted and do nothing.
        DataUtil.ShuffleArray(pair, 2);
        DataUtil.ShuffleArray<int>(null);
        Assert.Equal([2, 1], pair);
    }

    [Fact]
    public void DrawsStayInTheirRange()
    {
        // Both limits can be drawn, unlike with Random.Next, whose upper one is excluded.
        var whole = Enumerable.Range(0, 100).Select(_ => JxRandom.GetRandomInt(0, 1)).Distinct().Order();
        Assert.Equal([0, 1], whole);
        Assert.Equal(3, JxRandom.GetRandomInt(3, 3));
        Assert.Throws<ArgumentOutOfRangeException>(() => JxRandom.GetRandomInt(5, 3));
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(JxRandom.GetRandomFloat(2, 4), 2, 4));
    }

    [Fact]
    public void TheFastGeneratorIsXorshift()
    {
        var random = new JxFastRandom(0);
        // One step from the seed 0: w ^ w >> 19.
        Assert.Equal(273326509u ^ 273326509u >> 19, random.NextUInt());
        random.Reinitialise(42);
        var again = new JxFastRandom(42);
        var bytes = new byte[6];
        again.NextBytes(bytes);
        // The first four bytes are one number of the generator, and the fifth is the lowest byte
        // of the next.
        Assert.Equal(BitConverter.ToUInt32(bytes), random.NextUInt());
        Assert.Equal(bytes[4], (byte)random.NextUInt());

        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(again.Next(-5, 5), -5, 4));
        // This range is wider than int.MaxValue, so its width overflows an int; positive results
        // show that the upper half is reached.
        Assert.Contains(Enumerable.Range(0, 100), _ => again.Next(int.MinValue, int.MaxValue) > 0);
        Assert.Throws<ArgumentOutOfRangeException>(() => again.Next(1, 0));
        Assert.Throws<ArgumentOutOfRangeException>(() => again.Next(-1));
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => again.NextBool()), 400, 600);
    }

    [Fact]
    public void CurvesMeetTheirPoints()
    {
        Vector3 a = new(1, 2, 3), b = new(4, 0, 1), c = new(2, 2, 2), d = new(9, 8, 7);
        Assert.Equal((a, d), (JxSplineMath.CubicBezier(a, b, c, d, 0), JxSplineMath.CubicBezier(a, b, c, d, 1)));
        Assert.Equal((a, c), (JxSplineMath.QuadBezier(a, b, c, 0), JxSplineMath.QuadBezier(a, b, c, 1)));
        // The curve runs between the two middle points; the outer ones just shape it.
        Assert.Equal((b, c), (JxSplineMath.JxCardinalSplineAt(a, b, c, d, 0, 0), JxSplineMath.JxCardinalSplineAt(a, b, c, d, 0, 1)));
        // With a tension of 1 the far point d has no pull, so halfway between 0 and 1 is 0.5.
        Assert.Equal(0.5f, JxSplineMath.JxCardinalSplineAt(Vector3.Zero, Vector3.Zero, Vector3.One, d, 1, 0.5f).X);
    }

    [Fact]
    public void ArraysKeepWhatFits()
    {
        // Growing to three rows and shrinking to one column drops 2 and 4 and fills the new row
        // with 0.
        var grown = Util.ResizeArray(new[,] { { 1, 2 }, { 3, 4 } }, 3, 1);
        Assert.Equal(new[,] { { 1 }, { 3 }, { 0 } }, grown);
    }

    [Fact]
    public void TransformsChangeOneNumberAtATime()
    {
        var t = new SceneObject("box").Transform;
        t.SetPosition(1, 5, 7);
        t.SetPositionX(2);
        t.AddLocalPositionZ(1);
        t.AddLocalScaleY(0.5f);
        t.AddLocalEulerAngles(0, 0, 30);
        t.AddEulerAnglesZ(15);
        // The box has no parent, so local and world changes add up: z is 7 + 1 and the angle 30 +
        // 15.
        Assert.Equal((new Vector3(2, 5, 8), new Vector3(1, 1.5f, 1)), (t.Position, t.LocalScale));
        Assert.Equal(45, t.Angles.Z, 3f);
    }
}
