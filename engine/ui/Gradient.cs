namespace VelvetEngine;

/// <summary>Multiplies a graphic with a colour that changes across its rectangle: from the lower edge to the upper one, or from left to right.</summary>
public sealed class Gradient : VertexEffect
{
    public enum Type { Vertical, Horizontal }

    public Type GradientType { get; set; }

    /// <summary>How long the first colour lasts, as a share of the way; below 0 the last one comes earlier.</summary>
    public float Offset { get; set; }

    /// <summary>At the lower or the left edge.</summary>
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.Black;

    protected internal override void Change(Span<Vertex> vertices, Graphic graphic)
    {
        var (area, isVertical) = (graphic.Rect.Rect, GradientType is Type.Vertical);
        foreach (ref var vertex in vertices)
        {
            var place = graphic.Rect.PointToLocal(vertex.Position);
            var way = isVertical ? Numbers.InverseLerp(area.Y, area.Top, place.Y) : Numbers.InverseLerp(area.X, area.Right, place.X);
            var tint = Color.Lerp(StartColor, EndColor, Numbers.Clamp01(way - Offset));
            Color own = vertex.Color;
            vertex.Color = new Color(own.R * tint.R * tint.A, own.G * tint.G * tint.A, own.B * tint.B * tint.A, own.A * tint.A);
        }
    }
}
