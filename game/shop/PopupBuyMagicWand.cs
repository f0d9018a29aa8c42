using Popup;
using Velvet.Adverts;
using Velvet.HomeMap;
using Velvet.Measuring;
using Velvet.Popups;

namespace Velvet.Shop;

/// <summary>Offers hammers in the middle of a level: some for gems, or one for a look at an advert. They go to the board that asked.</summary>
public sealed partial class PopupBuyMagicWand : CardPopup
{
    private const int Bought = 5, Watched = 1;
    private const string Source = "magic wand m3 buy";

    public required Caption gemText { get; init; }

    /// <summary>What the player has to spend.</summary>
    public required CurrencyPill GemUI { get; init; }

    /// <summary>What the board that asked calls it; none for the one that shares its boosters with the dressing room.</summary>
    [Fresh] public PropsType Prop { get; set; }

    public static void Offer(PropsType prop)
    {
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupBuyMagicWand).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary);
        if (opening.Open<PopupBuyMagicWand>() is { } popup) popup.Prop = prop;
    }

    public override void Show()
    {
        base.Show();
        GemUI.Number.ShowAtOnce(PlayerData.current?.gemCount ?? 0);
        gemText.Label.Text = $"{GameRemoteConfigHandler.gemCost_MW}";
    }

    public void Buy()
    {
        if (PlayerData.current is not { } player || !CanClose()) return;
        if (player.gemCount < GameRemoteConfigHandler.gemCost_MW) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
        else Receive(player, Bought, GameRemoteConfigHandler.gemCost_MW);
    }

    public void Watch()
    {
        if (!CanClose()) return;
        AdvertisementManager.Instance?.ShowRewardedAd(() =>
        {
            if (PlayerData.current is { } player) Receive(player, Watched, 0);
        }, null);
    }

    /// <summary>Hammers and price in one save; what belongs to the house on the hill is noted there until its own file has it.</summary>
    private void Receive(PlayerData player, int count, int cost)
    {
        if (cost > 0) player.Receive(RewardType.CurrencyGem, -cost, Source);
        if (Prop is PropsType.None || UserModel.Current is not { } user) player.Receive(RewardType.IngameBoosterHammer, count, Source);
        else MapDues.Note("prop", $"{Prop}={user.GetProp(Prop, correct: true) + count}");
        Model.Instance.Save();
        MapDues.CarryOut();
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemChange, player.gemCount);
        PopupReward.OpenFor(this, new(Source, (RewardType.IngameBoosterHammer, count)));
    }
}
