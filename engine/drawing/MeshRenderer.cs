namespace VelvetEngine;

/// <summary>Shows a mesh at its object's place, one material for each of its lists of triangles. Without a mesh it draws nothing.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>The materials of the mesh's lists; where there is none the single shared material serves.</summary>
    public Material?[] SharedMaterials { get; set; } = [];

    public override Bounds Bounds
    {
        get
        {
            if (Mesh is null) return new(Transform.Position, Vector3.Zero);
            var place = Transform.ToWorld;
            var (middle, size) = (Mesh.Bounds.Center, Mesh.Bounds.Size);
            var reach = new Vector3(
                MathF.Abs(place.X.X * size.X) + MathF.Abs(place.Y.X * size.Y) + MathF.Abs(place.Z.X * size.Z),
                MathF.Abs(place.X.Y * size.X) + MathF.Abs(place.Y.Y * size.Y) + MathF.Abs(place.Z.Y * size.Z),
                MathF.Abs(place.X.Z * size.X) + MathF.Abs(place.Y.Z * size.Y) + MathF.Abs(place.Z.Z * size.Z));
            return new(place.Point(middle), reach);
        }
    }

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
