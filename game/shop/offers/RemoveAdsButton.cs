using System.Collections;
using Popup;
using Velvet.Adverts;

namespace Velvet.Shop;

/// <summary>Leads from home to the ways out of adverts, for players who see any.</summary>
public sealed class RemoveAdsButton : Component
{
    private const int FirstLevel = 5;

    public required PushButton Button { get; init; }

    public void ButtonPress() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupRemoveAds).Open();

    protected override void OnEnabled() => StartRoutine(Follow());

    /// <summary>Packs and memberships end adverts too, and a membership can be over.</summary>
    private IEnumerator Follow()
    {
        while (true)
        {
            Button.Item.Active = !AdvertisementManager.IsNoAds && PlayerData.GetLevel() >= FirstLevel;
            yield return Wait.Seconds(1);
        }
    }
}
