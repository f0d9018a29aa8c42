using System.Runtime.CompilerServices;
using Popup;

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

    /// <summary>Answers it for good: who asks later in this step hears nothing of it. False when it was not pressed.</summary>
    public static bool Take()
    {
        var isMine = IsPressed;
        IsPressed = false;
        return isMine;
    }

    /// <summary>Adverts and questions of services: the popup that gives a reward or a purchase must not be left meanwhile.</summary>
    internal static List<Func<bool>> Blockers { get; } = [];

    [ModuleInitializer]
    internal static void Listen() =>
        World.OnStep(
            Phase.Input,
            static () =>
                IsPressed = Pointer.Pressed(Key.Escape) && !LoadingScreenController.HidesScene && !InputField.IsTyping && !Blockers.Exists(static isThere => isThere())
                    && !IsTakenByPopup());

    private static bool IsTakenByPopup() => PopupSystem.IsInstanceExisting && PopupSystem.Instance!.GoBack() || EscapeTraverse.CanEscape();
}
