/*
 * Builds a whole mesh from a skeleton's current pose on each call of GenerateMesh. Divide first
 * splits the drawing order into runs and counts corners, which sizes the arrays that FillVerts
 * then writes; TrianglesOf adds the indices of each run. The runs stay until the next call, and
 * TextureOf reads them, so its part numbers belong to the latest mesh.
 */
using MySkel;

namespace Velvet.Skeletons;

/// <summary>
/// Makes one mesh of a posed skeleton for the UI, where one material draws everything: a list of triangles for each run of slots that show the same page.
/// </summary>
public sealed class ArraysSimpleMeshGenerator : ArraysMeshGenerator
{
    /// <summary>
    /// A returned mesh is written again by the second GenerateMesh after it, so callers must not
    /// hold it longer.
    /// </summary>
    private readonly DoubleBuffered<Mesh> doubleBufferedMesh = new(SkelMesh.NewMesh);
    private readonly ExposedList<SubmeshTriangleBuffer> triangles = new(1);
    private readonly ExposedList<SubmeshInstruction> runs = new(1);
    /// <summary>
    /// Has room for a picture from the start, since FillVerts enlarges it for mesh attachments
    /// only.
    /// </summary>
    private float[] attachmentVertexBuffer = new float[RegionAttachment.CornerNumbers];
    private Vector3[] meshVertices = [];
    private Vector2[] meshUVs = [];
    private Color32[] meshColors32 = [];
    private Vector3[] meshNormals = [];
    private Vector4[] meshTangents = [];
    private Vector2[] tempTanBuffer = [];

    /// <summary>Multiplies all places.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The depth between one slot and the next.</summary>
    public float ZSpacing { get; set; }
    public bool PremultiplyVertexColors { get; set; }
    public bool AddNormals { get; set; }
    public bool AddTangents { get; set; }

    public Mesh? LastGeneratedMesh { get; private set; }

    /// <summary>The picture of one of the latest mesh's lists of triangles.</summary>
    public Texture? TextureOf(int part) => runs.Items[part].material.MainTexture;

    public Mesh GenerateMesh(Skeleton skeleton)
    {
        var slotCount = skeleton.drawOrder.Count;
        var vertexCount = Divide(skeleton);
        if (EnsureSize(vertexCount, ref meshVertices, ref meshUVs, ref meshColors32) && AddNormals)
        {
            meshNormals = new Vector3[vertexCount];
            Array.Fill(meshNormals, -Vector3.Forward);
        }
        // Depth bounds already contain Scale here, which is why Z is left alone when the bounds
        // are scaled below.
        var (min, max) = EmptyBounds(vertexCount, -0.01f * Scale, 0.01f * Scale);
        var at = 0;
        FillVerts(
            skeleton,
            0,
            slotCount,
            ZSpacing,
            PremultiplyVertexColors,
            meshVertices,
            meshUVs,
            meshColors32,
            ref at,
            ref attachmentVertexBuffer,
            ref min,
            ref max);
        // Depth is not scaled: it stays the slot's index times ZSpacing.
        for (var i = 0; i < vertexCount; i++) meshVertices[i] = new(meshVertices[i].X * Scale, meshVertices[i].Y * Scale, meshVertices[i].Z);
        var mesh = doubleBufferedMesh.GetNext();
        (mesh.Vertices, mesh.Colors, mesh.Uvs) = (meshVertices, meshColors32, meshUVs);
        mesh.Bounds = ToBounds(new(min.X * Scale, min.Y * Scale, min.Z), new(max.X * Scale, max.Y * Scale, max.Z));
        mesh.PartCount = runs.Count;
        for (var i = 0; i < runs.Count; i++) mesh.SetTriangles(i, TrianglesOf(skeleton, i));
        if (AddNormals) mesh.Normals = meshNormals;
        if (AddTangents)
        {
            // Must follow the loop over TrianglesOf, which fills the index buffers read here.
            SolveTangents(triangles, meshVertices, meshUVs, ref meshTangents, ref tempTanBuffer);
            mesh.Tangents = meshTangents;
        }
        return LastGeneratedMesh = mesh;
    }

    /// <summary>Finds the runs of slots that show the same page, and counts all corners.</summary>
    private int Divide(Skeleton skeleton)
    {
        runs.Clear();
        var vertexCount = 0;
        for (var i = 0; i < skeleton.drawOrder.Count; i++)
        {
            var attachment = skeleton.drawOrder.Items[i].Attachment;
            var (vertices, indices) = SizeOf(attachment, true);
            // Slots that show nothing do not end a run. Pictures on pages A, none, A, B give the
            // runs 0 to 3 and 3 to 4, with 12 and 6 indices and first corners 0 and 8.
            if (vertices == 0) continue;
            var page = ((IDrawnAttachment)attachment!).Region.Page.material;
            if (runs.Count == 0 || !ReferenceEquals(runs.Items[runs.Count - 1].material, page))
                runs.Add(new() { skeleton = skeleton, startSlot = i, material = page, firstVertexIndex = vertexCount });
            // Taken by reference so that the stored struct changes, and only after Add, which may
            // replace the array.
            ref var run = ref runs.Items[runs.Count - 1];
            run.endSlot = i + 1;
            run.triangleCount += indices;
            vertexCount += vertices;
        }

        return vertexCount;
    }

    private int[] TrianglesOf(Skeleton skeleton, int part)
    {
        // Parts must be asked for in rising order from 0, as the list grows by one buffer at a
        // time.
        if (part == triangles.Count) triangles.Add(new());
        var buffer = triangles.Items[part];
        ref var run = ref runs.Items[part];
        // Each run has its own buffer and counts as a last one, so a longer array is kept: 6
        // indices in an array of 12 leave six zeros, which draw nothing. The true number goes into
        // triangleCount for the tangents.
        FillTriangles(buffer, skeleton, run.triangleCount, run.firstVertexIndex, run.startSlot, run.endSlot, true);
        buffer.triangleCount = run.triangleCount;
        return buffer.triangles;
    }
}
