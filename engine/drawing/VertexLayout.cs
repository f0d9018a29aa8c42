using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>How the device reads a <see cref="Vertex"/>.</summary>
internal static class VertexLayout
{
    public static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

    /// <summary>The names under which shaders read the parts of a vertex.</summary>
    public static readonly (string Name, VertexElementUsage Usage)[] Attributes =
    [
        ("corner", VertexElementUsage.Position),
        ("tint", VertexElementUsage.Color),
        ("place", VertexElementUsage.TextureCoordinate),
    ];
}
