namespace VelvetEngine;

/// <summary>
/// The outside services that the game leans on. Each is a stand-in that works offline and can be steered,
/// until a program puts a real one in its place after the world has begun.
/// </summary>
public static class Platform
{
    static Platform() => World.OnReset(Reset);

    /// <summary>Where stand-ins show what a player would see. Without one they answer as if the player had agreed and watched to the end.</summary>
    public static IStandInStage? Stage { get; set; }

    public static IConsent Consent { get; set; } = new ConsentStandIn();
    public static IRemoteConfig RemoteConfig { get; set; } = new RemoteConfigStandIn();

    /// <summary>The network with an object for each advert.</summary>
    public static IAdverts Adverts { get; set; } = new AdvertsStandIn();

    /// <summary>The network that names its adverts by unit id.</summary>
    public static IMediation Mediation { get; set; } = new MediationStandIn();

    public static IStore Store { get; set; } = new StoreStandIn();
    public static IReminders Reminders { get; set; } = new RemindersStandIn();
    public static IAnalytics Analytics { get; set; } = new AnalyticsStandIn();
    public static IAttribution Attribution { get; set; } = new AttributionStandIn();
    public static IRevenue Revenue { get; set; } = new RevenueStandIn();
    public static ICrashReporter Crashes { get; set; } = new CrashReporter();
    public static IPlayerAccount Account { get; set; } = new NoPlayerAccount();

    private static void Reset()
    {
        Stage = null;
        Consent = new ConsentStandIn();
        RemoteConfig = new RemoteConfigStandIn();
        Adverts = new AdvertsStandIn();
        Mediation = new MediationStandIn();
        Store = new StoreStandIn();
        Reminders = new RemindersStandIn();
        Analytics = new AnalyticsStandIn();
        Attribution = new AttributionStandIn();
        Revenue = new RevenueStandIn();
        Account = new NoPlayerAccount();
    }
}
