namespace Velvet.Players;

/// <summary>How a part of a record stands to the clock, and what the clock has taken out of it: see <see cref="TimedPart{T}"/>. Moments are seconds since 1970.</summary>
public sealed class OwnTime
{
    /// <summary>A clock that goes so far from one look to the next, and still stands before the beginning, is another wrong one. So is one that goes back.</summary>
    private const int Jump = 7 * Lasting.Day;

    /// <summary>So many others can go on.</summary>
    private const int Most = 12;

    /// <summary>The moment at which it has arrived, and where the clock stood at that look. They differ only while the clock stands before the beginning.</summary>
    public long at, seen;

    /// <summary>Where it has arrived at least, since the game has seen it run, whatever the clock said.</summary>
    public long reached;

    /// <summary>A later moment that was known when it began, so that the clock was behind; 0 for all else, and once the clock is right.</summary>
    public long known;

    /// <summary>Others of its kind, in the order in which they were left.</summary>
    public SetAside[] others = [];

    /// <summary>When the first of those began that are not kept, and the last one ended. They have given what they had.</summary>
    public long pastBegin, pastEnd;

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

    /// <summary>One that a clock has begun which was ahead.</summary>
    internal SetAside? Ahead(long now) => Array.Find(others, other => other.begin > now && !other.isOver);

    internal Lasting Past => new(pastBegin, pastEnd);

    internal bool HasEarlier(long now) => pastEnd > 0 && pastBegin <= now || Array.Exists(others, other => other.begin <= now);

    /// <summary>Keeps one more that can go on. The earliest gives way.</summary>
    internal void Keep(SetAside one)
    {
        if (others.Length == Most && others.MinBy(static other => other.begin) is { } earliest)
        {
            others = [.. others.Where(other => other != earliest)];
            (pastBegin, pastEnd) = (pastEnd > 0 ? Math.Min(pastBegin, earliest.begin) : earliest.begin, Math.Max(pastEnd, earliest.end));
        }
        others = [.. others, one];
    }

    /// <summary>Another one is here, which may have run for some time already.</summary>
    internal void Begin(long arrived, long now, long knowing = 0) => (at, reached, seen, known, looked) = (arrived, arrived, now, knowing, (long)Clock.RealNow);

    /// <summary>Notes where the clock stands. While that is before the beginning, it goes on from look to look.</summary>
    internal void Follow(long from, long now)
    {
        var real = (long)Clock.RealNow;
        (reached, looked) = (reached < from ? from : reached + real - looked, real);
        at = now >= from ? now : Math.Max(at, from) + (now - seen is > 0 and < Jump and var passed ? passed : 0);
        seen = now;
    }

    /// <summary>Seconds by which the clock was behind when it began, told once: as soon as the clock is right. Until then it has passed only as the game has seen it run.</summary>
    internal int TakeLag(long now)
    {
        if (known == 0 || now < known) return 0;
        var lag = now - reached;
        Begin(now, now);
        return (int)lag;
    }
}
