using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Fills the game's card with an advert of the network, which is told what shows which part of it.</summary>
public sealed class AdmobNativeAdAdapter() : BaseAdAdapter(AdFormat.NATIVEAD), NativeAdInterface
{
    private INativeAdvert? ad;
    private NativeAdUI? nativeAdUI;

    public override bool Available => ad is not null;

    public void SetNativeAdUI(NativeAdUI nativeAdUI) => this.nativeAdUI = nativeAdUI;

    protected override void LoadAdInternal(string adId) => Platform.Adverts.LoadNative(adId, (advert, _) =>
    {
        if (advert is not null) Take(advert);
        Answer(adId, advert is not null);
    });

    protected override void ShowInternal()
    {
        if (nativeAdUI == null || ad is null)
        {
            Hide();
            return;
        }
        nativeAdUI!.Fill(ad.Content);
        Register(ad, nativeAdUI);
        Opened();
    }

    protected override void DestroyInternal()
    {
        ad?.Destroy();
        ad = null;
    }

    private void Take(INativeAdvert advert)
    {
        ad = advert;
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
