namespace VelvetEngine;

/// <summary>The time of day. It can be set and run faster; it then follows the steps of the world, so that a replay sees the same times.</summary>
public static class WallClock
{
    private static DateTime? start;
    private static double speed = 1;

    public static DateTime UtcNow => start is { } at ? at.AddSeconds(Clock.ExactRealNow * speed) : DateTime.UtcNow;
    public static DateTime Now => DateTime.SpecifyKind(UtcNow + Offset, DateTimeKind.Local);

    /// <summary>Local time less UTC; summer time changes it.</summary>
    public static TimeSpan Offset => Zone.GetUtcOffset(UtcNow);

    internal static TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    public static int OffsetHours => (int)Offset.TotalHours;
    public static long UtcSeconds => (long)ExactUtcSeconds;
    public static double ExactUtcSeconds => (UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Sets the local time that it is now, and how fast it passes.</summary>
    public static void Set(DateTime localTime, double speed = 1)
    {
        start = DateTime.SpecifyKind(localTime - Zone.GetUtcOffset(DateTime.SpecifyKind(localTime, DateTimeKind.Unspecified)), DateTimeKind.Utc)
            .AddSeconds(-Clock.ExactRealNow * speed);
        WallClock.speed = speed;
    }

    internal static void Reset()
    {
        start = null;
        speed = 1;
        Zone = TimeZoneInfo.Local;
    }
}
