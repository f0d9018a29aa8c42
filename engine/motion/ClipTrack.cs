namespace VelvetEngine;

/// <summary>Curves for the parts of one property of the object at a path.</summary>
internal sealed class ClipTrack(string path, Func<SceneObject, object?> part, Property property, Curve?[] curves)
{
    public string Path => path;

    /// <summary>What the track moves below an object; none when it is not there.</summary>
    public object? Bind(SceneObject root) => Clip.Find(root, path) is { } item ? part(item) : null;

    /// <summary>Writes the values at a time; a weight below 1 keeps a part of what stands there.</summary>
    public void Show(object target, float time, float weight)
    {
        var old = property.Read(target);
        var value = new MotionValue(At(0, time, old), At(1, time, old), At(2, time, old), At(3, time, old));
        property.Write(target, weight < 1 ? MotionValue.Lerp(old, value, weight) : value);
    }

    private double At(int part, float time, in MotionValue old)
    {
        if (part >= curves.Length || curves[part] is not { Count: > 0 } curve) return old[part];
        return curve.At(time);
    }
}
