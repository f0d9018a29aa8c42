using Popup;
using Velvet.Adverts;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Shop;

/// <summary>Leads from home to the ways out of adverts, for players who see any.</summary>
public sealed class RemoveAdsButton : Component
{
    private const int FirstLevel = 5;

    public required PushButton Button { get; init; }

    public void ButtonPress()
    {
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupRemoveAds).Open() is { } popup) popup.PostAnimateHideEvent += Refresh;
    }

    protected override void OnFirstFrame() => Refresh();

    private void Refresh() => Button.Item.Active = !AdvertisementManager.IsNoAds && PlayerData.GetLevel() >= FirstLevel;
}
