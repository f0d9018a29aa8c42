using System.Globalization;

namespace Yq.Tracker;

/// <summary>Knows the installation and how long it has been in use, and turns records into events.</summary>
public sealed class TrackerController : StagehandSingleton<TrackerController>
{
    private const string FirstOpen = "FirstOpen";
    private const string LastOpen = "LastOpen";
    private const string DayPlayed = "DayPlayed";

    /// <summary>Analytics can be used; until then they hear nothing.</summary>
    private bool isReady;

    /// <summary>Set by whoever tries the game out: analytics hear nothing.</summary>
    public bool debug { get; set; }

    public void LogEvent(string eventName, params IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        if (isReady && !debug) YqTracker.LogEvent(eventName, parameters);
    }

    /// <summary>
    /// The name of a record says the event's, as in "Feature_LEVEL_TRACKING"; its properties are the parameters, in their order.
    /// What has no value is left out.
    /// </summary>
    public void LogEvent(ValueType eventType)
    {
        var parameters = new List<KeyValuePair<string, object>>();
        foreach (var property in eventType.GetType().GetProperties())
        {
            if (property.GetValue(eventType)?.ToString() is { } text and not "NONE") parameters.Add(new(property.Name, text));
        }
        LogEvent(eventType.GetType().Name["Feature_".Length..].ToLowerInvariant(), parameters);
    }

    public void SetUserProperties(string name, string? property)
    {
        if (property is not null && isReady && !debug) YqTracker.Guard(() => Platform.Analytics.SetProperty(name, property));
    }

    public void SetUserProperties(Analytics.USER_PROPERTIES eventType) => SetUserProperties($"{eventType.user_properties}", eventType.value);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this) YqTracker.Guard(() => Platform.Analytics.CheckDependencies(fault => YqTracker.Guard(() => Begin(fault))));
    }

    private void Begin(string? fault)
    {
        if (fault is not null)
        {
            Velvet.Measuring.Logger.Error($"Analytics cannot be used: {fault}");
            return;
        }
        isReady = true;
        Platform.Crashes.ReportUncaught();
        Platform.Analytics.SetUser(Device.InstallationId);
        var now = DateTimeUtility.GetNow();
        SetUserProperties("retent_type", Whole((now - Remembered(FirstOpen, now)).Days));
        if (Remembered(LastOpen, DateTime.MinValue).Date != now.Date) Preferences.SetInt(DayPlayed, Preferences.GetInt(DayPlayed) + 1);
        SetUserProperties("days_played", Whole(Preferences.GetInt(DayPlayed)));
        Preferences.SetText(LastOpen, now.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    /// <summary>A moment that an earlier start has stored; otherwise the given one, which is stored.</summary>
    private static DateTime Remembered(string key, DateTime otherwise)
    {
        if (long.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out var ticks) && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks)
            return new(ticks);
        Preferences.SetText(key, otherwise.Ticks.ToString(CultureInfo.InvariantCulture));
        return otherwise;
    }

    private static string Whole(int number) => number.ToString(CultureInfo.InvariantCulture);
}
