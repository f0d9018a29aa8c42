/*
 * Runs fades, blinks, tints and switches on a parent and a child that carry one renderer each,
 * then reads the renderers back after some steps. Having both shows how far an action reaches. The
 * last two tests set opacity directly, without an action, on objects built for them alone.
 */
using Velvet.Actions;
using Velvet.Extras;

namespace Velvet.Tests.Actions;

public sealed class AppearanceTests : GameTest
{
    private readonly SpriteRenderer sprite = new();
    private readonly SpriteRenderer below = new();
    private readonly SceneObject target;

    public AppearanceTests()
    {
        target = new SceneObject("target") { sprite, new SceneObject("child") { below } };
    }

    [Fact]
    public void AFadeReachesChildrenUnlessAGroupStandsForThem()
    {
        target.RunAction(new JxFadeTo(0.1f, 0.5f));
        Steps(10);
        Assert.Equal((0.5f, 0.5f), (sprite.Color.A, below.Color.A));

        // From here on the group takes the fade: its alpha falls to 0 while both sprites keep the
        // 0.5 of the first fade.
        var group = target.Add<FadeGroup>();
        target.RunAction(new JxFadeOut(0.1f));
        Steps(10);
        Assert.Equal((0, 0.5f, 0.5f), (group.Alpha, sprite.Color.A, below.Color.A));
    }

    [Fact]
    public void ABlinkLeavesWhatItFound()
    {
        target.RunAction(new JxBlink(1, 5));
        var changes = 0;
        for (var i = 0; i < 62; i++)
        {
            var before = sprite.Enabled;
            World.Step();
            if (sprite.Enabled != before) changes++;
        }
        // Five blinks switch the sprite off and on again, which makes 5 × 2 = 10 changes within
        // the second that 62 steps cover.
        Assert.Equal(10, changes);
        Assert.True(sprite.Enabled);
    }

    [Fact]
    public void ATintBelongsToOneRenderer()
    {
        target.RunActions(new JxTintTo(0.1f, 1, 0, 0), new JxHide(), new JxShow());
        Steps(15);
        Assert.Equal(new Color(1, 0, 0, 0), target.getColor());
        Assert.Equal(Color.White, below.Owner.getColor());
        // The tint must not land in the shared material, or all other sprites would turn red too.
        Assert.Empty(Material.Sprite.Values);
    }

    [Fact]
    public void APictureBesideASortingGroupFadesAndHides()
    {
        var grouped = new SpriteRenderer();
        var item = new SceneObject { new SortingGroup(), grouped };
        item.setVisible(false);
        item.setOpacity(0.3f);
        Assert.Equal((false, 0.3f, 0.3f), (grouped.Enabled, grouped.Color.A, item.getOpacity()));
    }

    [Fact]
    public void AFadeStandsAboveAllMaterialsOfAMesh()
    {
        var mesh = new MeshRenderer { SharedMaterials = [Material.Sprite.Copy("front"), Material.Sprite.Copy("back")] };
        new SceneObject { mesh }.setOpacity(0.3f);
        var above = new MaterialValues();
        // The mesh has two materials, so the opacity is looked for in the renderer's own values,
        // where W is the alpha.
        mesh.GetValues(above);
        Assert.Equal(0.3f, above.Get("_Color").W);
    }
}
