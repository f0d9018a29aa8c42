namespace Velvet.Extras;

/// <summary>What is measured once along a smooth way: how far it has come at each step, and where it leads there.</summary>
internal sealed class PathTable
{
    private const int LeastSamples = 2;

    private readonly SmoothPath path;
    private readonly IReadOnlyList<Vector3> points;
    private readonly float[] ways;
    private readonly Vector3[] directions;

    public PathTable(IReadOnlyList<Vector3> points, int samples)
    {
        this.points = points;
        path = new(points);
        IsClosed = points[0] == points[^1];
        var steps = (points.Count - 1) * (samples > LeastSamples ? samples : LeastSamples);
        (ways, directions) = (new float[steps + 1], new Vector3[steps + 1]);
        for (var i = 1; i <= steps; i++)
        {
            var step = path.PointAt((float)i / steps) - path.PointAt((i - 1f) / steps);
            (ways[i], directions[i]) = (ways[i - 1] + step.Length, step.Normalized);
        }
        directions[0] = IsClosed ? directions[^1] : directions[1];
    }

    public bool IsClosed { get; }
    public float Length => ways[^1];

    public Vector3 PointAt(float share) => path.PointAt(share);

    /// <summary>Turns a share of the way's length into a share of its sections, which may differ in length.</summary>
    public float ShareAt(float wayShare)
    {
        var way = Numbers.Clamp01(wayShare) * Length;
        var next = 1;
        while (next < ways.Length - 1 && ways[next] < way) next++;
        return (next - 1 + Numbers.InverseLerp(ways[next - 1], ways[next], way)) / (ways.Length - 1);
    }

    public Vector3 DirectionAt(float share)
    {
        var place = Numbers.Clamp01(share) * (directions.Length - 1);
        var before = Math.Min((int)place, directions.Length - 2);
        return Vector3.Lerp(directions[before], directions[before + 1], place - before).Normalized;
    }

    /// <summary>The share of the length at which a point lies.</summary>
    public float WayTo(int point) => Length > 0 ? ways[point * (ways.Length - 1) / (points.Count - 1)] / Length : 0;
}
