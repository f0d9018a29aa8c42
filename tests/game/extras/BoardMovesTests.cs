/*
 * Checks jumps, shared effects, path walking, the camera size and the gravity arrows. Most tests
 * hang components on loose objects through Put and step the world, while the arrow test first
 * plays a stage, because it reads the cells of Match. The effects that AnimationManager hands out
 * are found by object name and outlive the single manager, so the order in which managers are put
 * matters.
 */
using Velvet.Developer;
using Velvet.Extras;

namespace Velvet.Tests.Board;

/// <summary>What moves by itself around the board.</summary>
public sealed class BoardMovesTests : BoardTest
{
    private static SceneObject Put(params Component[] parts)
    {
        var item = new SceneObject("Thing");
        foreach (var part in parts) item.Add(part);
        return item;
    }

    [Fact]
    public void AJumpLandsWhereItBegan()
    {
        var jump = new Extras.Jump { IsLoop = true };
        var item = Put(new Spring(), jump);
        var highest = 0f;
        for (var i = 0; i < 900; i++)
        {
            World.Step();
            highest = MathF.Max(highest, item.Transform.LocalPosition.Y);
        }
        Assert.Equal(10, highest, 3);
        // The loop is still running here, so switching the object off must stop it and also undo
        // its offset and scale.
        item.Active = false;
        Assert.Equal((Vector3.Zero, Vector3.One, false), (item.Transform.LocalPosition, item.Transform.LocalScale, jump.IsPlay));
    }

    [Fact]
    public void AnEffectThatIsGoneMakesRoomForTheNextOfItsName()
    {
        var first = Put(new MyTweenerActor());
        Put(new AnimationManager { EarlyEffectActors = { first.Get<MyTweenerActor>()! } });
        var second = Put(new MyTweenerActor());
        Put(new AnimationManager { EarlyEffectActors = { second.Get<MyTweenerActor>()! } });
        // Both actors sit on objects named "Thing"; the first one registered keeps the name while
        // it lives.
        Assert.Equal(first, AnimationManager.TakeEffect("Thing", null)!.Owner);
        World.DestroyNow(first);
        // The name is free only after the first object is destroyed, and a further manager has to
        // offer the second actor again.
        Put(new AnimationManager { EarlyEffectActors = { second.Get<MyTweenerActor>()! } });
        Assert.Equal(second, AnimationManager.TakeEffect("Thing", null)!.Owner);
    }

    [Fact]
    public void APathIsFollowedAtAnEvenSpeed()
    {
        // The control points lie 1 and 9 apart, so a walker that spent equal time on each stretch
        // would fail the speed check.
        var path = new MotionPath { controlPoints = [new(0, 0), new(1, 0), new(10, 0)] };
        var walker = new FollowMotionPath { motionPath = path, speed = 1 };
        Put(path);
        var item = Put(walker);
        Steps(60);
        var before = item.Transform.Position.X;
        Steps(240);
        // 240 steps are 4 seconds, which at speed 1 makes 4 units.
        Assert.Equal(4, item.Transform.Position.X - before, 0.1f);
        Steps(600);
        // After 900 steps, or 15 seconds, the 10 units are long done and the walker has switched
        // itself off at the end.
        Assert.False(walker.Enabled);
        Assert.Equal(10, item.Transform.Position.X, 0.01f);
    }

    /// <summary>
    /// The size stops growing at 400: 0.3 is slimmer than 9/23 yet gets the same, and so does an
    /// aspect that is not a number.
    /// </summary>
    [Theory]
    [InlineData(9f / 23, 400)]
    [InlineData(9f / 16, 348.74f)]
    [InlineData(1, 325)]
    [InlineData(0.3f, 400)]
    [InlineData(float.NaN, 400)]
    public void ASlenderScreenSeesMoreOfTheBoard(float aspect, float size)
    {
        var setup = new TreeMatchCameraSetup { math3Cam = new(), uiCam = new() };
        Assert.Equal(size, setup.SizeFor(aspect), 0.05f);
    }

    [Fact]
    public void ArrowsRunUpstreamUntilAPieceIsTouched()
    {
        Play(NewStage());
        foreach (var cell in Match.m_ListBoard) cell.Owner.Add<GravityDisplayer>();
        GravityShow.ShowWays();
        Steps(20);
        Assert.Equal([false, true, true], ((int[])[0, 7, 8]).Select(Shows));
        Match.GetBoard(4, 4)!.m_Item!.OnPress(new());
        Steps(20);
        // One press on a single item clears the arrows of the whole column, not just those of its
        // own cell.
        Assert.DoesNotContain(Enumerable.Range(0, 9), Shows);

        static bool Shows(int y) => Match.GetBoard(4, y)!.Owner.Find("Way")!.Get<SpriteRenderer>()!.Color.A > 0;
    }
}
