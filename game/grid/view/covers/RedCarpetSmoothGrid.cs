namespace Velvet.GridCore;

/// <summary>Draws the red carpet of a level.</summary>
public sealed class RedCarpetSmoothGrid : BaseSmoothGrid
{
    protected override Transform? Holder => LevelController.current?.currGridView?.GetHolder(GridHolderType.RedCarpet);

    protected override string GetAssetPath(int assetID) => $"Level/RedCarpetSmooth/RedCarpetSmooth{assetID}";
}
