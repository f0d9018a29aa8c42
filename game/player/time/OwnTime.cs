namespace Velvet.Players;

/// <summary>
/// How a part of a record stands to the clock, and what the clock has taken out of it: see <see cref="TimedPart{T}"/>. Moments are seconds since 1970.
/// </summary>
public sealed class OwnTime
{
    /// <summary>
    /// While the clock stands before the beginning, the time between two looks counts. A step as long as this, or one back, means that the clock was set: then
    /// none has passed.
    /// </summary>
    private const int Jump = 7 * Lasting.Day;

    /// <summary>How many others are kept, to go on when the clock stands in their time again, and how many times of earlier ones.</summary>
    private const int Most = 12;

    /// <summary>
    /// The moment that it has come to, and what the clock showed at the last look. They differ only while the clock stands before the beginning.
    /// </summary>
    public long at, seen;

    /// <summary>The moment that it has come to at least, by the seconds that the game has seen pass, whatever the clock said.</summary>
    public long reached;

    /// <summary>If the clock was behind when it began: the latest moment that was known then. Otherwise 0, also once the clock is right.</summary>
    public long known;

    /// <summary>Others of its kind, in the order in which they were left.</summary>
    public SetAside[] others = [];

    /// <summary>The times of those that are no longer kept, which have given what they had. One that follows within a week belongs to the same.</summary>
    public SetAside[] past = [];

    /// <summary>When the game looked at it last, by its own time.</summary>
    private long looked = (long)Clock.RealNow;

    /// <summary>For records that write their keys one by one. What is damaged here costs nothing else there.</summary>
    public static OwnTime Read(JxJSONObject json, string key)
    {
        var time = new OwnTime();
        PlainJson.Salvage(time, json.GetString(key, ""));
        return time;
    }

    /// <summary>The one that was left last of those in whose time the clock stands.</summary>
    internal SetAside? At(long now) => Array.FindLast(others, other => other.Holds(now));

    /// <summary>One that begins later than now, since the clock that has begun it was ahead.</summary>
    internal SetAside? Ahead(long now) => Array.Find(others, other => other.begin > now && !other.isOver);

    internal SetAside? PastAt(long now) => Array.Find(past, time => time.Holds(now));

    internal bool HasEarlier(long now) => Array.Exists([.. past, .. others], other => other.begin <= now);

    /// <summary>Keeps one more that can go on. The earliest gives way.</summary>
    internal void Keep(SetAside one)
    {
        if (others.Length == Most && others.MinBy(static other => other.begin) is { } earliest)
        {
            others = [.. others.Where(other => other != earliest)];
            // What lies between them and a clock that was ahead is still to come.
            SetAside[] near = [.. past.Where(time => time.begin <= earliest.end && earliest.begin < time.end + Jump), earliest];
            past = [.. past.Except(near).TakeLast(Most - 1), new() { begin = near.Min(static time => time.begin), end = near.Max(static time => time.end) }];
        }
        others = [.. others, one];
    }

    /// <summary>Begins with another one, which may have run for some time already.</summary>
    internal void Begin(long arrived, long now, long knowing = 0) => (at, reached, seen, known, looked) = (arrived, arrived, now, knowing, (long)Clock.RealNow);

    /// <summary>Notes what the clock shows. While that is before the beginning, only the time between two looks counts.</summary>
    internal void Follow(long from, long now)
    {
        var real = (long)Clock.RealNow;
        (reached, looked) = (reached < from ? from : reached + real - looked, real);
        at = now >= from ? now : Math.Max(at, from) + (now - seen is > 0 and < Jump and var passed ? passed : 0);
        seen = now;
    }

    /// <summary>Seconds by which the clock was behind when it began. Told once, as soon as the clock is right; until then it is 0.</summary>
    internal int TakeLag(long now)
    {
        if (known == 0 || now < known) return 0;
        var lag = now - reached;
        Begin(now, now);
        return (int)lag;
    }
}
