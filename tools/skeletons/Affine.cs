namespace Velvet.Tools.Skeletons;

/// <summary>Where a bone stands: x' = A x + B y + X, y' = C x + D y + Y.</summary>
public readonly record struct Affine(float A, float B, float C, float D, float X, float Y)
{
    /// <summary>No change at all.</summary>
    public static readonly Affine Identity = new(1, 0, 0, 1, 0, 0);

    /// <summary>The turn of the x axis, in degrees.</summary>
    public float Rotation => MathF.Atan2(C, A) * 180 / MathF.PI;

    /// <summary>A bone's own fields as a matrix.</summary>
    public static Affine Of(float x, float y, float rotation, float scaleX = 1, float scaleY = 1, float shearX = 0, float shearY = 0)
    {
        var (sinX, cosX) = MathF.SinCos((rotation + shearX) * MathF.PI / 180);
        var (sinY, cosY) = MathF.SinCos((rotation + 90 + shearY) * MathF.PI / 180);
        return new(cosX * scaleX, cosY * scaleY, sinX * scaleX, sinY * scaleY, x, y);
    }

    /// <summary>Where a point of the bone stands in the skeleton.</summary>
    public (float X, float Y) Apply(float x, float y) => (A * x + B * y + X, C * x + D * y + Y);

    /// <summary>Where a point of the skeleton stands in the bone.</summary>
    public (float X, float Y) Undo(float x, float y)
    {
        var area = A * D - B * C;
        return (((x - X) * D - (y - Y) * B) / area, ((y - Y) * A - (x - X) * C) / area);
    }

    /// <summary>A child's matrix seen from the skeleton.</summary>
    public static Affine operator *(Affine parent, Affine child)
    {
        var (x, y) = parent.Apply(child.X, child.Y);
        return new(
            parent.A * child.A + parent.B * child.C, parent.A * child.B + parent.B * child.D,
            parent.C * child.A + parent.D * child.C, parent.C * child.B + parent.D * child.D, x, y);
    }
}
