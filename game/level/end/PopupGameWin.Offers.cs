using Analytics;
using Velvet.Adverts;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>One of two adverts can be watched for a larger win: more coins, or more gems.</summary>
public sealed partial class PopupGameWin
{
    private const string AdvertPlace = "match3win_bonuscoin";
    private const float CountTime = 1;

    /// <summary>Heights of the card: with both offers; without them, but with the button on its edge; and without either.</summary>
    private const float FullHeight = 624, HeightWithButton = 414, HeightOfBonus = 360;
    private const float FoldTime = 0.3f;

    private const int MoreGems = 2, MoreGemsOfMembers = 4;

    /// <summary>How likely it is, of 100,000, that the coins come once more, twice more, or three times more.</summary>
    private static readonly int[] Chances = [30000, 57008, 12992];

    private int bonusAdsCoinCount = 1;
    private bool canGetMore = true;
    private Tween folding, opening;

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
        moreCoinText.Label.Text = $"+{StringUtil.FormatNum(bonusCoinCount * bonusAdsCoinCount)}";
        moreGemText.Label.Text = $"+{GemsOfAdvert}";
        SeniorTag.Active = IsMember;
    }

    public override void OnPressContinue()
    {
        if (!CanContinue) return;
        TakeOffersAway(HeightOfBonus);
        LevelEngines.Current?.Report(Feature_LEVEL_TRACKING.TRACKING_STATUS._win, Feature_LEVEL_TRACKING.TRACKING_BUTTON._continue);
        BonusStars.ShowPaid();
        base.OnPressContinue();
    }

    public void GetMore50PercentCoin() => Watch(RewardType.CurrencyCoin, bonusCoinCount * bonusAdsCoinCount, () =>
    {
        LevelEngines.Current?.Report(Feature_LEVEL_TRACKING.TRACKING_STATUS._win, Feature_LEVEL_TRACKING.TRACKING_BUTTON._ads_coin);
        Yq.Tracker.Tracker.LogDone($"Clicked_percent_bonuscoin_wingame_x{bonusAdsCoinCount}");
    });

    public void GetMoreGems() => Watch(RewardType.CurrencyGem, GemsOfAdvert, static () => { });

    private void Watch(RewardType type, int count, Action watched)
    {
        if (!canGetMore) return;
        AdvertisementManager.Instance?.ShowAdFor(AdvertisementManager.ClaimOf(new(LevelDeal.Source, (type, count))), receipt =>
        {
            TakeOffersAway(HeightWithButton);
            watched();
            Raise(receipt, CountTime);
            LetContinue(CountTime);
            AudioManager.Play_SFX(AudioClipId.DailyBonus);
        }, AdvertPlace);
    }

    /// <summary>The card folds up to what it still holds, and lets the heroine's legs be seen again.</summary>
    private void TakeOffersAway(float height)
    {
        canGetMore = false;
        foreach (var offer in new SceneObject[] { moreCoinButton, orText, moreGemButton }) offer.FadeOut(FoldTime / 2);
        var card = (RectTransform)Card.Transform;
        folding.Kill();
        folding = Tween.To(() => card.Height, value => card.Height = value, height, FoldTime).Ease(Ease.OutBack).Delay(FoldTime / 3).On(Card.Owner);
        ShowHer(WholeWindow);
    }

    private Tween ShowHer(float height)
    {
        opening.Kill();
        return opening = Tween.To(() => Window.Height, value => Window.Height = value, height, FoldTime).On(this);
    }
}
