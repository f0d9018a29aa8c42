namespace VelvetEngine;

/// <summary>
/// A recorded movement of an object and of what is below it, named by relative paths ("" is the object itself):
/// <c>new Clip("Opening", 0.4f).Scale("Panel", (0, 0), (0.3f, 1.1f), (0.4f, 1)).Call&lt;Dialogue&gt;(0.4f, d => d.Type())</c>.
/// What it does not name stays as it is.
/// </summary>
[Shared]
public sealed class Clip(string name, float length)
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipCall> calls = [];

    public string Name { get; } = name;

    /// <summary>Seconds from start to end.</summary>
    public float Length { get; } = length;

    /// <summary>Begins again at its end.</summary>
    public bool Loops { get; init; }

    internal IReadOnlyList<ClipTrack> Tracks => tracks;

    /// <summary>In order of time.</summary>
    internal IReadOnlyList<ClipCall> Calls => calls;

    /// <summary>Places below the parent.</summary>
    public Clip Move(string path, params ReadOnlySpan<(float Time, Vector3 Value)> keys) => Add(path, ToTransform, Property.LocalPosition, Curves(keys, 3));

    /// <summary>Places of a rectangle from its anchors.</summary>
    public Clip MoveAnchored(string path, params ReadOnlySpan<(float Time, Vector2 Value)> keys) => Add(path, ToTransform, Property.Anchored, Curves(keys, 2));

    /// <summary>One scale for all axes.</summary>
    public Clip Scale(string path, params ReadOnlySpan<(float Time, float Value)> keys)
    {
        var curve = Curve.Through(keys);
        return Add(path, ToTransform, Property.Scale, [curve, curve, curve]);
    }

    /// <summary>A scale for each axis.</summary>
    public Clip Stretch(string path, params ReadOnlySpan<(float Time, Vector3 Value)> keys) => Add(path, ToTransform, Property.Scale, Curves(keys, 3));

    /// <summary>Degrees about z.</summary>
    public Clip Turn(string path, params ReadOnlySpan<(float Time, float Value)> keys) =>
        Add(path, ToTransform, Property.LocalAngles, [null, null, Curve.Through(keys)]);

    /// <summary>Colours of a sprite or graphic.</summary>
    public Clip Tint(string path, params ReadOnlySpan<(float Time, Color Value)> keys) => Add(path, ToObject, Property.Look, Curves(keys, 4));

    /// <summary>Opacity of a fade group, or of a sprite or graphic.</summary>
    public Clip Fade(string path, params ReadOnlySpan<(float Time, float Value)> keys) => Add(path, ToObject, Property.Opacity, [Curve.Through(keys)]);

    /// <summary>Switches an object on and off.</summary>
    public Clip Show(string path, params ReadOnlySpan<(float Time, bool Value)> keys)
    {
        var steps = new CurveKey[keys.Length];
        for (var i = 0; i < keys.Length; i++) steps[i] = new(keys[i].Time, keys[i].Value ? 1 : 0, float.PositiveInfinity, float.PositiveInfinity);
        return Add(path, ToObject, Property.Activity, [new(steps)]);
    }

    /// <summary>Any value of a component, a curve for each of its parts; what has no curve or one without keys is left alone.</summary>
    public Clip Change<T>(string path, Func<T, MotionValue> read, Action<T, MotionValue> write, params Curve?[] curves) where T : Component =>
        Add(path, static item => item.Get<T>(), Property.Of(read, write), curves);

    /// <summary>Calls an operation of a component at a time.</summary>
    public Clip Call<T>(float time, Action<T> operation, string path = "") where T : class
    {
        var place = calls.Count;
        while (place > 0 && calls[place - 1].Time > time) place--;
        calls.Insert(place, new(time, path, item =>
        {
            if (item.Get<T>() is { } component) operation(component);
        }));
        return this;
    }

    internal static SceneObject? Find(SceneObject root, string path) => path == "" ? root : root.Find(path);

    private Clip Add(string path, Func<SceneObject, object?> part, Property property, Curve?[] curves)
    {
        tracks.Add(new(path, part, property, curves));
        return this;
    }

    private static object? ToTransform(SceneObject item) => item.Transform;
    private static object? ToObject(SceneObject item) => item;

    private static Curve[] Curves(ReadOnlySpan<(float Time, Vector2 Value)> keys, int parts) => Curves(keys, static value => value, parts);
    private static Curve[] Curves(ReadOnlySpan<(float Time, Vector3 Value)> keys, int parts) => Curves(keys, static value => value, parts);
    private static Curve[] Curves(ReadOnlySpan<(float Time, Color Value)> keys, int parts) => Curves(keys, static value => value, parts);

    private static Curve[] Curves<T>(ReadOnlySpan<(float Time, T Value)> keys, Func<T, MotionValue> convert, int parts)
    {
        var curves = new Curve[parts];
        var points = new (float, float)[keys.Length];
        for (var part = 0; part < parts; part++)
        {
            for (var i = 0; i < keys.Length; i++) points[i] = (keys[i].Time, (float)convert(keys[i].Value)[part]);
            curves[part] = Curve.Through(points);
        }
        return curves;
    }
}

/// <summary>An operation on the object at a path.</summary>
internal readonly record struct ClipCall(float Time, string Path, Action<SceneObject> Operation);
