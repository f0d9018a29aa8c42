namespace VelvetEngine;

/// <summary>A box in space that stays where it is: the ground and houses of a map.</summary>
public sealed class SolidCollider : Collider
{
    /// <summary>Rounding must not lose a box that is only just met.</summary>
    private const float Slack = 0.001f;

    private Vector3 size = Vector3.One, offset;

    /// <summary>Middle and half the size of the upright box around this one, along the axes of the world.</summary>
    private Vector3 middle, reach;

    /// <summary>The transform's count of its moves when that box was measured; none before the first time.</summary>
    private int? measuredAt;

    public Vector3 Size
    {
        get => size;
        set => (size, measuredAt) = (value, null);
    }

    public Vector3 Offset
    {
        get => offset;
        set => (offset, measuredAt) = (value, null);
    }

    internal override float? Meet(in Ray ray)
    {
        if (IsFarFrom(ray)) return null;
        var start = Transform.PointToLocal(ray.Origin) - offset;
        return Meet(start, Transform.PointToLocal(ray.At(1)) - offset - start, size / 2);
    }

    /// <summary>Rules out most of a map's hundreds of boxes by their place alone: whoever walks there asks all of them in each step.</summary>
    private bool IsFarFrom(in Ray ray)
    {
        var place = Transform.ToWorld;
        if (measuredAt != Transform.Moves) Measure(place);
        return Meet(ray.Origin - middle, ray.Direction, reach) is null;
    }

    private void Measure(in Matrix place)
    {
        middle = place.Point(offset);
        var (x, y, z) = (
            place.Point(offset + new Vector3(size.X / 2, 0, 0)) - middle,
            place.Point(offset + new Vector3(0, size.Y / 2, 0)) - middle,
            place.Point(offset + new Vector3(0, 0, size.Z / 2)) - middle);
        reach = new(Slack + Sum(x.X, y.X, z.X), Slack + Sum(x.Y, y.Y, z.Y), Slack + Sum(x.Z, y.Z, z.Z));
        measuredAt = Transform.Moves;

        static float Sum(float a, float b, float c) => MathF.Abs(a) + MathF.Abs(b) + MathF.Abs(c);
    }

    /// <summary>How far along a way a box around zero is met.</summary>
    private static float? Meet(Vector3 start, Vector3 step, Vector3 half)
    {
        var (near, far) = (0f, float.PositiveInfinity);
        Narrow(start.X, step.X, half.X, ref near, ref far);
        Narrow(start.Y, step.Y, half.Y, ref near, ref far);
        Narrow(start.Z, step.Z, half.Z, ref near, ref far);
        return near <= far ? near : null;
    }

    /// <summary>Keeps the part of the way that lies between two faces.</summary>
    private static void Narrow(float start, float step, float half, ref float near, ref float far)
    {
        if (step == 0)
        {
            if (MathF.Abs(start) > half) far = float.NegativeInfinity;
            return;
        }
        var (a, b) = ((-half - start) / step, (half - start) / step);
        near = MathF.Max(near, MathF.Min(a, b));
        far = MathF.Min(far, MathF.Max(a, b));
    }
}
