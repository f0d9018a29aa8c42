using Velvet.App;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class HomeScreen
{
    internal static void BuildScene()
    {
        var home = new HomeScreen { Lives = Pill("Lives", "icons/heart", 30, 270), Coins = Pill("Coins", "icons/coin", 320, 320), Gems = Pill("Gems", "icons/gem", 660, 270) };
        SceneSetup.AddCamera(new());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(new SceneObject("Home", new RectTransform().Fill())
        {
            home,
            new HomeRoom("Room"),
            home.Lives,
            home.Coins,
            home.Gems,
            new PushButton("Settings", ButtonLook.Small(Tint.Pink), Pinned(Alignment.UpperRight, -28, -38, 100, 100)) { Icon = "icons/gear", Clicked = { OpenSettings } },
            new PushButton("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 110, 500, 180)) { Key = "button.play", SubtitleKey = ("level.title", PlayerData.GetLevel()), Clicked = { Play } },
            new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() },
        });
    }

    private static CurrencyPill Pill(string name, [Names<Sprite>] string icon, float x, float width) => new(name, icon, Pinned(Alignment.UpperLeft, x, -40, width, 96));
}
