namespace Velvet.Extras;

/// <summary>Keeps what the skin of a figure is made of, for whoever builds figures.</summary>
public sealed class CharactorSkinInfo : Component
{
    public MeshRenderer? smr { get; set; }
    public Mesh? CharactorMesh { get; private set; }
    public Material? CharactorMaterial { get; private set; }

    public void autoFind()
    {
        if (smr != null) (CharactorMesh, CharactorMaterial) = (smr.Mesh, smr.SharedMaterial);
    }
}
