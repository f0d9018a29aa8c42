/*
 * Colours three nodes around a base node so that one swap with the base lines them up.
 * TryMakeThreeMatch handles each disjoint range by itself, and within a range the swappable nodes
 * are tried as base until one works. For a base, colours are combined with pairs of sides, and
 * FindThird looks for the node that completes the pattern. The range under work is kept in
 * currentRange, which TryMakeThreeMatchForRange must set before neighbours are looked up.
 */
using Velvet.GridCore;

namespace UnMatch;

/// <summary>Makes sure that a board begins with a move.</summary>
public sealed class ForceSwapPair
{
    private readonly SimpleGraph graph;
    private readonly int[] colorWeights = Engine.GetDefaultColorWeights();
    private readonly List<(int One, int Other)> directionList = [];
    private GridRange currentRange;

    public ForceSwapPair(SimpleGraph graph)
    {
        this.graph = graph;
        InitDirectionlist();
    }

    /// <summary>
    /// With four sides this gives six pairs, from (0, 1) to (2, 3), in random order so that the
    /// same pattern is not always preferred.
    /// </summary>
    public void InitDirectionlist()
    {
        for (var one = 0; one < Node.Sides; one++)
        {
            for (var other = one + 1; other < Node.Sides; other++) directionList.Add((one, other));
        }
        directionList.Shuffle();
    }

    public void TryMakeThreeMatch()
    {
        foreach (var range in graph.disjointRanges) TryMakeThreeMatchForRange(range);
    }

    public bool TryMakeThreeMatchForRange(GridRange range)
    {
        currentRange = range;
        var candidates = graph.All().Where(node => node.swapAble && range.Contains(node.key)).ToList();
        if (candidates.Count == 0) return false;
        // Begins at a random node and wraps round: with 5 candidates and a start of 3 the order is
        // 3, 4, 0, 1, 2.
        var start = RandomSource.Range(0, candidates.Count);
        for (var i = 0; i < candidates.Count; i++)
        {
            if (FindPotentialMatchThenDye(candidates[(start + i) % candidates.Count])) return true;
        }
        return false;
    }

    /// <summary>
    /// Gives three pieces around this one the same colour, so that a swap of one of them with it brings them together. False when there is no way.
    /// </summary>
    public bool FindPotentialMatchThenDye(Node node)
    {
        if (!node.swapAble) return false;
        for (var color = ElementColor.Red; (int)color < colorWeights.Length; color++)
        {
            // In the colour of the base itself, the pieces could already match before the swap.
            if (colorWeights[(int)color] <= 0 || color == node.color) continue;
            foreach (var (one, other) in directionList)
            {
                if (CanMakeMatch(node, color, one, other)) return true;
            }
        }
        return false;
    }

    public bool CanMakeMatch(Node node, ElementColor color, int direction1, int direction2)
    {
        if (GetAdjNodeInRange(node, direction1) is not { } next1 || !next1.CanBePartOf(color)) return false;
        if (GetAdjNodeInRange(node, direction2) is not { } next2 || !next2.CanBePartOf(color)) return false;
        if (FindThird(node, next1, next2, color, direction1, direction2) is not { } third) return false;
        // Nothing is coloured until all three are found, so a failed attempt leaves the graph
        // unchanged.
        foreach (var dyed in (Node[])[next1, next2, third]) DyeThenMarkNode(dyed, color);
        return true;
    }

    public Node? GetAdjNodeInRange(Node? node, int direction) =>
        node?.adj[direction] is { } next && currentRange.Contains(next.key) ? next : null;

    /// <summary>Whether the end of a line can take a colour without completing something before the move.</summary>
    public bool CheckColor(Node? node, int direction, ElementColor color)
    {
        // With the base in column 0 and the line in columns 1 and 2, the same colour in column 3
        // would already make three.
        if (node is null || !node.CanBePartOf(color) || node.adj[direction]?.color == color) return false;
        return !GameConfig.MATCH_FOURSQUARE
            || !ClosesSquare(node, direction, Node.Clockwise(direction), color) && !ClosesSquare(node, direction, Node.Anticlockwise(direction), color);
    }

    public void DyeThenMarkNode(Node node, ElementColor color)
    {
        if (node.color == color) return;
        node.color = color;
        graph.MarkNodeColor(node);
    }

    private Node? FindThird(Node node, Node next1, Node next2, ElementColor color, int direction1, int direction2)
    {
        // Two pieces lie in a line on one side, and the neighbour on the other chosen side is
        // swapped into the base.
        if (GetAdjNodeInRange(next1, direction1) is { } beyond1 && CheckColor(beyond1, direction1, color) && MovesInto(node, next2, direction2)) return beyond1;
        if (GetAdjNodeInRange(next2, direction2) is { } beyond2 && CheckColor(beyond2, direction2, color) && MovesInto(node, next1, direction1)) return beyond2;
        if (direction2 != Node.Opposite(direction1)) return null;
        // The pieces lie on either side of the base, so the third must come from across: for right
        // and left, 1 and 3, that is down, then up.
        return SidePiece(node, Node.Clockwise(direction1), color) ?? SidePiece(node, Node.Clockwise(direction2), color);
    }

    private Node? SidePiece(Node node, int side, ElementColor color) =>
        GetAdjNodeInRange(node, side) is { } piece && piece.CanBePartOf(color) && MovesInto(node, piece, side) ? piece : null;

    private static bool MovesInto(Node node, Node neighbour, int side) => neighbour.swapAble && !node.hasBorder[side];

    /// <summary>
    /// The square consists of the line's two pieces and the two beside them, so both of those must
    /// have the colour.
    /// </summary>
    private static bool ClosesSquare(Node node, int direction, int side, ElementColor color) =>
        node.adj[side] is { } beside && beside.color == color && beside.adj[Node.Opposite(direction)]?.color == color;
}
