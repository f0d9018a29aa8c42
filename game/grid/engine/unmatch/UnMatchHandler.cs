/*
 * Turns a board into a graph of its pieces, colours that graph and writes the colours back.
 * UnmatchAll drives the whole path and keeps the graph in a property that SimpleDye_R_Element
 * reads, so the graph has to be built before that step runs. Nodes count rows and columns from the
 * board's own first row and column, and CellOf and FromBoard convert between the two.
 */
using Velvet.GridCore;

namespace UnMatch;

/// <summary>Colours a board so that it begins without a match and with a move.</summary>
public sealed class UnMatchHandler
{
    private const int SubTypeOfGroups = 1;

    /// <summary>As the sides of a <see cref="Node"/> count.</summary>
    private static readonly Direction[] Sides = [Direction.Up, Direction.Right, Direction.Down, Direction.Left];

    /// <summary>
    /// Without nodes until UnmatchAll replaces it, so colouring groups before that does nothing.
    /// </summary>
    public SimpleGraph graph { get; private set; } = new(0, 0, []);

    /// <summary>
    /// The order matters: groups are coloured and settled first, so that the search that follows
    /// finds them fixed; the forced move comes after every piece has been through the colouring,
    /// and only then does the board itself change.
    /// </summary>
    public void UnmatchAll(GridModel grid)
    {
        graph = CreateGraphFromGridModel(grid);
        SimpleDye_R_Element();
        new BfsDyeNode().DoBfsDye(graph);
        new ForceSwapPair(graph).TryMakeThreeMatch();
        ConvertGraphToGrid(grid, graph);
    }

    public SimpleGraph CreateGraphFromGridModel(GridModel grid)
    {
        var (range, weights) = (grid.range, Engine.GetDefaultColorWeights());
        var made = new SimpleGraph(range.rowSpan, range.colSpan, GetRangesThatNeedToMakeMatch(grid));
        // Links go only to the neighbours already made, one row back and one column back, so each
        // pair is linked once. Rows count upwards: the node of row - 1 is the lower one.
        for (var row = 0; row < range.rowSpan; row++)
        {
            for (var col = 0; col < range.colSpan; col++)
            {
                if (CreateNode(grid, row, col, weights) is not { } node) continue;
                made.nodes[row, col] = node;
                if (row > 0 && made.nodes[row - 1, col] is { } below) made.AddVertiEdge(node, below);
                if (col > 0 && made.nodes[row, col - 1] is { } left) made.AddHoriEdge(left, node);
            }
        }
        return made;
    }

    /// <summary>Pieces of one group take one colour, another one for each group as long as there are enough.</summary>
    public void SimpleDye_R_Element()
    {
        // Colours leave the pool as they are drawn, and it is refilled when empty. With 3 colours
        // and 4 groups, the first three groups differ and the fourth draws from all 3 again. A
        // level without colours leaves the groups uncoloured.
        var pool = new List<int>();
        foreach (var group in graph.All().Where(static node => node.colorGroupId >= 0).GroupBy(static node => node.colorGroupId))
        {
            if (pool.Count == 0) pool.AddRange(Engine.GetAllUsedColorTypes());
            if (pool.Count == 0) return;
            var index = RandomSource.Range(0, pool.Count);
            foreach (var node in group)
            {
                node.color = (ElementColor)pool[index];
                node.Settle();
            }
            pool.RemoveAt(index);
        }
    }

    /// <summary>The parts of the board that need a move: all areas of the camera, or, where it scrolls, the one that is seen before the first move.</summary>
    public List<GridRange> GetRangesThatNeedToMakeMatch(GridModel grid)
    {
        var points = grid.cameraTargets.Values.AsEnumerable();
        if (grid.cameraInfo.IsScrollType)
        {
            // Entries may carry a sign, while the ids of the points are compared without one. The
            // sequence must not be empty here.
            var last = System.Math.Abs(grid.cameraSequenceLevelBegin[^1]);
            points = points.Where(point => point.predefinedId == last);
        }
        return [.. points.Select(point => FromBoard(grid, point.cellRangeBelongToThisPoint))];
    }

    public void ConvertGraphToGrid(GridModel grid, SimpleGraph graph)
    {
        foreach (var node in graph.All())
        {
            // A node exists only where CreateNode found a cell with a piece, so both are there as
            // long as this is the grid the graph was made from.
            var element = CellOf(grid, node.key.row, node.key.col)!.element!;
            if (element.isBomb) continue;
            // Has to come before the colour is written, since it asks whether the jelly still has
            // none.
            if (element is { isJelly: true, color: ElementColor.None } && node is { isMarked: true, colorGroupId: < 0 }) element.type = ElementType.MarkedJelly;
            element.color = node.color;
        }
    }

    private static Node? CreateNode(GridModel grid, int row, int col, int[] weights)
    {
        // A piece takes part if it can be swapped or cleared by a match; one that can do neither
        // gets no node.
        if (CellOf(grid, row, col) is not { available: true, element: { } element } cell || !cell.swapable && !element.isElimByMatch) return null;
        // -1 stands for no group, which is why the colouring of groups asks for ids from 0 up.
        var group = element is { isJelly: true, subType: SubTypeOfGroups } ? element.colorGroupId : -1;
        var node = new Node(row, col, weights, element.color, !element.isJelly, cell.swapable, element.isElimByMatch, group) { isCovered = !cell.isElimByMatch };
        for (var side = 0; side < Node.Sides; side++) node.hasBorder[side] = grid.GetBorder(cell.row, cell.col, Sides[side]) is not null;
        return node;
    }

    /// <summary>The graph counts from the first row and column of its board.</summary>
    private static CellModel? CellOf(GridModel grid, int row, int col) => grid.GetCellAt(grid.range.minRow + row, grid.range.minCol + col);

    /// <summary>
    /// On a board that starts at row 2, an area from row 5 starts at row 3 of the graph; its size
    /// stays the same.
    /// </summary>
    private static GridRange FromBoard(GridModel grid, GridRange area) =>
        new(area.minRow - grid.range.minRow, area.minCol - grid.range.minCol, area.rowSpan, area.colSpan);
}
