using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.App;

/// <summary>The last thing that a player sees of a start that cannot go on: what is wrong, what helps, and a way out.</summary>
internal static class LaunchFailure
{
    private const int Order = 31000;

    public static void Show(int code)
    {
        var window = new PopupWindow("Window", At(0, 0, 900, 760)) { TitleKey = "launch.failed.title" };
        window.Add(new Jump { Sound = "popup_open" });
        window.Add(new Caption("Text", TextLook.Heading, At(0, 110, 760, 300)) { Key = "launch.failed" });
        window.Add(new Caption("Code", TextLook.Small, At(0, -80, 760, 50)) { Key = ("launch.failed.code", code) });
        window.Add(new PushButton("Close", ButtonLook.Large(Tint.Pink), At(0, -220, 480, 170)) { Key = "button.close", Clicked = { World.RequestQuit } });
        Scenes.Keep(new SceneObject("Launch failure", new RectTransform())
        {
            new Canvas { SortingOrder = Order },
            new CanvasTouches(),
            new Veil(),
            window,
        });
    }
}
