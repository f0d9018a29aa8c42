namespace VelvetEngine;

/// <summary>The corners that all particles of a system share: of their picture, or of one picture of a sheet.</summary>
internal readonly ref struct ParticleShape
{
    private readonly Vector2 low;
    private readonly Vector2 high;
    private readonly Rect uv;
    private readonly int columns = 1;
    private readonly int rows = 1;

    /// <summary>The longer side of the picture is one unit long; a stretched one is one unit wide and begins at its particle.</summary>
    public ParticleShape(Sprite sprite, ReadOnlySpan<int> sheet, float stretch)
    {
        if (sheet.Length == 2) (columns, rows) = (sheet[0], sheet[1]);
        var longest = MathF.Max(sprite.FullSize.X / columns, sprite.FullSize.Y / rows) / sprite.PixelsPerUnit;
        (low, high) = columns * rows > 1 ? (-Vector2.Half, Vector2.Half) : (sprite.Low / longest, sprite.High / longest);
        if (stretch > 0) (low, high) = (new(0, -0.5f), new(stretch, 0.5f));
        uv = sprite.Uv;
    }

    /// <summary>Writes lower left, upper left, upper right and lower right; the side is the way along the picture's lower edge.</summary>
    public void Write(in Particle particle, Vector2 side, Color32 tint, in Matrix place, Span<Vertex> corners)
    {
        var (right, up) = (place.Direction(side), place.Direction(new(-side.Y, side.X)));
        var middle = place.Point(particle.Position);
        var part = columns * rows > 1 ? PartOf(particle.Frame) : uv;
        corners[0] = new(middle + right * low.X + up * low.Y, tint, new(part.X, part.Y));
        corners[1] = new(middle + right * low.X + up * high.Y, tint, new(part.X, part.Top));
        corners[2] = new(middle + right * high.X + up * high.Y, tint, new(part.Right, part.Top));
        corners[3] = new(middle + right * high.X + up * low.Y, tint, new(part.Right, part.Y));
    }

    /// <summary>Pictures of a sheet run from the upper left to the lower right.</summary>
    private Rect PartOf(float frame)
    {
        var index = Math.Clamp((int)(frame * columns * rows), 0, columns * rows - 1);
        var (width, height) = (uv.Width / columns, uv.Height / rows);
        return new(uv.X + index % columns * width, uv.Top - (index / columns + 1) * height, width, height);
    }
}
