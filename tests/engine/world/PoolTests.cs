/*
 * Checks that a pool lends out copies of a template, takes them back and lends the same ones again
 * in their authored state. The constructor registers one small template under a name, and Piece, a
 * component on it, notes creation, taking and return in the log that TakeHeard reads. Its two
 * hooks let a test step in while an object wakes or leaves, where taking and returning can
 * overlap.
 */
namespace Velvet.Tests;

public sealed class PoolTests : WorldTest
{
    private readonly SpawnPool pool;
    private readonly SceneObject template = Templates.Build(() => new SceneObject("Chip")
    {
        new Piece(), new SpriteRenderer { Color = Color.White, SortingOrder = 2 }, new SceneObject("Glow") { Active = false },
    });

    public PoolTests()
    {
        pool = SpawnPool.Named("Blocks");
        pool.Register(template, ready: 1);
    }

    [Fact]
    public void AnObjectComesBackAsAuthoredAndHearsEachStepOnce()
    {
        // Registering with one object ready tells nothing; creation is heard only with the first
        // taking.
        Assert.Equal("", TakeHeard());
        var chip = pool.Spawn("Chip")!;
        Assert.Equal("create spawned", TakeHeard());

        var renderer = chip.Get<SpriteRenderer>()!;
        (renderer.Color, renderer.SortingOrder, renderer.Enabled) = (Color.Black, 9, false);
        var flash = new MaterialValues();
        flash.Set("_Brightness", 1);
        renderer.SetValues(flash);
        chip.Transform.LocalScale = Vector3.Zero;
        chip.Find("Glow")!.Active = true;
        // Due after 6 steps, but the object is returned at once. The ten steps below would bring
        // "late" into the notes if the call survived the return.
        chip.Get<Piece>()!.CallLater(() => Heard.Add("late"), 0.1f);
        SpawnPool.Despawn(chip);
        // Returning an object twice does nothing the second time, so only one "despawned" is
        // heard.
        SpawnPool.Despawn(chip);
        Assert.Equal("despawned", TakeHeard());
        Steps(10);

        Assert.Same(chip, pool.Spawn("Chip"));
        Assert.Equal("spawned", TakeHeard());
        Assert.Equal(
            (Color.White, 2, true, Vector3.One, false),
            (renderer.Color, renderer.SortingOrder, renderer.Enabled, chip.Transform.LocalScale, chip.Find("Glow")!.Active));
        renderer.GetValues(flash);
        Assert.True(flash.IsEmpty);
        Assert.Null(pool.Spawn("Chop"));
    }

    [Fact]
    public void AnObjectThatIsTakenAgainWhileItWakesHearsEachTakingOnce()
    {
        var chip = pool.Spawn("Chip")!;
        SpawnPool.Despawn(chip);
        TakeHeard();
        chip.Get<Piece>()!.Woken = () =>
        {
            // Cleared first, because the inner Spawn enables the object again and would otherwise
            // run this hook without end.
            chip.Get<Piece>()!.Woken = null;
            SpawnPool.Despawn(chip);
            pool.Spawn("Chip");
        };
        pool.Spawn("Chip");
        // The outer taking was overtaken before it could be told, so only the inner one is heard.
        Assert.Equal("spawned", TakeHeard());
    }

    [Fact]
    public void ADelayedReturnBelongsToItsTaking()
    {
        var chip = pool.Spawn("Chip")!;
        // This return is due in 6 steps but belongs to the first taking, which ends on the next
        // line. It must not hit the second taking, which still stands after ten steps.
        SpawnPool.Despawn(chip, 0.1f);
        SpawnPool.Despawn(chip);
        pool.Spawn("Chip");
        Steps(10);
        Assert.True(SpawnPool.IsSpawned(chip));
        SpawnPool.Despawn(chip, 0.1f);
        Steps(10);
        Assert.False(SpawnPool.IsSpawned(chip));
    }

    [Fact]
    public void PooledObjectsOutliveTheBoardTheyLieOn()
    {
        var board = new SceneObject("Board");
        var chip = pool.Spawn("Chip", board.Transform)!;
        var other = pool.Spawn("Chip", new SceneObject("Other board").Transform)!;
        World.Destroy(board);
        World.Step();
        // The chip is taken back into the pool instead of dying with its parent.
        Assert.True(chip != null && !SpawnPool.IsSpawned(chip));
        Assert.Equal("create spawned create spawned despawned", TakeHeard());

        Scenes.Register("Empty", () => { });
        Scenes.Load("Empty");
        World.Step();
        Assert.True(other != null && !SpawnPool.IsSpawned(other));
        // Both chips are free by now, and the one returned last is handed out first.
        Assert.Same(other, pool.Spawn(template));
    }

    [Fact]
    public void ADestroyedBoardGivesAllPiecesBackAlsoWhenTheyTakeEachOtherAlong()
    {
        var board = new SceneObject("Board");
        for (var i = 0; i < 3; i++)
            pool.Spawn("Chip", board.Transform)!.Get<Piece>()!.Left = () =>
            {
                // Each leaving piece returns its siblings while the board is already returning
                // them, so returns nest; still each piece hears its own just once.
                foreach (var other in board.Transform.Children) SpawnPool.Despawn(other.Owner);
            };
        TakeHeard();
        World.Destroy(board);
        Assert.Equal("despawned despawned despawned", TakeHeard());
        Assert.Equal(0, pool.Taken);
    }

    private sealed class Piece : Component, IPooled
    {
        public Action? Woken, Left;

        protected internal override void OnCreate() => Probe.Log.Add("create");
        protected internal override void OnEnabled() => Woken?.Invoke();
        public void OnSpawned() => Probe.Log.Add("spawned");

        public void OnDespawned()
        {
            Probe.Log.Add("despawned");
            Left?.Invoke();
        }
    }
}
