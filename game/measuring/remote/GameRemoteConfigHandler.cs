namespace Velvet.Measuring;

/// <summary>What the maker can change of the game itself from outside.</summary>
public sealed class GameRemoteConfigHandler : BaseRemoteConfigHandler
{
    /// <summary>Coins for an advert watched in the shop.</summary>
    public const int coinReward = 300;

    static GameRemoteConfigHandler() => ResetWithWorld<GameRemoteConfigHandler>();

    /// <summary>Where jellies or chips are played, "Play" asks for a connection only in levels that are a multiple of this one.</summary>
    public static int m3LevelCheckInternet { get; set; } = 5;

    /// <summary>From this level on a level may not start without a connection.</summary>
    public static int levelStartCheckInternet { get; set; } = 10;
    public static bool onOffCheckInternet { get; set; } = true;

    /// <summary>Seconds between popups that open at home by themselves.</summary>
    public static int timeSpanShowPopup { get; set; } = 120;

    /// <summary>The interstitial of a won level comes after the popup instead of before it.</summary>
    public static bool showInterAdsAfterPopupWin { get; set; }

    /// <summary>The magic wand's price. Nobody gets it for nothing.</summary>
    public static int gemCost_MW { get; set => field = Math.Max(value, 1); } = 100;
}
