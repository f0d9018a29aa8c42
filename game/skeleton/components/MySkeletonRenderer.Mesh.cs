/*
 * Turns the current pose into a mesh and hands it, with its materials, to the object's mesh
 * renderer. LateRefresh drives the steps: Instruct divides the draw order into runs of one
 * material, vertices are written on each full refresh, and triangles only when the runs no longer
 * match those the chosen mesh was built for. The order matters, since the later steps read the
 * counts, start indices and materials that Instruct leaves in currentInstructions. The vertex
 * arrays serve both buffered meshes, while each mesh has its own triangle buffers and structure
 * record.
 */
using MySkel;

namespace Velvet.Skeletons;

/// <summary>How the pose becomes a mesh.</summary>
public partial class MySkeletonRenderer
{
    private DoubleBuffered<SmartMesh> doubleBufferedMesh = NewMeshes();
    /// <summary>
    /// Cleared and refilled on each refresh, and handed as it is to GenerateMeshOverride, so a
    /// subscriber that keeps it will see later contents.
    /// </summary>
    private readonly SmartMesh.Instruction currentInstructions = new();

    /// <summary>What this component gave the mesh renderer last. Materials that others put there stay until the mesh's structure changes.</summary>
    private Material[] sharedMaterials = [];
    private float[] tempVertices = new float[RegionAttachment.CornerNumbers];
    private Vector3[] vertices = [];
    private Color32[] colors = [];
    private Vector2[] uvs = [];
    private Vector3[] normals = [];
    private Vector4[] tangents = [];
    private Vector2[] tempTanBuffer = [];

    [Fresh] private Func<Material, Material>? repaint;

    /// <summary>Answers what a skeleton's own material is replaced by, wherever it comes up; none leaves all of them.</summary>
    public Func<Material, Material>? Repaint
    {
        get => repaint;
        set
        {
            // An equal delegate returns early, so a function whose answers have changed takes
            // effect only with the next refresh.
            if (repaint == value) return;
            repaint = value;
            LateRefresh();
        }
    }

    /// <summary>Gets the structure of the mesh instead of having it drawn.</summary>
    [Fresh]
    public event Action<SmartMesh.Instruction>? GenerateMeshOverride;

    /// <summary>Builds the mesh of the pose; comes after each frame and can be called at any time.</summary>
    public virtual void LateRefresh()
    {
        // A subscriber to GenerateMeshOverride is served even while the renderer is disabled.
        if (!valid || !meshRenderer!.Enabled && GenerateMeshOverride is null) return;
        Instruct(skeleton!);
        if (GenerateMeshOverride is not null)
        {
            GenerateMeshOverride(currentInstructions);
            if (disableRenderingOnOverride) return;
        }

        var smartMesh = doubleBufferedMesh.GetNext();
        FillVertices(skeleton!, smartMesh);
        // Compared with the record of this very mesh, not with the last refresh: after a change,
        // each buffered mesh must get its new triangles once.
        var mustUpdate = CheckIfMustUpdateMeshStructure(currentInstructions, smartMesh.instructionUsed);
        if (mustUpdate) FillTriangles(skeleton!, smartMesh);
        if (calculateTangents)
        {
            // Needs the positions, uvs and triangles, so it comes after both fills; the submeshes
            // keep their triangles when the structure is unchanged.
            ArraysMeshGenerator.SolveTangents(smartMesh.submeshes, vertices, uvs, ref tangents, ref tempTanBuffer);
            smartMesh.mesh.Tangents = tangents;
        }
        AssignMaterials(mustUpdate);
        meshRenderer!.Mesh = smartMesh.mesh;
        if (mustUpdate) smartMesh.instructionUsed.Set(currentInstructions);
    }

    /// <summary>Whether the triangles of one structure do not fit the other.</summary>
    public static bool CheckIfMustUpdateMeshStructure(SmartMesh.Instruction a, SmartMesh.Instruction b)
    {
        if (a.vertexCount != b.vertexCount || a.immutableTriangles != b.immutableTriangles) return true;
        if (a.attachments.Count != b.attachments.Count || a.submeshInstructions.Count != b.submeshInstructions.Count) return true;
        // Equal counts are not enough, since two attachments with as many vertices can join them
        // differently; each slot must hold the very same object.
        for (var i = 0; i < a.attachments.Count; i++)
            if (!ReferenceEquals(a.attachments.Items[i], b.attachments.Items[i])) return true;
        for (var i = 0; i < a.submeshInstructions.Count; i++)
            if (!a.submeshInstructions.Items[i].IsLike(b.submeshInstructions.Items[i])) return true;
        return false;
    }

    private static DoubleBuffered<SmartMesh> NewMeshes() => new(static () => new());

    /// <summary>Divides the slots into runs of one material.</summary>
    private void Instruct(Skeleton skeleton)
    {
        currentInstructions.Clear();
        var slotCount = skeleton.drawOrder.Count;
        var total = 0;
        var run = new SubmeshInstruction { skeleton = skeleton };
        for (var i = 0; i < slotCount; i++)
        {
            var slot = skeleton.drawOrder.Items[i];
            currentInstructions.attachments.Add(slot.Attachment);
            var (vertexCount, triangleCount) = ArraysMeshGenerator.SizeOf(slot.Attachment, renderMeshes);
            var separates = SeparatorSlots.Count > 0 && SeparatorSlots.Contains(slot);
            if (vertexCount == 0)
            {
                // A separator slot that draws nothing splits the run only for a subscriber.
                if (total > 0 && separates && GenerateMeshOverride is not null) Close(ref run, i, total, true);
                continue;
            }
            var material = MaterialOf(slot);
            // The check of total keeps the first drawn slot from closing an empty run. With
            // materials A, A, B and 4 vertices each, slot 2 closes the run of slots 0 and 1, and
            // the next one starts at slot 2 and vertex 8.
            if (total > 0 && (separates || !ReferenceEquals(material, run.material))) Close(ref run, i, total, separates);
            run.material = material;
            run.triangleCount += triangleCount;
            run.vertexCount += vertexCount;
            total += vertexCount;
        }
        if (run.vertexCount > 0) Close(ref run, slotCount, total, false);
        currentInstructions.vertexCount = total;
        currentInstructions.immutableTriangles = immutableTriangles;
        // Replacing comes after dividing, so neighbouring runs that end up with one material stay
        // separate. Repaint comes last and is given the overriding material.
        if (CustomMaterialOverride.Count > 0) OverrideMaterials();
        if (repaint is not null) RepaintMaterials(repaint);
    }

    /// <summary>
    /// The end slot is exclusive and starts the next run. The material is carried over so that,
    /// after a split at an empty slot, a following slot of the same material does not close a run
    /// without vertices.
    /// </summary>
    private void Close(ref SubmeshInstruction run, int endSlot, int total, bool separated)
    {
        run.endSlot = endSlot;
        run.forceSeparate = separated;
        currentInstructions.submeshInstructions.Add(run);
        run = new() { skeleton = run.skeleton, startSlot = endSlot, material = run.material, firstVertexIndex = total };
    }

    /// <summary>
    /// Called only for slots with vertices, so the attachment is there and has a region.
    /// </summary>
    private Material MaterialOf(Slot slot) => CustomSlotMaterials.Count > 0 && CustomSlotMaterials.TryGetValue(slot, out var own)
        ? own
        : ((IDrawnAttachment)slot.Attachment!).Region.Page.MaterialFor(slot.data.blendMode);

    private void OverrideMaterials()
    {
        var runs = currentInstructions.submeshInstructions;
        for (var i = 0; i < runs.Count; i++)
            if (CustomMaterialOverride.TryGetValue(runs.Items[i].material, out var other)) runs.Items[i].material = other;
    }

    private void RepaintMaterials(Func<Material, Material> paint)
    {
        var runs = currentInstructions.submeshInstructions;
        // Asked for each run on every refresh; if it answers with a new object each time,
        // HasMaterialsOf fails and the renderer's list is rewritten.
        for (var i = 0; i < runs.Count; i++) runs.Items[i].material = paint(runs.Items[i].material);
    }

    private void FillVertices(Skeleton skeleton, SmartMesh smartMesh)
    {
        var (slotCount, total) = (skeleton.drawOrder.Count, currentInstructions.vertexCount);
        if (ArraysMeshGenerator.EnsureSize(total, ref vertices, ref uvs, ref colors) && calculateNormals)
        {
            normals = new Vector3[total];
            Array.Fill(normals, new(0, 0, -1));
        }
        // The depth spans the first slot to the last: 5 slots with a spacing of 0.1 reach 0.4.
        var (min, max) = ArraysMeshGenerator.EmptyBounds(total, 0, zSpacing * (slotCount - 1));
        var at = 0;
        // Writes the slots in the order in which Instruct counted them, so that each run's
        // firstVertexIndex fits.
        ArraysMeshGenerator.FillVerts(
            skeleton, 0, slotCount, zSpacing, pmaVertexColors, vertices, uvs, colors, ref at, ref tempVertices, ref min, ref max, renderMeshes);
        var mesh = smartMesh.mesh;
        (mesh.Vertices, mesh.Colors, mesh.Uvs) = (vertices, colors, uvs);
        mesh.Bounds = ArraysMeshGenerator.ToBounds(min, max);
        if (calculateNormals) mesh.Normals = normals;
    }

    private void FillTriangles(Skeleton skeleton, SmartMesh smartMesh)
    {
        var (runs, submeshes) = (currentInstructions.submeshInstructions, smartMesh.submeshes);
        smartMesh.mesh.PartCount = runs.Count;
        for (var i = 0; i < runs.Count; i++)
        {
            ref var run = ref runs.Items[i];
            // Buffers stay in the list when the runs get fewer; PartCount tells the mesh how many
            // are in use.
            var isNew = i == submeshes.Count;
            if (isNew) submeshes.Add(new(run.triangleCount));
            var buffer = submeshes.Items[i];
            // With immutableTriangles a buffer is filled only when it is made, and later just
            // handed over again.
            if (isNew || !immutableTriangles) Fill(buffer, run, i == runs.Count - 1);
            smartMesh.mesh.SetTriangles(i, buffer.triangles);
        }

        void Fill(ArraysMeshGenerator.SubmeshTriangleBuffer buffer, in SubmeshInstruction run, bool isLast)
        {
            // Meshes have triangles of their own, so the run's slots are walked; quads need only
            // the first vertex and the count.
            if (renderMeshes)
            {
                ArraysMeshGenerator.FillTriangles(buffer, skeleton, run.triangleCount, run.firstVertexIndex, run.startSlot, run.endSlot, isLast);
                buffer.triangleCount = run.triangleCount;
            }
            else
                ArraysMeshGenerator.FillTrianglesQuads(
                    buffer, ref buffer.triangleCount, ref buffer.firstVertex, run.firstVertexIndex, run.triangleCount, isLast);
        }
    }

    private void AssignMaterials(bool structureChanged)
    {
        var runs = currentInstructions.submeshInstructions;
        // Compares with what was given last, not with the renderer's present list, so materials
        // put there by others survive until the structure or a run's own material changes.
        if (!structureChanged && HasMaterialsOf(runs)) return;
        if (sharedMaterials.Length != runs.Count) sharedMaterials = new Material[runs.Count];
        for (var i = 0; i < runs.Count; i++) sharedMaterials[i] = runs.Items[i].material;
        // The renderer has a list of its own, since others write into it.
        if (meshRenderer!.SharedMaterials.Length != runs.Count) meshRenderer.SharedMaterials = new Material[runs.Count];
        sharedMaterials.CopyTo(meshRenderer.SharedMaterials, 0);
    }

    private bool HasMaterialsOf(ExposedList<SubmeshInstruction> runs)
    {
        if (sharedMaterials.Length != runs.Count) return false;
        for (var i = 0; i < runs.Count; i++)
            if (!ReferenceEquals(sharedMaterials[i], runs.Items[i].material)) return false;
        return true;
    }
}
