/*
 * Checks the scroll helper, the stretched sprite, places for both ways to hold the screen, the
 * laser beam and the growing dots. The small factories at the end build the scenes: interface
 * parts go under a canvas, since they need a screen around them, and the others stand alone in the
 * world. Each test then sets a state, steps the world and compares. Time is counted at 60 steps a
 * second, so the number of steps decides which moment is seen.
 */
using JxCore.Effects;
using Velvet.Actions;
using Velvet.Extras;

namespace Velvet.Tests.Ui;

/// <summary>Helpers of screens: scrolling, places for both ways to hold the screen, beams, texts that change.</summary>
public sealed class ScreenHelperTests : GameTest
{
    /// <summary>
    /// Positions count in units of the elastic part's own travel. With 300 of the map's 500 elastic
    /// in a view of 200, the travel is 100. The 100 on the left reach down to -1 and the 100 on the
    /// right up to 2. If nothing lies outside or there is no travel, 0 to 1 remains.
    /// </summary>
    [Theory]
    [InlineData(100, 300, -1, 2)]
    [InlineData(0, 500, 0, 1)]
    [InlineData(100, 200, 0, 1)]
    [InlineData(100, 0.5f, 0, 1)]
    public void WhatLiesAroundTheElasticPartCanBeReached(float x, float width, float least, float most)
    {
        var (view, helper) = NewView();
        helper.SetContent(new("Map", RectTransform.At(0, 0, 500, 200)), destroyOld: false);
        helper.elasticRect = new(x, 0, width, 200);
        Assert.Equal((least, most), (helper.minHPos, helper.maxHPos));
        // A width below 1 is treated as none.
        Assert.Equal(width < 1 ? 0 : width, view.Content!.Width);

        Steps(1);
        // Far beyond the end on purpose; the helper has to bring it back within the next steps.
        view.Position = new(5, 0);
        Steps(3);
        // Content no wider than the view has no travel, so its position says nothing.
        if (width > 200) Assert.Equal(most, view.Position.X, 3);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void APullEndsATourThatMayBeInterrupted(bool interruptable, bool arrives)
    {
        var (view, helper) = NewView();
        helper.SetContent(new("Map", RectTransform.At(0, 0, 900, 200)), destroyOld: false);
        helper.elasticRect = new(0, 0, 900, 200);
        helper.AutoScrollAction(interruptable, new JxMoveTo(0.2f, new(40, 0, 0)), new JxMoveTo(0.2f, new(-60, 0, 0)));
        Steps(5);
        // Five steps in, the first move of 12 steps is still running, so the pull comes in the
        // middle of the tour.
        view.OnDragBegin(new());
        Steps(40);
        // Both moves need about 24 steps, so 40 more are plenty for a tour that goes on. An ended
        // one never gets to -60.
        Assert.Equal(arrives, view.Content!.LocalPosition.X == -60);
    }

    /// <summary>A picture of 4 to 3 before a camera that sees 9 to 16 of 20 units of height.</summary>
    [Theory]
    [InlineData(false, 11.25f / 4, 20 / 3f)]
    [InlineData(true, 11.25f / 4, 11.25f / 4)]
    public void ASpriteIsStretchedOverTheView(bool keepsAspect, float across, float up)
    {
        _ = new SceneObject("Camera") { new Camera { Size = 10 } };
        var hills = new SceneObject("Hills")
        {
            new SpriteRenderer { Sprite = new("hills", Texture.White, new(0, 0, 400, 300)) },
            new SpriteStretch { keepAspect = keepsAspect },
        };
        Steps(2);
        // The smaller factor wins when the aspect is kept: 11.25 / 4 is about 2.8 against 6.7
        // upwards, so the picture fills the width but not the height.
        Assert.Equal((across, up, 1), (hills.Transform.LocalScale.X, hills.Transform.LocalScale.Y, hills.Transform.LocalScale.Z));
    }

    [Fact]
    public void ThingsStandWhereTheScreenWantsThem()
    {
        var (early, late) = (NewPlaced(), NewPlaced());
        // An object that is off misses the turn of the screen, and its old place of 3 shows that
        // below.
        late.Active = false;
        Screen.LiesDown = true;
        Steps(2);
        Assert.Equal((7, 3), (early.Transform.LocalPosition.X, late.Transform.LocalPosition.X));
        late.Active = true;
        // Read without a step in between: the place is taken on switching on.
        Assert.Equal(7, late.Transform.LocalPosition.X);
        Screen.LiesDown = false;
        Steps(2);
        Assert.Equal((3, 3), (early.Transform.LocalPosition.X, late.Transform.LocalPosition.X));
    }

    [Fact]
    public void ABeamGrowsTowardsItsTarget()
    {
        var (home, target) = (new SceneObject("Home"), new SceneObject("Target"));
        target.Transform.Position = new(6, 0);
        var particles = new ParticleSystem();
        // The beam is drawn to point up, so its angle is measured from there.
        var beam = LaserRay.CreateRender(home.Transform, Vector3.Zero, Vector2.Up, 0.5f, new("Beam") { particles }, target);
        Steps(15);
        // 15 steps are half of the 0.5 seconds, so the beam has grown over 3 of 6 units.
        Assert.Equal((270, 5.6f), (MathF.Round(beam.Transform.LocalAngles.Z), MathF.Round(particles.Stretch, 1)));
        target.Transform.Position = new(0, 3);
        beam.Get<LaserRay>()!.Progress = 1;
        Steps(1);
        // The target now stands 3 units straight above. Full progress covers the same length as
        // before, and the angle falls to 0.
        Assert.Equal((0, 5.6f), (beam.Transform.LocalAngles.Z, MathF.Round(particles.Stretch, 1)));
    }

    [Fact]
    public void DotsGrowAndBeginAnew()
    {
        var text = new Label { Text = "Wait" };
        NewScreen().Add(new SceneObject("Text", new RectTransform()) { text, new TextAddStringCycleEffect { text = text } });
        List<string> seen = [];
        for (var i = 0; i < 80; i++)
        {
            Steps(1);
            // Only changes are noted, so the list does not depend on how long each text stays.
            if (seen.Count == 0 || seen[^1] != text.Text) seen.Add(text.Text);
        }
        // After three dots the text returns to its bare form, not to an empty one. The 80 steps
        // end before a second round adds a dot.
        Assert.Equal(["Wait", "Wait.", "Wait..", "Wait...", "Wait"], seen);
    }

    /// <summary>
    /// The holder starts without any size, as the helper is expected to set the content's width
    /// from the elastic part.
    /// </summary>
    private static (ScrollView, ScrollHelper) NewView()
    {
        var holder = RectTransform.At(0, 0, 0, 0);
        var view = new ScrollView { Content = holder, Across = true, Down = false, HasEnds = false };
        NewScreen().Add(new SceneObject("View", RectTransform.At(0, 0, 200, 200)) { view, new SceneObject("Holder", holder) });
        return (view, new(view, holder));
    }

    private static SceneObject NewScreen() => new("Screen", new RectTransform()) { new Canvas() };

    /// <summary>
    /// Upright puts the object at 3 and lying down at 7, so the x value alone tells which set was
    /// used.
    /// </summary>
    private static SceneObject NewPlaced() => new("Placed")
    {
        new TransformInfo { propertiesPortrait = { localPosition = new(3, 0, 0) }, propertiesLandscape = { localPosition = new(7, 0, 0) } },
    };
}
