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
                AddPortal(cell, portal, RailImage.WayOf(boardData.railImage[cell.x, cell.y]).To);
                AddPortal(following, portal, RailImage.WayOf(boardData.railImage[next.x, next.y]).From);
            }
            cell = following;
        }
    }

    /// <summary>Stands across the rail, at the side of the cell where the loop jumps.</summary>
    private static void AddPortal(Slot cell, [Names<SceneObject>(ContentAssistant.Folder)] string name, Side side) =>
        ContentAssistant.main.GetItem(name, cell.Transform).Transform.LocalAngles = new(0, 0, Utils.SideAngle(side));
}
