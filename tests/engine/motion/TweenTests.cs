/*
 * Checks tweens, sequences, path flights and preset tweens against counted steps of 1/60 second.
 * Each test gets a fresh object, whose transform is kept in thing, starts tweens on it and looks
 * at the transform after a number of steps. Callbacks write words into Heard, and TakeHeard
 * returns them joined by spaces and empties the list, so each call shows what has happened since
 * the one before. That makes the order of steps and TakeHeard calls part of what is tested.
 */
namespace Velvet.Tests;

public sealed class TweenTests : WorldTest
{
    private readonly Transform thing;

    public TweenTests() => thing = new SceneObject("Thing").Transform;

    [Fact]
    public void ADelayedTweenStartsFromWhatStandsWhenItsDelayEnds()
    {
        Tween.Move(thing, (3, 0, 0), 0.5f).Delay(0.5f).Ease(Ease.Linear).OnStart(() => Heard.Add("start")).Then(() => Heard.Add("end"));
        Steps(30);
        // Moved when the delay has just run out, the thing flies from 1 to 3. Half way is
        // therefore 2, not the 1.5 that a start from 0 would give.
        thing.Position = (1, 0, 0);
        Assert.Equal("", TakeHeard());
        Steps(15);
        Assert.Equal(2, thing.Position.X, 0.0001f);
        Assert.Equal("start", TakeHeard());
        Steps(14);
        Assert.Equal("", TakeHeard());
        // This is step 60: 30 of delay and 30 of motion.
        Steps(1);
        Assert.Equal((3, "end"), (thing.Position.X, TakeHeard()));
        Steps(5);
        Assert.Equal("", TakeHeard());
    }

    [Fact]
    public void ATweenOfLengthZeroEndsInTheNextStep()
    {
        var probe = thing.Owner.Add<Probe>();
        probe.Framed = () =>
        {
            // Cleared first, so that the probe makes a single tween and not another one in the
            // next step.
            probe.Framed = null;
            Tween.Scale(thing, 2, 0).Then(() => Heard.Add("end"));
        };
        World.Step();
        Assert.Equal(1, thing.LocalScale.X);
        // Throws away what the probe itself has reported, so that "end" stands alone below.
        TakeHeard();
        World.Step();
        Assert.Equal((2, "end"), (thing.LocalScale.X, TakeHeard()));
    }

    /// <summary>
    /// The end of a pass shows its end value: 1 after four steps, not the 0 at which the next pass
    /// begins. After the last pass the value stays, at 1 or, when the second pass ran back, at 0.
    /// </summary>
    [Theory]
    [InlineData(1, false, "0.5 1 1")]
    [InlineData(2, false, "0.5 1 0.5 1 1")]
    [InlineData(2, true, "0.5 1 0.5 0 0")]
    [InlineData(Tween.Endless, true, "0.5 1 0.5 0 0.5 1")]
    public void PassesRunFromTheStartOrBackAndForth(int times, bool backAndForth, string expected)
    {
        // Each pass takes four steps, and every second one is looked at.
        Tween.MoveX(thing, 1, 4f / 60).Ease(Ease.Linear).Loop(times, backAndForth);
        foreach (var value in expected.Split(' '))
        {
            Steps(2);
            Assert.Equal(float.Parse(value), thing.Position.X, 0.001f);
        }
    }

    [Fact]
    public void TweensOfSingleAxesLeaveTheOthersAloneAndTheLatestWritesLast()
    {
        Tween.MoveX(thing, 1, 0.1f);
        Tween.MoveY(thing, 2, 0.1f);
        Tween.MoveY(thing, 3, 0.1f);
        Steps(6);
        Assert.Equal(new Vector3(1, 3, 0), thing.Position);
    }

    /// <summary>
    /// From 0 the short way to 270 leads back by 90, so half of it is -45, or 315. The full turn is
    /// half done at 135, and two full turns are half done at 360, which equals 0.
    /// </summary>
    [Theory]
    [InlineData(270, false, 315)]
    [InlineData(270, true, 135)]
    [InlineData(720, true, 0)]
    public void RotationTakesTheShortWayUnlessToldToTurnFully(float to, bool full, float halfWay)
    {
        var tween = Tween.RotateLocal(thing, to, 0.2f).Ease(Ease.Linear);
        if (full) tween.FullTurn();
        Steps(6);
        // Comparing by the difference of angles makes -45 and 315, or 0 and 360, count as the
        // same.
        Assert.Equal(0, Numbers.DeltaDegrees(halfWay, thing.LocalAngles.Z), 0.01f);
    }

    [Fact]
    public void ASpeedAndWholeUnits()
    {
        // With AtSpeed the 10 is units per second: the distance is 5, so the flight takes 0.5
        // seconds or 30 steps. Half way is (1.5, 2), which Snap rounds to (2, 2).
        Tween.Move(thing, (3, 4, 0), 10).AtSpeed().Snap().Ease(Ease.Linear).Then(() => Heard.Add("end"));
        Steps(15);
        Assert.Equal(new Vector3(2, 2, 0), thing.Position);
        Steps(15);
        Assert.Equal("end", TakeHeard());
    }

    [Fact]
    public void WholeNumbersKeepTheirLastDigit()
    {
        var coins = 0;
        // Floats near two billion lie 128 apart, so a float on the way would miss the final 1.
        Tween.To(() => coins, v => coins = v, 2_000_000_001, 0.1f);
        Steps(6);
        Assert.Equal(2_000_000_001, coins);
    }

    [Fact]
    public void ADestroyedTargetCallsNothingAndItsSequenceGoesOn()
    {
        var other = new SceneObject("Other").Transform;
        Tween.Sequence()
            .Append(Tween.MoveX(thing, 1, 0.1f).Then(() => Heard.Add("thing")))
            .Append(Tween.MoveX(other, 1, 0.1f).Then(() => Heard.Add("other")))
            .Then(() => Heard.Add("end"));
        Tween.MoveY(thing, 1, 0.1f).Then(() => Heard.Add("alone"));
        Steps(3);
        World.Destroy(thing.Owner);
        // With the three steps before, these make up the 12 that both parts need. The sequence
        // still waits for its second part, though the target of the first is gone.
        Steps(9);
        Assert.Equal(("other end", 1), (TakeHeard(), other.Position.X));
    }

    [Fact]
    public void AnEndlessSequenceEndsWithTheLastThatItMoves()
    {
        var other = new SceneObject("Other").Transform;
        var sequence = Tween.Sequence().Append(Tween.MoveX(thing, 1, 0.1f)).Append(Tween.MoveX(other, 1, 0.1f)).Loop();
        // One target is left, which is enough to keep the endless sequence going until its tweens
        // are killed too.
        World.Destroy(thing.Owner);
        Steps(30);
        Assert.False(sequence.IsDone);
        Tween.KillOf(other);
        Steps(1);
        Assert.True(sequence.IsDone);
    }

    [Fact]
    public void AnErrorAtTheEndOfOneTweenLeavesTheOthersRunning()
    {
        Tween.MoveX(thing, 1, 0.1f).Then(() => throw new InvalidOperationException("expected by a test"));
        Tween.MoveY(thing, 1, 0.1f).Then(() => Heard.Add("end"));
        Steps(6);
        Assert.Equal((new Vector3(1, 1, 0), "end"), (thing.Position, TakeHeard()));
    }

    [Fact]
    public void ASequencePlacesItsPartsInTimeAndRunsAgain()
    {
        // Join starts together with the part appended before it, and the sequence goes on after
        // the longer of the two, at 0.2. The pause puts the call at 0.3, and Insert places the
        // scaling from 0.1 to 0.2. One pass thus takes 18 steps.
        Tween.Sequence()
            .Append(Tween.MoveX(thing, 1, 0.1f)).Join(Tween.MoveY(thing, 1, 0.2f))
            .Pause(0.1f).Call(() => Heard.Add("call"))
            .Insert(0.1f, Tween.Scale(thing, 2, 0.1f).Then(() => Heard.Add("scaled")))
            .Loop(2).Then(() => Heard.Add("end"));
        Steps(12);
        Assert.Equal((new Vector3(1, 1, 0), 2, "scaled"), (thing.Position, thing.LocalScale.X, TakeHeard()));
        Steps(6);
        Assert.Equal("call", TakeHeard());
        // Five steps into the second pass X is on its way again, and the scale is back at 1
        // because its part begins at step six.
        Steps(5);
        Assert.Equal((true, 1), (thing.Position.X < 1, thing.LocalScale.X));
        Steps(13);
        Assert.Equal((2, "scaled call end"), (thing.LocalScale.X, TakeHeard()));
    }

    [Fact]
    public void KillingChoosesByTargetNameOrAllButTheLasting()
    {
        var sprite = thing.Owner.Add<SpriteRenderer>();
        Tween Count(string name) => Tween.Run(0.1f, _ => { }).Then(() => Heard.Add(name));
        var old = Count("old");
        old.Kill();
        // The tween belongs to a component, yet killing those of the owning object reaches it.
        Count("object").On(sprite);
        Count("named").Named("hint");
        Count("lasting").Lasting();
        Count("rest");
        Tween.KillOf(thing.Owner);
        Tween.KillNamed("hint");
        World.Step();
        Count("new");
        // The tween was killed long ago. Killing it again must not hit the newer one that was
        // started in between.
        old.Kill();
        Steps(6);
        Assert.Equal("lasting rest new", TakeHeard());

        Tween.MoveX(thing, 5, 1).Then(() => Heard.Add("moved"));
        Count("lasting").Lasting();
        Tween.Sequence().Append(Count("part")).Lasting();
        // Ending early puts the thing at its goal of 5 but does not call what was to follow, so
        // "moved" is not heard. Lasting on a sequence also protects its parts.
        Tween.KillAll(toEnd: true);
        Steps(6);
        Assert.Equal((5, "lasting part"), (thing.Position.X, TakeHeard()));
    }

    [Fact]
    public void APooledObjectLosesItsTweens()
    {
        var pool = SpawnPool.Named("Blocks");
        var template = Templates.Build(() => new SceneObject("Chip") { new SceneObject("Face") });
        var chip = pool.Spawn(template);
        Tween.Scale(chip.Find("Face")!.Transform, 5, 0.2f).Then(() => Heard.Add("end"));
        Steps(3);
        SpawnPool.Despawn(chip);
        // The pool hands out the same object again, so a tween left over from its first life would
        // show here.
        Assert.Same(chip, pool.Spawn(template));
        Steps(12);
        Assert.Equal((1, ""), (chip.Find("Face")!.Transform.LocalScale.X, TakeHeard()));
    }

    [Fact]
    public void RunningTweensMakeNoGarbage()
    {
        for (var i = 0; i < 100; i++) Tween.MoveX(thing, i, 10).Loop(Tween.Endless, backAndForth: true);
        Steps(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            // Each of these tweens lasts three steps, so the measurement covers starting and
            // ending tweens as well as running them.
            Tween.Scale(thing, 2, 0.05f);
            World.Step();
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void APathIsFlownAtAnEvenSpeedThroughItsPoints()
    {
        var path = new ScenePath { PathName = "Clover" };
        path.Points.AddRange([(0, 0, 0), (1, 0, 0), (4, 0, 0)]);
        new SceneObject("Paths").Add(path);
        // The name of the path is found whatever its case.
        PathTween.Move(thing.Owner, new Dictionary<string, object?> { ["path"] = "cLOVER", ["time"] = 0.4f, ["ease"] = Ease.Linear, ["name"] = "flight" });
        Steps(12);
        // Half the time is half the length of 4, so X is 2. Going by points instead would give 1,
        // the middle point.
        Assert.Equal(2, thing.Position.X, 0.02f);
        PathTween.Stop(thing.Owner, "flight");
        Steps(12);
        Assert.Equal(2, thing.Position.X, 0.02f);
        Assert.Null(ScenePath.Find("unknown"));
    }

    [Fact]
    public void AShakeEndsWhereItBegan()
    {
        thing.LocalPosition = (5, 5, 0);
        Tween.Shake(thing, 0.5f, strength: 2);
        var farthest = 0f;
        for (var i = 0; i < 30; i++)
        {
            World.Step();
            farthest = MathF.Max(farthest, Vector3.Distance(thing.LocalPosition, (5, 5, 0)));
        }
        Assert.InRange(farthest, 0.5f, 2);
        Assert.Equal(new Vector3(5, 5, 0), thing.LocalPosition);
    }

    [Theory, InlineData(Tween.Endless), InlineData(1)]
    public void APresetRunsWhileItIsOnAndLeavesNoTrace(int times)
    {
        var template =
            Templates.Build(() =>
                new SceneObject("Chest") { new PresetTween { Make = chest => Tween.Scale(chest.Transform, 2, 0.1f).Loop(times, backAndForth: true) } });
        var chest = Templates.Copy(template);
        // After seven steps the single pass is over and has left the scale at 2, while the endless
        // one is on its way back. Switching the preset off must restore 1 in both cases.
        Steps(7);
        Assert.NotEqual(1, chest.Transform.LocalScale.X);
        chest.Get<PresetTween>()!.Enabled = false;
        Steps(3);
        Assert.Equal(1, chest.Transform.LocalScale.X);
    }
}
