namespace Velvet.GridCore;

/// <summary>A short way over a map of rows, where 0 is blocked, along rows and columns; in a maze not always the shortest.</summary>
public sealed class PathFind
{
    private static readonly (int X, int Y)[] Steps = [(0, 1), (0, -1), (-1, 0), (1, 0)];

    private List<List<int>> map = [];

    /// <summary>The cells of the way that was found last, with its start and end.</summary>
    public List<(int row, int col)> astarPathList { get; } = [];
    public int astarPathCount => astarPathList.Count;

    /// <summary>Looks for a way. The start itself may be blocked.</summary>
    public bool AStarSearch(List<List<int>> map, int startX, int startY, int endX, int endY)
    {
        this.map = map;
        astarPathList.Clear();
        if (AstarIsBlock(endX, endY)) return false;
        var lists = new AstarList();
        AstarAddNode(lists.open, AstarNodeInit(new(), null, startX, startY, endX, endY));
        while (AstarGetMinCostList(lists.open) is { } nearest)
        {
            AstarRemoveNode(lists.open, nearest);
            AstarAddNode(lists.closed, nearest);
            if (nearest.g == 0)
            {
                for (var node = nearest; node != null; node = node.father) astarPathList.Insert(0, (node.x, node.y));
                return true;
            }
            foreach (var (stepX, stepY) in Steps)
            {
                var (x, y) = (nearest.x + stepX, nearest.y + stepY);
                if (!IsInside(x, y) || AstarIsBlock(x, y) || AstarCheckNodeInList(x, y, lists.open) || AstarCheckNodeInList(x, y, lists.closed)) continue;
                AstarAddNode(lists.open, AstarNodeInit(new(), nearest, x, y, endX, endY));
            }
        }
        return false;
    }

    /// <summary>What lies outside the map is not blocked: no step leads there.</summary>
    public bool AstarIsBlock(int x, int y) => IsInside(x, y) && map[x][y] == 0;

    public static AstarListNode AstarNodeInit(AstarListNode node, AstarListNode? father, int x, int y, int endX, int endY)
    {
        (node.x, node.y, node.father) = (x, y, father);
        (node.f, node.g) = (father is null ? 0 : father.f + 1, Math.Abs(endX - x) + Math.Abs(endY - y));
        return node;
    }

    /// <summary>Puts a node behind the last one of a list.</summary>
    public static void AstarAddNode(AstarListNode head, AstarListNode node)
    {
        while (head.next is { } next) head = next;
        (head.next, node.next) = (node, null);
    }

    /// <summary>The node with the shortest way through it; of equal ones the first.</summary>
    public static AstarListNode? AstarGetMinCostList(AstarListNode head)
    {
        var best = head.next;
        for (var node = best?.next; node != null; node = node.next)
            if (node.h < best!.h) best = node;
        return best;
    }

    public static void AstarRemoveNode(AstarListNode head, AstarListNode node)
    {
        while (head.next is { } next && next != node) head = next;
        head.next = head.next?.next;
    }

    public static bool AstarCheckNodeInList(int x, int y, AstarListNode head)
    {
        for (var node = head.next; node != null; node = node.next)
            if ((node.x, node.y) == (x, y)) return true;
        return false;
    }

    private bool IsInside(int x, int y) => x >= 0 && y >= 0 && x < map.Count && y < map[0].Count;
}
