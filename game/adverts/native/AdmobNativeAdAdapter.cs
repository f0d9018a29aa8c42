/*
 * Loads a native advert from AdMob, fills the game's card with it and tells the network which
 * element shows which part. LoadAdInternal asks for the advert; its callback wires the events in
 * Hear and hands the result to Resolve, which ends the load that is being waited for.
 * SetNativeAdUI has to bring a card before ShowInternal, which fills and registers it.
 */
using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>Fills the game's card with an advert of the network, which is told what shows which part of it.</summary>
public sealed class AdmobNativeAdAdapter : BaseAdmobAdAdapter<INativeAdvert, AdmobNativeAdAdapter>, NativeAdInterface
{
    private NativeAdUI? nativeAdUI;

    public void SetNativeAdUI(NativeAdUI nativeAdUI) => this.nativeAdUI = nativeAdUI;

    public override bool IsShowing() => isShowingAd && ad is not null && nativeAdUI != null;

    protected override string AdType() => "NATIVE_AD";

    protected override void LoadAdInternal(string adId) => Platform.Adverts.LoadNative(adId, (advert, error) =>
    {
        if (advert is null) TellLoadFailed(adId, error);
        else Hear(advert);
        // Runs after a failure too: a null advert still ends the wait, so that the load can go on.
        Resolve(adId, advert);
    });

    protected override void ShowInternal()
    {
        // Cleared first, so that leaving early for want of an advert or a card leaves IsShowing
        // false.
        isShowingAd = false;
        if (ad is null || nativeAdUI == null)
        {
            Hide();
            return;
        }
        nativeAdUI.Fill(ad.Content);
        // Comes after Fill, which switches off the elements that the advert has nothing for;
        // Register skips those.
        Register(ad, nativeAdUI);
        // A card on a closed screen counts as not showing.
        isShowingAd = nativeAdUI.Owner.ActiveInScene;
        TellSeen();
    }

    protected override void HideInternal() => Tell("Hide Admob ad");

    protected override void DestroyInternal()
    {
        Tell("Destroy Admob ad");
        ad?.Destroy();
        ad = null;
    }

    private void Hear(INativeAdvert advert)
    {
        TellLoaded(advert.Response);
        Logger.Info($"HeadlineText: {advert.Content.Headline}");
        advert.Paid += HandlePaidEvent;
        advert.Closed += HandleAdDidDismissFullScreenContent;
        advert.Clicked += HandleAdClicked;
        advert.Impression += HandleAdDidRecordImpression;
        advert.Opening += () => Tell("Admob native ad open");
    }

    /// <summary>Headline, advertiser and icon are not shown when the network refuses them.</summary>
    private void Register(INativeAdvert advert, NativeAdUI card)
    {
        (NativePart Part, string Name, SceneObject? Element, bool CanStay)[] parts =
        [
            (NativePart.ChoicesLogo, "Choices", card.adChoices?.Owner, true),
            (NativePart.CallToAction, "Action", card.actionButton, true),
            (NativePart.Headline, "headline", card.adHeadline?.Owner, false),
            (NativePart.Advertiser, "Advertiser", card.adAdvertiser?.Owner, false),
            (NativePart.Icon, "icon", card.adIcon?.Owner, false),
            (NativePart.Image, "image", card.adImage?.Owner ?? card.adImageBlur?.Item, true),
            (NativePart.Body, "description", card.adBody?.Owner, true),
        ];
        // On a card without a picture of its own, adImage is null and the blurred picture is
        // registered as the image instead.
        foreach (var (part, name, element, canStay) in parts)
        {
            if (element is not { ActiveInScene: true }) continue;
            try
            {
                if (advert.Register(part, element)) continue;
                Logger.Error($"{GetType().Name} error registering {name}");
                // Only elements active in the scene get this far, so true changes nothing and
                // false switches the element off.
                element.Active = canStay;
            }
            catch (Exception error)
            {
                // The other parts can still be told.
                Logger.Error($"{GetType().Name} {error.Message}");
            }
        }
    }
}
