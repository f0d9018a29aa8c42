namespace Velvet.Measuring;

/// <summary>What adverts wait for before they start; told through an <see cref="Velvet.Foundation.EventDispatcher{T}"/>.</summary>
public enum YqEventId
{
    /// <summary>Remote values are in place, or could not be had.</summary>
    RemoteConfig,

    /// <summary>The player was asked for consent, whatever the answer.</summary>
    UMPAgree,
}
