using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Fills the game's card with an advert of the network, which is told what shows which part of it.</summary>
public sealed class AdmobNativeAdAdapter : NativeAdAdapter<INativeAdvert>
{
    protected override void LoadAdInternal(string adId) => Platform.Adverts.LoadNative(adId, (advert, _) =>
    {
        if (advert is not null) Take(advert);
        Answer(adId, advert is not null);
    });

    protected override void Show(INativeAdvert ad, NativeAdUI card)
    {
        card.Fill(ad.Content);
        Register(ad, card);
        Opened();
    }

    protected override void DestroyInternal()
    {
        Ad?.Destroy();
        Ad = null;
    }

    private void Take(INativeAdvert advert)
    {
        Ad = advert;
        advert.Clicked += Clicked;
        advert.Paid += revenue => MMPTracker.LogAdmobRevenue(revenue, adUnitId, Format.InReports());
    }

    /// <summary>Headline, advertiser and icon are not shown when the network refuses them.</summary>
    private void Register(INativeAdvert advert, NativeAdUI card)
    {
        (NativePart Part, SceneObject? Element, bool CanStay)[] parts =
        [
            (NativePart.ChoicesLogo, card.adChoices?.Owner, true),
            (NativePart.CallToAction, card.actionButton, true),
            (NativePart.Headline, card.adHeadline?.Owner, false),
            (NativePart.Advertiser, card.adAdvertiser?.Owner, false),
            (NativePart.Icon, card.adIcon?.Owner, false),
            (NativePart.Image, card.adImage?.Owner ?? card.adImageBlur?.Item, true),
            (NativePart.Body, card.adBody?.Owner, true),
        ];
        foreach (var (part, element, canStay) in parts)
        {
            if (element is not { ActiveInScene: true }) continue;
            try
            {
                if (advert.Register(part, element)) continue;
                Logger.Error($"{this} error registering {part}");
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
