namespace Velvet.ChipCore;

/// <summary>Hands a resting chip on to the cell below, or to one beside that.</summary>
public sealed class SlotGravity : Component
{
    private Slot slot = null!;

    /// <summary>Chips may slide in from the side. It is one answer for the whole board.</summary>
    [Fresh] public bool shadow { get; private set; }

    /// <summary>Asks again for all cells, after blocks and cells have changed.</summary>
    public static void Reshading()
    {
        var board = BoardManager.main;
        if (board == null || board.slotGroup == null) return;
        var isShaded = IsShaded();
        foreach (var cell in board.slots)
            if (cell != null && cell.slotGravity != null) cell.slotGravity.shadow = isShaded;
    }

    /// <summary>Whether the chip went down. One that cannot slides off to a side.</summary>
    public bool GravityReaction()
    {
        if (!GameMain.main.CanIGravity() || slot.GetChip() is not { canMove: true } chip || chip == null || !chip.IsHome) return false;
        if (slot.GetNearSlotDropDown() is { } below && IsFree(below))
        {
            below.SetChip(chip);
            return true;
        }
        if (slot.DropLock) return false;
        if (RandomSource.Value() > 0.5f)
        {
            if (!SlideLeft()) SlideRight();
        }
        else if (!SlideRight())
        {
            SlideLeft();
        }
        return false;
    }

    public bool SlideLeft() => Slide(slot.GetNearSlotDropDownLeft());
    public bool SlideRight() => Slide(slot.GetNearSlotDropDownRight());

    protected override void OnCreate() => slot = Get<Slot>()!;
    protected override void OnFirstFrame() => shadow = IsShaded();
    protected override void OnFrame() => GravityReaction();

    private static bool IsFree(Slot cell) => cell is { gravity: true, isPausingGravity: false } && cell.GetChip() == null;

    private bool Slide(Slot? side)
    {
        if (side is null || !IsFree(side) || !side.GetShadow() || side.GetChipShadow()) return false;
        side.SetChip(slot.GetChip());
        return true;
    }

    /// <summary>Some column has a gap, an end or something in the way.</summary>
    private static bool IsShaded()
    {
        for (var x = 0; x < MapData.MaxWidth; x++)
        {
            for (var y = 0; y < MapData.MaxHeight; y++)
            {
                if (BoardManager.main.GetSlot(x, y) is not { } cell) return true;
                if (cell.GetBlock() == null && cell.teleportTarget) break;
                if (!cell.gravity || cell.GetNearSlotDropUp() is null || cell.isPausingGravity) return true;
            }
        }
        return false;
    }
}
