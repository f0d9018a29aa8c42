namespace Velvet.GridCore;

/// <summary>Something hidden on a board: a toy under ice, an antique in its box, mice in theirs.</summary>
public sealed class CollectionModel
{
    private readonly CollectionConfig conf;

    /// <summary>What still lies over it.</summary>
    private readonly HashSet<GridPosition> cellPos = [];

    /// <summary>Makes it with nothing over it.</summary>
    internal CollectionModel(CollectionConfig conf)
    {
        this.conf = conf;
        (row, col, dir) = (conf.row, conf.col, conf.dir);
        name = NameOf(row, col);
    }

    public string name { get; private set; }
    public CollectionType type => conf.type;
    public int rowSpan => conf.rowSpan;
    public int colSpan => conf.colSpan;
    public OccurrenceType occurrence => conf.occurrence;

    /// <summary>Nobody sets it: what is found leaves the list of its board instead.</summary>
    public bool isCollected { get; set; }

    /// <summary>Which way it lies.</summary>
    public Vector2 dir { get; set; }

    public int row { get; set; }
    public int col { get; set; }
    public GridPosition pos => new(row, col);
    public GridRange range => new(row, col, rowSpan, colSpan);

    /// <summary>The size with the larger span first, as seeds name what they want.</summary>
    public string groupKey => $"{type}_{System.Math.Max(rowSpan, colSpan)}_{System.Math.Min(rowSpan, colSpan)}";

    private bool IsToy => type is CollectionType.ToyUnicorn or CollectionType.ToyDuck;

    public static CollectionModel Create(CollectionConfig conf, GridModel grid)
    {
        var hidden = new CollectionModel(conf);
        for (var row = hidden.row; row < hidden.row + hidden.rowSpan; row++)
        {
            for (var col = hidden.col; col < hidden.col + hidden.colSpan; col++)
            {
                if (hidden.IsCoveredBy(grid.GetCellAt(row, col))) hidden.cellPos.Add(new(row, col));
            }
        }
        return hidden;
    }

    /// <summary>The cover of a cell is gone. Tells whether nothing lies over the thing any more, so that it is found.</summary>
    public bool CleanAddition(CellModel? cell)
    {
        if (cell is null) return false;
        cellPos.Remove(cell.pos);
        return cellPos.Count == 0 && (IsToy || type is CollectionType.Antique);
    }

    /// <summary>Names it after its new cell, once a belt has moved it.</summary>
    public void RefreshName()
    {
        name = NameOf(row, col);
        if (type is not CollectionType.Antique) return;
        cellPos.Clear();
        cellPos.Add(pos);
    }

    /// <summary>The name of what shows it.</summary>
    public string? GetResource() => type switch
    {
        CollectionType.ToyUnicorn or CollectionType.ToyDuck or CollectionType.Mice => type.ToString(),
        CollectionType.Antique => "SkelAntique",
        _ => null,
    };

    private static string NameOf(int row, int col) => $"Collection.{row}_{col}";

    private bool IsCoveredBy(CellModel? cell) =>
        (IsToy && cell is { addition: not null }) || (type is CollectionType.Antique && cell?.element is { isAntiqueBox: true });
}
