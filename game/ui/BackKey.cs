using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Services;

namespace Velvet.Ui;

/// <summary>
/// The back key: Escape on a desktop. The popup on top hears it first, then the panel on top; where there is none, the screen asks
/// <see cref="IsPressed"/>.
/// </summary>
public static class BackKey
{
    /// <summary>
    /// It was pressed in this step, and no popup has taken it. Behind the curtain between two scenes, an advert or the question of a store it leads nowhere.
    /// </summary>
    public static bool IsPressed { get; private set; }

    [ModuleInitializer]
    internal static void Listen() =>
        World.OnStep(
            Phase.Input,
            static () =>
                IsPressed = Pointer.Pressed(Key.Escape) && !LoadingScreenController.HidesScene && !InputField.IsTyping && !IsBehindService()
                    && !IsTakenByPopup());

    /// <summary>Whoever waits for a reward or a purchase must not leave the popup that gives it.</summary>
    private static bool IsBehindService() =>
        AdvertisementManager.IsInFront || World.First<AdvertScreen>() is not null || World.First<ServiceQuestion>() is not null;

    private static bool IsTakenByPopup() => PopupSystem.IsInstanceExisting && PopupSystem.Instance!.GoBack() || EscapeTraverse.CanEscape();
}
