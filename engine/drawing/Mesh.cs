using System.Threading;

namespace VelvetEngine;

/// <summary>
/// Triangles with corners of their own, in one or several lists that can differ in material. Its arrays are kept, not copied:
/// what is written into them shows at the next drawing. They may be longer than used: spare corners lie at the origin, spare indices are 0.
/// </summary>
public sealed class Mesh(string name = "")
{
    private static int lastShape;

    private readonly List<Part> parts = [];
    private Bounds bounds;

    public string Name { get; set; } = name;
    public Vector3[] Vertices { get; set; } = [];

    /// <summary>The corners' colours, premultiplied; none means white.</summary>
    public Color32[] Colors { get; set; } = [];

    /// <summary>Texture coordinates from the lower left.</summary>
    public Vector2[] Uvs { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    public Vector4[] Tangents { get; set; } = [];

    /// <summary>The space that it takes up, as it was set: it is never worked out from the corners.</summary>
    public Bounds Bounds
    {
        get => bounds;
        set
        {
            bounds = value;
            Shape = Interlocked.Increment(ref lastShape);
        }
    }

    /// <summary>A number that no other bounds of any mesh have had.</summary>
    internal int Shape { get; private set; }

    /// <summary>The number of lists of triangles.</summary>
    public int PartCount
    {
        get => parts.Count;
        set
        {
            while (parts.Count < value) parts.Add(Part.Empty);
            parts.RemoveRange(value, parts.Count - value);
        }
    }

    /// <summary>Sets a list of triangles, three indices each. After a change in the list, it has to be set again.</summary>
    public void SetTriangles(int part, int[] indices) => parts[part] = Part.Of(indices);

    public int[] TrianglesOf(int part) => parts[part].Indices;

    /// <summary>Writes one list of triangles where an object stands.</summary>
    public void Draw(DrawBatch batch, int part, in Matrix place, Texture texture, Material material, float opacity = 1)
    {
        var (triangles, indexCount, low, count) = parts[part];
        if (indexCount == 0) return;
        batch.Reserve(texture, material, count, indexCount, out var vertices, out var indices, out var first);
        for (var i = 0; i < count; i++)
        {
            var color = Colors.Length == 0 ? Color32.White : Colors[low + i];
            if (opacity < 1) color = color.Faded(opacity);
            vertices[i] = new(place.Point(Vertices[low + i]), color, Uvs.Length == 0 ? Vector2.Zero : Uvs[low + i]);
        }
        for (var i = 0; i < indices.Length; i++) indices[i] = (ushort)(first + triangles[i] - low);
    }

    /// <summary>One list with the stretch of corners that it uses.</summary>
    private readonly record struct Part(int[] Indices, int IndexCount, int FirstVertex, int VertexCount)
    {
        public static readonly Part Empty = new([], 0, 0, 0);

        public static Part Of(int[] indices)
        {
            var count = indices.Length - indices.Length % 3;
            while (count > 0 && indices[count - 3] == 0 && indices[count - 2] == 0 && indices[count - 1] == 0) count -= 3;
            if (count == 0) return Empty with { Indices = indices };
            var (low, high) = (int.MaxValue, 0);
            foreach (var index in indices.AsSpan(0, count)) (low, high) = (Math.Min(low, index), Math.Max(high, index));
            return new(indices, count, low, high - low + 1);
        }
    }
}
