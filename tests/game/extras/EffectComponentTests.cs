/*
 * Checks components that adjust or end effects: sorting orders, particle life, scale, tiling,
 * loaded parts and the laser beam. Each test builds a small scene, steps the world and reads the
 * renderers or transforms. Several expectations depend on time, where 60 steps make one second,
 * and are placed just before or after the moment when particles run out. Scenes, templates and
 * sorting layers are reached through static members, while the objects belong to the single test.
 */
using JxCore;
using JxCore.Effects;
using Velvet.Extras;
using Velvet.Sessions;

namespace Velvet.Tests.Foundation;

public sealed class EffectComponentTests : GameTest
{
    [Fact]
    public void AWalkerTakesTheOrderOfEachZoneThatItEnters()
    {
        // The zones float 400 above the walker, so height must not matter. The last name carries
        // no number.
        foreach (var (name, x) in new[] { ("zone_a_30", 0f), ("zone_50", 10f), ("gate_x", 20f) })
            new SceneObject(name) { new SolidCollider { Size = new(4, 2, 4) } }.Transform.Position = new(x, 400, 0);
        var (body, hat) = (new SpriteRenderer { SortingOrder = 7 }, new SpriteRenderer());
        var walker = new SceneObject("Walker") { body, new SceneObject("Hat") { hat }, new SetSortingOrder { orderOffset = 2 } };
        // Switched off on purpose: a hidden child must receive the order as well.
        hat.Owner.Active = false;

        var orders = new List<int>();
        foreach (var x in new[] { 5, 0, 10, 20, 5 })
        {
            walker.Transform.Position = new(x, 0, 0);
            World.Step();
            orders.Add(body.SortingOrder);
        }
        // The order is the number at the end of the zone's name plus the offset, so 30 + 2 and 50
        // + 2. The body's own 7 is replaced, not added. The gate and the open ground at 5 leave
        // the last order standing.
        Assert.Equal([32, 32, 52, 52, 52], orders);
        Assert.Equal(52, hat.SortingOrder);
    }

    [Fact]
    public void AHelperLeavesWhatAnotherHelperRules()
    {
        var renderers = Enumerable.Range(0, 3).Select(order => new SpriteRenderer { SortingOrder = order }).ToArray();
        var helper = new SortingLayerHelper { SortingLayerName = "GameEffect" };
        _ = new SceneObject("Holder")
        {
            helper,
            new SceneObject("Empty") { new SceneObject("Own") { renderers[0] } },
            new SceneObject("Other") { new SortingLayerHelper { SortingLayerName = "Tutor", SortingOrder = 9 }, renderers[1], new SceneObject("Below") { renderers[2] } },
        };
        World.Step();
        // The outer helper sets the layer of the first renderer and leaves its order at 0. The
        // other two lie under a nearer helper and follow that one.
        Assert.Equal(["GameEffect 0", "Tutor 9", "Tutor 9"], renderers.Select(r => $"{SortingLayers.NameOf(r.SortingLayer)} {r.SortingOrder}"));

        var late = new SpriteRenderer();
        helper.Owner.Add(new SceneObject("Late") { late });
        // A renderer added after the first step is reached through this call.
        helper.Refresh();
        Assert.Equal(SortingLayers.Find("GameEffect"), late.SortingLayer);
    }

    [Fact]
    public void AnEffectHidesItselfWhenAllItsParticlesHaveEnded()
    {
        var told = new List<SceneObject>();
        var effect = new SceneObject("Effect")
        {
            new ParticleSystem { Layer = new() { Duration = 0.2f, Life = [0.5f], Rate = 30 } },
            new SceneObject("Second") { new ParticleSystem { Layer = new() { Duration = 1.2f, Life = [0.5f], Rate = 30 } } },
        };
        var observer = new ParticleHideObserver { endDelegate = { told.Add } };
        effect.Add(observer);
        // The second round shows that a hidden effect can be shown again and reports its end once
        // more.
        for (var run = 1; run <= 2; run++)
        {
            observer.ShowEffect();
            // Showing an effect that already runs must not lead to a second report.
            observer.ShowEffect();
            Steps(100);
            // The longer system emits for 1.2 seconds and its last particles live 0.5 more, so it
            // ends near step 102. At step 100 the effect must still be there, although the first
            // system ended long ago.
            Assert.True(effect.Active);
            Steps(100);
            Assert.False(effect.Active);
            Assert.Equal(run, told.Count);
        }
    }

    [Fact]
    public void AnEffectGoesAtTheFirstLookAfterItsParticles()
    {
        // Without any particles the object goes at the first look, after 0.5 seconds or 30 steps.
        var empty = new SceneObject("Empty") { new ParticleDestroyer { checkInterval = 0.5f } };
        var effect = new SceneObject("Effect")
        {
            new ParticleDestroyer { checkInterval = 0.5f },
            new SceneObject("Below") { new ParticleSystem { Layer = new() { Duration = 0.6f, Life = [0.2f], Rate = 30 } } },
        };
        Steps(40);
        // The particles last up to 0.8 seconds, so the look at 0.5 still finds them and the one at
        // 1.0, near step 60, removes the effect. A destroyed object compares equal to null though
        // the variable still holds it.
        Assert.True(empty == null && effect != null);
        Steps(30);
        Assert.True(effect == null);
    }

    [Theory]
    [InlineData(LoadSceneUtility.DressupScene, 1)]
    [InlineData(LoadSceneUtility.Match3SceneName, 2)]
    public void EffectsGrowWithTheViewOfALevel(string scene, float expected)
    {
        LoadSceneManager.Instance!.Enter(scene);
        // The view is twice 9.589852, which doubles effects in the level scene and leaves them
        // alone in the other.
        _ = new SceneObject("Camera") { new Camera { Size = 2 * 9.589852f } };
        var trail = new TrailRenderer { StartWidth = 3 };
        var effect = new SceneObject("Effect") { trail, new ParticleScaleAdapter() };
        World.Step();
        // The trail's width is checked apart from the scale, as it has to be multiplied on its
        // own.
        Assert.Equal((new Vector3(expected, expected, expected), 3 * expected), (effect.Transform.LocalScale, trail.StartWidth));
    }

    [Fact]
    public void ATiledPictureKeepsItsSize()
    {
        var picture = new Sprite("wave", new Texture("wave", 64, 32), new(0, 0, 64, 32));
        var (plain, tiled) = (new SpriteRenderer { Sprite = picture }, new SpriteRenderer { Sprite = picture });
        new SceneObject("Plain") { plain, new SpriteTile() }.Transform.LocalScale = new(3, 2, 1);
        new SceneObject("Tiled") { tiled, new SpriteTile { PrimitiveSizeX = 32, PrimitiveSizeY = 64 } }.Transform.LocalScale = new(3, 2, 1);
        World.Step();
        // Without a primitive size the repeats equal the scale, 3 and 2. With 32 by 64 on a
        // picture of 64 by 32 they become 3 * 64 / 32 = 6 and 2 * 32 / 64 = 1.
        Assert.Equal([3, 2, 6, 1], new[] { plain, tiled }.SelectMany(r => new[] { r.SharedMaterial.Get("RepeatX").X, r.SharedMaterial.Get("RepeatY").X }));
        // The repeats must go to a material of the renderer's own, or all sprites with the common
        // one would tile.
        Assert.False(Material.Sprite.Has("RepeatX"));
    }

    [Fact]
    public void AnEffectBringsItsSecondPartAlong()
    {
        Templates.Register("tests/glow", () =>
        {
            var glow = new SceneObject("glow");
            glow.Transform.LocalPosition = new(5, 5);
            return glow;
        });
        // The unknown second path adds no child and must not throw.
        var effect = new SceneObject("Effect") { new ParticleLoadSubset { _subPath = "tests/glow" }, new ParticleLoadSubset { _subPath = "tests/none" } };
        // The template's own offset of 5 and 5 is dropped when the part is attached.
        Assert.Equal(Vector3.Zero, Assert.Single(effect.Transform.Children).LocalPosition);
    }

    [Fact]
    public void ABeamGrowsTowardsItsTarget()
    {
        var (home, target) = (new SceneObject("Home"), new SceneObject("Target"));
        target.Transform.Position = new(6, 0);
        var particles = new ParticleSystem();
        var beam = LaserRay.CreateRender(home.Transform, Vector3.Zero, Vector2.Up, 0.5f, new("Beam") { particles }, target);
        Steps(15);
        // The beam points up at angle 0, so a target on the right needs 270. After 15 of 30 steps
        // it covers half of 6 units.
        Assert.Equal((270, 5.6f), (MathF.Round(beam.Transform.LocalAngles.Z), MathF.Round(particles.Stretch, 1)));
        target.Transform.Position = new(0, 3);
        beam.Get<LaserRay>()!.Progress = 1;
        Steps(1);
        // Full progress over 3 units is the same length as half of 6, so the stretch is unchanged
        // and only the angle turns.
        Assert.Equal((0, 5.6f), (beam.Transform.LocalAngles.Z, MathF.Round(particles.Stretch, 1)));
    }
}
