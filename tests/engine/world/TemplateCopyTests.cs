/*
 * Checks that copying a template gives an independent object tree. The constructor builds a root
 * and a child whose Holder components refer to each other through lists, arrays, tuples, events
 * and closures, and the tests see whether those references lead into the copy or back to the
 * template. Others check where a copy is placed and that no callback runs on a template or on a
 * half-made copy.
 */
namespace Velvet.Tests;

public sealed class TemplateCopyTests : WorldTest
{
    private readonly Holder template;
    private readonly SceneObject child;
    private static readonly Material Shared = new("shared");

    public TemplateCopyTests()
    {
        // Build hands back only the root, so the child is carried out through this captured
        // variable.
        SceneObject? made = null;
        var root = Templates.Build(() =>
        {
            made = new SceneObject("Child") { new Holder { Number = 3 } };
            var holder = new Holder { Number = 7 };
            holder.Changed += holder.Count;
            var other = made.Get<Holder>()!;
            // The closure holds the child's component in a captured local, so a working copy needs
            // the captured value redirected as well, not just the handler list.
            holder.Clicked.Add(() => other.Count());
            holder.Parts.Add(made);
            holder.Slots = [new Slot { Part = made, Amount = 2 }, new Slot { Part = null, Amount = 1 }];
            holder.Pairs = [(made, 4)];
            holder.Stack.Push(1);
            holder.Material = Shared;
            return new SceneObject("Root") { holder, made };
        });
        (template, child) = (root.Get<Holder>()!, made!);
    }

    [Fact]
    public void ReferencesInsideTheTemplatePointIntoTheCopy()
    {
        var copy = Templates.Copy(template);
        var copiedChild = copy.Owner.Find("Child")!;

        Assert.Equal("Root(Clone)", copy.Owner.Name);
        Assert.NotSame(child, copiedChild);
        Assert.Same(copiedChild, copy.Parts.Single());
        Assert.Same(copiedChild, copy.Slots[0].Part);
        Assert.Same(copiedChild, copy.Pairs[0].Part);
        // The material was made outside the template, so the copy shares it instead of getting its
        // own.
        Assert.Same(Shared, copy.Material);
        Assert.Equal((7, 2, 3), (copy.Number, copy.Slots[0].Amount, copiedChild.Get<Holder>()!.Number));
        // Unlike the lists and arrays, the stack does not carry its content over: the template's
        // holds a 1, the copy's is empty.
        Assert.Empty(copy.Stack);
        Assert.Equal(["Root", "Child"], [template.Owner.Name, template.Parts.Single().Name]);
    }

    [Fact]
    public void HandlersOfTheTemplateWorkOnTheCopy()
    {
        var copy = Templates.Copy(template);
        // Handlers that came with the template survive this, as the call below still counts once
        // on the copied child.
        copy.Clicked.RemoveAll();
        copy.Clicked.Call();
        copy.Raise();

        Assert.Equal((1, 1), (copy.Counted, copy.Owner.Find("Child")!.Get<Holder>()!.Counted));
        // The template's own counters stay 0: a handler still bound to the template would have
        // counted there.
        Assert.Equal((0, 0), (template.Counted, child.Get<Holder>()!.Counted));
    }

    [Theory]
    [InlineData(Placement.Local, 12, 4)]
    [InlineData(Placement.World, 1, 2)]
    [InlineData(Placement.Reset, 10, 2)]
    public void ACopyStandsWhereItIsToldTo(Placement placement, float x, float scale)
    {
        (template.Transform.LocalPosition, template.Transform.LocalScale) = ((1, 0, 0), (2, 2, 2));
        // With the template at 1 and scale 2 under a parent at 10 and scale 2, Local gives 10 + 2
        // * 1 = 12 and scale 4. World keeps 1 and 2 despite the parent, and Reset takes the
        // parent's 10 and 2.
        var parent = new SceneObject("Parent").Transform;
        (parent.LocalPosition, parent.LocalScale) = ((10, 0, 0), (2, 2, 2));
        var copy = Templates.Copy(template, parent, placement).Transform;
        Assert.Equal((new(x, 0, 0), new(scale, scale, scale)), (copy.Position, copy.Scale));
        // A position given outright is meant in world space, so the parent's offset and scale do
        // not shift it.
        Assert.Equal(new Vector3(3, 4, 5), Templates.Copy(template.Owner, (3, 4, 5), parent: parent).Transform.Position);
    }

    [Fact]
    public void ACopyIsWholeBeforeItsFirstCallbackAndNothingRunsOnATemplate()
    {
        var probes = Templates.Build(() => new SceneObject("A")
        {
            new Probe(), Templates.Copy(Templates.Build(() => new SceneObject("B") { new Probe { Number = 4 } })),
        });
        World.Step();
        // Neither the outer template nor the one built inside it is part of the running world, so
        // a step tells them nothing.
        Assert.Equal("", TakeHeard());
        var copy = Templates.Copy(probes);
        // Both objects are created before either is enabled. The nested copy keeps its plain name,
        // as only the outermost one gets the suffix.
        Assert.Equal("A(Clone):create B:create A(Clone):enabled B:enabled", TakeHeard());
        copy.Get<Probe>()!.Number = 3;
        World.Step();
        // The number set after copying is seen by the first frame, and the nested 4 came through
        // two copies.
        Assert.Equal("A(Clone):first3 B:first4", TakeHeard());
        Assert.Null(Templates.Copy("no/such/template"));
    }

    private sealed class Slot
    {
        public SceneObject? Part;
        public int Amount;
    }

    /// <summary>
    /// Holds one member for each way a component can refer to something, so that a single copy
    /// exercises them together.
    /// </summary>
    private sealed class Holder : Component
    {
        public event Action? Changed;
        public int Number;
        public Slot[] Slots = [];
        public List<(SceneObject Part, int Amount)> Pairs = [];
        public Stack<int> Stack = new();
        public List<SceneObject> Parts { get; } = [];
        public Handlers Clicked { get; } = new();
        public Material? Material { get; set; }
        [Fresh] public int Counted { get; private set; }

        public void Count() => Counted++;
        public void Raise() => Changed?.Invoke();
    }
}
