/*
 * Checks pools of scene objects: which are filled for a place, how objects are handed out and
 * given back, and what is restored in between. The constructor registers templates and starts a
 * manager with one list of pools each for the map, the level and all places. Enter loads a place
 * and steps until its pools are full, while Take hands out an object and makes a pool for it first
 * if there is none. Objects return through PoolDestroy, at once or after a delay, or when a tree
 * they hang in is destroyed. Errors gathers what was reported, and many tests end by demanding
 * that it is empty. Delays count sixty steps as one second.
 */
using JxCore;
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Extras;
using Velvet.Sessions;
using Velvet.Skeletons;
using PoolObjConfig = Velvet.Assets.SceneObjectPoolManager.PoolObjConfig;

namespace Velvet.Tests.Pools;

/// <summary>Pools by path and place, with templates that the tests register.</summary>
public sealed class PoolManagerTests : GameTest
{
    private readonly SceneObjectPoolManager manager;

    public PoolManagerTests()
    {
        Register("map-piece", PoolPlace.Map);
        // Two places are set, so this pool outlives the change from map to level, which map-piece
        // does not.
        Register("shared-piece", PoolPlace.Map | PoolPlace.Level);
        Register("global-piece", PoolPlace.Global);
        // These two are the faulty templates: one throws when it is made, the other lacks the
        // PooledObj that marks an object for pools.
        Templates.Register("pool/broken", static () => throw new InvalidOperationException("broken on purpose"));
        Templates.Register("pool/unmarked", static () => new SceneObject("Plain") { new SpriteRenderer() });
        manager = new()
        {
            configArray =
            [
                new() { array = [Config("map-piece", 2), Config("shared-piece", 2)] },
                new() { array = [Config("broken", 1), Config("unmarked", 3)] },
                new() { array = [Config("global-piece", 0)] },
            ],
        };
        // Adding the manager to an object is enough to fill the global pool; the first test finds
        // it full before any place is entered.
        _ = new SceneObject("Pools") { manager };
    }

    [Fact]
    public void APlaceFillsItsPoolsAndDropsThoseOfOthers()
    {
        // The configuration asks for 0 objects, and the pool still holds 5.
        Assert.Equal(5, Pool("global-piece")!.countInactive);
        Enter(PoolPlace.Map);
        Assert.Equal(2, Pool("map-piece")!.countInactive);
        // Taken before the place changes, so that it is still out when its pool is dropped.
        var piece = manager.Get("pool/map-piece")!;

        Enter(PoolPlace.Level);
        Assert.Null(Pool("map-piece"));
        Assert.NotNull(Pool("shared-piece"));
        Assert.NotNull(Pool("global-piece"));
        // One template of the level fails, and the next one is filled all the same.
        Assert.Equal(3, Pool("unmarked")!.countInactive);
        Assert.Contains(Errors, static error => error.Contains("broken on purpose", StringComparison.Ordinal));
        Assert.Contains("[Quillon]pooled obj not contain pooledObj script:pool/unmarked Plain", Errors);

        // The pool of this piece is gone, so giving it back destroys it instead of storing it.
        manager.Release(piece.Owner, 0, true);
        Assert.True(piece.Owner == null);
    }

    [Fact]
    public void AnObjectComesBackAsAuthored()
    {
        var piece = Take("shared-piece");
        piece.Transform.LocalScale = Vector3.Zero;
        piece.Get<SpriteRenderer>()!.Color = Color.Black;
        // An endless move would go on after the return if the pool did not stop it. The three
        // steps after the next taking give it time to show in the position.
        piece.RunAction(new JxRepeatForever(new JxMoveBy(1, 100, 0, 0)));
        AssetUtility.PoolDestroy(piece);
        Assert.False(piece.Active);

        // The pool holds two objects, so getting the same one shows that the last one returned is
        // the first to go out.
        Assert.Same(piece, Take("shared-piece"));
        Steps(3);
        Assert.Equal((Vector3.One, Vector3.Zero, Color.White), (piece.Transform.LocalScale, piece.Transform.LocalPosition, piece.Get<SpriteRenderer>()!.Color));
    }

    /// <summary>What templates do at their start has to be done again, since pools put back what it changed.</summary>
    [Fact]
    public void ComponentsServeEachUse()
    {
        LoadSceneManager.Instance!.Enter(LoadSceneUtility.Match3SceneName);
        // The camera is made twice 9.589852 in size, and the effect is expected to take a scale of
        // 2 from it.
        _ = new SceneObject("Camera") { new Camera { Size = 2 * 9.589852f } };
        Templates.Register("pool/glow", static () => new SceneObject("Glow") { new PooledObj() });
        Templates.Register("pool/effect", static () => new SceneObject("Effect")
        {
            new TrailRenderer { StartWidth = 3 },
            new SceneObject("Tiles") { new SpriteRenderer { Sprite = MissingMark.Sprite }, new SpriteTile() },
            new SortingLayerHelper { SortingLayerName = "GameEffect" },
            new ParticleScaleAdapter(),
            new ParticleLoadSubset { _subPath = "pool/glow" },
            new PooledObj(),
        });
        for (var use = 1; use <= 3; use++)
        {
            var effect = Take("effect");
            Steps(2);
            var trail = effect.Get<TrailRenderer>()!;
            // The trail's width is 3 * 2 = 6 in each use; if the pool did not put back 3 first,
            // the second use would reach 12. The two children are Tiles and the loaded glow, and
            // one left over from an earlier use would make a third. The use number stands on both
            // sides just to name the round that failed.
            Assert.Equal(
                (use, SortingLayers.Find("GameEffect"), 2, 6, 2),
                (use, trail.SortingLayer, effect.Transform.LocalScale.X, trail.StartWidth, effect.Transform.ChildCount));
            Assert.True(effect.GetBelow<SpriteRenderer>()!.SharedMaterial.Has("RepeatX"));
            AssetUtility.PoolDestroy(effect);
        }
    }

    [Fact]
    public void EffectsEndEachOfTheirUses()
    {
        // Emission of 0.1 and a life of 0.1 seconds are over at 0.2, and the destroyer looks every
        // 0.3 seconds. So the effect is still there after 10 steps and gone after 40.
        Templates.Register("pool/sparks", static () => new SceneObject("Sparks")
        {
            new ParticleSystem { Layer = new() { Duration = 0.1f, Life = [0.1f], Rate = 30 } },
            new ParticleDestroyer { checkInterval = 0.3f },
            new PooledObj(),
        });
        // The template loops "still", which has no end of its own; the effect can end because the
        // destroyer names "eliminate".
        Templates.Register("pool/puff", static () => new SceneObject("Puff")
        {
            new SkelDestroyer { animationName = "eliminate" },
            new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick"), AnimationName = "still", loop = true },
            new PooledObj(),
        });
        foreach (var name in new[] { "sparks", "puff" })
        {
            for (var use = 1; use <= 3; use++)
            {
                var effect = Take(name);
                Steps(10);
                Assert.Equal((use, true), (use, effect.Active));
                Steps(30);
                // Both parts count: the object must be inactive, but it must not be destroyed, or
                // the pool would lose it.
                Assert.True(effect != null && !effect.Active, $"{name} is still there in use {use}");
            }
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATemplateComesBackWithTheMarkedPartsInsideIt()
    {
        Templates.Register("pool/basket", static () => new SceneObject("Basket") { new PooledObj(), new SceneObject("Apple") { new PooledObj() } });
        // The basket has to be taken first, because making its pool clears the others that are not
        // global. The visitor's pool is global and survives that.
        var basket = Take("basket");
        var visitor = Take("global-piece");
        basket.Add(visitor);
        AssetUtility.PoolDestroy(basket);
        Assert.Same(basket, Take("basket"));
        // The apple carries a mark too but belongs to the template, so it stays inside. The
        // visitor came from another pool and goes back there.
        Assert.Equal("Apple", Assert.Single(basket.Transform.Children).Owner.Name);
        Assert.True(visitor.Get<PooledObj>()!.isInPool);
    }

    /// <summary>A player who skips the end of a level clears away effects that would go back by themselves.</summary>
    [Fact]
    public void WhatIsDiscardedIsNotMissedWhenItShouldGoBack()
    {
        var effect = new SceneObject("Effect") { new PooledObj(), new SceneObject("Spark") { new PooledObj() } };
        // The return is due after 6 steps, but the object is discarded before that. The 20 steps
        // pass the due time, and the late return must find nothing to complain about.
        AssetUtility.PoolDestroy(effect, 0.1f);
        SceneObjectPoolManager.Discard(effect);
        Steps(20);
        Assert.Empty(Errors);
    }

    [Fact]
    public void EnteringAPlaceAgainWhileItIsFilledFillsItAllTheSame()
    {
        // The second entry comes before any step, while the first is still filling. The pool must
        // end with its 3 objects, neither short nor doubled.
        manager.OnSceneLoad(PoolPlace.Level, null);
        Enter(PoolPlace.Level);
        Assert.Equal(3, Pool("unmarked")!.countInactive);
    }

    [Fact]
    public void ASkeletonBeginsAgainAsItsTemplateDoes()
    {
        Templates.Register("pool/jelly", static () => new SceneObject("Jelly")
        {
            new MySkeletonAnimation
            {
                skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick"),
                initialSkinName = "brick1_0",
                AnimationName = "still",
                loop = true,
            },
            new PooledObj { place = PoolPlace.Global },
        });
        var jelly = Take("jelly");
        var renderer = jelly.Get<MeshRenderer>()!;
        var own = renderer.SharedMaterials[0];
        // Skin, animation, loop, alpha and material all change here, and each is compared with the
        // template's value after the return.
        jelly.InitSkelAnim("brick4_0", "eliminate", false);
        jelly.SetAlpha(0);
        renderer.SharedMaterials[0] = new("masked");
        AssetUtility.PoolDestroy(jelly);

        var animation = Take("jelly").Get<MySkeletonAnimation>()!;
        Assert.Same(jelly, animation.Owner);
        Assert.Equal(("brick1_0", "still", true, 1), (animation.skeleton!.skin!.Name, animation.AnimationName, animation.loop, animation.skeleton.a));
        // Materials are compared after a step, so that the renderer has been updated once since
        // the taking.
        World.Step();
        Assert.Same(own, renderer.SharedMaterials[0]);
    }

    [Fact]
    public void ASkeletonOfTheInterfaceBeginsAgainAsItsTemplateDoes()
    {
        Templates.Register("pool/guest", static () => new SceneObject("Guest", new RectTransform())
        {
            new MySkeletonGraphic
            {
                skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick"),
                initialSkinName = "brick1_0",
                startingAnimation = "still",
            },
            new PooledObj { place = PoolPlace.Global },
        });
        var guest = Take("guest").Get<MySkeletonGraphic>()!;
        guest.skeleton!.SetSkin("brick4_0");
        guest.state!.SetAnimation(0, "eliminate", false);
        (guest.timeScale, guest.freeze) = (3, true);
        AssetUtility.PoolDestroy(guest.Owner);

        Assert.Same(guest.Owner, Take("guest"));
        // No step lies between taking and checking, so the skeleton must be back in its first
        // state as soon as it is handed out.
        Assert.Equal(("brick1_0", "still", 1, false), (guest.skeleton.skin!.Name, guest.state.GetCurrent(0)!.Animation.Name, guest.timeScale, guest.freeze));
    }

    [Fact]
    public void ALateReturnBelongsToItsTaking()
    {
        var piece = Take("shared-piece");
        // Two returns are asked for, and the second happens at once. The first is still due in 0.1
        // seconds when the piece is already in use again, and it must not take the piece away from
        // its new user.
        AssetUtility.PoolDestroy(piece, 0.1f);
        AssetUtility.PoolDestroy(piece);
        Assert.Same(piece, Take("shared-piece"));
        Steps(10);
        Assert.True(piece.Active);

        // A late return of the present use does count: after 5 steps, about 0.083 seconds, the
        // piece is active, and after 7, about 0.117, it is back.
        AssetUtility.PoolDestroy(piece, 0.1f);
        Steps(5);
        Assert.True(piece.Active);
        Steps(2);
        Assert.False(piece.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void EnteringAPlaceGivesBackWhatWaits()
    {
        var piece = Take("global-piece");
        // A plain copy of the template that no pool made. Entering the place ends both waits of 5
        // seconds at once: the pooled piece goes back, and this one is destroyed.
        var loose = Templates.Copy("pool/global-piece")!;
        AssetUtility.PoolDestroy(piece, 5);
        AssetUtility.PoolDestroy(loose, 5);
        manager.OnSceneLoad(PoolPlace.Level, null);
        Assert.True(piece.Get<PooledObj>()!.isInPool);
        Assert.True(loose == null);
    }

    [Fact]
    public void PooledObjectsLeaveATreeBeforeItIsDestroyed()
    {
        var (holder, outer, inner) = (new SceneObject("Holder"), Take("shared-piece"), Take("shared-piece"));
        holder.Add(outer);
        outer.Add(inner);
        // The inner piece can now be reached in two ways, as a child in the tree and as a
        // companion of the outer one. It must still go back just once, or the pool would report an
        // error and count wrongly.
        outer.Get<PooledObj>()!.childPooledObj.Push(inner.Get<PooledObj>()!);
        AssetUtility.PoolDestroy(holder);
        Assert.True(holder == null);
        Assert.Equal((0, 2), (Pool("shared-piece")!.countActive, Pool("shared-piece")!.countInactive));
        Assert.Empty(Errors);

        // Returning a piece that is already in the pool reports an error and leaves the count at
        // 2, so one object cannot be handed out twice.
        AssetUtility.PoolDestroy(outer);
        Assert.StartsWith("SceneObject Pool Error.", Assert.Single(Errors), StringComparison.Ordinal);
        Assert.Equal(2, Pool("shared-piece")!.countInactive);
    }

    [Fact]
    public void WhatHangsOnAPlainObjectGoesBackWithItLater()
    {
        for (var delay = 0.1f; delay < 1; delay += 0.1f)
        {
            AssetUtility.PoolDestroy(new SceneObject("Holder") { Take("shared-piece") }, delay);
            // 63 steps are 1.05 seconds, longer than the longest delay, so each holder is gone
            // before the next one takes its piece.
            Steps(63);
        }
        Assert.Equal((0, 2), (Pool("shared-piece")!.countActive, Pool("shared-piece")!.countInactive));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatRunsOnAnObjectEndsWithTheTreeThatItHangsIn()
    {
        var piece = Take("shared-piece");
        // The call is due after 12 steps, but the tree is destroyed before the first. Running it
        // in the 30 steps that follow would fail the test, and the last action would return the
        // piece a second time.
        piece.RunActions(new JxDelayTime(0.2f), new JxCallFunc(static () => Assert.Fail("The level is gone.")), new JxDestroy(0));
        World.Destroy(new SceneObject("Holder") { piece });
        Steps(30);
        Assert.True(piece.Get<PooledObj>()!.isInPool);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnObjectForgetsTheCompanionsOfItsLastUse()
    {
        var (piece, companion) = (Take("shared-piece"), Take("shared-piece"));
        // The companion is listed but not in the tree. Once the piece has gone back and out again,
        // the list must be empty, so the second return leaves the companion in use.
        piece.Get<PooledObj>()!.childPooledObj.Push(companion.Get<PooledObj>()!);
        World.Destroy(new SceneObject("Holder") { piece });
        Steps(2);
        Assert.Same(piece, Take("shared-piece"));
        AssetUtility.PoolDestroy(piece);
        Assert.False(companion.Get<PooledObj>()!.isInPool);
    }

    private void Enter(PoolPlace place)
    {
        manager.OnSceneLoad(place, null);
        // Filling is spread over steps. The limit of 10 turns a place that never gets full into a
        // failure instead of an endless loop.
        for (var left = 10; manager.preloadProgress < 1; left--)
        {
            Assert.True(left > 0, "The place is never filled");
            World.Step();
        }
    }

    /// <summary>An object of a pool that is made when there is none yet.</summary>
    private SceneObject Take(string name)
    {
        // A missing pool is made by entering the map again with an extra entry, after all pools
        // but the global ones are cleared. Taking a second new name in the same test would
        // therefore drop the pool of the first.
        if (Pool(name) is null)
        {
            manager.ClearExceptGlobal();
            manager.OnSceneLoad(PoolPlace.Map, [Config(name, 2)]);
            Steps(5);
            // Messages from the filling are dropped, so tests that demand no errors judge just
            // what they do themselves.
            Errors.Clear();
        }
        return AssetUtility.InstantiatePrefab("pool/" + name)!;
    }

    private SceneObjectPool? Pool(string name)
    {
        // Gives null when no pool has the path, which tests use to see that a pool was dropped and
        // Take uses to decide whether to make one.
        foreach (var pool in manager.Pools)
            if (pool.path == "pool/" + name) return pool;
        return null;
    }

    private static PoolObjConfig Config(string name, int count) => new() { path = "pool/" + name, countReal = count };

    /// <summary>
    /// The template gets a SpriteRenderer so that tests have a colour to change, and its PooledObj
    /// carries the places in which the pool is kept.
    /// </summary>
    private static void Register(string name, PoolPlace place) =>
        Templates.Register("pool/" + name, () => new SceneObject(name) { new SpriteRenderer(), new PooledObj { place = place } });
}
