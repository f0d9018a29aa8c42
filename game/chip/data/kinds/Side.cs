namespace Velvet.ChipCore;

/// <summary>A side or corner of a cell; up is where rows count up to. See <see cref="Utils"/> for its arithmetic.</summary>
public enum Side
{
    Null,
    Top,
    Bottom,
    Right,
    Left,
    TopRight,
    TopLeft,
    BottomRight,
    BottomLeft,
}
