using MySkel;

namespace Velvet.Skeletons;

/// <summary>A run of slots in drawing order that one material draws.</summary>
public struct SubmeshInstruction
{
    public Skeleton skeleton;
    public int startSlot;

    /// <summary>The first slot that does not belong to the run any more.</summary>
    public int endSlot;
    public Material material;

    /// <summary>The number of indices.</summary>
    public int triangleCount;
    public int vertexCount;
    public int firstVertexIndex;

    /// <summary>The run ended at a separator slot.</summary>
    public bool forceSeparate;

    /// <summary>The run has the same triangles; its material does not count.</summary>
    public readonly bool IsLike(in SubmeshInstruction other) =>
        (
            startSlot,
            endSlot,
            triangleCount,
            vertexCount,
            firstVertexIndex) == (other.startSlot, other.endSlot, other.triangleCount, other.vertexCount, other.firstVertexIndex);
}
