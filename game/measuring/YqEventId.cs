namespace Velvet.Measuring;

/// <summary>What adverts and the services around them tell each other through <see cref="YqEventDispatcher"/>.</summary>
public enum YqEventId
{
    /// <summary>Remote values are in place, or could not be had.</summary>
    RemoteConfig,

    /// <summary>The player was asked for consent, whatever the answer.</summary>
    UMPAgree,
    ShowingAds,
    ClosedAds,
}
