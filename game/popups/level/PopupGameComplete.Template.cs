/*
 * Registers the popup's builder when the module loads, and builds a full-size object without a
 * window, in which the popup and its word effect are neighbours.
 */
using System.Runtime.CompilerServices;
using Popup;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupGameComplete
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameComplete, Build);

    private static SceneObject Build()
    {
        var popup = new PopupGameComplete { levelCompleteEffect = new("Word", At(0, 180, 0, 0)) };
        return new("PopupGameComplete", new RectTransform().Fill()) { popup, popup.levelCompleteEffect };
    }
}
