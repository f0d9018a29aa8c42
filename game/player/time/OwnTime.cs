namespace Velvet.Players;

/// <summary>How a part of a record stands to the clock, and what the clock has taken out of it: see <see cref="TimedPart{T}"/>. Moments are seconds since 1970.</summary>
public sealed class OwnTime
{
    /// <summary>A clock that goes so far at once, and still stands before the beginning, is another wrong one. So is one that goes back.</summary>
    private const int Jump = 7 * Lasting.Day;

    /// <summary>So many others can go on.</summary>
    private const int Most = 12;

    /// <summary>Seconds for which the game has seen it run, whatever the clock said.</summary>
    public long ran;

    /// <summary>Its end has been seen.</summary>
    public bool isOver;

    /// <summary>Since when the clock stands before the beginning, and the last look at it there; 0 while it does not.</summary>
    public long behindSince, behindSeen;

    /// <summary>A later moment that was known when it began, so that the clock was behind; 0 for all else, and once the clock is right.</summary>
    public long known;

    /// <summary>Others of its kind, in the order in which they were left.</summary>
    public SetAside[] others = [];

    /// <summary>When there were more, in their order. They have given what they had.</summary>
    public Span[] gone = [];

    /// <summary>When the game looked at it last, by its own time, and what began when; none before the first look.</summary>
    private double looked;
    private long? begin;

    /// <summary>For records that write their keys one by one. What is damaged here costs nothing else there.</summary>
    public static OwnTime Read(JxJSONObject json, string key)
    {
        var time = new OwnTime();
        PlainJson.Salvage(time, json.GetString(key, ""));
        return time;
    }

    internal bool HasEarlier(double now)
    {
        foreach (var other in others)
            if (other.begin <= now) return true;
        return gone.Length > 0 && gone[0].begin <= now;
    }

    internal Span? GoneAt(double now)
    {
        foreach (var span in gone)
            if (span.Holds(now)) return span;
        return null;
    }

    /// <summary>Keeps one more that can go on. The earliest gives way.</summary>
    internal void Keep(SetAside one)
    {
        if (others.Length == Most && others.MinBy(static other => other.begin) is { } earliest)
        {
            others = [.. others.Where(other => other != earliest)];
            Forget(earliest);
        }
        others = [.. others, one];
    }

    /// <summary>Notes how far it has come. Tells the seconds that have passed of it by the clock.</summary>
    internal double Pass(long from, double now)
    {
        Run(from);
        if (now >= from)
        {
            behindSince = 0;
            return now - from;
        }
        var look = (long)Math.Ceiling(now);
        // Days go by midnight.
        if (behindSince == 0) behindSince = from % Lasting.Day == 0 ? look - look % Lasting.Day : look;
        // What has passed stays so.
        else if (look - behindSeen is < 0 or > Jump) behindSince += look - behindSeen;
        behindSeen = look;
        return now - behindSince;
    }

    /// <summary>Seconds by which the clock was behind when it began, told once: by the first look at a clock that is right. Nothing has passed since the one before.</summary>
    internal long TakeLag(long from, double now)
    {
        if (known == 0 || from == 0) return 0;
        Run(from);
        if (now < known)
        {
            if (now >= from) behindSeen = (long)now;
            return 0;
        }
        var passed = Math.Max(ran, behindSeen - (behindSince > 0 ? behindSince : from));
        var lag = (long)now - passed - from;
        Begin(from + lag, passed);
        return lag;
    }

    internal void Begin(long at, long hasRun = 0, bool wasOver = false, long knowing = 0) =>
        (begin, ran, isOver, known, behindSince, behindSeen, looked) = (at, hasRun, wasOver, knowing, 0, 0, Clock.RealNow);

    private void Run(long from)
    {
        if (begin is null) (begin, looked) = (from, Clock.RealNow);
        else if (begin != from) Begin(from, knowing: known);
        var seen = (long)(Clock.RealNow - looked);
        (ran, looked) = (ran + seen, looked + seen);
    }

    /// <summary>Those that lie closest together become one: a player's years are a few.</summary>
    private void Forget(SetAside one)
    {
        gone = [.. gone.Append(new() { begin = one.begin, end = one.end }).OrderBy(static span => span.begin)];
        if (gone.Length <= Most) return;
        var next = Enumerable.Range(1, Most).MinBy(i => gone[i].begin - gone[i - 1].end);
        gone[next - 1].end = Math.Max(gone[next - 1].end, gone[next].end);
        gone = [.. gone.Where((_, i) => i != next)];
    }
}
