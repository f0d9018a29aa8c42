using Analytics;
using Popup;
using Velvet.Adverts;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>One of two adverts can be watched for a larger win: more coins, or more gems.</summary>
public sealed partial class PopupGameWin
{
    private const string AdvertPlace = "match3win_bonuscoin";
    private const float OfferDelay = 0.95f, OfferInterval = 0.15f, OfferFade = 0.5f;
    private const float CountTime = 1;
    private const int MoreGems = 2, MoreGemsOfMembers = 4;

    /// <summary>How likely it is, of 100,000, that the coins come once more, twice more, or three times more.</summary>
    private static readonly int[] Chances = [30000, 57008, 12992];

    private int bonusAdsCoinCount = 1;
    private bool canGetMore = true;

    public required PushButton moreCoinButton { get; init; }
    public required PushButton moreGemButton { get; init; }
    public required Caption moreCoinText { get; init; }
    public required Caption moreGemText { get; init; }
    public required Caption orText { get; init; }

    /// <summary>Seen by members, who get more gems.</summary>
    public required SceneObject SeniorTag { get; init; }

    private static bool IsMember => SeniorMemberManager.Instance?.isSeniorMember() is true;
    private static int GemsOfAdvert => IsMember ? MoreGemsOfMembers : MoreGems;

    public override void SetBonusCoin(int abonusCoinCount)
    {
        base.SetBonusCoin(abonusCoinCount);
        bonusAdsCoinCount = 1 + MathUtil.RandomByWeight(Chances);
        moreCoinText.Label.Text = $"+{bonusCoinCount * bonusAdsCoinCount}";
        moreGemText.Label.Text = $"+{GemsOfAdvert}";
        SeniorTag.Active = IsMember;
    }

    public override void OnPressContinue()
    {
        if (!CanContinue) return;
        TakeOffersAway();
        LevelEngines.Current?.Report(Feature_LEVEL_TRACKING.TRACKING_STATUS._win, Feature_LEVEL_TRACKING.TRACKING_BUTTON._continue);
        base.OnPressContinue();
    }

    public void GetMore50PercentCoin() => Watch(() =>
    {
        LevelEngines.Current?.Report(Feature_LEVEL_TRACKING.TRACKING_STATUS._win, Feature_LEVEL_TRACKING.TRACKING_BUTTON._ads_coin);
        Yq.Tracker.Tracker.LogEvent($"Clicked_percent_bonuscoin_wingame_x{bonusAdsCoinCount}");
        Raise(bonusCoinCount * bonusAdsCoinCount, 0, CountTime);
    });

    public void GetMoreGems() => Watch(() => Raise(0, GemsOfAdvert, CountTime));

    private void Watch(Action reward)
    {
        if (!canGetMore) return;
        AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () =>
        {
            if (!canGetMore) return;
            TakeOffersAway();
            reward();
            LetContinue(CountTime - OfferFade);
            AudioManager.Play_SFX(AudioClipId.DailyBonus);
        });
    }

    private void ShowOffers()
    {
        foreach (var (i, offer) in new SceneObject[] { moreCoinButton, orText, moreGemButton }.Index())
            PopupAnimationUtility.AnimateAlpha(offer.GetOrAdd<FadeGroup>(), Ease.Linear, 0, 1, OfferFade, OfferDelay + i * OfferInterval);
    }

    private void TakeOffersAway()
    {
        canGetMore = false;
        foreach (var offer in new SceneObject[] { moreCoinButton, orText, moreGemButton }) offer.Active = false;
    }
}
