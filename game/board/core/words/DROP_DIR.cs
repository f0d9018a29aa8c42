namespace Velvet.BoardCore;

/// <summary>The side from which a cell receives falling pieces; they move the opposite way.</summary>
public enum DROP_DIR
{
    /// <summary>From the cell above: ordinary gravity.</summary>
    U,
    D,
    L,
    R,

    /// <summary>In stages only: the cell begins listed drops.</summary>
    List,
}
