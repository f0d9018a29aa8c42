/*
 * Masks entering pieces with the stencil buffer: the window's picture writes a mark over the
 * opening, and an entering piece is drawn with copies of its materials that pass only where that
 * mark stands. The picture must therefore be drawn before the pieces. Cut switches a piece between
 * its own materials and the copies.
 */
using Velvet.Desktop.Staging;
using Velvet.Skeletons;

namespace Velvet.Desktop.Bench;

/// <summary>The opening of the board's frame: pieces that enter are seen only inside of it, as if they came from under the frame.</summary>
internal sealed class BoardWindow
{
    private const byte Mark = 1;

    /// <summary>
    /// One copy for each source material, shared by all pieces that enter, so that a new jelly does
    /// not bring a new material.
    /// </summary>
    private readonly Dictionary<Material, Material> inside = [];

    public BoardWindow(float size)
    {
        Item = Stage.NewPicture("kit/pixel", size, order: -2);
        Item.Get<SpriteRenderer>()!.SharedMaterial = new("board window") { WritesStencil = true, StencilRef = Mark };
    }

    public SceneObject Item { get; }

    public void Cut(MySkeletonAnimation piece, bool isEntering)
    {
        var others = piece.CustomMaterialOverride;
        // A piece with overrides is one that is already cut, so repeated calls with the same state
        // cost next to nothing.
        if (isEntering == others.Count > 0) return;
        others.Clear();
        if (!isEntering) return;
        foreach (var atlas in piece.skeletonDataAsset!.atlasAssets!)
            foreach (var material in atlas!.materials!) others[material] = Inside(material);
    }

    private Material Inside(Material material)
    {
        if (inside.TryGetValue(material, out var known)) return known;
        var cut = material.Copy("entering " + material.Name);
        (cut.StencilTest, cut.StencilRef) = (Compare.Equal, Mark);
        return inside[material] = cut;
    }
}
