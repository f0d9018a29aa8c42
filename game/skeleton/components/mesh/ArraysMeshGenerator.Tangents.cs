/*
 * Computes the tangents of a flat mesh from its corners and texture coordinates. SolveTangents
 * sizes the buffers, writes raw directions triangle by triangle, then turns them into tangents.
 * The steps share a scratch buffer, "along" in its first vertexCount places and "up" in the next,
 * so they must agree on vertexCount.
 */
using MySkel;

namespace Velvet.Skeletons;

public abstract partial class ArraysMeshGenerator
{
    public static void SolveTangents2DEnsureSize(ref Vector4[] tangentBuffer, ref Vector2[] tempTanBuffer, int vertexCount)
    {
        // Tangents need one entry a corner exactly; the scratch buffer is read by index and only
        // grows.
        if (tangentBuffer.Length != vertexCount) tangentBuffer = new Vector4[vertexCount];
        if (tempTanBuffer.Length < vertexCount * 2) tempTanBuffer = new Vector2[vertexCount * 2];
    }

    /// <summary>Finds for each corner the directions in which the texture's axes run.</summary>
    public static void SolveTangents2DTriangles(Vector2[] tempTanBuffer, int[] triangles, int triangleCount, Vector3[] vertices, Vector2[] uvs, int vertexCount)
    {
        for (var i = 0; i < triangleCount; i += 3)
        {
            var (i1, i2, i3) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var (side1, side2) = (vertices[i2].XY - vertices[i1].XY, vertices[i3].XY - vertices[i1].XY);
            var (uv1, uv2) = (uvs[i2] - uvs[i1], uvs[i3] - uvs[i1]);
            var area = uv1.X * uv2.Y - uv2.X * uv1.Y;
            // Texture coordinates without area give 0 instead of a division by zero, and so two
            // zero directions.
            var r = area == 0 ? 0 : 1 / area;
            var along = (side1 * uv2.Y - side2 * uv1.Y) * r;
            var up = (side2 * uv1.X - side1 * uv2.X) * r;
            // A corner shared by several triangles keeps the directions of the last; nothing is
            // averaged.
            tempTanBuffer[i1] = tempTanBuffer[i2] = tempTanBuffer[i3] = along;
            tempTanBuffer[vertexCount + i1] = tempTanBuffer[vertexCount + i2] = tempTanBuffer[vertexCount + i3] = up;
        }
    }

    public static void SolveTangents2DBuffer(Vector4[] tangents, Vector2[] tempTanBuffer, int vertexCount)
    {
        for (var i = 0; i < vertexCount; i++)
        {
            var (along, up) = (tempTanBuffer[i], tempTanBuffer[vertexCount + i]);
            if (along.Length > 1e-05f) along = along.Normalized;
            // With corners (0,0), (2,0), (0,2) and texture coordinates (0,0), (1,0), (0,1), along
            // is (1,0) and up (0,2): 0 > 2 fails, so w is -1. A mirrored picture gets 1.
            tangents[i] = new(along.X, along.Y, 0, along.Y * up.X > along.X * up.Y ? 1 : -1);
        }
    }

    /// <summary>All tangents of a mesh, run by run.</summary>
    internal static void SolveTangents(
        ExposedList<SubmeshTriangleBuffer> runs, Vector3[] vertices, Vector2[] uvs, ref Vector4[] tangents, ref Vector2[] tempTanBuffer)
    {
        SolveTangents2DEnsureSize(ref tangents, ref tempTanBuffer, vertices.Length);
        for (var i = 0; i < runs.Count; i++)
            SolveTangents2DTriangles(tempTanBuffer, runs.Items[i].triangles, runs.Items[i].triangleCount, vertices, uvs, vertices.Length);
        SolveTangents2DBuffer(tangents, tempTanBuffer, vertices.Length);
    }
}
