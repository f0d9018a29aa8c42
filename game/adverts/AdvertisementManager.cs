using System;
using VelvetEngine;

namespace Velvet.Adverts;

/// <summary>Shows adverts to players who ask for them.</summary>
public static class AdvertisementManager
{
    private const string UnitId = "rewarded";

    /// <summary>One of the two is called, once: the first when the advert was watched to its end.</summary>
    public static void ShowRewardedAd(Action onAdSuccessEvent, Action onAdFailEvent) => Platform.Adverts.Load(AdvertFormat.Rewarded, UnitId, (advert, _) =>
    {
        if (advert is null)
        {
            onAdFailEvent();
            return;
        }
        var isWatched = false;
        advert.FailedToOpen += _ => onAdFailEvent();
        advert.Closed += () => (isWatched ? onAdSuccessEvent : onAdFailEvent)();
        advert.Show(_ => isWatched = true);
    });
}
