namespace Velvet.BoardCore;

/// <summary>A side of a belt's cell.</summary>
public enum ConveyerBeltDir
{
    Left,
    Top,
    Right,
    Bottom,
}
