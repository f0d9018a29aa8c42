namespace Velvet.GridCore;

/// <summary>What lies under the pieces of a cell.</summary>
public enum AdditionType
{
    None,
    IceLayer,
    Honey,
    Cloud,
    Tiles,
    RedCarpet,
}
