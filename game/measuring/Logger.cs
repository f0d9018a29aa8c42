using Yq.Tracker;

namespace Velvet.Measuring;

/// <summary>The log of adverts, remote values and measuring, switched as a whole. Progress is told as information, so that errors stand out.</summary>
public static class Logger
{
    static Logger() => World.OnReset(static () => enableLog = true);

    public static bool enableLog { get; set; } = true;

    public static void Info(string message)
    {
        if (enableLog) Log.Info(message);
    }

    /// <summary>Progress that a crash report is to tell too.</summary>
    public static void Note(string message)
    {
        Info(message);
        YqTracker.CrashlyticsLog(message);
    }

    public static void Warning(string message)
    {
        if (enableLog) Log.Warning(message);
    }

    public static void Error(string message)
    {
        if (enableLog) Log.Error(message);
    }
}
