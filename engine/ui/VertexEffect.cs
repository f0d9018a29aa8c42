namespace VelvetEngine;

/// <summary>Changes the corners of the graphic on the same object before they are drawn.</summary>
public abstract class VertexEffect : Component
{
    /// <summary>The corners stand in the world, their colours are premultiplied.</summary>
    protected internal abstract void Change(Span<Vertex> vertices, Graphic graphic);
}
