namespace Velvet.Foundation;

/// <summary>The eight ways from a cell of a board.</summary>
public enum Direction
{
    None,
    Up,
    Down,
    Left,
    Right,
    LeftUp,
    RightUp,
    LeftDown,
    RightDown,
}
