/*
 * Evaluates curves without keeping any state. The Bezier forms for vectors apply the scalar form
 * to each axis. No method limits t, so a share outside 0 to 1 continues the curve beyond its ends.
 */
namespace Velvet.Actions;

/// <summary>Points of curves.</summary>
public static class JxSplineMath
{
    public static float CubicBezier(float a, float b, float c, float d, float t)
    {
        var s = 1 - t;
        // The curve meets a at 0 and d at 1; b and c only pull it. At 0.5 the weights are 0.125,
        // 0.375, 0.375 and 0.125.
        return s * s * s * a + 3 * t * s * s * b + 3 * t * t * s * c + t * t * t * d;
    }

    public static Vector3 CubicBezier(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        new(CubicBezier(a.X, b.X, c.X, d.X, t), CubicBezier(a.Y, b.Y, c.Y, d.Y, t), CubicBezier(a.Z, b.Z, c.Z, d.Z, t));

    public static float QuadBezier(float a, float b, float c, float t)
    {
        var s = 1 - t;
        return s * s * a + 2 * t * s * b + t * t * c;
    }

    public static Vector3 QuadBezier(Vector3 a, Vector3 b, Vector3 c, float t) =>
        new(QuadBezier(a.X, b.X, c.X, t), QuadBezier(a.Y, b.Y, c.Y, t), QuadBezier(a.Z, b.Z, c.Z, t));

    /// <summary>A point between the second and the third of four points that the curve follows; full tension makes it straight.</summary>
    public static Vector3 JxCardinalSplineAt(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float tension, float t)
    {
        var (t2, t3) = (t * t, t * t * t);
        // Tension 0 gives 0.5, and tension 1 gives 0, which removes p0 and p3 from the sum.
        var s = (1 - Math.Clamp(tension, 0, 1)) / 2;
        return p0 * (s * (-t3 + 2 * t2 - t))
            + p1 * (s * (t2 - t3) + (2 * t3 - 3 * t2 + 1))
            + p2 * (s * (t3 - 2 * t2 + t) + (3 * t2 - 2 * t3))
            + p3 * (s * (t3 - t2));
    }
}
