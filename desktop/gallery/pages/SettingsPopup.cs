using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A popup of switches and a slider.</summary>
internal static class SettingsPopup
{
    public static SceneObject New(GalleryStage stage)
    {
        var popup = new PopupShell("Settings", 820, 900) { Title = "Settings" };
        popup.Add(Line("Music", "icons/notes", 210, new Switch("Switch", Pinned(Alignment.MiddleRight, -30, 0, 0, 0), isOn: true) { Changed = { on => stage.Say(on ? "Music on" : "Music off") } }));
        popup.Add(Line("Sounds", "icons/speaker", 50, new Switch("Switch", Pinned(Alignment.MiddleRight, -30, 0, 0, 0), isOn: true) { Changed = { on => stage.Say(on ? "Sounds on" : "Sounds off") } }));
        popup.Add(Line("Volume", "icons/bell", -110, new SliderBar("Slider", Pinned(Alignment.MiddleRight, -50, 0, 320, 32), 0.7f)));
        popup.Add(new PushButton("Done", ButtonLook.Large(Tint.Green), At(0, -310, 460, 180)) { Text = "Done", Clicked = { popup.Close } });
        return popup;
    }

    private static Panel Line(string name, string icon, float y, SceneObject control) => new(name, "kit/row", At(0, y, 700, 132))
    {
        new Icon("Icon", icon, Pinned(Alignment.MiddleLeft, 28, 0, 88, 88)),
        new Caption("Name", TextLook.Heading, Pinned(Alignment.MiddleLeft, 140, 0, 260, 80), name, Alignment.MiddleLeft),
        control,
    };
}
