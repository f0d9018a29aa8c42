/*
 * Registers the builder of the toast when the module loads, before anything can open it; the toast
 * starts inactive and transparent, ready for SetText to fade in.
 */
using System.Runtime.CompilerServices;

namespace Popup;

public sealed partial class PopupLiteMessage
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupLiteMessage, Build);

    private static SceneObject Build()
    {
        var plate = new Toast("Toast", -470);
        var group = new FadeGroup { Alpha = 0 };
        plate.Add(group);
        plate.Add(new PopupLiteMessage { Plate = plate, Group = group });
        plate.Item.Active = false;
        return plate;
    }
}
