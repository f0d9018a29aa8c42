using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.Measuring;
using Velvet.Popups;

namespace Velvet.Shop;

/// <summary>Offers hammers in the middle of a level: some for gems, or one for a look at an advert. They go to the board that asked, under its name for them.</summary>
public sealed partial class PopupBuyMagicWand : CardPopup
{
    private const int Bought = 5, Watched = 1;
    private const string Source = "magic wand m3 buy", Kind = "wand";

    public required Caption gemText { get; init; }
    public required Ribbon Title { get; init; }
    public required Caption Words { get; init; }

    /// <summary>One on each card.</summary>
    public required Icon[] Pictures { get; init; }

    /// <summary>What the player has to spend.</summary>
    public required CurrencyPill GemUI { get; init; }

    /// <summary>What the board that asked calls it; none for the one that shares its boosters with the dressing room.</summary>
    [Fresh] public PropsType Prop { get; set; }

    public static void Offer(PropsType prop)
    {
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupBuyMagicWand).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary);
        if (opening.Open<PopupBuyMagicWand>() is not { } popup || prop is PropsType.None) return;
        popup.Prop = prop;
        popup.Title.Key = $"grid.prop.name.{prop}";
        popup.Words.Key = $"grid.prop.short.{prop}";
        foreach (var picture in popup.Pictures) picture.Image.Sprite = AssetUtility.CreateGamePropImage(prop);
    }

    public override void Show()
    {
        base.Show();
        GemUI.Number.ShowAtOnce(PlayerData.current?.gemCount ?? 0);
        gemText.Label.Text = $"{GameRemoteConfigHandler.gemCost_MW}";
    }

    [ModuleInitializer]
    internal static void KeepClaims() => Deals.Add(new(Kind) { Pay = static (player, claim, _) => Give(player, Enum.Parse<PropsType>(claim.what), Watched) });

    public void Buy()
    {
        if (PlayerData.current is not { } player || !CanClose()) return;
        if (player.gemCount < GameRemoteConfigHandler.gemCost_MW) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
        else
        {
            // Hammers and price in one save.
            player.Receive(RewardType.CurrencyGem, -GameRemoteConfigHandler.gemCost_MW, Source);
            var hammers = Give(player, Prop, Bought);
            PlayerFiles.Save();
            ShowGift(hammers)?.SetTitle(Texts.Of("reward.bought"));
        }
    }

    public void Watch()
    {
        if (CanClose()) AdvertisementManager.Instance?.ShowAdFor(new Deal { kind = Kind, what = $"{Prop}" }, hammer => ShowGift(hammer));
    }

    /// <summary>They go to the stock of the board that asked; the caller saves.</summary>
    private static Pack Give(PlayerData player, PropsType prop, int count)
    {
        var hammers = new Pack(Source, (RewardType.IngameBoosterHammer, count));
        if (prop is not PropsType.None && UserModel.Current is { } user)
            user.SetPropBase(SysteItemType.Prop, prop, user.GetProp(prop, correct: true) + count);
        else hammers.Credit(player);
        return hammers;
    }

    private PopupReward? ShowGift(Pack hammers) => PopupReward.OpenFor(this, hammers, Prop);
}
