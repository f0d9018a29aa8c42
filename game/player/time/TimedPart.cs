using System.Reflection;
using System.Text.Json;

namespace Velvet.Players;

/// <summary>
/// Fields of a record that belong to a time: a day, an event, a wait, an hour without limits. When another one begins they are set aside whole, with the marks
/// of what they have given, and they go on when the clock stands in their time again. While it stands before that, they last as long as they would have. So a
/// clock that was wrong once costs nothing, and turning it to and fro brings nothing.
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

    /// <summary>Notes its moments so many seconds later. What was given or paid for has this: begun while the clock was behind, it lasts as long as ever.</summary>
    public Action<T, int>? Move { get; init; }

    /// <summary>The clock stands before the latest save.</summary>
    public bool IsBehind => LatestSave > Now;

    private static long LatestSave => Lasting.Since(PlayerData.current?.latestSaveTime ?? "", 0).Begin;

    private long Now => Lasting.SecondsOf(Kind is TimeKind.Day ? DateTimeUtility.GetNow() : DateTimeUtility.GetUtcNow());

    /// <summary>Seconds until its end; 0 when another one has to begin. What belongs to the time in which the clock stands is brought back first.</summary>
    public int Left(T record)
    {
        var (own, now) = (Own(record), Now);
        if (OtherAt(now, own, Time(record)) is { } other) Exchange(record, own, other);
        var time = Time(record);
        // What was here has given all that it had: nothing begins before its end.
        if (Kind is not TimeKind.Duration && !time.Holds(now) && own.PastAt(now) is { } past) return (int)Math.Min(past.end - now, time.Length);
        own.Follow(time.Begin, now);
        var lag = own.TakeLag(now);
        if (lag > 0) Move!(record, lag);
        if (Kind is TimeKind.Day && now < time.Begin && own.HasEarlier(now)) return 0;
        // A day may have 25 hours, or more for who travels.
        return (int)Math.Max(time.End + lag - (Kind is TimeKind.Day ? own.at : Math.Max(own.at, own.reached)), 0);
    }

    public bool IsOn(T record) => Left(record) > 0;

    /// <summary>Sets aside what is here, since another one is about to begin in its place. What is replaced in its own time is gone.</summary>
    public void SetAside(T record)
    {
        Rest(record);
        if (!Time(record).Holds(Now)) Keep(record);
        Begin(record);
    }

    /// <summary>Call it when one is about to begin where none was, or with all that is left of the one that is here.</summary>
    public void Begin(T record) => Own(record).Begin(Now, Now, Move is not null && IsBehind ? LatestSave : 0);

    /// <summary>
    /// What was set aside and goes on now in place of what is here; none for most.
    /// While the clock stands in the time of what is here, that gives way only to the one that it has replaced.
    /// </summary>
    private SetAside? OtherAt(long now, OwnTime own, Lasting time)
    {
        // A clock that is behind passes the times of earlier ones again: these do not take the place of what was given meanwhile.
        if (Kind is TimeKind.Duration && own.known > 0 && own.reached < time.End) return null;
        if (time.Holds(now)) return own.others is [.., var replaced] && replaced.begin > time.Begin && replaced.Holds(now) ? replaced : null;
        var isOver = now >= time.Begin || own.at >= time.End;
        return own.At(now) ?? (Kind is TimeKind.Duration && isOver ? own.Ahead(now) : null);
    }

    private void Exchange(T record, OwnTime own, SetAside other)
    {
        own.others = [.. own.others.Where(kept => kept != other)];
        if (Read(other) is not { } values) return;
        Rest(record);
        Keep(record);
        foreach (var (name, value) in fields.Zip(values)) Field(name).SetValue(record, value);
        own.Begin(other.begin + other.ran, Now);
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
            ran = Math.Max(own.reached - time.Begin, 0),
            isOver = own.at >= time.End,
            record = Array.ConvertAll(fields, name => PlainJson.Write(Field(name).GetValue(record)!)),
        });
    }

    private static FieldInfo Field(string name) => typeof(T).GetField(name)!;
}
