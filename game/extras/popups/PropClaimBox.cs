/*
 * Shows a prop with a single button that closes the popup. Open is the way in: it opens the popup
 * through PopupSystem and then fills in the prop, since the window is built without one.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>Shows a prop that somebody has given to the player. It gives nothing itself.</summary>
public sealed class PropClaimBox : PropBox
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupPropClaim, static () =>
    {
        // Made outside the callback because Build needs it as well; its handler can be added only
        // once the box exists.
        var claim = new PushButton("Claim", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 26, 740, 186)) { Key = "button.done" };
        return Build("PropClaimBox", parts =>
        {
            var box = new PropClaimBox { Card = new(), Parts = parts };
            claim.Clicked.Add(box.OnClaim);
            return box;
        }, claim);
    });

    public static PropClaimBox? Open(int id, SysteItemType type, int num)
    {
        var box = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupPropClaim).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open<PropClaimBox>();
        // If no popup opened, nothing is filled and the caller gets null.
        box?.Fill(id, (int)type, num);
        return box;
    }

    public void OnClaim() => CloseInternal();
}
