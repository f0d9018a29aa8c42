namespace VelvetEngine;

/// <summary>What the masks in the world do to a sprite.</summary>
public enum MaskUse
{
    None,

    /// <summary>Seen only inside of masks.</summary>
    Inside,
    Outside,
}

/// <summary>The shape of a picture shows or hides all sprites that heed masks. It is not seen itself.</summary>
public sealed class SpriteMask : Component
{
    private static readonly Material Marker = new("sprite mask")
    {
        WritesStencil = true,
        StencilRef = StencilBits.SpriteMasks,
        WrittenBits = StencilBits.SpriteMasks,
        AlphaThreshold = 0.2f,
    };

    private static readonly Material Eraser = new("sprite mask end")
    {
        WritesStencil = true,
        WrittenBits = StencilBits.SpriteMasks,
        AlphaThreshold = 0,
    };

    [RestoredByPools]
    public Sprite? Sprite { get; set; }

    /// <summary>Marks the shapes that a camera sees in its stencil, before anything else is drawn.</summary>
    internal static void Mark(DrawBatch batch, Camera camera) => Draw(batch, camera, Marker);

    /// <summary>Leaves a clean ground for the next camera.</summary>
    internal static void Erase(DrawBatch batch, Camera camera) => Draw(batch, camera, Eraser);

    private static void Draw(DrawBatch batch, Camera camera, Material material)
    {
        foreach (var mask in Roll<SpriteMask>.Typed.Items)
        {
            if (!mask.IsOn || mask.Gone || mask.Sprite is null || (camera.Layers & 1 << mask.Owner.RenderLayer) == 0) continue;
            mask.Sprite.Draw(batch, mask.Transform.ToWorld, Color32.White, material);
        }
    }

    internal static Material Reader(Material material, MaskUse use) =>
        use == MaskUse.None ? material : material.Within(StencilBits.SpriteMasks, use == MaskUse.Inside ? Compare.Equal : Compare.NotEqual);
}
