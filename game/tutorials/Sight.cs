namespace Velvet.Tutorials;

/// <summary>Something that is explained when a player first sees it: the line about it, and the cells that have it, by column and row.</summary>
public readonly record struct Sight([property: NamesText] string Key, IReadOnlyList<Vector2> Cells)
{
    /// <summary>What it is called, told beside it; empty for what needs no name.</summary>
    [NamesText] public string Name { get; init; } = "";

    /// <summary>From the middle of a cell to those of its neighbours, also at its corners.</summary>
    private const float Near = 1.5f;

    /// <summary>So many can be seen at a glance.</summary>
    private const int Few = 16;

    /// <summary>
    /// The cells that are lit: all of a few, or the dark ones would seem to be something else. Of many, the most that lie around one are example enough.
    /// </summary>
    public IReadOnlyList<Vector2> Example => Cells.Count <= Few ? Cells : Cells.Select(Around).MaxBy(static group => group.Count)!;

    public IEnumerable<IReadOnlyList<Vector2>> Areas => InAreas(Example);

    /// <summary>Cells in rectangles, so that nothing beside them is lit.</summary>
    public static IEnumerable<IReadOnlyList<Vector2>> InAreas(IReadOnlyList<Vector2> cells)
    {
        var left = cells.ToHashSet();
        foreach (var corner in cells.OrderBy(static cell => cell.Y).ThenBy(static cell => cell.X))
        {
            if (!left.Contains(corner)) continue;
            var row = Run(corner, new(1, 0)).ToList();
            var rows = Run(corner, new(0, 1)).Select(start => row.ConvertAll(cell => cell + start - corner)).TakeWhile(left.IsSupersetOf);
            var area = rows.SelectMany(static cells => cells).ToList();
            left.ExceptWith(area);
            yield return area;
        }

        IEnumerable<Vector2> Run(Vector2 from, Vector2 step)
        {
            for (var cell = from; left.Contains(cell); cell += step) yield return cell;
        }
    }

    private List<Vector2> Around(Vector2 middle) => [.. Cells.Where(cell => Vector2.Distance(cell, middle) < Near)];
}
