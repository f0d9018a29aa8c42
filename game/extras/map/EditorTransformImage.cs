/*
 * Projects a turned square along the main camera's view onto a slanted plane, then draws the
 * square and its projection and measures the latter. The test method casts one ray for each corner
 * at a temporary plane, Show draws both figures into resultGo, and Tell fills the labels and the
 * log. An index stands for the same corner in all arrays, which keeps colours, sides and labels
 * together. Both label arrays need at least four entries.
 */
namespace Velvet.Extras;

/// <summary>
/// For whoever draws pictures in perspective: shows how a square looks on a slanted plane, seen by the main camera, with its angles and the lengths of its sides.
/// The key Q begins.
/// </summary>
public sealed class EditorTransformImage : Component
{
    private const float Reach = 1000, HalfSquare = 5, PointSize = 0.2f, LineWidth = 0.1f;

    /// <summary>
    /// The corners go round the edge, so each shares a side with the next, and (i + 1) % 4 closes
    /// the ring. From 5 to -5 a side is 10 long.
    /// </summary>
    private static readonly Vector3[] Square =
    [
        new(HalfSquare, 0, HalfSquare),
        new(HalfSquare, 0, -HalfSquare),
        new(-HalfSquare, 0, -HalfSquare),
        new(-HalfSquare, 0, HalfSquare),
    ];

    /// <summary>
    /// Shared by all levels of GetRayHit, which empties it before each cast.
    /// </summary>
    private readonly List<RayHit> hits = [];

    /// <summary>How the square is turned.</summary>
    public required Transform PrimitiveTransform { get; init; }

    /// <summary>Looks at the plane from behind.</summary>
    public required Transform TargetTransform { get; init; }
    public float planeSize { get; set; } = 100;
    public SceneObject? resultGo { get; private set; }
    public required Label[] pointInfoArr { get; init; }
    public required Label[] LengthInfoArr { get; init; }
    public required Label WholeAngle { get; init; }
    public Color[] colorArr { get; } = [new(1, 0, 0), new(0, 1, 0), new(1, 0.92156863f, 0.015686275f), new(0, 0, 1)];

    /// <summary>
    /// Starts again after the last colour: with four of them, index 5 gives 5 % 4 = 1, the second.
    /// </summary>
    public Color GetColor(int index) => colorArr[index % colorArr.Length];

    /// <summary>Projects the square and shows both figures.</summary>
    public void test()
    {
        if (Camera.Main is not { } camera) return;
        if (resultGo != null) World.Destroy(resultGo);
        resultGo = new("resultGo");
        // The square is laid out with Up as its normal. The inverse turn leads Up to Forward, the
        // direction that CreatePlane and the turn to the camera start from as well.
        Vector3[] square = [.. Square.Select(static corner => Between(Vector3.Forward, Vector3.Up).Inverse * corner)];
        Vector3[] corners = [.. square.Select(corner => PrimitiveTransform.Rotation * corner)];
        var plane = CreatePlane(TargetTransform.Rotation * -Vector3.Forward, Vector3.Zero, "plane");
        var forward = camera.Transform.Rotation * Vector3.Forward;
        var seen = new List<Vector3>();
        // The ray starts 1000 in front of the corner and is 2000 long, so it finds the plane up to
        // 1000 before or behind the corner. A miss adds nothing, which the count shows below.
        foreach (var corner in corners)
            if (GetRayHit(new(corner - forward * Reach, forward), out var hit, plane)) seen.Add(hit.Point);
        // Read before the plane is destroyed, since the points still have to be turned back by it.
        var turn = plane.Transform.Rotation;
        World.Destroy(plane);
        // A corner that missed the plane would shift the indices of the others, so nothing is
        // drawn. The message asks for a larger planeSize; the former result is already gone by
        // now.
        if (seen.Count < corners.Length)
        {
            JxDebug.LogError("转换错误,加大planeSize后重试");
            return;
        }
        // Leads a normal of Forward to face the camera. The hits lie on the slanted plane, so they
        // are first turned back by its rotation.
        var toCamera = Between(Vector3.Forward, -forward);
        // Both figures lie on their planes, which turn to the camera.
        Show([.. square.Select(corner => toCamera * corner)], [.. seen.Select(point => toCamera * (turn.Inverse * point))]);
    }

    public SceneObject CreatePlane(Vector3 normal, Vector3 point, string name) =>
        new(name, new Transform { LocalPosition = point, LocalRotation = Between(Vector3.Forward, normal), LocalScale = new(planeSize, planeSize, 1) })
        {
            // A flat unit square, which the scale of its object widens to planeSize on both sides.
            new SolidCollider { Size = new(1, 1, 0) },
        };

    public static SceneObject CreatePoint(Vector3 point, Color color, string name) =>
        new(name, new Transform { LocalPosition = point, LocalScale = new(PointSize, PointSize, PointSize) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("effects/circle"), Height = 1, Color = color, SortingOrder = 1 },
        };

    public static SceneObject CreateLine(Vector3 start, Vector3 end, Color color) => CreateRay(start, end - start, (end - start).Length, color);

    /// <summary>A line as a picture two units high, which its scale makes as long as the ray.</summary>
    public static SceneObject CreateRay(Vector3 point, Vector3 dir, float length, Color color) =>
        new(
            "ray",
            new Transform
            {
                LocalPosition = point + dir.Normalized * (length / 2),
                LocalRotation = Between(Vector3.Up, dir),
                LocalScale = new(LineWidth, length / 2, LineWidth),
            })
        {
            // For a length of 6 the vertical scale is 3, and a height of 2 times 3 gives 6 again.
            // The middle lies 3 from the starting point.
            new SpriteRenderer { Sprite = Resources.Picture("kit/pixel"), Height = 2, Color = color },
        };

    /// <summary>Whatever stands in front of the target is looked through.</summary>
    public bool GetRayHit(in Ray ray, out RayHit hit, SceneObject target)
    {
        hits.Clear();
        Colliders.Cast(ray, 2 * Reach, hits);
        hit = hits.FirstOrDefault();
        // Ends the search when nothing is left on the ray; hit then holds its default value.
        if (hits.Count == 0) return false;
        if (hit.Collider.Owner == target) return true;
        var other = hit.Collider.Owner;
        // While the object is off, the next cast passes it and can reach what lies behind. Each
        // level switches its own object on again after the deeper search, whether that found the
        // target or not.
        other.Active = false;
        var found = GetRayHit(ray, out hit, target);
        other.Active = true;
        return found;
    }

    protected override void OnFrame()
    {
        if (Pointer.Pressed(Key.Q)) test();
    }

    /// <summary>The turn that leads one direction to another.</summary>
    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        var axis = Vector3.Cross(from, to);
        // Rounding can push the product slightly past 1, for which Acos would give NaN.
        var cosine = Math.Clamp(Vector3.Dot(from.Normalized, to.Normalized), -1, 1);
        // Parallel directions yield no axis. The same direction needs no turn; the opposite one
        // needs a half turn about any perpendicular, found by crossing with the shuffled
        // components: (0, 0, 1) with (0, 1, 0) gives (-1, 0, 0).
        if (axis.Length < 0.00001f)
            return cosine < 0 ? Quaternion.About(Vector3.Cross(from, new Vector3(from.Y, from.Z, from.X)).Normalized, 180) : Quaternion.Identity;
        return Quaternion.About(axis.Normalized, MathF.Acos(cosine) / Numbers.Radians);
    }

    /// <summary>
    /// In degrees from 0 to 180. A vector without length has no direction and gives 0.
    /// </summary>
    private static float AngleBetween(Vector3 a, Vector3 b) =>
        MathF.Sqrt(Vector3.Dot(a, a) * Vector3.Dot(b, b)) < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a.Normalized, b.Normalized), -1, 1)) / Numbers.Radians;

    private void Show(Vector3[] square, Vector3[] seen)
    {
        for (var i = 0; i < 4; i++)
        {
            Mark(square[i], GetColor(i), "primitve", 0.4f);
            Mark(seen[i], GetColor(i), "target", 0.7f);
            resultGo!.Add(CreateLine(square[i], square[(i + 1) % 4], Color.Black));
            resultGo.Add(CreateLine(seen[i], seen[(i + 1) % 4], GetColor(i)));
        }
        Tell(square, seen);
    }

    private void Mark(Vector3 place, Color color, string name, float size)
    {
        // The given size replaces PointSize, so corners of the projection (0.7) stand out from
        // those of the square (0.4).
        var point = CreatePoint(place, color, name);
        point.Transform.LocalScale = new(size, size, size);
        resultGo!.Add(point);
    }

    private void Tell(Vector3[] p, Vector3[] q)
    {
        // Entry i is the angle at corner i, between the two sides that meet there.
        float[] angles =
        [
            AngleBetween(q[1] - q[0], q[3] - q[0]),
            AngleBetween(q[0] - q[1], q[2] - q[1]),
            AngleBetween(q[3] - q[2], q[1] - q[2]),
            AngleBetween(q[2] - q[3], q[0] - q[3]),
        ];
        float[] lengths = [.. Enumerable.Range(0, 4).Select(i => (q[(i + 1) % 4] - q[i]).Length)];
        // Parallel rays keep opposite sides parallel, so their distance is the side between them
        // times the sine of the angle: 10 at 30 degrees gives 5.
        var slope = MathF.Sin(angles[0] * Numbers.Radians);
        JxDebug.Log($"红黄间距 = {lengths[1] * slope}");
        JxDebug.Log($"蓝绿间距 = {lengths[0] * slope}");
        WholeAngle.Text = string.Concat("转角 = ", AngleBetween(p[3] - p[0], q[0] - q[3]));
        for (var i = 0; i < 4; i++)
        {
            (LengthInfoArr[i].Color, LengthInfoArr[i].Text) = (GetColor(i), $"长度:{lengths[i]}");
            (pointInfoArr[i].Color, pointInfoArr[i].Text) = (GetColor(i), $"角度:{angles[i]}");
        }
        JxDebug.Log(string.Concat(q.Select(static point => $"{point}  ")));
    }
}
