/*
 * Checks that the copies of a registered template lie in the pool of the place it names, and that
 * its sound is spent by each use. A bell is registered before the pool manager is built, then
 * taken and given back twice.
 */
using Velvet.Assets;

namespace Velvet.Tests.Pools;

public sealed class PooledTemplateTests : GameTest
{
    private const string BellPath = "tests/bell";

    [Fact]
    public void ARowLiesReadyWhereItSaysAndIsHeardWithEachUse()
    {
        PooledTemplate.Register(new Bell { Ready = 3, Place = PoolPlace.Map, Sound = "coin" });
        var manager = GamePools.NewManager();
        _ = new SceneObject("Pools") { manager };
        Assert.Equal(3, ReadyIn(PoolPlace.Map));
        for (var use = 1; use <= 2; use++)
        {
            var bell = AssetUtility.InstantiatePrefab(BellPath)!;
            Steps(2);
            // Null means the limit is already used up, so the bell itself sounded in the two steps
            // before.
            Assert.True(Sounds.PlayLimited("coin") is null, $"Use {use} is silent");
            AssetUtility.PoolDestroy(bell);
            // The limit has to lapse here, or the null of the second use would prove nothing.
            Steps(120);
        }
        Assert.Equal(0, ReadyIn(PoolPlace.Level));

        int ReadyIn(PoolPlace place)
        {
            manager.OnSceneLoad(place, null);
            // Stops when preloading is complete, at the latest after 200 steps.
            for (var left = 200; left > 0 && manager.preloadProgress < 1; left--) World.Step();
            return manager.Pools.FirstOrDefault(static pool => pool.path == BellPath)?.countInactive ?? 0;
        }
    }

    private sealed class Bell() : PooledTemplate(BellPath)
    {
        public override SceneObject Build() => new(Name);
    }
}
