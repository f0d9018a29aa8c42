using System;
using System.Linq;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Popups over the room: alone, over each other, hidden and back, and one that refuses to go.</summary>
[GalleryPage(PageGroup.Popups, "Popups", "icons/gift", IsWhole = true)]
internal static class PopupsPage
{
    private static readonly (string Name, Action Open)[] Openers =
    [
        ("Alone", static () => Open(PopupType.PopupGameStart).Open()),
        ("Over another", static () =>
        {
            Open(PopupType.PopupSetting).Open();
            Open(PopupType.PopupQuitGame).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).SetDelayTime(0.5f).Open();
        }),
        ("Over a hidden one", static () =>
        {
            Open(PopupType.PopupSetting).Open();
            Open(PopupType.PopupQuitGame).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open();
        }),
        ("Languages", static () => Open(PopupType.PopupLanguage).Open()),
        ("Refusing", static () => Open(PopupType.PopupQuitGame).SetCancelable(false).Open()),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        var page = HomePage.Build(stage);
        foreach (var (i, (name, open)) in Openers.Index())
            page.Add(new PushButton(name, ButtonLook.Small(Tint.Purple), At(0, 420 - 140 * i, 560, 112)) { Text = name, Clicked = { open } });
        return page;
    }

    private static PopupOpenBuilder Open(PopupType type) => PopupSystem.GetOpenBuilder().SetType(type);
}
