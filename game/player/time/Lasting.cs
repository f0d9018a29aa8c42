namespace Velvet.Players;

/// <summary>
/// From when until when something lasts, in seconds since 1970, by the clock that its moments are noted by. What has never begun has no length.
/// </summary>
public readonly record struct Lasting(long Begin, long End)
{
    public const int Day = 86400;

    public long Length => End - Begin;

    public bool Holds(long now) => Begin <= now && now < End;

    public static Lasting Since(string moment, int seconds) => moment.Length == 0 ? default : new(At(moment), At(moment) + seconds);
    public static Lasting Until(string moment, int seconds) => moment.Length == 0 ? default : new(At(moment) - seconds, At(moment));

    /// <summary>From midnight to midnight.</summary>
    public static Lasting DayOf(string moment) => moment.Length == 0 ? default : new(At(moment) / Day * Day, (At(moment) / Day + 1) * Day);

    /// <summary>A stored moment, so many seconds later.</summary>
    public static string Later(string moment, int seconds) => DateTimeUtility.ToText(DateTimeUtility.Get(moment).AddSeconds(seconds));

    internal static long SecondsOf(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    private static long At(string moment) => SecondsOf(DateTimeUtility.Get(moment));
}
