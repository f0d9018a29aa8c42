using System.Reflection;
using System.Text.Json;

namespace Velvet.Players;

/// <summary>
/// Fields of a record that belong to a time: a day, an event, a wait, an hour without limits. When the clock leaves that time they are set aside whole, with the marks of what they
/// have given, and they go on when it stands there again. What becomes of them while it stands before their time is said by their kind.
/// So a clock that was wrong once costs nothing, and turning it to and fro brings nothing.
/// </summary>
/// <typeparam name="T">The record.</typeparam>
/// <param name="fields">Their names.</param>
public sealed class TimedPart<T>(params string[] fields) where T : class
{
    public required Func<T, OwnTime> Own { get; init; }

    /// <summary>When what stands in the record begins and ends.</summary>
    public required Func<T, Lasting> Time { get; init; }

    public required TimeKind Kind { get; init; }

    /// <summary>Called before something is set aside, and once it is back.</summary>
    public Action<T> Rest { get; init; } = static _ => { };
    public Action<T> GoOn { get; init; } = static _ => { };

    /// <summary>Notes it later by so many seconds. For what was given or paid for: it is as long when the clock was behind as it began.</summary>
    public Action<T, int>? Move { get; init; }

    private double Now => Lasting.SecondsOf(Kind is TimeKind.Day ? DateTimeUtility.GetNow() : DateTimeUtility.GetUtcNow());

    /// <summary>Seconds until its end; 0 when another one has to begin. What belongs to the time in which the clock stands is brought back first.</summary>
    public float Left(T record)
    {
        var (own, now, time) = (Own(record), Now, Time(record));
        if (OtherAt(now, own, time) is { } other) Exchange(record, own, other);
        else if (own.TakeLag(time.Begin, now) is > 0 and var lag) Move!(record, (int)lag);
        time = Time(record);
        // What was here has given all that it had: nothing begins before its end.
        if (Kind is not TimeKind.Duration && !time.Holds(now) && own.GoneAt(now) is { } gone) return (float)Math.Min(gone.end - now, time.Length);
        var passed = own.Pass(time.Begin, now);
        if (now < time.Begin && !GoesOnBefore(now, own)) return 0;
        // A day may have 25 hours, or more for who travels.
        var left = Math.Max(time.Length - (Kind is TimeKind.Day ? passed : Math.Max(passed, own.ran)), 0);
        own.isOver = left <= 0;
        return (float)left;
    }

    public bool IsOn(T record) => Left(record) > 0;

    /// <summary>Another one is about to begin in its place. What is replaced in its own time is gone.</summary>
    public void SetAside(T record)
    {
        Rest(record);
        if (!Time(record).Holds(Now)) Keep(record);
        Begin(record);
    }

    /// <summary>One is about to begin where none was.</summary>
    public void Begin(T record)
    {
        var latest = Move is null ? 0 : Lasting.Since(PlayerData.current?.latestSaveTime ?? "", 0).Begin;
        Own(record).Begin(0, knowing: latest > Now ? latest : 0);
    }

    /// <summary>The latest in whose time the clock stands. When nothing is left of them, the next one that a clock has begun which was ahead.</summary>
    private SetAside? OtherAt(double now, OwnTime own, Lasting time)
    {
        var isHere = time.Holds(now);
        SetAside? latest = null, next = null;
        foreach (var other in own.others)
        {
            if (other.Holds(now) && (!isHere || other.begin > time.Begin && (Kind is TimeKind.Event || !other.isOver)) && !(other.begin <= latest?.begin)) latest = other;
            if (other.begin > now && !other.isOver && !(other.begin >= next?.begin)) next = other;
        }
        var isUnderWay = isHere || now < time.Begin && !own.isOver;
        return latest ?? (isUnderWay || Kind is TimeKind.Day ? null : next);
    }

    private bool GoesOnBefore(double now, OwnTime own) => Kind switch
    {
        TimeKind.Day => !own.HasEarlier(now),
        TimeKind.Duration => !own.isOver,
        _ => true,
    };

    private void Exchange(T record, OwnTime own, SetAside other)
    {
        own.others = [.. own.others.Where(kept => kept != other)];
        if (Read(other) is not { } values) return;
        Rest(record);
        Keep(record);
        foreach (var (name, value) in fields.Zip(values)) Field(name).SetValue(record, value);
        own.Begin(other.begin, other.ran, other.isOver);
        GoOn(record);
    }

    /// <summary>None when it is damaged, which costs nothing else.</summary>
    private object?[]? Read(SetAside other)
    {
        try
        {
            return [.. fields.Zip(other.record, static (name, value) => PlainJson.Read(Field(name).FieldType, value))];
        }
        catch (JsonException error)
        {
            Log.Error($"What was set aside of {typeof(T).Name} cannot be read: {error.Message}");
            return null;
        }
    }

    private void Keep(T record)
    {
        var (own, time) = (Own(record), Time(record));
        if (time.Length == 0) return;
        own.Keep(new()
        {
            begin = time.Begin,
            end = time.End,
            ran = own.ran,
            isOver = own.isOver,
            record = Array.ConvertAll(fields, name => PlainJson.Write(Field(name).GetValue(record)!)),
        });
    }

    private static FieldInfo Field(string name) => typeof(T).GetField(name)!;
}
