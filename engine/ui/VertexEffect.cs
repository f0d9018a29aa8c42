using System;

namespace VelvetEngine;

/// <summary>Changes the corners of the graphic on the same object before they are drawn.</summary>
public abstract class VertexEffect : Component
{
    /// <summary>The corners stand in the world, their colours are premultiplied.</summary>
    protected internal abstract void Change(Span<Vertex> vertices, Graphic graphic);
}

/// <summary>Multiplies a graphic with a colour that changes from its lower edge to its upper one.</summary>
public sealed class Gradient : VertexEffect
{
    public Color Upper { get; set; } = Color.White;
    public Color Lower { get; set; } = Color.White;

    protected internal override void Change(Span<Vertex> vertices, Graphic graphic)
    {
        var area = graphic.Rect.Rect;
        foreach (ref var vertex in vertices)
        {
            var tint = Color.Lerp(Lower, Upper, Numbers.InverseLerp(area.Y, area.Top, graphic.Rect.PointToLocal(vertex.Position).Y));
            Color own = vertex.Color;
            vertex.Color = new Color(own.R * tint.R * tint.A, own.G * tint.G * tint.A, own.B * tint.B * tint.A, own.A * tint.A);
        }
    }
}
