/*
 * Checks where actions bring an object that starts at (1, 1), by stepping the world to chosen
 * moments and comparing its transform. A table feeds the plain moves, jumps and curves through one
 * theory, and the other tests deal with scaling, turning round a centre, delayed destruction and a
 * path event. One second takes 61 steps, because the first step of a run passes no time.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Extras;

namespace Velvet.Tests.Actions;

public sealed class TransformTests : GameTest
{
    private readonly SceneObject target;

    public TransformTests()
    {
        target = new SceneObject("target");
        target.Transform.LocalPosition = new(1, 1);
    }

    /// <summary>Where half a second and a whole second of an action bring a target that stands at (1, 1).</summary>
    public static TheoryData<JxFiniteTimeAction, Vector3, Vector3> Moves => new()
    {
        { new JxMoveTo(1, new(3, 1)), new(2, 1), new(3, 1) },
        { new JxSpawn(new JxMoveBy(1, 2, 0, 0), new JxMoveBy(1, 0, 2, 0)), new(2, 2), new(3, 3) },
        { new JxJumpTo(1, new(5, 1), 2, 1), new(3, 3), new(5, 1) },
        { new JxJumpBy(1, new(4, 0), 2, 2), new(3, 1), new(5, 1) },
        { new JxBezierTo(1, new(new(1, 5), new(1, 5), new(1, 1))), new(1, 4), new(1, 1) },
        { new JxBezierBy(1, new(new(0, 4), new(0, 4), default)).Reverse(), new(1, 4), new(1, 1) },
        { new JxSequence(new JxPlace(0, 0, 0), new JxMoveBy(1, 2, 0, 0).Reverse()), new(-1, 0), new(-2, 0) },
    };

    [Theory]
    [MemberData(nameof(Moves))]
    public void MovesComeWhereTheyShould(JxFiniteTimeAction action, Vector3 half, Vector3 whole)
    {
        target.RunAction(action);
        // Half a second has counted now. A single jump of height 2 is then at its top, y = 1 + 2 =
        // 3, whereas two jumps have just landed between hops at y = 1.
        Steps(31);
        Assert.True(Vector3.Distance(half, target.Transform.LocalPosition) < 0.001f, $"{target.Transform.LocalPosition}");
        Steps(32);
        Assert.True(Vector3.Distance(whole, target.Transform.LocalPosition) < 0.001f, $"{target.Transform.LocalPosition}");
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 2)]
    public void OnlyMovesByAWayKeepWhatOthersMove(bool byWay, float height)
    {
        target.RunAction(byWay ? new JxMoveBy(1, 0, 1, 0) : new JxMoveTo(1, new(1, 2)));
        Steps(20);
        // Someone else lifts the target by 2 on the way. A move by 1 keeps this and ends at 1 + 1
        // + 2 = 4, while a move to 2 overrides it.
        target.Transform.LocalPosition += new Vector3(0, 2);
        Steps(60);
        Assert.Equal(height, target.Transform.LocalPosition.Y, 4);
    }

    [Fact]
    public void AScaleByAFactorAndItsReverseCancelOut()
    {
        target.Transform.LocalScale = new(3, 3, 3);
        var action = new JxScaleBy(0.1f, 2);
        target.RunAction(action);
        Steps(10);
        Assert.Equal(6, target.Transform.LocalScale.X, 4);
        // The reverse has to divide by the factor, 6 / 2 = 3, and not return to a scale of 1.
        target.RunAction(action.Reverse());
        Steps(10);
        Assert.Equal(3, target.Transform.LocalScale.X, 4);
    }

    [Fact]
    public void ASpiralSpringsBack()
    {
        target.RunAction(new JxRotateMoveRoundTo(1, 1, 3, default, 0, 90));
        var least = float.MaxValue;
        for (var i = 0; i < 62; i++)
        {
            World.Step();
            // The end lies about as far out as the start, which is 1.41 from the origin, so only
            // the smallest distance on the way shows that the target came in to 1.
            least = MathF.Min(least, target.Transform.LocalPosition.Length);
        }
        Assert.Equal(1, least, 1);
        Assert.InRange(target.Transform.LocalPosition.Length, 1.4f, 1.55f);
    }

    [Fact]
    public void AGivenBackTargetGoesOnceAfterItsDelay()
    {
        target.RunActions(new JxDelayTime(0.1f), new JxDestroy(0.5f));
        Steps(20);
        // Delay and countdown make 0.6 seconds, or 36 steps, so the target is there after 20 and
        // gone after 50. The field itself stays set; a destroyed object compares equal to null.
        Assert.True(target != null);
        Steps(30);
        Assert.True(target == null);
    }

    [Fact]
    public void ABentPathEndsAtItsTarget()
    {
        _ = new SceneObject("Path") { new ScenePath { PathName = "Arc", Points = { default, new(1, 1), new(2, 0) } } };
        // The path is called "Arc" and asked for as "arc", so the lookup must not depend on case.
        var flight = new arcTweenEvent { playAutomatically = false, Options = { new("path", "arc"), new("time", 1f) } };
        target.Add(flight);

        Vector3[] straight = [default, new(1, 0), new(2, 0)];
        flight.SetTargetPos(new(0, 3), false);
        // The way from (0, 0) to (2, 0) is turned by 90 degrees and stretched by 1.5 to end at (0,
        // 3), which brings its middle from (1, 0) to (0, 1.5).
        flight.ModifyPath(straight);
        Assert.Equal<IEnumerable<Vector3>>([default, new(0, 1.5f), new(0, 3)], Array.ConvertAll(straight, Rounded));

        // A path that ends where it begins has no direction to turn and no length to stretch, so
        // it stays as it is.
        Vector3[] round = [default, new(1, 1), default];
        flight.ModifyPath(round);
        Assert.Equal<IEnumerable<Vector3>>([default, new(1, 1), default], round);

        foreach (var (mirrored, side) in new[] { (false, -1), (true, 1) })
        {
            flight.SetTargetPos(new(-2, 0), mirrored);
            flight.Play();
            Steps(10);
            // Played again in mid-flight, it has to start over and still end at the target.
            // Turning the arc by 180 degrees puts its bow below the line, and mirroring puts it
            // above.
            flight.Play();
            Steps(20);
            Assert.Equal(side, MathF.Sign(target.Transform.Position.Y));
            Steps(50);
            Assert.Equal(new Vector3(-2, 0), Rounded(target.Transform.Position));
        }
    }

    /// <summary>
    /// Rounding removes the small errors of turning, so that exact comparison works, and adding 0
    /// turns a negative zero into a plain one.
    /// </summary>
    private static Vector3 Rounded(Vector3 v) => new(MathF.Round(v.X, 3) + 0f, MathF.Round(v.Y, 3) + 0f, MathF.Round(v.Z, 3) + 0f);

    [Fact]
    public void AWayRoundACentreReachesItsEndAtOnceToo()
    {
        var item = new SceneObject();
        // With a duration of 0 there is no progress to work out, yet the target must stand at
        // radius 2 and 90 degrees, which is (0, 2).
        item.RunAction(new JxRotateRoundTo(0, 2, Vector3.Zero, 0, 90));
        Steps(3);
        Assert.True(Vector3.Distance(new(0, 2), item.Transform.LocalPosition) < 0.001f);
    }
}
