/*
 * Checks that clips move, show and call scene objects at the right time, through a ClipPlayer or
 * through the states of an Animator. Each test builds a small scene, starts a clip and lets the
 * world run a counted number of steps of 1/60 second, so a clip of 0.2 seconds takes 12 steps.
 * Changing a length or a key therefore means counting the steps again.
 */
namespace Velvet.Tests;

public sealed class ClipTests : WorldTest
{
    /// <summary>
    /// The empty name stands for the object that holds the player, while "Box" is looked up below
    /// it.
    /// </summary>
    private readonly Clip opening = new Clip("Opening", 0.2f)
        .Show("Box", (0, false), (0.1f, true))
        .Scale("Box", (0, 0), (0.2f, 1))
        .Turn("", (0, 0), (0.1f, 90))
        .Call<Probe>(0.1f, probe => probe.Note("type"), "Box");

    [Fact]
    public void AClipShowsAnInactiveObjectAndCallsIt()
    {
        var home = new SceneObject("Home") { new SceneObject("Box") { Active = false } };
        var box = home.Find("Box")!;
        box.Add<Probe>();
        var player = home.Add<ClipPlayer>();
        player.Clips.Add(opening);
        player.Play("Opening");
        // Five steps are 0.083 seconds, just short of the keys at 0.1. The probe has said nothing
        // yet, because its object has not been active.
        Steps(5);
        Assert.Equal((false, ""), (box.Active, TakeHeard()));
        Steps(7);
        Assert.Equal((true, 1, 90, false), (box.Active, box.Transform.LocalScale.X, home.Transform.LocalAngles.Z, player.IsPlaying));
        Assert.Equal("Box:create Box:enabled Box:type Box:first", TakeHeard());
    }

    [Fact]
    public void AClipTakesOverFromAnother()
    {
        var home = new SceneObject("Home");
        var player = home.Add<ClipPlayer>();
        player.Clips = [new Clip("Left", 1) { Loops = true }.Move("", (0, (-1, 0, 0))), new Clip("Right", 1) { Loops = true }.Move("", (0, (1, 0, 0)))];
        player.Play("Left");
        Steps(90);
        Assert.Equal(-1, home.Transform.LocalPosition.X);
        // Six of the twelve steps of the change mix -1 and 1 in equal parts, which gives 0.
        player.Play("Right", 0.2f);
        Steps(6);
        Assert.Equal(0, home.Transform.LocalPosition.X, 0.001f);
        Steps(6);
        Assert.Equal(1, home.Transform.LocalPosition.X);
    }

    [Fact]
    public void AnAnimatorFollowsTriggersAndFlagsAndComesBack()
    {
        var states = new AnimatorStates
        {
            new AnimatorLayer("Base")
            {
                new AnimatorState("Idle"),
                new AnimatorState("Click", new Clip("Click", 0.1f).Scale("", (0, 1), (0.1f, 2))),
                new AnimatorState("Hint", new Clip("Hint", 0.5f) { Loops = true }.Turn("", (0, 10))),
                new AnimatorChange("", "Click") { When = "setClick" },
                new AnimatorChange("Click", "Idle") { AtEnd = true },
                new AnimatorChange("Idle", "Hint") { When = "isHint" },
                new AnimatorChange("Hint", "Idle") { When = "isHint", WhenOff = true },
            },
        };
        var home = new SceneObject("Chip") { new Animator { States = states } };
        var animator = home.Get<Animator>()!;
        Steps(2);
        animator.SetTrigger("setClick");
        World.Step();
        Assert.Equal(("Click", 0.1f), (animator.StateOf()!.Name, animator.StateOf()!.Length));
        Steps(6);
        // Idle has no clip to write a scale, so the 2 that Click ended with remains.
        Assert.Equal(("Idle", 2), (animator.StateOf()!.Name, home.Transform.LocalScale.X));
        animator.SetFlag("isHint", true);
        Steps(2);
        Assert.Equal(10, home.Transform.LocalAngles.Z, 0.001f);
        animator.SetFlag("isHint", false);
        World.Step();
        Assert.Equal("Idle", animator.StateOf()!.Name);

        animator.Enabled = false;
        animator.Play("Click");
        animator.Enabled = true;
        // Advancing by nothing still writes the first key of Click, which brings the scale from 2
        // back to 1. The unknown state asked for next leaves Click in place.
        animator.Advance(0);
        animator.Play("Nowhere");
        Assert.Equal(("Click", 1), (animator.StateOf()!.Name, home.Transform.LocalScale.X));
    }
}
