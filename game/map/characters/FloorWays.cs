namespace Velvet.HomeMap;

/// <summary>How one gets about a room: along the boards, around whatever stands there.</summary>
public sealed class FloorWays : IMapWays
{
    /// <summary>So many cells make a step of the floor.</summary>
    private const int Fine = 2;
    private const int Cells = MapFloor.Side * Fine;

    /// <summary>How far one stays away from the edges, in cells.</summary>
    private const int Margin = 2;

    /// <summary>A turn is as long as so many cells: people are drawn walking along the boards.</summary>
    private const int TurnCost = 4;

    /// <summary>How much floor a thing takes, for each unit of its width.</summary>
    private const float Footprint = 1.15f;

    private static readonly (int X, int Y)[] Ways = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    /// <summary>What hangs over the floor or lies on it.</summary>
    private static readonly HashSet<string> Passable = ["KitchenLamp", "AtticStarLamp", "EntranceDoormat", "LivingRoomRug", "BedroomBedRug"];

    private readonly MapFloor floor;
    private readonly bool[,] isTaken = new bool[Cells + 1, Cells + 1];

    /// <summary>Cells behind a thing, which would hide somebody's feet: people walk past there, but do not stay.</summary>
    private readonly bool[,] isHidden = new bool[Cells + 1, Cells + 1];

    public FloorWays(MapFloor floor)
    {
        this.floor = floor;
        foreach (var thing in MapPlaces.In(floor.Area).Where(static thing => !Passable.Contains(thing.Id)))
        {
            Take(floor.ToSteps(thing.Foot) * Fine, thing.Hit.Width * Footprint * Fine);
            Hide(thing);
        }
    }

    public string Area => floor.Area;

    public Vector2 Nearest(Vector2 place) => ToGround(FreeCell(place));

    /// <summary>A place in front of the thing, where neither it nor its neighbours hide anybody.</summary>
    public Vector2 Before(MapPlace thing) => ToGround(FreeCell(thing.Foot, isToBeSeen: true));

    public IEnumerable<Vector2> Find(Vector2 from, Vector2 to)
    {
        var (start, end) = (FreeCell(from), FreeCell(to));
        var cameFrom = new Dictionary<((int, int) Cell, int Way), ((int, int) Cell, int Way)>();
        var costs = new Dictionary<((int, int) Cell, int Way), int> { [(start, -1)] = 0 };
        var open = new PriorityQueue<((int X, int Y) Cell, int Way), int>([((start, -1), 0)]);
        while (open.TryDequeue(out var here, out _))
        {
            if (here.Cell == end) return Corners(here, cameFrom);
            for (var way = 0; way < Ways.Length; way++)
            {
                var next = (Cell: (X: here.Cell.X + Ways[way].X, Y: here.Cell.Y + Ways[way].Y), Way: way);
                if (!IsFree(next.Cell)) continue;
                var cost = costs[here] + 1 + (here.Way >= 0 && here.Way != way ? TurnCost : 0);
                if (costs.TryGetValue(next, out var known) && known <= cost) continue;
                (costs[next], cameFrom[next]) = (cost, here);
                open.Enqueue(next, cost);
            }
        }
        return [to];
    }

    /// <summary>The places where the way turns, and its end.</summary>
    private List<Vector2> Corners(((int X, int Y) Cell, int Way) end, Dictionary<((int, int) Cell, int Way), ((int, int) Cell, int Way)> cameFrom)
    {
        List<Vector2> corners = [ToGround(end.Cell)];
        for (((int, int) Cell, int Way) at = end; cameFrom.TryGetValue(at, out var before); at = before)
            if (before.Way != at.Way) corners.Add(ToGround(before.Cell));
        corners.Reverse();
        return corners;
    }

    private void Take(Vector2 cell, float radius)
    {
        for (var x = 0; x <= Cells; x++)
            for (var y = 0; y <= Cells; y++)
                isTaken[x, y] |= (new Vector2(x, y) - cell).Length < radius;
    }

    private void Hide(MapPlace thing)
    {
        for (var x = 0; x <= Cells; x++)
        {
            for (var y = 0; y <= Cells; y++)
            {
                var fromFoot = ToGround((x, y)) - thing.Foot;
                isHidden[x, y] |= fromFoot.Y > 0 && thing.Hit.Contains(fromFoot);
            }
        }
    }

    private bool IsFree((int X, int Y) cell) =>
        cell is { X: >= Margin and <= Cells - Margin, Y: >= Margin and <= Cells - Margin } && !isTaken[cell.X, cell.Y];

    private (int X, int Y) FreeCell(Vector2 place, bool isToBeSeen = false)
    {
        var wanted = floor.ToSteps(place) * Fine;
        var (best, least) = ((X: Cells / 2, Y: Cells - Margin), float.PositiveInfinity);
        for (var x = Margin; x <= Cells - Margin; x++)
        {
            for (var y = Margin; y <= Cells - Margin; y++)
            {
                if (!IsFree((x, y))) continue;
                var isBehind = x + y < wanted.X + wanted.Y;
                var distance = (new Vector2(x, y) - wanted).Length + (isToBeSeen && (isBehind || isHidden[x, y]) ? Cells : 0);
                if (distance < least) (best, least) = ((x, y), distance);
            }
        }
        return best;
    }

    private Vector2 ToGround((int X, int Y) cell) => floor.ToGround(new Vector2(cell.X, cell.Y) / Fine);
}
