namespace Velvet.Tutorials;

/// <summary>Something that is explained when a player first sees it: the line about it, and the cells that have it, by column and row.</summary>
public readonly record struct Sight([property: NamesText] string Key, IReadOnlyList<Vector2> Cells)
{
    /// <summary>What it is called, told beside it; empty for what needs no name.</summary>
    [NamesText] public string Name { get; init; } = "";

    /// <summary>From the middle of a cell to those of its neighbours, also at its corners.</summary>
    private const float Near = 1.5f;

    /// <summary>So many can be seen at a glance, and a row across any board has no more.</summary>
    private const int Few = 12;

    /// <summary>
    /// One cell with its neighbours, where the most lie together: an example is enough.
    /// A few that hang together are shown whole, or a part of them would seem to be the place.
    /// </summary>
    public IReadOnlyList<Vector2> Example
    {
        get
        {
            if (Cells.Count <= Few && HangTogether()) return Cells;
            return Cells.Select(Around).MaxBy(static group => group.Count)!;
        }
    }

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

    private bool HangTogether()
    {
        List<Vector2> found = [Cells[0]];
        for (var i = 0; i < found.Count; i++) found.AddRange(Around(found[i]).Except(found).ToList());
        return found.Count == Cells.Count;
    }
}
