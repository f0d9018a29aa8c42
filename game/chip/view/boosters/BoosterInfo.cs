using Match3;
using Popup;
using Velvet.Shop;

namespace Velvet.ChipCore;

/// <summary>A booster of the chip tray as it is shown and sold: by threes, for gems.</summary>
public sealed record BoosterInfo([Names<Sprite>] string Picture, [NamesText] string Name, [NamesText] string Guide, int Price)
{
    public const int Amount = 3;

    /// <summary>The place of the one that nobody keeps in stock, behind the others.</summary>
    public const int Shuffle = 3;

    /// <summary>Sells one of which the player has none left.</summary>
    public static PopupPurchaseBooster? Offer(BoosterType type)
    {
        var (info, popup) = (BoosterInfoTable.Find(type), PopupSystem.GetOpenBuilder().SetType(PopupType.PopupPurchaseBooster).Open<PopupPurchaseBooster>());
        popup?.SetData(type, info.Name, info.Guide, info.Price, Amount, Resources.Picture(info.Picture));
        return popup;
    }

    /// <summary>For the guide that tells what a booster does.</summary>
    public static (string Picture, string Name, string Words)[] Guides =>
        System.Array.ConvertAll(BoosterInfoTable.data, static booster => (booster.Picture, booster.Name, booster.Guide));
}
