/*
 * Builds the start scene: a camera, the splash with the two components that start both sides, and
 * four objects holding services.
 */
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.App;

public sealed partial class GameStartController
{
    /// <summary>Both sides start here, and what stays through all scenes comes along.</summary>
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        var splash = new Splash("Splash");
        splash.Add(new GameStartController { Splash = splash, Progress = splash.AddCompany() });
        // GameStartController.Begin waits for Launcher_N.active before the splash leaves, so
        // without this component a first start would wait forever.
        splash.Add(new Launcher_N());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(splash);
        _ = new SceneObject("Saving") { new ExceptionLogger(), new SerializeEventHandler() };
        _ = new SceneObject("Sounds") { new AudioManager() };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        _ = new SceneObject("Scenes") { new LoadSceneManager() };
    }
}
