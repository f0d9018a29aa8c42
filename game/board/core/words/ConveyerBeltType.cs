namespace Velvet.BoardCore;

/// <summary>What a cell is to its belt.</summary>
public enum ConveyerBeltType
{
    /// <summary>Pieces enter the belt here.</summary>
    Start,
    Mid,

    /// <summary>Pieces leave it here.</summary>
    End,
}
