/*
 * Exercises three ways of keeping things ready, one test for each: copies preloaded by path, the
 * queue of a single prefab, and a loader that remembers assets by group. The constructor registers
 * the lamp that all three use, and the tests tell a reused copy from a new one by child counts and
 * by identity.
 */
using Velvet.Assets;
using Velvet.Extras;

namespace Velvet.Tests.Pools;

/// <summary>The pool that keeps copies ready by path, the queue of one template, and assets remembered in groups.</summary>
public sealed class SmallPoolTests : GameTest
{
    public SmallPoolTests()
    {
        Templates.Register("pool/lamp", static () => new SceneObject("Lamp"));
    }

    [Fact]
    public void CopiesLieReadyAndTakenOnesAreLeftAlone()
    {
        ObjectPool_N.Preload("pool/lamp", 2);
        // A second preload of a known path adds nothing, so two copies are expected below and not
        // nine or eleven.
        ObjectPool_N.Preload("pool/lamp", 9);
        var home = ObjectPool_N.Instance!.Transform;
        Assert.Equal(2, home.ChildCount);
        Assert.DoesNotContain(home.Children.ToArray(), static child => child.Owner.Active);

        var lamp = ObjectPool_N.GetSceneObject("pool/lamp", onlyPooled: true)!;
        lamp.Transform.LocalPosition = new(3, 4);
        // The steps give the pool a chance to switch off or move the lamp it has handed out, which
        // it must not do.
        World.Step();
        World.Step();
        Assert.Equal((true, new Vector3(3, 4)), (lamp.Active, lamp.Transform.LocalPosition));

        ObjectPool_N.RefillPool();
        Assert.Equal(3, home.ChildCount);
        ObjectPool_N.Reset();
        // With onlyPooled nothing is built, so null shows that the reset left no copy to hand out.
        Assert.Null(ObjectPool_N.GetSceneObject("pool/lamp", onlyPooled: true));
        // Here building is allowed, yet a path without a template still gives null.
        Assert.Null(ObjectPool_N.GetSceneObject("pool/nothing", onlyPooled: false));
    }

    [Fact]
    public void AQueueHandsOutItsCopiesInTurn()
    {
        var pool = new PrefabPool { prefab = Resources.Load<SceneObject>("pool/lamp"), prepoolCount = 2 };
        var parent = new SceneObject("Parent").Transform;
        pool.PreCache(parent);
        var parked = parent.Children.ToArray().Select(static child => child.Owner).ToArray();
        Assert.All(parked, static lamp => Assert.Equal(("Lamp", false), (lamp.Name, lamp.Active)));

        // The third call asks for more than the two parked copies; only the first two have to be
        // those, in their order.
        SceneObject[] taken = [pool.Get(), pool.Get(), pool.Get()];
        Assert.Equal(parked, taken[..2]);
        pool.Despawn(taken[1]);
        Assert.False(taken[1].Active);
        Assert.Same(taken[1], pool.Get());
    }

    [Fact]
    public void GroupsRememberTheirAssetsUntilTheyAreForgotten()
    {
        var loader = LoaderUtility.Get()!;
        var lamp = loader.GetAsset<SceneObject>("pool/lamp.prefab");
        Assert.NotNull(lamp);
        // The path is known but holds another type, which gives null.
        Assert.Null(loader.GetAsset<TextAsset>("pool/lamp.prefab"));
        var calls = 0;
        loader.LoadAsync([new("Home", "pool/lamp.prefab")], () => calls++);
        // The lamp was fetched above, so the callback runs within the call, without a step.
        Assert.Equal(1, calls);

        // One path has no asset. The callback still comes, but only after more than five and at
        // most eight steps.
        loader.LoadAsync([new("Home", "pool/lamp"), new("Home", "pool/none")], () => calls++);
        Steps(5);
        Assert.Equal(1, calls);
        Steps(3);
        Assert.Equal(2, calls);

        loader.UnLoad("Application", "pool/lamp.prefab");
        loader.LoadAsync([new("Home", "pool/lamp.prefab")], () => calls++);
        // After the unload the same request is no longer answered within the call, so the count
        // stays at 2.
        Assert.Equal(2, calls);
    }
}
