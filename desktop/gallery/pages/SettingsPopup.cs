/*
 * Builds the settings popup and makes it known to the popup system. Register ties Build to
 * PopupSetting when the module loads, and anyone who opens that type, such as Open here, then gets
 * a window made by Build. The popup component sits inside the window together with its card and
 * closes it through the Done button.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A popup of switches and a slider.</summary>
internal sealed class SettingsPopup : CardPopup
{
    /// <summary>
    /// The runtime calls this before other code of the module runs, so no caller is needed and the
    /// type is registered before Open can ask for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupSetting, Build);

    public static void Open() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open();

    private static SceneObject Build()
    {
        // Made ahead of the window because the window's contents refer to it three times: as a
        // component, for its card and for closing.
        var popup = new SettingsPopup { Card = new() };
        return new PopupWindow("Settings", width: 820)
        {
            Title = "Settings",
            Inside =
            {
                popup,
                popup.Card,
                Line("Music", "icons/notes", new Switch("Switch", Pinned(Alignment.MiddleRight, -30, 0, 0, 0), isOn: true)),
                Line("Sounds", "icons/speaker", new Switch("Switch", Pinned(Alignment.MiddleRight, -30, 0, 0, 0), isOn: true)),
                Line("Volume", "icons/bell", new SliderBar("Slider", Pinned(Alignment.MiddleRight, -50, 0, 320, 32), 0.7f)),
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Done", ButtonLook.Large(Tint.Green), At(0, 0, 460, 180)) { Text = "Done", Clicked = { popup.CloseInternal } },
                },
            },
        };
    }

    /// <summary>
    /// The control is added as it comes, so the caller must already have pinned it to the right,
    /// clear of the icon and name on the left.
    /// </summary>
    private static Panel Line(string name, string icon, SceneObject control) => new(name, "kit/row", At(0, 0, 680, 132))
    {
        new Icon("Icon", icon, Pinned(Alignment.MiddleLeft, 28, 0, 88, 88)),
        new Caption("Name", TextLook.Heading, Pinned(Alignment.MiddleLeft, 140, 0, 260, 80), name, Alignment.MiddleLeft),
        control,
    };
}
