using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Fills the game's card with an advert of the network, which is told what shows which part of it.</summary>
public sealed class AdmobNativeAdAdapter : NativeAdAdapter<INativeAdvert>
{
    protected override void LoadAdInternal(string adId) => Platform.Adverts.LoadNative(adId, (advert, fault) =>
    {
        if (advert is not null) Take(advert);
        Answer(
            adId,
            advert is not null,
            advert is null ? $"failed to load ad id {adId}. (reason: {fault})" : $"ad loaded with response : {advert.Response}");
    });

    protected override void Show(INativeAdvert ad, NativeAdUI card)
    {
        card.Fill(ad.Content);
        Register(ad, card);
        Opened("Admob native ad open");
    }

    protected override void HideInternal() => Tell("Hide Admob ad");

    protected override void DestroyInternal()
    {
        Tell("Destroy Admob ad");
        Ad?.Destroy();
        Ad = null;
    }

    private void Take(INativeAdvert advert)
    {
        Ad = advert;
        Logger.Info($"HeadlineText: {advert.Content.Headline}");
        advert.Impression += () => Tell("Recorded Admob ad impression");
        advert.Clicked += () => Clicked("Admob ad clicked");
        advert.Paid += revenue => Paid(revenue, MMPTracker.LogAdmobRevenue);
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
        foreach (var (part, name, element, canStay) in parts)
        {
            if (element is not { ActiveInScene: true }) continue;
            try
            {
                if (advert.Register(part, element)) continue;
                Logger.Error($"{this} error registering {name}");
                element.Active = canStay;
            }
            catch (Exception error)
            {
                // The other parts can still be told.
                Logger.Error($"{this} {error.Message}");
            }
        }
    }
}
