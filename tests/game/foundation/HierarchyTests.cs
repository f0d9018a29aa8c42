/*
 * Checks helpers that search, clear, fade and animate trees of scene objects. Each test builds a
 * small tree, calls one helper and looks at the objects themselves afterwards. Several trees are
 * arranged so that a simpler approach, such as searching depth first, would give a different
 * answer.
 */
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.Tests.Foundation;

public sealed class HierarchyTests : GameTest
{
    [Fact]
    public void ADirectChildIsFoundBeforeADeeperOne()
    {
        var direct = new SceneObject("T");
        // The deeper T comes first in child order, so a plain depth-first search would return the
        // wrong one.
        var parent = new SceneObject("Root") { new SceneObject("A") { new SceneObject("T") }, direct };
        Assert.Equal(direct, TransformUtil.FindSubChild(parent, "T"));
        Assert.Null(TransformUtil.FindSubChild(parent, "t"));

        // Objects below an inactive parent must still be found by path. The path starts at a root,
        // which is why "T" alone finds nothing.
        parent.Active = false;
        Assert.Equal(direct.Transform, TransformUtil.Find("Root/T"));
        Assert.Null(TransformUtil.Find("T"));
    }

    [Fact]
    public void ChildrenGoExceptTheListedOnes()
    {
        var (first, second) = (new SceneObject("first"), new SceneObject("second"));
        var parent = new SceneObject { first, second, new SceneObject("third") };
        TransformUtil.RemovePartChildren(parent.Transform, [first.Transform]);
        Assert.Equal(1, parent.Transform.ChildCount);
        // The variable still refers to an object, but a removed SceneObject compares equal to
        // null.
        Assert.True(first != null && second == null);
    }

    [Fact]
    public void AHiddenListIsClearedWithoutWakingIt()
    {
        var (hidden, sleeper) = (new SceneObject("list"), new Sleeper());
        hidden.Active = false;
        Scenes.ComeToLife(() => hidden.Add(new SceneObject { sleeper }));
        TransformUtil.RemoveAllChildren(hidden.Transform);
        // OnCreate must not run, neither while the list is hidden nor through the removal.
        Assert.Equal((0, false), (hidden.Transform.ChildCount, sleeper.WasAwake));
    }

    [Fact]
    public void OnlyTheTopmostGroupOfABranchFades()
    {
        var (outer, inner, sprite) = (new FadeGroup(), new FadeGroup(), new SpriteRenderer());
        var item = new SceneObject { outer, new SceneObject { inner, sprite } };
        item.SetAlpha(0.3f);
        // The inner group keeps its 1 beneath the faded outer one, while the sprite takes the
        // value in its own colour.
        Assert.Equal((0.3f, 1, 0.3f), (outer.Alpha, inner.Alpha, sprite.Color.A));
    }

    [Fact]
    public void APopEndsAtTheScaleItFound()
    {
        var item = new SceneObject();
        // A scale other than 1 shows that the pop returns to what it found. This holds for x and
        // y; z ends at 1.
        item.Transform.LocalScale = new(2, 2, 2);
        item.RunAction(EffectUtil.CreateJellyPopAction(item, 0.1f));
        Assert.Equal(Vector3.Zero, item.Transform.LocalScale);
        Steps(50);
        Assert.Equal(new(2, 2, 1), item.Transform.LocalScale);
    }

    /// <summary>
    /// The distance is the ratio times the length of 10, so 0.25 gives 2.5, and 7 is limited to 1.
    /// A negative ratio changes the side just as the flag does.
    /// </summary>
    [Theory]
    [InlineData(-0.25f, false, 0, 2.5f)]
    [InlineData(0.25f, true, 0, 2.5f)]
    [InlineData(7, true, 0, 10)]
    public void ControlPointsLieWhereTheirLimitsSay(float ratio, bool left, float x, float y)
    {
        EffectUtil.BesizeControlPos(default, new(10, 0), new(90, 90, ratio, ratio), out var first, out var second, left);
        Assert.True(first == new Vector3(x, y), $"{first}");
        // Both points are measured from the start; from the end, the second would have x = 10.
        Assert.Equal(first, second);
    }

    private sealed class Sleeper : Component
    {
        public bool WasAwake { get; private set; }
        protected override void OnCreate() => WasAwake = true;
    }
}
