namespace Velvet.BoardCore;

/// <summary>The side from which a cell receives falling pieces; they move the opposite way.</summary>
public enum DROP_DIR
{
    /// <summary>From the cell above: ordinary gravity.</summary>
    U,
    D,
    L,
    R,

    /// <summary>No side, but a mark in stages: a flow of falling pieces ends in this cell.</summary>
    List,
}
