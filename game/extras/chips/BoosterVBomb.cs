namespace Velvet.ChipCore;

/// <summary>A rocket clears the column of a cell.</summary>
public sealed class BoosterVBomb(BoosterType type, BoosterCard card) : BoosterHBomb(type, card)
{
    protected override SceneObject? NewRocket(int color) => SpawnStringBlock.GetSpawnBlockObjectVBomb(color);
}
