using System;
using MySkel;
using VelvetEngine;

namespace Velvet.Skeletons;

/// <summary>Makes one mesh with a single list of triangles of a posed skeleton: for the UI, where one material draws everything.</summary>
public sealed class ArraysSimpleMeshGenerator : ArraysMeshGenerator
{
    private readonly DoubleBuffered<Mesh> doubleBufferedMesh = new(SkelMesh.NewMesh);
    private readonly ExposedList<SubmeshTriangleBuffer> triangles = new(1);
    private float[] attachmentVertexBuffer = new float[RegionAttachment.CornerNumbers];
    private Vector3[] meshVertices = [];
    private Vector2[] meshUVs = [];
    private Color32[] meshColors32 = [];
    private Vector3[] meshNormals = [];
    private Vector4[] meshTangents = [];
    private Vector2[] tempTanBuffer = [];

    public ArraysSimpleMeshGenerator() => triangles.Add(new());

    /// <summary>Multiplies all places.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The depth between one slot and the next.</summary>
    public float ZSpacing { get; set; }
    public bool PremultiplyVertexColors { get; set; }
    public bool AddNormals { get; set; }
    public bool AddTangents { get; set; }

    public Mesh? LastGeneratedMesh { get; private set; }

    public Mesh GenerateMesh(Skeleton skeleton)
    {
        var slotCount = skeleton.drawOrder.Count;
        var (vertexCount, triangleCount) = (0, 0);
        for (var i = 0; i < slotCount; i++)
        {
            var (vertices, indices) = SizeOf(skeleton.drawOrder.Items[i].Attachment, true);
            (vertexCount, triangleCount) = (vertexCount + vertices, triangleCount + indices);
        }

        if (EnsureSize(vertexCount, ref meshVertices, ref meshUVs, ref meshColors32) && AddNormals)
        {
            meshNormals = new Vector3[vertexCount];
            Array.Fill(meshNormals, -Vector3.Forward);
        }
        var (min, max) = EmptyBounds(vertexCount, -0.01f * Scale, 0.01f * Scale);
        var at = 0;
        FillVerts(skeleton, 0, slotCount, ZSpacing, PremultiplyVertexColors, meshVertices, meshUVs, meshColors32, ref at, ref attachmentVertexBuffer, ref min, ref max);
        for (var i = 0; i < vertexCount; i++) meshVertices[i] = new(meshVertices[i].X * Scale, meshVertices[i].Y * Scale, meshVertices[i].Z);
        var run = triangles.Items[0];
        FillTriangles(run, skeleton, triangleCount, 0, 0, slotCount, true);
        run.triangleCount = triangleCount;

        var mesh = doubleBufferedMesh.GetNext();
        (mesh.Vertices, mesh.Colors, mesh.Uvs) = (meshVertices, meshColors32, meshUVs);
        mesh.Bounds = ToBounds(new(min.X * Scale, min.Y * Scale, min.Z), new(max.X * Scale, max.Y * Scale, max.Z));
        mesh.PartCount = 1;
        mesh.SetTriangles(0, run.triangles);
        if (AddNormals) mesh.Normals = meshNormals;
        if (AddTangents)
        {
            SolveTangents(triangles, meshVertices, meshUVs, ref meshTangents, ref tempTanBuffer);
            mesh.Tangents = meshTangents;
        }
        return LastGeneratedMesh = mesh;
    }
}
