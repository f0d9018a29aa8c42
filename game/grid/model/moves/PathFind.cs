namespace Velvet.GridCore;

/// <summary>The shortest way over a map of rows, where 0 is blocked.</summary>
public static class PathFind
{
    private static readonly (int X, int Y)[] Steps = [(0, 1), (0, -1), (-1, 0), (1, 0)];

    /// <summary>The cells of the way that was found last, with its start and end.</summary>
    public static List<(int row, int col)> astarPathList { get; private set; } = [];
    public static int astarPathCount => astarPathList.Count;

    /// <summary>Looks for a way along rows and columns. The start itself may be blocked.</summary>
    public static bool AStarSearch(List<List<int>> map, int startX, int startY, int endX, int endY)
    {
        astarPathList = [];
        if (IsInside(map, endX, endY) && map[endX][endY] == 0) return false;
        var cameFrom = new Dictionary<(int, int), (int, int)?> { [(startX, startY)] = null };
        var open = new List<(int X, int Y, int Steps)> { (startX, startY, 0) };
        while (open.Count > 0)
        {
            var nearest = TakeNearest(open, endX, endY);
            if ((nearest.X, nearest.Y) == (endX, endY))
            {
                for ((int, int)? cell = (endX, endY); cell is { } place; cell = cameFrom[place]) astarPathList.Insert(0, place);
                return true;
            }
            foreach (var (x, y) in Steps)
            {
                var (nextX, nextY) = (nearest.X + x, nearest.Y + y);
                if (!IsInside(map, nextX, nextY) || map[nextX][nextY] == 0 || !cameFrom.TryAdd((nextX, nextY), (nearest.X, nearest.Y))) continue;
                open.Add((nextX, nextY, nearest.Steps + 1));
            }
        }
        return false;
    }

    private static bool IsInside(List<List<int>> map, int x, int y) => x >= 0 && y >= 0 && x < map.Count && y < map[0].Count;

    /// <summary>The cell with the shortest way through it; of equal ones the first that was seen.</summary>
    private static (int X, int Y, int Steps) TakeNearest(List<(int X, int Y, int Steps)> open, int endX, int endY)
    {
        var best = 0;
        for (var i = 1; i < open.Count; i++)
        {
            if (Estimate(open[i]) < Estimate(open[best])) best = i;
        }
        var taken = open[best];
        open.RemoveAt(best);
        return taken;

        int Estimate((int X, int Y, int Steps) cell) => cell.Steps + Math.Abs(endX - cell.X) + Math.Abs(endY - cell.Y);
    }
}
