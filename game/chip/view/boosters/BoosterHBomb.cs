using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A rocket clears the row of a cell.</summary>
public class BoosterHBomb(BoosterType type, BoosterCard card) : StockedBooster(type, card)
{
    protected override IEnumerator Use(Slot cell)
    {
        SoundSFX.PlayCap(SFXIndex.GameItemUseHammer);
        var color = int.Max(cell.GetBlock() == null ? cell.GetChip()?.id ?? 0 : 0, 0);
        var kept = SetAside.Clear(cell);
        var rocket = NewRocket(color)?.Get<Chip>();
        if (rocket is not null)
        {
            // Drinks in its way are emptied whatever their colour. It does so itself with those of its own.
            foreach (var other in BoardManager.main.Cells().Where(other => rocket is ColorVBomb ? other.x == cell.x : other.y == cell.y))
                if (other.GetBlock() is SpriteDrink drink && drink != null && (other == cell || drink.DrinkID != color)) drink.CrushByForce();
            cell.SetChip(rocket);
            rocket.Transform.LocalPosition = default;
            rocket.DestroyChip(-1, Side.Null, true);
            while (rocket.parentSlot == cell.slotForChip) yield return null;
        }
        kept.Return();
    }

    protected virtual SceneObject? NewRocket(int color) => SpawnStringBlock.GetSpawnBlockObjectHBomb(color);
}
