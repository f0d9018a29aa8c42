using System.Reflection;
using System.Text.Json;

namespace Velvet.Players;

/// <summary>
/// Fields of a record that belong to a time: a day, an event, a wait, an hour without limits. When the clock leaves that time they are set aside whole, with the marks of what they
/// have given, and they go on when it stands there again. While it stands before all that is known, they run from the first look.
/// So a clock that was wrong once costs nothing, and turning it to and fro brings nothing.
/// </summary>
/// <typeparam name="T">The record.</typeparam>
/// <param name="fields">Their names.</param>
public sealed class TimedPart<T>(params string[] fields) where T : class
{
    public required Func<T, OwnTime> Own { get; init; }

    /// <summary>When what stands in the record begins and ends.</summary>
    public required Func<T, Lasting> Time { get; init; }

    /// <summary>It never goes on before its time while something earlier is known: each day has its own.</summary>
    public bool KeepsToItsTime { get; init; }

    /// <summary>Except that a clock may stand so many seconds before it.</summary>
    public int Early { get; init; }

    /// <summary>Its moments are noted in the player's own time, not in the universal one.</summary>
    public bool IsLocal { get; init; }

    /// <summary>It was given for so long, and another one begins only when it is given again.</summary>
    public bool RunsOut { get; init; }

    /// <summary>Called before something is set aside, and once it is back.</summary>
    public Action<T> Rest { get; init; } = static _ => { };
    public Action<T> GoOn { get; init; } = static _ => { };

    private double Now => Lasting.SecondsOf(IsLocal ? DateTimeUtility.GetNow() : DateTimeUtility.GetUtcNow());

    /// <summary>Seconds until its end; 0 when another one has to begin. What belongs to the time in which the clock stands is brought back first.</summary>
    public float Left(T record)
    {
        var (own, now, time) = (Own(record), Now, Time(record));
        if (OtherAt(now, own, time) is { } other)
        {
            Exchange(record, own, other);
            time = Time(record);
        }
        // What has been there gives nothing once more: another one goes on in its place.
        if (!RunsOut && !time.Holds(now) && own.GoneAt(now) is { } gone) return (float)Math.Min(gone.end - now, time.Length);
        var passed = own.Pass(time.Begin, now);
        // What had run out before the clock was set back does not begin again, and what keeps to its time waits for that.
        if (now < time.Begin && (RunsOut && own.isOver || KeepsToItsTime && now < time.Begin - Early && own.HasEarlier(now))) return 0;
        // A day ends by the clock alone: it may have 25 hours, or more for who travels.
        var left = Math.Max(time.Length - (KeepsToItsTime ? passed : Math.Max(passed, own.ran)), 0);
        own.isOver = left <= 0;
        return (float)left;
    }

    public bool IsOn(T record) => Left(record) > 0;

    /// <summary>Another one is about to begin in its place. What is replaced in its own time is gone.</summary>
    public void SetAside(T record)
    {
        Rest(record);
        if (!Time(record).Holds(Now)) Keep(record);
        Own(record).Begin(0);
    }

    /// <summary>The latest in whose time the clock stands. When nothing is left of them, the next one that a clock has begun which was ahead.</summary>
    private SetAside? OtherAt(double now, OwnTime own, Lasting time)
    {
        var isHere = time.Holds(now);
        SetAside? latest = null, next = null;
        foreach (var other in own.others)
        {
            if (other.Holds(now) && (!isHere || other.begin > time.Begin && !other.isOver) && !(other.begin <= latest?.begin)) latest = other;
            if (other.begin > now && !other.isOver && !(other.begin >= next?.begin)) next = other;
        }
        return latest is not null || isHere || KeepsToItsTime || now < time.Begin && !own.isOver ? latest : next;
    }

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
