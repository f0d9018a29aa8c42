namespace VelvetEngine;

/// <summary>Shows a mesh at its object's place, one material for each of its lists of triangles. Without a mesh it draws nothing.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>The materials of the mesh's lists; where there is none the single shared material serves.</summary>
    public Material?[] SharedMaterials { get; set; } = [];

    public override Bounds Bounds => Mesh?.Bounds.PlacedBy(Transform.ToWorld) ?? new(Transform.Position, Vector3.Zero);

    internal override int Shape => Mesh?.Shape ?? 0;

    protected internal override void ForgetPictures() => (Mesh, SharedMaterials, SharedMaterial) = (null, [], Material.Sprite);

    protected internal override void Draw(DrawBatch batch)
    {
        if (Mesh is null) return;
        var place = Transform.ToWorld;
        for (var i = 0; i < Mesh.PartCount; i++)
        {
            var material = (i < SharedMaterials.Length ? SharedMaterials[i] : null) ?? SharedMaterial;
            Mesh.Draw(batch, i, place, material.MainTexture ?? Texture.White, WithOwnValues(material));
        }
    }
}
