namespace Velvet.GridCore;

/// <summary>The cells that a carriage passes, and how it faces on each.</summary>
internal sealed class TrainPath
{
    private readonly (Vector2 Place, Vector2 In, Vector2 Out)[] nodes;

    public TrainPath(IReadOnlyList<CellModel> cells, ToyTrainModel train) => nodes = [.. cells.Select(cell => NodeOf(cell, train))];

    /// <summary>How many cells it leads on.</summary>
    public int Length => nodes.Length - 1;

    public Vector2 PlaceAt(float length)
    {
        var node = nodes[IndexAt(length)];
        return node.Place + node.Out * (length - IndexAt(length));
    }

    /// <summary>Which way a carriage faces, and what it turns from and to: over the middle of a cell it cuts corners.</summary>
    public (Vector2 Facing, Vector2 From, Vector2 To) TurnAt(float length)
    {
        var index = IndexAt(length);
        var (here, after) = (MiddleOf(index), nodes[index].Out);
        if (length - index < 0.5f || index == Length) return (here, here, after);
        var next = MiddleOf(index + 1);
        return (next, after, next);
    }

    private Vector2 MiddleOf(int index) => nodes[index].In == nodes[index].Out ? nodes[index].In : nodes[index].In + nodes[index].Out;

    private static (Vector2, Vector2, Vector2) NodeOf(CellModel cell, ToyTrainModel train)
    {
        var before = train.PreTrack(cell) is { } previous ? Step(previous, cell) : Vector2.Zero;
        var after = train.NextTrack(cell) is { } next ? Step(cell, next) : before;
        return (new(cell.col, cell.row), before == Vector2.Zero ? after : before, after);
    }

    private static Vector2 Step(CellModel from, CellModel to) => new(to.col - from.col, to.row - from.row);

    private int IndexAt(float length) => Math.Clamp((int)length, 0, Length);
}
