namespace Velvet.Extras;

/// <summary>
/// Lets a graphic be a window onto a larger pattern, so that several lie on one: each corner tells the material "stripes",
/// in its red and green, which place of the pattern it shows.
/// </summary>
public sealed class UIStripbg : VertexEffect
{
    /// <summary>The size of the pattern; smaller than the graphic means as large as that.</summary>
    public int stripWidth { get; set; } = -1;
    public int stripHeight { get; set; } = -1;

    public int stripOffsetX { get; set; }
    public int stripOffsetY { get; set; }

    protected override void Change(Span<Vertex> vertices, Graphic graphic)
    {
        var width = MathF.Max(graphic.Rect.Width, stripWidth);
        var height = MathF.Max(graphic.Rect.Height, stripHeight);
        foreach (ref var vertex in vertices)
        {
            var place = graphic.Rect.PointToLocal(vertex.Position);
            var (u, v) = (Share(place.X, stripOffsetX, width), Share(place.Y, stripOffsetY, height));
            vertex.Color = new Color(u, v, vertex.Color.B == 0 ? 0 : 1, vertex.Color.A == 0 ? 0 : 1);
        }
    }

    /// <summary>The far edge of the pattern stays 1 and does not begin again.</summary>
    private static float Share(float place, int offset, float length)
    {
        var share = (place + offset % length) / length + 0.5f;
        var rest = share - MathF.Floor(share);
        return share * rest == 0 ? Numbers.Clamp01(share) : rest;
    }
}
