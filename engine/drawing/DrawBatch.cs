using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>A corner of a triangle, in world space; the colour is premultiplied, texture coordinates count from the lower left.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Color32 color, Vector2 uv)
{
    public Vector3 Position = position;
    public Color32 Color = color;
    public Vector2 Uv = uv;

    /// <summary>Writes in place: a corner made first and copied then would cost several times as much.</summary>
    internal void Set(Vector3 position, Color32 color, float u, float v) => (Position, Color, Uv) = (position, color, new(u, v));
}

/// <summary>
/// Collects triangles in drawing order and hands them to the device in as few calls as their textures and materials allow.
/// Everything that is seen goes through it: sprites, meshes, skeletons, particles, texts and the UI.
/// </summary>
public abstract class DrawBatch
{
    /// <summary>
    /// Room for triangles to be written in place. Indices count from <paramref name="first"/>, the number of the first vertex:
    /// write <c>(ushort)(first + i)</c>.
    /// </summary>
    public abstract void Reserve(
        Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first);

    /// <summary>Four corners in the order lower left, upper left, upper right, lower right.</summary>
    public void Quad(Texture texture, Material material, in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        Reserve(texture, material, 4, 6, out var vertices, out var indices, out var first);
        vertices[0] = a;
        vertices[1] = b;
        vertices[2] = c;
        vertices[3] = d;
        Join(indices, first);
    }

    /// <summary>Makes two triangles of four corners.</summary>
    internal static void Join(Span<ushort> indices, int first)
    {
        indices[5] = (ushort)(first + 3);
        indices[2] = indices[4] = (ushort)(first + 2);
        indices[1] = (ushort)(first + 1);
        indices[0] = indices[3] = (ushort)first;
    }

    /// <summary>Pixels of the window for one pixel of the virtual screen: texts choose the size of their glyphs by it.</summary>
    public float PixelScale { get; protected set; } = 1;

    /// <summary>Pixels of the window for one unit of the world in this view.</summary>
    public float PixelsPerUnit { get; protected set; } = 1;

    /// <summary>The nearest place of the world that lies between two pixels of the window: what begins there is sharp.</summary>
    public virtual Vector3 ToPixel(Vector3 point) => point;
}
