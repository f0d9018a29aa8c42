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
    private static readonly Cover Shapes = new();

    /// <summary>The camera whose view is being drawn.</summary>
    private static Camera viewer = Camera.Overlay;

    [RestoredByPools]
    public Sprite? Sprite { get; set; }

    internal static void Begin(Camera camera) => viewer = camera;

    /// <summary>A sprite's material, held by all masks in view. Their shapes are drawn for the first sprite that heeds them.</summary>
    internal static Material Hold(Material material, MaskUse use, DrawBatch batch)
    {
        if (use == MaskUse.None) return material;
        if (Shapes.Texture is null && Gpu.Painter is { } painter)
        {
            using var turned = painter.TurnTo(Shapes, isOpen: false);
            DrawShapes(batch);
        }
        return material.Within(Shapes, isOutside: use == MaskUse.Outside);
    }

    private static void DrawShapes(DrawBatch batch)
    {
        foreach (var mask in Roll<SpriteMask>.Typed.Items)
        {
            if (!mask.IsOn || mask.Gone || mask.Sprite is null || (viewer.Layers & 1 << mask.Owner.RenderLayer) == 0) continue;
            mask.Sprite.Draw(batch, mask.Transform.ToWorld, Color32.White, Material.Sprite);
        }
    }
}
