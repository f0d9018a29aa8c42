using Analytics;
using Popup;
using Velvet.Adverts;
using Velvet.People;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>Offers more moves when they have run out: for gems, for an advert, or with a pack. Its answer is how many were taken.</summary>
public sealed partial class PopupGameOutOfMoves : SellingPopup
{
    public const string productId = "rescure_pack";

    /// <summary>What more moves cost on every board, in gems. The lower price is for members.</summary>
    public const int FullPrice = 50, DiscountPrice = 25;

    private const string AdvertPlace = "outofmove_+3";
    private const int BoughtMoves = 5;
    private const int AdvertMoves = 4;
    private const int ReplacementPrice = 30, ReplacementMoves = 3;

    /// <summary>Closing the popup tells the level that no moves were taken. False as soon as some were.</summary>
    private bool invokeDenyEvent = true;

    public required PopupWindow Window { get; init; }
    public required GoalRow Goals { get; init; }
    public required Hostess Hostess { get; init; }
    public required Caption Words { get; init; }
    public required RectTransform Thought { get; init; }

    /// <summary>What others pay, crossed out for members; and what is paid.</summary>
    public required SceneObject discountTag { get; init; }
    public required Caption textPrice { get; init; }

    public required PushButton buttonContinueAds { get; init; }

    /// <summary>Takes the place of the advert once that has been watched often enough.</summary>
    public required PushButton buttonContinueGemReplacement { get; init; }

    protected override string Position => "out-of-moves";

    private static bool IsDiscounted => SeniorMemberManager.Instance?.isDiscountOutOfMoveReady() is true;

    public override void Show()
    {
        base.Show();
        LevelDeal.OfferMoves();
        Window.TitleKey = LevelEngines.Current?.LossTitle ?? "level.outOfMoves";
        Hostess.Greet();
        Words.Key = LevelWords.OfMissingMoves();
        PopupAnimationUtility.AnimateScale(Thought, Ease.OutBack, 0, 1, 0.5f, 0.7f);
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals, isUnderWay: true);
        discountTag.Active = IsDiscounted;
        textPrice.Label.Text = $"{(IsDiscounted ? DiscountPrice : FullPrice)}";
        var hasAdverts = AppTempData.watch_ads_reward_3moves_count < AppTempData.watch_ads_reward_3moves_limit;
        (buttonContinueAds.Item.Active, buttonContinueGemReplacement.Item.Active) = (hasAdverts, !hasAdverts);
    }

    /// <summary>Members pay half, once a day.</summary>
    public void ContinueWithGem() => Pay(BoughtMoves, IsDiscounted ? DiscountPrice : FullPrice);

    public void ContinueWithGem_Replacement() => Pay(ReplacementMoves, ReplacementPrice);

    public void ContinueWithAds() => AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () =>
    {
        if (!invokeDenyEvent) return;
        Report();
        AppTempData.watch_ads_reward_3moves_count++;
        GoOn(AdvertMoves);
        if (PlayerData.current is { } player) LevelAdverts.CountExtraMoves(player);
    });

    public override void Close(bool forceDestroying)
    {
        if (invokeDenyEvent && forceDestroying) DenyEvent?.Invoke(null);
        base.Close(forceDestroying);
    }

    /// <summary>No more moves: the level is lost.</summary>
    public void GiveUp()
    {
        if (CanClose()) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();
    }

    public override void GoBack() => Window.CloseButton.Button.Click();

    /// <summary>
    /// The moves of the pack count at once, and bring what they cost in gems if none of them is made; what else is in it is shown before the level goes on.
    /// </summary>
    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        Take(BoughtMoves, FullPrice);
        if (PopupReward.Open(CurrentPopupBehaviour.KeepShowing, product.pack.Rewards) is { } gift)
        {
            gift.SetTitle(Texts.Of("reward.bought"));
            gift.PostAnimateHideEvent = CloseInternal;
        }
        else CloseInternal();
    }

    private void Pay(int moves, int price)
    {
        if (!invokeDenyEvent || PlayerData.current is not { } player) return;
        if (player.gemCount < price)
        {
            Refill.Gems(price);
            return;
        }
        Report();
        if (price == DiscountPrice) SeniorMemberManager.UseDiscount(player);
        player.Receive(RewardType.CurrencyGem, -price, "more-moves");
        GoOn(moves, price);
    }

    private static void Report() =>
        LevelEngines.Current?.Report(Feature_LEVEL_TRACKING.TRACKING_STATUS._lose, Feature_LEVEL_TRACKING.TRACKING_BUTTON._more_moves);

    private void GoOn(int moves, int gems = 0)
    {
        Take(moves, gems);
        CloseInternal();
    }

    private void Take(int moves, int gems = 0)
    {
        invokeDenyEvent = false;
        LevelDeal.GoOn(gems);
        AcceptEvent?.Invoke(moves);
    }
}
