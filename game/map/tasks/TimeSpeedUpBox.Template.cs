/*
 * Hands the popup manager a builder for the speed-up box and describes the scene that builder
 * makes. Build creates the controls first, passes them to the TimeSpeedUpBox through its required
 * properties, and then places the box and the controls in one PopupWindow. The building and
 * finished views fill the same area, and UpdateView decides which of them is seen.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

public sealed partial class TimeSpeedUpBox
{
    /// <summary>
    /// The runtime runs this by itself before other code of the module, so no caller is needed. It
    /// has to stay static, without parameters and without a result.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<TimeSpeedUpBox>("Popup/TimeSpeedUpBox", PopupPanelType.TimeSpeedUpBox, Build);

    private static SceneObject Build()
    {
        var thing = new Icon("Thing", "map-site/buckets", At(90, 0, 250, 250));
        var builder = new CharacterUISkel();
        var time = new Caption("Time", TextLook.WhiteNumber with { Size = 56 }, At(14, 0, 240, 70));
        // Hurry and Free lie on the same spot. UpdateView keeps just one of them active, and
        // writes the price on Hurry.
        var hurry = new PushButton("Hurry", ButtonLook.Small(Tint.Orange), At(0, -82, 420, 122)) { Icon = "icons/coin" };
        var free = new PushButton("Free", ButtonLook.Small(Tint.Green), At(0, -82, 420, 122)) { Key = "map.build.free" };
        var building = new SceneObject("Building", new RectTransform().Fill())
        {
            new Panel("Clock", "kit/pill", At(0, 115, 340, 84)) { new Icon("Hourglass", "icons/hourglass", At(-128, 2, 76, 76)), time },
            new Caption("Offer", TextLook.Words, At(0, 28, 640, 60)) { Key = "map.build.hurry" },
            hurry,
            free,
        };
        var finished = new SceneObject("Finished", new RectTransform().Fill())
        {
            new Caption("Text", TextLook.Heading, new RectTransform().Fill()) { Key = "map.build.done" },
        };
        // UpdateView fades this view in when the work ends, so it has to start hidden.
        finished.Active = false;
        var box = new TimeSpeedUpBox
        {
            buildingView = building,
            finishedView = finished,
            countDownText = time.Label,
            Hurry = hurry,
            costTextFree = free,
            charactorIcon = builder,
            Thing = thing.Image,
        };
        // Both buttons share one handler; whether coins are taken depends on buildCost, not on the
        // button.
        hurry.Clicked.Add(box.OnSpeedUp);
        free.Clicked.Add(box.OnSpeedUp);
        return new PopupWindow("TimeSpeedUpBox", width: 860)
        {
            TitleKey = "map.build.title",
            CloseButton = { Clicked = { box.OnClose } },
            Inside =
            {
                box,
                new SceneObject("Work", new RectTransform { Size = new(700, 300) }) { thing, new SceneObject("Builder", At(-140, -140, 10, 10)) { builder } },
                new SceneObject("State", new RectTransform { Size = new(700, 330) }) { building, finished },
            },
        };
    }
}
