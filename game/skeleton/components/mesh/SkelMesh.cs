namespace Velvet.Skeletons;

/// <summary>Makes the meshes that skeletons are drawn with.</summary>
public static class SkelMesh
{
    public static Mesh NewMesh() => new("Skeleton Mesh");
}
