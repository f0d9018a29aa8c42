using Popup;

namespace Velvet.Shop;

/// <summary>Where to get what is missing. The popup that needs it comes back afterwards; without such a store it says what it needs.</summary>
internal static class Refill
{
    public static void Gems(int price) => Open(PopupType.PopupShop, ("level.needGems", price));

    public static void Lives() => Open(PopupType.PopupStaminaStore, "level.noLives");

    private static void Open(PopupType store, TextKey message)
    {
        if (PopupSystem.GetOpenBuilder().SetType(store).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open() is null)
            PopupUtility.OpenPopupLiteMessage(Texts.Of(message.Name, message.Arguments));
    }
}
