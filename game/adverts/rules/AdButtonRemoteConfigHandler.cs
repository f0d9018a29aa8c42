using Velvet.Measuring;

namespace Yq;

/// <summary>When the game may show an interstitial by itself.</summary>
public sealed class AdButtonRemoteConfigHandler : BaseRemoteConfigHandler
{
    static AdButtonRemoteConfigHandler() => ResetWithWorld<AdButtonRemoteConfigHandler>();

    public static bool yqbutton_show_ad { get; set; } = true;

    /// <summary>The lowest level, also for those that are forced.</summary>
    public static int yqbutton_level { get; set; } = 15;

    /// <summary>Seconds of play before the first one.</summary>
    public static int yqbutton_playtime { get; set; } = 120;

    /// <summary>Who has watched more rewarded adverts is spared.</summary>
    public static int yqbutton_rewarded { get; set; } = 1000;

    /// <summary>Who has spent more dollars is spared.</summary>
    public static int yqbutton_iap { get; set; } = 1000;

    /// <summary>First and last hour of the day.</summary>
    public static int yqbutton_hour_start { get; set; }
    public static int yqbutton_hour_end { get; set; } = 24;

    /// <summary>More seconds than these lie between two full-screen adverts.</summary>
    public static int yqbutton_ad_period { get; set; } = 90;
}
