namespace Velvet.GridCore;

/// <summary>A board at rest.</summary>
public sealed class GridStateItem
{
    /// <summary>Larger boards are cut off.</summary>
    public const int MAX_ROW = 9, MAX_COL = 12;

    /// <summary>Row by row, from the first cell of the part that is played.</summary>
    public CellWord[] State { get; } = new CellWord[MAX_ROW * MAX_COL];
    public int roundId { get; init; }

    /// <summary>Milliseconds since the level began.</summary>
    public long time { get; init; }

    /// <summary>The first cell of the part that was played: toys and swaps count from the board's own corner.</summary>
    public GridPosition Start { get; init; }
    public List<CollectionItem> collection { get; } = [];
    public List<TargetItem> targets { get; } = [];

    /// <summary>Column and row of cells that can be swapped, two by two.</summary>
    public List<(int Column, int Row)> swapable { get; } = [];
}

/// <summary>A toy that lies somewhere on the board.</summary>
public readonly record struct CollectionItem(int row, int col, int rowSpan, int colSpan, int type);

/// <summary>How far a goal has come.</summary>
public readonly record struct TargetItem(ItemType_N typeN, int subType, ElementColor color, int numReq, int numElim);
