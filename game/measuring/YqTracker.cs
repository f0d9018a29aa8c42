namespace Yq.Tracker;

/// <summary>Calls to the services that measure. A service that fails is noted and costs the player nothing.</summary>
public static class YqTracker
{
    /// <summary>Adds a line to what a crash report will tell.</summary>
    public static void CrashlyticsLog(string message) => Guard(() => Platform.Crashes.Note(message));

    /// <summary>Where the player is, for crash reports.</summary>
    public static void SetScene(string name) => Guard(() => Platform.Crashes.SetValue("Current Scene", name));

    public static void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters) =>
        Guard(() => Platform.Analytics.Log(name, parameters));

    internal static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Warning($"Measuring failed: {error.Message}");
        }
    }
}
