namespace Velvet.Foundation;

/// <summary>Curves, angles and areas.</summary>
public static partial class GPUtils
{
    /// <summary>A point of the cubic Bezier curve, from its start at 0 to its end at 1.</summary>
    public static Vector2 CubicBezier(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t)
    {
        t = Numbers.Clamp01(t);
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>Degrees, counter-clockwise positive; 0 for a vector without length.</summary>
    public static float SignedAngle(Vector2 from, Vector2 to) => Vector2.SignedAngle(from, to);

    /// <summary>Degrees from straight up; negative unless the vector points up and to the right.</summary>
    public static float VisualRotationAngleUpAxis(Vector3 vector)
    {
        if (vector.Length < 1e-15f) return 0;
        var angle = MathF.Acos(Math.Clamp(vector.Y / vector.Length, -1, 1)) * Numbers.Degrees;
        return vector.X < 0 || vector.Y < 0 ? -angle : angle;
    }

    /// <summary>The area of a polygon, negative when its corners run counter-clockwise.</summary>
    public static float SignedArea(IReadOnlyList<Vector2> orderedVertices)
    {
        var sum = 0f;
        for (var i = 0; i < orderedVertices.Count; i++)
        {
            var (a, b) = (orderedVertices[i], orderedVertices[(i + 1) % orderedVertices.Count]);
            sum += (b.X - a.X) * (a.Y + b.Y);
        }
        return sum / 2;
    }
}
