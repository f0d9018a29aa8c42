namespace Velvet.Tutorials;

/// <summary>Something that is explained when a player first sees it: the line about it, and the cells that have it, by column and row.</summary>
public readonly record struct Sight([property: NamesText] string Key, IReadOnlyList<Vector2> Cells)
{
    /// <summary>What it is called, told beside it; empty for what needs no name.</summary>
    [NamesText] public string Name { get; init; } = "";

    /// <summary>From the middle of a cell to those of its neighbours, also at its corners.</summary>
    private const float Near = 1.5f;

    /// <summary>One cell with its neighbours, where the most lie together: an example is enough. A row without gaps is shown whole, or a part of it would seem to be the place.</summary>
    public IReadOnlyList<Vector2> Example
    {
        get
        {
            var all = Cells;
            return IsRow ? all : all.Select(middle => all.Where(cell => Vector2.Distance(cell, middle) < Near).ToList()).MaxBy(static group => group.Count)!;
        }
    }

    private bool IsRow => Cells.DistinctBy(static cell => cell.Y).Count() == 1 && Cells.Max(static cell => cell.X) - Cells.Min(static cell => cell.X) < Cells.Count;
}
