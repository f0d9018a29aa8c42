namespace VelvetEngine;

/// <summary>Movements that are more than the way from one value to another.</summary>
public readonly partial struct Tween
{
    /// <summary>Moves in the world along a smooth line through points.</summary>
    public static Tween Follow(Transform target, IReadOnlyList<Vector3> points, float seconds) => Follow(target, points, seconds, Property.Position);

    /// <summary>Moves below the parent along a smooth line through points.</summary>
    public static Tween FollowLocal(Transform target, IReadOnlyList<Vector3> points, float seconds) => Follow(target, points, seconds, Property.LocalPosition);

    /// <summary>
    /// Shakes a place below the parent, so many times a second, each time back across it and up to some degrees aside.
    /// It fades out and ends where it began.
    /// </summary>
    public static Tween Shake(Transform target, float seconds, float strength = 1, int vibrations = 10, float randomness = 90)
    {
        var shaking = new Shaking(target, strength, (int)(vibrations * seconds), randomness);
        return Reach(shaking.Begin, v => shaking.Show(v), 1f, seconds).Ease(VelvetEngine.Ease.Linear).On(target);
    }

    private static Tween Follow(Transform target, IReadOnlyList<Vector3> points, float seconds, Property place)
    {
        var path = new SmoothPath(points);
        return Reach(static () => default, v => place.Write(target, path.PointAtWay(v)), 1f, seconds).On(target);
    }
}
