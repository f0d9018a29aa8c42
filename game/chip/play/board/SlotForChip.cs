namespace Velvet.ChipCore;

/// <summary>Holds the chip of a cell. Handing a chip to another cell is how it moves: it then goes there by itself.</summary>
public sealed partial class SlotForChip : Component
{
    /// <summary>In a grid of colours: no chip, and a piece that is brought down.</summary>
    private const int NoChip = -1;
    private const int BroughtDown = 2;

    /// <summary>So near to the middle that it stands there.</summary>
    private const float Rounding = 0.01f;

    [Fresh] public Chip? chip { get; private set; }
    [Fresh] public Slot slot { get; private set; } = null!;

    public Slot? this[Side side] => slot[side];

    public Chip? GetChip() => chip;

    public void SetChip(Chip? next)
    {
        if (next == null) return;
        if (chip != null) chip.parentSlot = null;
        var former = next.parentSlot;
        if (former != null && former != this) former.Clear();
        chip = next;
        next.parentSlot = this;
        Settle(next.Transform);
        Note(ColorOf(next));
    }

    public void Clear()
    {
        chip = null;
        Note(NoChip);
    }

    /// <summary>Changes the chips of two cells in the model only: nothing is seen of it.</summary>
    public static void Exchange(SlotForChip a, SlotForChip b)
    {
        if (a.chip is not { } first || b.chip is not { } second) return;
        (a.chip, b.chip, first.parentSlot, second.parentSlot) = (second, first, b, a);
        a.Note(ColorOf(second));
        b.Note(ColorOf(first));
    }

    protected override void OnCreate() => slot = Get<Slot>()!;

    private static int ColorOf(Chip chip) => chip.chipType == ChipType.BringDown ? BroughtDown : chip.id;

    /// <summary>A cell that was dug away may still lose its chip when another one has its place.</summary>
    private void Note(int color)
    {
        var board = BoardManager.main;
        if (board.GetSlot(slot.x, slot.y) == slot) board.boardData.chips[slot.x, slot.y] = color;
    }

    /// <summary>Chips live below their cells, and where they rest they are exactly in the middle.</summary>
    private void Settle(Transform chip)
    {
        if (chip.Parent != Transform) chip.SetParent(Transform);
        var place = chip.LocalPosition;
        if (place.XY.LengthSquared < Rounding * Rounding) chip.LocalPosition = new(0, 0, place.Z);
    }
}
