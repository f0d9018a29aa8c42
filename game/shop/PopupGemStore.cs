using System.Collections;
using Popup;
using Velvet.Adverts;

namespace Velvet.Shop;

/// <summary>Gems for clothes that cost more of them than the player has: four packs, and a few for a look at an advert.</summary>
public sealed partial class PopupGemStore : GemPopup
{
    private const int GemsOfAdvert = 25;
    private const string Item = "mini-gem-store";
    private const float ScaleUpDuration = 0.5f, OpenDelayInterval = 0.1f;

    /// <summary>The shelves' niches, from the upper left to the lower right.</summary>
    public required List<RectTransform> packTransform { get; init; }
    public required PushButton Watch { get; init; }

    /// <summary>Marks that an advert lies ready.</summary>
    public required Badge noticeObj { get; init; }

    protected override string Position => Item;

    public override void Show()
    {
        base.Show();
        foreach (var (i, niche) in packTransform.Index()) PopupAnimationUtility.AnimateScale(niche, Ease.OutBack, 0, 1, ScaleUpDuration, OpenDelayInterval * i);
        StartRoutine(WatchForAdverts());
    }

    public void OnClickAds() => AdvertisementManager.Instance?.ShowAdFor(AdvertisementManager.ClaimOf(new(Item, (RewardType.CurrencyGem, GemsOfAdvert))), receipt =>
    {
        LetFly(receipt.Rewards[0].Count, Watch.Rect);
        UpdateNoticeAdsButton();
    }, Item);

    private void UpdateNoticeAdsButton() => noticeObj.Item.Active = AdvertisementManager.IsRewardedVideoAvailable;

    private IEnumerator WatchForAdverts()
    {
        while (true)
        {
            UpdateNoticeAdsButton();
            yield return Wait.Seconds(1);
        }
    }
}
