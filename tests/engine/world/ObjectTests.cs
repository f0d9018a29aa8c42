/*
 * Checks the life of objects and components: when they are created, switched and destroyed, how
 * they are found, and how transforms cope with a scale of zero. Most tests attach probes that note
 * their callbacks, act on the tree, and compare the notes taken since the last TakeHeard.
 * World.Step is called where first frames or the final removal of destroyed objects matter.
 */
namespace Velvet.Tests;

public sealed class ObjectTests : WorldTest
{
    [Fact]
    public void MovingUnderAnInactiveParentAndBackSwitchesOnceEachWay()
    {
        var off = new SceneObject("Off") { Active = false };
        var top = NewProbe("A");
        NewProbe("B", top.Owner);
        Heard.Clear();
        top.Transform.SetParent(off.Transform);
        Assert.Equal("A:disabled B:disabled", TakeHeard());
        top.Transform.SetParent(null);
        // The object's own flag was never off, only its parent's, so this must not add a second
        // round of enabling.
        top.Owner.Active = true;
        Assert.Equal("A:enabled B:enabled", TakeHeard());
    }

    [Fact]
    public void CreationWaitsForTheFirstActivation()
    {
        var home = new SceneObject("A") { Active = false };
        var probe = home.Add<Probe>();
        World.Step();
        Assert.Equal("", TakeHeard());
        home.Active = true;
        Assert.Equal("A:create A:enabled", TakeHeard());
        // Off and on again before any step: both switches are told, but the first frame still
        // comes just once.
        home.Active = false;
        home.Active = true;
        World.Step();
        Assert.Equal("A:disabled A:enabled A:first", TakeHeard());
        Assert.True(probe.IsOn);
    }

    [Fact]
    public void ADestroyedObjectIsNoneAtOnceAndAChildUntilTheStepEnds()
    {
        var parent = new SceneObject("Parent");
        var probe = NewProbe("Child", parent);
        var home = probe.Owner;
        // A destroyed object equals null by its own operator, yet must keep its hash and identity
        // so that it can still be looked up as a key.
        var counts = new Dictionary<SceneObject, int> { [home] = 3 };
        World.Destroy(home);

        Assert.True(home == null && probe == null);
        Assert.Null(parent.Find("Child"));
        Assert.Null(World.First<Probe>());
        Assert.Equal((3, 1), (counts[home!], parent.Transform.ChildCount));
        World.Step();
        Assert.Equal(0, parent.Transform.ChildCount);
        Assert.Equal("Child:create Child:enabled Child:disabled Child:destroyed", TakeHeard());
    }

    [Fact]
    public void AnObjectDestroyedInItsCreationGetsNoFrames()
    {
        var home = new SceneObject("A") { Active = false };
        var probe = home.Add<Probe>();
        // The object dies inside its creation, before it was enabled, so neither enabling nor
        // disabling may be told.
        probe.Created = () => World.Destroy(home);
        home.Active = true;
        Steps(2);
        Assert.Equal("A:create A:destroyed", TakeHeard());
    }

    [Fact]
    public void ThingsAreFoundByNamePathTagAndType()
    {
        var ui = new SceneObject("UI")
        {
            new SceneObject("Panel") { Active = false, Tag = "IEscape" },
            new SceneObject("Panel") { new SceneObject("Title") { Tag = "IEscape" } },
        };
        var title = ui.Transform.GetChild(1).GetChild(0).Owner;
        var last = new SceneObject("Last") { Tag = "IEscape" };

        Assert.Same(title, World.Find("Title"));
        Assert.Same(title, World.Find("/UI/Panel/Title"));
        // A path with a slash in it is followed from the root, so it needs the leading slash; a
        // bare name is found at any depth.
        Assert.Null(World.Find("Panel/Title"));
        // The first Panel has the tag too but is inactive, so it is left out, while Find on the
        // parent object does return it.
        Assert.Equal([title, last], World.Tagged("IEscape"));
        Assert.Same(ui.Transform.GetChild(0).Owner, ui.Find("Panel"));

        var derived = title.Add<Derived>();
        Assert.Same(derived, ui.GetBelow<Probe>());
        Assert.Null(title.GetExactly<Probe>());
        ui.Active = false;
        Assert.Null(ui.GetBelow<Probe>());
        Assert.Same(derived, ui.GetBelow<Probe>(inactiveToo: true));
        Assert.Equal(0, World.Count<Probe>());
    }

    [Fact]
    public void ParentsOfScaleZeroKeepNumbersFinite()
    {
        var flat = new SceneObject("Flat").Transform;
        flat.LocalScale = (0, 2, 0);
        var moved = new SceneObject("Moved").Transform;
        (moved.Position, moved.Scale) = ((3, 4, 5), (2, 2, 2));
        moved.SetParent(flat);
        // World position (3, 4, 5) under scale (0, 2, 0): y becomes 4 / 2 = 2, and the axes that
        // would divide by zero become 0.
        Assert.Equal(new Vector3(0, 2, 0), moved.LocalPosition);
        Assert.Equal(new Vector3(0, 1, 0), moved.LocalScale);
        moved.SetParent(null);
        // What the flat axes lost does not come back: x and z stay 0, while y is 2 * 2 = 4.
        Assert.Equal(new Vector3(0, 4, 0), moved.Position);
        // A position that is not a number is ignored and the old one stays.
        moved.LocalPosition = (float.NaN, 1, 1);
        Assert.Equal(new Vector3(0, 4, 0), moved.Position);
    }

    [Fact]
    public void AComponentMayHaveMethodsNamedLikeCallbacks()
    {
        var twice = new SceneObject("Twice").Add<Twice>();
        World.Step();
        Assert.Equal(1, twice.Frames);
    }

    private sealed class Derived : Probe;

    private sealed class Twice : Component
    {
        public int Frames { get; private set; }

        /// <summary>
        /// Neither this nor the overload below overrides a callback. A step that called one by its
        /// name would add 10 instead of 1.
        /// </summary>
        public void OnPause() => OnFrame(10);
        public void OnFrame(int count) => Frames += count;
        protected internal override void OnFrame() => Frames++;
    }
}
