namespace MySkel;

/// <summary>Points at given ways along a chain of cubic curves.</summary>
public sealed partial class PathConstraint
{
    private const int None = -1;
    private const int PointNumbers = 3;

    /// <summary>Into so many straight pieces a curve is cut to measure it roughly, and to walk it evenly.</summary>
    private const int RoughPieces = 4, FinePieces = 10;

    /// <summary>The path in the skeleton: a point, then for each curve two control points and its end.</summary>
    private readonly ExposedList<float> world = new();

    /// <summary>The length of the path at the end of each curve.</summary>
    private readonly ExposedList<float> curves = new();

    /// <summary>The length of one curve at the end of each of its pieces.</summary>
    private readonly float[] segments = new float[FinePieces];

    private void ComputeWorldPositions(PathAttachment path, bool tangents)
    {
        // One more point than there are spaces: the last bone looks at a next one, even if it does not follow it.
        positions.Resize((spaces.Count + 1) * PointNumbers);
        var curveCount = PlacePath(path);
        var ends = path.constantSpeed ? MeasureCurves(curveCount) : path.lengths;
        var pathLength = ends[curveCount - 1];
        var at = data.positionMode == PositionMode.Percent ? position * pathLength : position;
        var spaceUnit = data.spacingMode == SpacingMode.Percent ? pathLength : 1;

        var measured = None;
        for (var i = 0; i < spaces.Count; i++)
        {
            var space = spaces.Items[i] * spaceUnit;
            at += space;
            var way = at;
            if (path.closed)
            {
                way = MathUtils.Remainder(way, pathLength);
                if (way < 0) way += pathLength;
            }
            else if (way < 0)
            {
                PlaceOnLine(i, 0, 2, 0, way);
                continue;
            }
            else if (way > pathLength)
            {
                var end = world.Count - 2;
                PlaceOnLine(i, end - 2, end, end, way - pathLength);
                continue;
            }

            var curve = 0;
            while (curve < curveCount - 1 && ends[curve] < way) curve++;
            var share = Share(ends, curve, way);
            if (path.constantSpeed)
            {
                if (measured != curve) Measure(curve, FinePieces);
                measured = curve;
                share = Even(share);
            }
            PlaceOnCurve(i, curve, share, tangents || i > 0 && space == 0);
        }
    }

    /// <summary>Brings the path's points into the skeleton and tells how many curves there are.</summary>
    private int PlacePath(PathAttachment path)
    {
        // The file gives each point with the control points before and after it.
        var count = path.worldVerticesLength;
        if (!path.closed)
        {
            world.Resize(count - 4);
            path.ComputeWorldVertices(target, 2, count - 4, world.Items, 0);
            return count / 6 - 1;
        }
        world.Resize(count + 2);
        path.ComputeWorldVertices(target, 2, count - 2, world.Items, 0);
        path.ComputeWorldVertices(target, 0, 2, world.Items, count - 2);
        (world.Items[count], world.Items[count + 1]) = (world.Items[0], world.Items[1]);
        return count / 6;
    }

    private float[] MeasureCurves(int curveCount)
    {
        curves.Resize(curveCount);
        var length = 0f;
        for (var i = 0; i < curveCount; i++) curves.Items[i] = length += Measure(i, RoughPieces);
        return curves.Items;
    }

    /// <summary>Adds up the straight pieces of a curve and keeps the length at the end of each.</summary>
    private float Measure(int curve, int pieces)
    {
        var x = new Steps(world.Items, curve * 6, 1f / pieces);
        var y = new Steps(world.Items, curve * 6 + 1, 1f / pieces);
        var length = 0f;
        for (var i = 0; i < pieces; i++)
        {
            var (dx, dy) = (x.Next(), y.Next());
            segments[i] = length += MathF.Sqrt(dx * dx + dy * dy);
        }
        return length;
    }

    /// <summary>Turns a share of a curve's length into the curve's parameter.</summary>
    private float Even(float share)
    {
        var way = share * segments[^1];
        var piece = 0;
        while (piece < FinePieces - 1 && segments[piece] < way) piece++;
        return (piece + Share(segments, piece, way)) / FinePieces;
    }

    /// <summary>How far a way has come between the end before and the end given.</summary>
    private static float Share(float[] ends, int index, float way)
    {
        var start = index == 0 ? 0 : ends[index - 1];
        return (way - start) / (ends[index] - start);
    }

    /// <summary>A point beyond an end of the path, on the line that the path has there.</summary>
    private void PlaceOnLine(int index, int from, int to, int start, float way)
    {
        var points = world.Items;
        var angle = MathUtils.Atan2(points[to + 1] - points[from + 1], points[to] - points[from]);
        Place(index, points[start] + way * MathUtils.Cos(angle), points[start + 1] + way * MathUtils.Sin(angle), angle);
    }

    private void PlaceOnCurve(int index, int curve, float t, bool tangent)
    {
        if (t == 0 || float.IsNaN(t)) t = 0.0001f;
        var (x, towardsX) = OnCurve(curve * 6, t);
        var (y, towardsY) = OnCurve(curve * 6 + 1, t);
        Place(index, x, y, tangent ? MathUtils.Atan2(y - towardsY, x - towardsX) : 0);
    }

    /// <summary>One coordinate of the curve, and of the flatter curve through its first three points, from which the path leads here.</summary>
    private (float Point, float Before) OnCurve(int at, float t)
    {
        var (start, control1, control2, end) = (world.Items[at], world.Items[at + 2], world.Items[at + 4], world.Items[at + 6]);
        var rest = 1 - t;
        var before = start * rest * rest + control1 * 2 * rest * t + control2 * t * t;
        var after = control1 * rest * rest + control2 * 2 * rest * t + end * t * t;
        return (before * rest + after * t, before);
    }

    private void Place(int index, float x, float y, float angle)
    {
        var at = index * PointNumbers;
        (positions.Items[at], positions.Items[at + 1], positions.Items[at + 2]) = (x, y, angle);
    }

    /// <summary>Walks one coordinate of a cubic curve in equal steps of its parameter by adding differences.</summary>
    private struct Steps
    {
        private float step, change;
        private readonly float changeOfChange;

        public Steps(float[] points, int at, float h)
        {
            var (start, control1, control2, end) = (points[at], points[at + 2], points[at + 4], points[at + 6]);
            var bend = (start - 2 * control1 + control2) * 3 * h * h;
            changeOfChange = ((control1 - control2) * 3 - start + end) * 6 * h * h * h;
            change = 2 * bend + changeOfChange;
            step = (control1 - start) * 3 * h + bend + changeOfChange / 6;
        }

        public float Next()
        {
            var now = step;
            step += change;
            change += changeOfChange;
            return now;
        }
    }
}
