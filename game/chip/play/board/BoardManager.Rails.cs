namespace Velvet.ChipCore;

/// <summary>Rails are loops of cells; where a loop jumps, two portals of a colour stand.</summary>
public sealed partial class BoardManager
{
    /// <summary>One cell of each loop.</summary>
    [Fresh] public List<Slot> listRailStartSlot { get; } = [];

    private void SetRailSlot()
    {
        listRailStartSlot.Clear();
        HashSet<Slot> visited = [];
        var color = RandomSource.Range(0, ChipColours.Letters.Length);
        foreach (var cell in Cells())
        {
            if (!boardData.rail[cell.x, cell.y] || visited.Contains(cell)) continue;
            listRailStartSlot.Add(cell);
            LayRail(cell, visited, ref color);
        }
    }

    private void LayRail(Slot start, HashSet<Slot> visited, ref int color)
    {
        for (var cell = start; visited.Add(cell);)
        {
            if (!boardData.dicRailNextPosition.TryGetValue(new(cell.x, cell.y), out var next) || GetSlot(next.x, next.y) is not { } following)
            {
                // Such a rail has an end; checks of the levels tell of it.
                visited.Remove(start);
                return;
            }
            (cell.isRailRoad, cell.railNextSlot) = (true, following);
            if (Math.Abs(cell.x - next.x) > 1 || Math.Abs(cell.y - next.y) > 1)
            {
                var portal = "EffPotal" + ChipColours.Letters[color++ % ChipColours.Letters.Length];
                AddPortal(cell, portal, EntryAngle(boardData.railImage[cell.x, cell.y]));
                AddPortal(following, portal, ExitAngle(boardData.railImage[next.x, next.y]));
            }
            cell = following;
        }
    }

    private static SceneObject AddPortal(Slot cell, [Names<SceneObject>(ContentAssistant.Folder)] string name, float angle)
    {
        var portal = ContentAssistant.main.GetItem(name, cell.Transform);
        portal.Transform.LocalAngles = new(0, 0, angle);
        return portal;
    }

    /// <summary>A portal stands across the rail, whose piece tells where it comes from.</summary>
    private static float EntryAngle(int railImage) => railImage switch
    {
        2 or 7 or 12 or 14 => 90,
        3 or 6 or 9 or 15 => 180,
        1 or 5 or 10 or 13 => 270,
        _ => 0,
    };

    private static float ExitAngle(int railImage) => railImage switch
    {
        2 or 8 or 9 or 14 => 270,
        4 or 5 or 12 or 16 => 180,
        1 or 6 or 11 or 13 => 90,
        _ => 0,
    };
}
