/*
 * Checks how scenes replace each other, stand side by side and are unloaded, and how the world
 * reacts to focus, minimising and quitting. The constructor registers small scenes as building
 * actions under a name, one of them with a second variant picked by choice. A load is only a
 * request: the tests call World.Step to carry it out and then compare the order of the callbacks.
 */
using System.Collections;

namespace Velvet.Tests;

public sealed class SceneTests : WorldTest
{
    public SceneTests()
    {
        Scenes.Register("First", () => _ = new SceneObject("A") { new Probe(), new SceneObject("B") { new Probe() } });
        Scenes.Register("Second", () => _ = new SceneObject("C") { new Hearer() });
        Scenes.Register("Second", () => _ = new SceneObject("Other") { new Hearer() }, choice: "other");
    }

    [Fact]
    public void WhoLivedBeforeItHungBelowSomethingAsleepIsListedOnce()
    {
        var child = new SceneObject("Child", new Transform());
        var panel = new SceneObject("Panel", new RectTransform());
        panel.Add(child);
        new SceneObject("Screen", new RectTransform()) { new Canvas() }.Add(panel);
        // With an expected item, Single demands that this item occurs exactly once; the other
        // transforms do not matter.
        Assert.Single(World.All<Transform>(), child.Transform);
    }

    [Fact]
    public void TheOldSceneHasGoneBeforeTheNewOneIsCreated()
    {
        Scenes.Load("First");
        World.Step();
        Assert.Equal("A:create B:create A:enabled B:enabled A:first B:first", TakeHeard());
        var old = World.Find("A");
        var kept = NewProbe("Kept");
        Scenes.Keep(kept.Owner);
        TakeHeard();

        // A path and a bare name mean the same scene, and asking again while the load is pending
        // gives the same load.
        Assert.Same(Scenes.Load("Scenes/Second.scene"), Scenes.Load("Second"));
        // Until the step, the old scene is still alive.
        Assert.True(old != null);
        World.Step();

        Assert.Equal("A:disabled B:disabled A:destroyed B:destroyed C:create C:enabled C:loaded Kept:first C:first", TakeHeard());
        Assert.True(old == null && kept != null);
        // The scene's clock starts anew with it and has counted just the step that brought it in.
        Assert.Equal(("Second", 1f / 60), (Scenes.Active.Name, Clock.SceneNow));
    }

    [Fact]
    public void BehindACurtainASceneArrivesInThreeStepsAndRoutinesFindItWhole()
    {
        var kept = NewProbe("Kept");
        Scenes.Keep(kept.Owner);
        World.Step();
        TakeHeard();
        Scenes.AreHidden = true;
        var load = Scenes.Load("First")!;
        kept.StartRoutine(Follow());
        string[] heard = [StepAndHear(), StepAndHear(), StepAndHear()];
        // Hidden, the work is spread out: the first step tells nothing, the second creates and
        // enables, the third brings first frames. The routine wakes after those, so it meets a
        // scene that has begun.
        Assert.Equal(["", "A:create B:create A:enabled B:enabled", "A:first B:first found"], heard);

        string StepAndHear()
        {
            World.Step();
            return TakeHeard();
        }

        IEnumerator Follow()
        {
            yield return Wait.Until(static () => Scenes.Active.Name == "First");
            Assert.True(load.IsDone);
            Heard.Add("found");
        }
    }

    [Fact]
    public void ALoadCanBeHeldAndStandBesideTheOthers()
    {
        Scenes.Load("First");
        World.Step();
        var load = Scenes.Load("Second", beside: true, choice: "other")!;
        load.MayBegin = false;
        Steps(2);
        // A held load stops at 0.9 however many steps pass, and goes on once it may begin.
        Assert.Equal((0.9f, false), (load.Progress, load.IsDone));
        load.MayBegin = true;
        World.Step();
        // A scene loaded beside the others does not become the active one.
        Assert.Equal((1f, "First"), (load.Progress, Scenes.Active.Name));
        Assert.NotNull(World.Find("Other"));
        Scenes.Unload(load.Scene!);
        World.Step();
        Assert.Null(World.Find("Other"));
        Assert.NotNull(World.Find("A"));
    }

    [Fact]
    public void ClosingTellsEverybodyAndThenDestroysEverything()
    {
        NewProbe("A");
        Heard.Clear();
        World.SetFocus(false);
        World.SetMinimised(true);
        World.Step();
        // No first frame is heard although a step ran: a minimised world runs no frames. It comes
        // only with the step after the quit request.
        Assert.Equal("A:focus(False) A:pause(True)", TakeHeard());
        World.SetMinimised(false, 10);
        World.SetFocus(true);
        Assert.Equal("A:pause(False) A:focus(True)", TakeHeard());
        // Real time is exactly the 10 seconds handed over on return, so the step while minimised
        // added none.
        Assert.Equal(10, Clock.RealNow);
        World.RequestQuit();
        World.Step();
        Assert.Equal("A:first A:focus(False) A:pause(True) A:quit A:disabled A:destroyed", TakeHeard());
        Assert.True(World.HasQuit);
    }

    [Fact]
    public void AStallIsCaughtUpBySixStepsAtMost()
    {
        var timer = new StepTimer();
        // Two seconds would be 120 steps. Six are run and the rest is dropped, as the next pass of
        // no time gives none.
        Assert.Equal([6, 0, 1], [timer.Pass(2), timer.Pass(0), timer.Pass(1 / 60.0)]);
        var steps = 0;
        for (var i = 0; i < 144 * 10; i++) steps += timer.Pass(1 / 144.0);
        // 1440 passes of 1/144 second are 10 seconds, so 600 steps, with one either way for
        // rounding.
        Assert.InRange(steps, 599, 601);
    }

    private sealed class Hearer : Probe
    {
        protected internal override void OnSceneLoaded(Scene scene, bool alone) => Note("loaded");
    }
}
