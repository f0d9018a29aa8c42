namespace VelvetEngine;

/// <summary>A flat box in its object's plane: pieces, boards, and touch areas of the UI.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>The size in local units; zero means the whole rectangle of a UI element.</summary>
    public Vector2 Size { get; set; }

    public Vector2 Offset { get; set; }

    /// <summary>The box in local units.</summary>
    public Rect Area
    {
        get
        {
            if (Size == Vector2.Zero && Transform.Area is { } whole) return whole;
            return new(Offset.X - Size.X / 2, Offset.Y - Size.Y / 2, Size.X, Size.Y);
        }
    }

    internal override float? Meet(in Ray ray)
    {
        var scale = Transform.Scale;
        if (scale.X == 0 || scale.Y == 0) return null;
        return ray.DistanceTo(Transform) is { } distance && Area.Contains(Transform.PointToLocal(ray.At(distance)).XY) ? distance : null;
    }
}
