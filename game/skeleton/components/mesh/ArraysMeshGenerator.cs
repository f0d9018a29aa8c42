using MySkel;

namespace Velvet.Skeletons;

/// <summary>Turns posed skeletons into the arrays of a mesh.</summary>
public abstract partial class ArraysMeshGenerator
{
    /// <summary>The indices of one run of slots.</summary>
    public sealed class SubmeshTriangleBuffer(int length = 0)
    {
        public int[] triangles = new int[length];
        public int triangleCount;
        public int firstVertex = -1;
    }

    /// <summary>Corners and indices that a slot adds to a mesh; both 0 where it shows nothing.</summary>
    public static (int Vertices, int Triangles) SizeOf(Attachment? attachment, bool renderMeshes) => attachment switch
    {
        RegionAttachment => (4, 6),
        MeshAttachment mesh when renderMeshes => (mesh.worldVerticesLength / 2, mesh.triangles.Length),
        _ => (0, 0),
    };

    /// <summary>Makes room for so many corners, or moves those beyond to the origin. True when there are new arrays.</summary>
    public static bool EnsureSize(int targetVertexCount, ref Vector3[] vertices, ref Vector2[] uvs, ref Color32[] colors)
    {
        if (vertices is not null && vertices.Length >= targetVertexCount)
        {
            Array.Clear(vertices, targetVertexCount, vertices.Length - targetVertexCount);
            return false;
        }
        vertices = new Vector3[targetVertexCount];
        uvs = new Vector2[targetVertexCount];
        colors = new Color32[targetVertexCount];
        return true;
    }

    /// <summary>Writes the corners of slots in drawing order, and widens the bounds by them.</summary>
    public static void FillVerts(
        Skeleton skeleton,
        int startSlot,
        int endSlot,
        float zSpacing,
        bool pmaColors,
        Vector3[] verts,
        Vector2[] uvs,
        Color32[] colors,
        ref int vertexIndex,
        ref float[] tempVertBuffer,
        ref Vector3 boundsMin,
        ref Vector3 boundsMax,
        bool renderMeshes = true)
    {
        var (minX, minY, maxX, maxY) = (boundsMin.X, boundsMin.Y, boundsMax.X, boundsMax.Y);
        for (var i = startSlot; i < endSlot; i++)
        {
            var slot = skeleton.drawOrder.Items[i];
            var places = RegionPlaces;
            float[] attachmentUvs;
            if (slot.Attachment is RegionAttachment region)
            {
                region.ComputeWorldVertices(slot.bone, tempVertBuffer);
                attachmentUvs = region.UVs;
            }
            else if (renderMeshes && slot.Attachment is MeshAttachment mesh)
            {
                if (tempVertBuffer.Length < mesh.worldVerticesLength) tempVertBuffer = new float[mesh.worldVerticesLength];
                mesh.ComputeWorldVertices(slot, tempVertBuffer);
                attachmentUvs = mesh.UVs;
                places = default;
            }
            else continue;

            var color = ColorOf(skeleton, slot, (IDrawnAttachment)slot.Attachment, pmaColors);
            for (int corner = 0, count = attachmentUvs.Length / 2; corner < count; corner++, vertexIndex++)
            {
                var at = places.IsEmpty ? corner * 2 : places[corner];
                var (x, y) = (tempVertBuffer[at], tempVertBuffer[at + 1]);
                verts[vertexIndex] = new(x, y, i * zSpacing);
                uvs[vertexIndex] = new(attachmentUvs[at], attachmentUvs[at + 1]);
                colors[vertexIndex] = color;
                // A corner that is no number must not make the skeleton invisible for good.
                if (x < minX) minX = x;
                if (x > maxX) maxX = x;
                if (y < minY) minY = y;
                if (y > maxY) maxY = y;
            }
        }
        (boundsMin, boundsMax) = (new(minX, minY, boundsMin.Z), new(maxX, maxY, boundsMax.Z));
    }

    /// <summary>Writes the indices of a run of slots.</summary>
    public static void FillTriangles(
        SubmeshTriangleBuffer triangleBuffer, Skeleton skeleton, int triangleCount, int firstVertex, int startSlot, int endSlot, bool isLastSubmesh)
    {
        Fit(triangleBuffer, triangleCount, isLastSubmesh);
        var triangles = triangleBuffer.triangles;
        var at = 0;
        for (var i = startSlot; i < endSlot; i++)
        {
            switch (skeleton.drawOrder.Items[i].Attachment)
            {
                case RegionAttachment:
                    WriteQuad(triangles, at, firstVertex);
                    at += 6;
                    firstVertex += 4;
                    break;
                case MeshAttachment mesh:
                    foreach (var index in mesh.triangles) triangles[at++] = firstVertex + index;
                    firstVertex += mesh.worldVerticesLength / 2;
                    break;
            }
        }
    }

    /// <summary>Writes the indices of a run that has pictures only; a buffer that holds them already is kept.</summary>
    public static void FillTrianglesQuads(
        SubmeshTriangleBuffer triangleBuffer,
        ref int storedTriangleCount,
        ref int storedFirstVertex,
        int instructionsFirstVertex,
        int instructionTriangleCount,
        bool isLastSubmesh)
    {
        if (triangleBuffer.triangles.Length != instructionTriangleCount)
            storedTriangleCount = Fit(triangleBuffer, instructionTriangleCount, isLastSubmesh) ? 0 : Math.Min(storedTriangleCount, instructionTriangleCount);
        if (storedFirstVertex == instructionsFirstVertex && storedTriangleCount >= instructionTriangleCount) return;
        storedFirstVertex = instructionsFirstVertex;
        storedTriangleCount = instructionTriangleCount;
        for (int at = 0, vertex = instructionsFirstVertex; at < instructionTriangleCount; at += 6, vertex += 4) WriteQuad(triangleBuffer.triangles, at, vertex);
    }

    public static Bounds ToBounds(Vector3 boundsMin, Vector3 boundsMax) => Bounds.Between(boundsMin, boundsMax);

    /// <summary>Bounds that nothing has widened yet.</summary>
    protected internal static (Vector3 Min, Vector3 Max) EmptyBounds(int vertexCount, float z0, float z1) => vertexCount == 0
        ? default
        : (new(int.MaxValue, int.MaxValue, MathF.Min(z0, z1)), new(int.MinValue, int.MinValue, MathF.Max(z0, z1)));

    /// <summary>Where the corners of a picture lie among its numbers, in the order lower left, lower right, upper left, upper right.</summary>
    private static ReadOnlySpan<int> RegionPlaces => [0, 6, 2, 4];

    private static Color32 ColorOf(Skeleton skeleton, Slot slot, IDrawnAttachment attachment, bool premultiplied)
    {
        var own = attachment.Color;
        var alpha = (byte)(skeleton.a * 255 * slot.a * own.A);
        var strength = premultiplied ? alpha : 255;
        return new(
            (byte)(skeleton.r * slot.r * own.R * strength),
            (byte)(skeleton.g * slot.g * own.G * strength),
            (byte)(skeleton.b * slot.b * own.B * strength),
            premultiplied && slot.data.blendMode == BlendMode.Additive ? (byte)0 : alpha);
    }

    /// <summary>Gives a buffer the right length. That of a last run may be longer and ends with empty triangles. True when it is a new one.</summary>
    private static bool Fit(SubmeshTriangleBuffer buffer, int count, bool isLast)
    {
        if (isLast && buffer.triangles.Length > count)
        {
            Array.Clear(buffer.triangles, count, buffer.triangles.Length - count);
            return false;
        }
        if (buffer.triangles.Length == count) return false;
        buffer.triangles = new int[count];
        return true;
    }

    private static void WriteQuad(int[] triangles, int at, int vertex)
    {
        triangles[at] = vertex;
        triangles[at + 1] = triangles[at + 3] = vertex + 2;
        triangles[at + 2] = triangles[at + 5] = vertex + 1;
        triangles[at + 4] = vertex + 3;
    }
}
