namespace Velvet.GridCore;

/// <summary>Whether a piece may come into a cell.</summary>
public enum CellReceiveMode
{
    /// <summary>It holds a piece, or is kept free.</summary>
    Forbidden = -1,
    Allowable,

    /// <summary>A piece is on its way in.</summary>
    Waiting,
}
