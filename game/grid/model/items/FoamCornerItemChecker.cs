/*
 * Tells the corner checker which cells count as foam, namely active ones whose piece is cotton
 * candy, and loads the prefab for a corner id.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Cotton candy grows together into one foam.</summary>
public sealed class FoamCornerItemChecker(GridModel grid) : CornerItemChecker(grid)
{
    public override ElementType BundleType() => ElementType.CottonCandy;
    public override bool VerifyCornerItem(int row, int col) => grid.GetActiveCellAt(row, col)?.element is { isCottonCandy: true };
    public override SceneObject? CreateCornerItem(int id) => AssetUtility.InstantiatePrefab($"Level/Foam/Foam{id}");
}
