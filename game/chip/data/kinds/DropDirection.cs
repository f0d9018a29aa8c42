namespace Velvet.ChipCore;

/// <summary>The way chips fall at a cell.</summary>
public enum DropDirection
{
    Down,
    Right,
    Left,
    Up,
}
