/*
 * Builds the home scene in code: a camera, then one screen with the room, the currencies, the play
 * button and the popup panels.
 */
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class HomeScreen
{
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        // Panels come last to lie over the rest. The level under the play button is read once,
        // while this runs.
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(new SceneObject("Home", new RectTransform().Fill())
        {
            new HomeScreen(),
            new HomeRoom("Room"),
            new CurrencyBar("Currencies"),
            new PushButton("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 110, 500, 180)) { Key = "button.play", SubtitleKey = ("level.title", PlayerData.GetLevel()), Sound = "pluck", Clicked = { Play } },
            new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() },
        });
    }
}
