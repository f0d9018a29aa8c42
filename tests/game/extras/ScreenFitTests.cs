/*
 * Checks a sprite stretched over the camera's view and objects that have one place for each way to
 * hold the screen. Both tests change the setting first and then step the world, because the
 * components follow it during steps. TransformInfo also acts when its object is switched on.
 */
using Velvet.Extras;

namespace Velvet.Tests.Ui;

/// <summary>What fits itself to the screen, in both ways to hold it.</summary>
public sealed class ScreenFitTests : GameTest
{
    /// <summary>The picture is 4 wide to 3 high. The camera sees 20 units of height and 11.25 of width.</summary>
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
        // Each side is the view divided by the picture, 11.25 / 4 and 20 / 3. Keeping the aspect
        // uses the smaller factor for both.
        Assert.Equal((across, up, 1), (hills.Transform.LocalScale.X, hills.Transform.LocalScale.Y, hills.Transform.LocalScale.Z));
    }

    [Fact]
    public void ThingsStandWhereTheScreenWantsThem()
    {
        var (early, late) = (NewPlaced(), NewPlaced());
        late.Active = false;
        Screen.LiesDown = true;
        Steps(2);
        // The late object was off during the turn and therefore still stands at its upright place.
        Assert.Equal((7, 3), (early.Transform.LocalPosition.X, late.Transform.LocalPosition.X));
        late.Active = true;
        // No step runs in between, so switching it on must place it at once.
        Assert.Equal(7, late.Transform.LocalPosition.X);
        Screen.LiesDown = false;
        Steps(2);
        Assert.Equal((3, 3), (early.Transform.LocalPosition.X, late.Transform.LocalPosition.X));
    }

    private static SceneObject NewPlaced() => new("Placed")
    {
        new TransformInfo { propertiesPortrait = { localPosition = new(3, 0, 0) }, propertiesLandscape = { localPosition = new(7, 0, 0) } },
    };
}
