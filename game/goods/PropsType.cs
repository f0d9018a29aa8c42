namespace Velvet.GoodsCore;

/// <summary>The boosters that are used inside a level.</summary>
public enum PropsType
{
    None,

    /// <summary>Takes one piece away.</summary>
    Spoon,

    /// <summary>Clears a row and a column.</summary>
    Cross,
    ColorBomb,
    Add5Moves,
    Shop,
    Count,
}
