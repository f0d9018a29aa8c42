namespace Velvet.ChipCore;

/// <summary>A square of the board that turns by a quarter.</summary>
public sealed class MapDataRotationSlot(int centerX, int centerY, int size, bool isClockwork = true) : MapDataMovableSlots
{
    public int centerX = centerX;
    public int centerY = centerY;

    /// <summary>Cells along a side.</summary>
    public int size = size;

    public bool isClockwork = isClockwork;

    /// <summary>An even square turns about the lower left corner of its centre cell.</summary>
    public bool isGrid = size % 2 == 0;

    public int Left => centerX - size / 2;
    public int Top => centerY + size / 2 - (isGrid ? 1 : 0);

    public override bool Covers(int x, int y) => IsWithin(x, y, Left, Top, size, size);

    public override string GetJsonFormat() => $"{centerX}{centerY}:{size}{(isClockwork ? "C" : "R")}";
}
