using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>
/// Keeps what lies on a board within the camera's window and out of the board's holes: these are marked in the stencil,
/// and what is masked is drawn only where the mark of the window stands.
/// </summary>
public sealed partial class GridMask : Component
{
    // The marks that things on a board leave in the stencil.
    public const int MASK_FLAG = 2;
    public const int MASK_HOLE_FLAG = 0;
    public const int MASK_REDCARPET_MASK = 3;
    public const int MASK_FOAM = 14;
    public const int MASK_FOAM_PLUS = 15;
    public const int MASK_COLOR_LINE_OVER = 17;
    public const int MASK_COLOR_LINE_UNDER = 18;

    private static readonly Material MaskedSprites = Reader("GridMaskedMaterial", Material.Sprite, MASK_FLAG);
    private static readonly Material Window = Writer("GridMaskMainMaterial", MASK_FLAG);
    private static readonly Material Hole = Writer("GridMaskHoleMaterial", MASK_HOLE_FLAG);

    /// <summary>Each material of a skeleton has one masked twin, which all skeletons share.</summary>
    private readonly Dictionary<Material, Material> maskedTwins = [];
    private readonly Func<Material, Material> maskedOf;
    private readonly List<Renderer> found = [];

    public GridMask() => maskedOf = material =>
    {
        if (!maskedTwins.TryGetValue(material, out var twin)) maskedTwins[material] = twin = Reader("GridMasked_" + material.Name, material, MASK_FLAG);
        return twin;
    };

    /// <summary>The board's camera; the mask follows it.</summary>
    public GridCamera? gridCamera;

    /// <summary>The same material, drawn only on the board.</summary>
    public Material MaskedOf(Material material) => maskedOf(material);

    public void MaskSceneObject(SceneObject? go) => Paint(go, MaskedSprites, maskedOf);

    public void UnmaskSceneObject(SceneObject? go) => Paint(go, Material.Sprite, null);

    /// <summary>A material that leaves a mark in the stencil, or one that is drawn only on it.</summary>
    public static Material CreateSpriteMask(bool mask, int stencilRef) =>
        mask ? Writer("MaskMat_" + stencilRef, stencilRef) : Reader("MaskedMat_" + stencilRef, Material.Sprite, stencilRef);

    private void Paint(SceneObject? go, Material sprites, Func<Material, Material>? skeletons)
    {
        if (go == null) return;
        found.Clear();
        go.GetAllBelow(found);
        foreach (var renderer in found)
        {
            if (renderer is SpriteRenderer) renderer.SharedMaterial = sprites;
            else if (renderer.Get<MySkeletonRenderer>() is { } skeleton) skeleton.Repaint = skeletons;
        }
        found.Clear();
    }

    private static Material Writer(string name, int mark) => new(name) { WritesStencil = true, StencilRef = (byte)mark };

    private static Material Reader(string name, Material of, int mark)
    {
        var reader = of.Copy(name);
        (reader.StencilRef, reader.StencilTest) = ((byte)mark, Compare.Equal);
        return reader;
    }
}
