using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Home;

namespace Velvet.Shop;

/// <summary>Leads from home to the ways out of adverts, for players who see any.</summary>
internal static class RemoveAdsButton
{
    private const int FirstLevel = 5;

    /// <summary>Asked each time: packs and memberships end adverts too, and they come back when a membership is over.</summary>
    [ModuleInitializer]
    internal static void Register() => HomeEvent.Add(new HomeEvent(PopupType.PopupRemoveAds)
    {
        IsRunning = static player => !AdvertisementManager.IsNoAds && player.match3Data.level >= FirstLevel,
        Button = new("No adverts", IsLeft: false, Place: 4, Rank: 11, "daily/icon-no-adverts"),
    });
}
