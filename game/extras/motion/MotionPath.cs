namespace Velvet.Extras;

/// <summary>A smooth way through points, which can be followed at an even speed, and a copy of it that lies beside the road.</summary>
public sealed class MotionPath : Component
{
    /// <summary>The copy lies on the side that has more room.</summary>
    private const float FarRight = 220, Aside = 140, Above = 30;

    private PathTable? road, truckRoad;

    /// <summary>In the object's own space. A way needs two of them.</summary>
    public List<Vector3> controlPoints { get; init; } = [];

    /// <summary>Steps from one point to the next in which speed and direction are measured.</summary>
    public int samples { get; init; } = 10;

    /// <summary>It ends where it begins.</summary>
    public bool looping => Road.IsClosed;
    public float length => Road.Length;
    public float truckpointlength => TruckRoad.Length;
    public Vector3 centerPoint => controlPoints.Aggregate(Vector3.Zero, static (sum, point) => sum + point) / controlPoints.Count;

    private PathTable Road => road ??= new(controlPoints, samples);
    private PathTable TruckRoad => truckRoad ??= new([.. controlPoints.Select(Beside)], samples);

    /// <summary>Turns a share of the way's length into a share of its sections, which may differ in length.</summary>
    public float NormalizedUV(float uv) => Road.ShareAt(uv);

    public Vector3 PointOnPath(float u) => Transform.PointToWorld(Road.PointAt(u));
    public Vector3 PointOnNormalizedPath(float uv) => PointOnPath(Road.ShareAt(uv));
    public Vector3 PointOnNormalizedPathTruck(float uv) => Transform.PointToWorld(TruckRoad.PointAt(TruckRoad.ShareAt(uv)));
    public Vector3 NormalOnPath(float u) => Transform.DirectionToWorld(Road.DirectionAt(u));
    public Vector3 NormalOnNormalizedPath(float uv) => NormalOnPath(Road.ShareAt(uv));

    /// <summary>The share of the length at which a point lies.</summary>
    public float GetNormalizedUV(int index) => Road.WayTo(index);
    public float GetNormalizedUVTruck(int index) => TruckRoad.WayTo(index);

    protected override void OnCreate()
    {
        if (controlPoints.Count >= 2) return;
        controlPoints.Clear();
        controlPoints.AddRange([new(0, 0, -5), new(0, 0, 5)]);
    }

    private static Vector3 Beside(Vector3 point) => point + new Vector3(point.X > FarRight ? -Aside : Aside, Above);
}
