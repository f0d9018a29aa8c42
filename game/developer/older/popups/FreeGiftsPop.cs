/*
 * Wraps the list of free presents in a window over a veil. Open and BackButtonClick switch the
 * whole object on and off, and through the base class this also enters it in Popup_Manager.Shown
 * or removes it.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The free presents over the stage map.</summary>
public sealed class FreeGiftsPop : BackClickPop
{
    public required FreeGiftList Gifts { get; init; }

    /// <summary>Hidden until it is opened.</summary>
    public static FreeGiftsPop New()
    {
        var popup = new FreeGiftsPop { Gifts = new(At(0, -20, 800, 680)) };
        _ = new SceneObject("Free gifts", new RectTransform().Fill())
        {
            popup,
            new Veil { Clicked = { popup.BackButtonClick } },
            new PopupWindow("Window", At(0, 0, 920, 900))
            {
                TitleKey = "older.gifts",
                CloseButton = { Clicked = { popup.BackButtonClick } },
                Inside = { popup.Gifts },
            },
        };
        // Owner is this scene object once the initializer above has added the popup, so hiding has
        // to come after it.
        popup.Owner.Active = false;
        return popup;
    }

    public void Open() => Owner.Active = true;

    public override void BackButtonClick() => Owner.Active = false;
}
