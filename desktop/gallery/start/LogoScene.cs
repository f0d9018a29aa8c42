/*
 * Shows the splash on a screen placed before the camera, with a button on it that plays the film.
 * Nothing of the film exists until the button is pressed, and each press makes a new object for
 * it.
 */
using Velvet.App;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The name of the game before its curtain, and the film that leads there.</summary>
[GalleryPage(PageGroup.Screens, "Logo", "icons/film")]
internal static class LogoScene
{
    public static void Build()
    {
        SceneSetup.AddCamera(new());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 }).Add(new Splash("Splash")
        {
            new PushButton("Film", ButtonLook.Small(Tint.Purple), Pinned(Alignment.LowerCenter, 0, 80, 480, 112))
            {
                Text = "Play the film",
                Clicked = { static () => _ = new SceneObject("Film") { new GoogleLogo() } },
            },
        });
    }
}
