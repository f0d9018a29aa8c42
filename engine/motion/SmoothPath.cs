namespace VelvetEngine;

/// <summary>A smooth line through points in space; it closes smoothly when the last point is the first.</summary>
public sealed class SmoothPath
{
    private const int PiecesBetweenPoints = 10;

    /// <summary>The points with one more before the first and after the last.</summary>
    private readonly Vector3[] points;

    /// <summary>The way to the end of each piece.</summary>
    private readonly float[] ways;

    public SmoothPath(params IReadOnlyList<Vector3> through)
    {
        if (through.Count == 0) throw new ArgumentException("A path needs a point", nameof(through));
        points = Extend(through);
        ways = new float[Math.Max(0, through.Count - 1) * PiecesBetweenPoints + 1];
        for (var i = 1; i < ways.Length; i++) ways[i] = ways[i - 1] + Vector3.Distance(Joint(i - 1), Joint(i));
    }

    public float Length => ways[^1];

    /// <summary>The point at a share of the sections between the points, from 0 to 1; close points are passed slowly.</summary>
    public Vector3 PointAt(float share)
    {
        var sections = points.Length - 3;
        if (sections <= 0) return points[1];
        var place = Numbers.Clamp01(share) * sections;
        var section = Math.Min((int)place, sections - 1);
        return Between(points[section], points[section + 1], points[section + 2], points[section + 3], place - section);
    }

    /// <summary>The point at a share of the length, from 0 to 1: an even share moves at an even speed.</summary>
    public Vector3 PointAtWay(float share)
    {
        var way = Numbers.Clamp01(share) * Length;
        var piece = Array.BinarySearch(ways, way);
        if (piece >= 0) return Joint(piece);
        piece = Math.Clamp(~piece, 1, ways.Length - 1);
        var within = Numbers.InverseLerp(ways[piece - 1], ways[piece], way);
        return PointAt((piece - 1 + within) / (ways.Length - 1));
    }

    private Vector3 Joint(int piece) => PointAt((float)piece / (ways.Length - 1));

    private static Vector3[] Extend(IReadOnlyList<Vector3> through)
    {
        if (through.Count == 1) return [through[0], through[0], through[0]];
        var (first, second, last, beforeLast) = (through[0], through[1], through[^1], through[^2]);
        return first == last ? [beforeLast, .. through, second] : [first * 2 - second, .. through, last * 2 - beforeLast];
    }

    internal static Vector3 Between(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5f;
}
