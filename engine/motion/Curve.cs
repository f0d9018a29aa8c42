using System.IO;

namespace VelvetEngine;

/// <summary>
/// A smooth line through keys, which holds its end values outside of them. Without keys it means "leave this alone".
/// As a file in the content's "curves" folder it is a list of keys: time and value, and the slopes before and after unless they follow from the neighbours.
/// </summary>
[Shared]
public sealed class Curve
{
    private readonly List<CurveKey> keys;
    private Func<float, float>? asEase;

    static Curve() => Resources.AddFiles("curves", [".json"], FromFile);

    public Curve(params IEnumerable<CurveKey> keys)
    {
        this.keys = [.. keys];
        this.keys.Sort(static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Goes smoothly through points of time and value, without rising above its highest or falling below its lowest.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var slope = i > 0 && i < points.Length - 1 ? SlopeBetween(points[i - 1], points[i], points[i + 1]) : 0;
            keys[i] = new(points[i].Time, points[i].Value, slope, slope);
        }
        return new(keys);
    }

    public string Name { get; private init; } = "";
    public int Count => keys.Count;
    public CurveKey this[int index] => keys[index];

    /// <summary>The time of the last key.</summary>
    public float Length => keys.Count > 0 ? keys[^1].Time : 0;

    internal Func<float, float>? AsEase => keys.Count > 0 ? asEase ??= At : null;

    public void Add(CurveKey key)
    {
        var place = keys.Count;
        while (place > 0 && keys[place - 1].Time > key.Time) place--;
        keys.Insert(place, key);
    }

    /// <summary>The value at a time; 0 without keys.</summary>
    public float At(float time)
    {
        if (keys.Count == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        var next = 1;
        while (keys[next].Time <= time) next++;
        return Between(keys[next - 1], keys[next], time);
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        var span = b.Time - a.Time;
        // A slope without end is a step.
        if (float.IsInfinity(a.Out) || float.IsInfinity(b.In)) return a.Value;
        var t = (time - a.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Out + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.In;
    }

    private static float SlopeBetween((float Time, float Value) before, (float Time, float Value) at, (float Time, float Value) after)
    {
        var (rise, fall) = ((at.Value - before.Value) / (at.Time - before.Time), (after.Value - at.Value) / (after.Time - at.Time));
        // The harmonic mean keeps the line between its points. Two points at one time are a jump, which has no slope.
        return rise * fall > 0 && float.IsFinite(rise + fall) ? 2 * rise * fall / (rise + fall) : 0;
    }

    private static Curve FromFile(string name, string file)
    {
        var keys = PlainJson.Read<float[][]>(File.ReadAllText(file), JsonForm.Table) ?? throw new FormatException("it has no keys");
        if (keys.FirstOrDefault(static key => key.Length is not (2 or 4)) is { } odd) throw new FormatException($"a key has 2 or 4 numbers, not {odd.Length}");
        var smooth = Through([.. keys.Select(static key => (key[0], key[1]))]);
        return new(keys.Select((key, i) => key.Length == 4 ? new CurveKey(key[0], key[1], key[2], key[3]) : smooth[i])) { Name = name };
    }
}
