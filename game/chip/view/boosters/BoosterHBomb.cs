using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A rocket clears the row of a cell.</summary>
public class BoosterHBomb(BoosterType type, BoosterCard card) : StockedBooster(type, card)
{
    protected override IEnumerator Use(Slot cell)
    {
        SoundSFX.PlayCap(SFXIndex.GameItemUseHammer);
        var color = int.Max(cell.GetBlock() == null ? cell.GetChip()?.id ?? 0 : 0, 0);
        if (cell.GetBlock() is SpriteDrink drink && drink != null) drink.CrushByForce();
        var kept = SetAside.Clear(cell);
        var rocket = NewRocket(color)?.Get<Chip>();
        if (rocket is not null)
        {
            cell.SetChip(rocket);
            rocket.Transform.LocalPosition = default;
            rocket.DestroyChip(-1, Side.Null, true);
            while (rocket.parentSlot == cell.slotForChip) yield return null;
        }
        kept.Return();
    }

    protected virtual SceneObject? NewRocket(int color) => SpawnStringBlock.GetSpawnBlockObjectHBomb(color);
}
