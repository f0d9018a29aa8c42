using Velvet.GridCore;

namespace UnMatch;

/// <summary>The pieces of a board and their neighbours, while it is coloured.</summary>
public sealed class SimpleGraph(int rows, int cols, List<GridRange> ranges)
{
    private const int Up = 0, Right = 1, Down = 2, Left = 3;

    /// <summary>None where no piece takes part.</summary>
    public Node?[,] nodes { get; } = new Node?[rows, cols];
    public int maxRow { get; } = rows;
    public int maxCol { get; } = cols;
    public int edges { get; private set; }

    /// <summary>Each of these parts has to offer a move.</summary>
    public List<GridRange> disjointRanges { get; } = ranges;

    /// <summary>Row by row.</summary>
    public IEnumerable<Node> All()
    {
        foreach (var node in nodes)
        {
            if (node is not null) yield return node;
        }
    }

    public void AddHoriEdge(Node left, Node right) => Link(left, Right, right, Left);

    public void AddVertiEdge(Node up, Node down) => Link(up, Down, down, Up);

    /// <summary>Wherever the colour of a piece would complete a line or a square, it is forbidden from now on.</summary>
    public void MarkNodeColor(Node node)
    {
        for (var side = 0; side < Node.Sides; side++) AffectColors(node, side, GameConfig.MATCH_FOURSQUARE);
    }

    public void AffectColors(Node node, int direction, bool checkFour)
    {
        if (node.adj[direction] is not { } next) return;
        var color = node.color;
        var afterNext = next.adj[direction];
        if (next.color == color)
        {
            BanNodeColor(afterNext, color);
            BanNodeColor(node.adj[Node.Opposite(direction)], color);
            if (checkFour) BanSquares(node, next, direction);
        }
        else if (afterNext?.color == color) BanNodeColor(next, color);
    }

    /// <summary>Forbids a piece a colour, unless its own is settled.</summary>
    public void BanNodeColor(Node? node, ElementColor color)
    {
        if (node is { ColorLocked: false }) node.BanColor(color);
    }

    private void BanSquares(Node node, Node next, int direction)
    {
        var (clockwise, anticlockwise) = (Node.Clockwise(direction), Node.Anticlockwise(direction));
        if (next.adj[clockwise]?.color == node.color) BanNodeColor(node.adj[clockwise], node.color);
        else if (next.adj[anticlockwise]?.color == node.color) BanNodeColor(node.adj[anticlockwise], node.color);
        if (node.adj[clockwise]?.color == node.color) BanNodeColor(next.adj[clockwise], node.color);
    }

    private void Link(Node one, int side, Node other, int otherSide)
    {
        (one.adj[side], other.adj[otherSide]) = (other, one);
        edges++;
    }
}
