using System.Globalization;

namespace VelvetEngine;

/// <summary>
/// Moves an object along a path as a table of options tells: "path" (the name of a <see cref="ScenePath"/>, or points), "time" or "speed",
/// "name" (to stop it by), "delay", "ease" (an <see cref="VelvetEngine.Ease"/> or a <see cref="Curve"/>), "loops" (0 is endless), "backAndForth", "local".
/// </summary>
public static class PathTween
{
    public static Tween Move(SceneObject target, IReadOnlyDictionary<string, object?> options)
    {
        if (PointsOf(options.GetValueOrDefault("path")) is not { Count: > 0 } points) return default;
        var hasSpeed = options.ContainsKey("speed");
        var seconds = hasSpeed ? new SmoothPath(points).Length / Number(options, "speed", 1) : Number(options, "time", 1);
        var tween = Is(options, "local") ? Tween.FollowLocal(target.Transform, points, seconds) : Tween.Follow(target.Transform, points, seconds);
        tween.Delay(Number(options, "delay", 0)).Loop((int)Number(options, "loops", 1), Is(options, "backAndForth"));
        if (options.GetValueOrDefault("name") is string name) tween.Named(name);
        return options.GetValueOrDefault("ease") switch
        {
            Ease ease => tween.Ease(ease),
            Curve curve => tween.Ease(curve),
            _ => tween,
        };
    }

    /// <summary>Stops the movements of a name on one object where they stand.</summary>
    public static void Stop(SceneObject target, string name) => Tween.KillNamed(name, target);

    private static IReadOnlyList<Vector3>? PointsOf(object? path) => path is string name ? ScenePath.Find(name) : path as IReadOnlyList<Vector3>;

    private static float Number(IReadOnlyDictionary<string, object?> options, string key, float usual) =>
        options.GetValueOrDefault(key) is { } value ? System.Convert.ToSingle(value, CultureInfo.InvariantCulture) : usual;

    private static bool Is(IReadOnlyDictionary<string, object?> options, string key) => options.GetValueOrDefault(key) is true;
}
