using Velvet.GridCore;

namespace Velvet.Extras;

/// <summary>Outlines cells of the board. A tile lies over each meeting point of four cells, as with <see cref="GridBorder"/>.</summary>
public sealed class SteadyElementBorder : Component
{
    /// <summary>Codes of straight upright lines, and the tiles that take turns with theirs.</summary>
    private static readonly Dictionary<int, int> Turns = new() { [5] = 16, [10] = 17 };

    private readonly List<SteadyElementBorderNode> nodes = [];

    /// <summary>All tiles in one picture.</summary>
    public Sprite borderTexture { get; init; } = null!;
    public Material borderMaterial { get; set; } = Material.Sprite;

    /// <summary>Outlines the cells that a filter names, in the place of those before.</summary>
    public void Draw(Func<int, int, bool> filter)
    {
        foreach (var old in nodes) World.Destroy(old.Owner);
        nodes.Clear();
        if (LevelController.current?.level is not { currGrid: { } grid }) return;
        var view = new GridViewport(new GridSize(grid.range.maxRow + 1, grid.range.maxCol + 1));
        var mapData = new int[view.end.row - view.start.row + 1, view.end.col - view.start.col + 1];
        for (var row = view.start.row; row <= view.end.row; row++)
        {
            for (var col = view.start.col; col <= view.end.col; col++)
            {
                var code = CodeOf(row, col);
                var below = row > view.start.row ? mapData[row - view.start.row - 1, col - view.start.col] : 0;
                if (below == code && Turns.TryGetValue(code, out var other)) code = other;
                mapData[row - view.start.row, col - view.start.col] = code;
                if (code != 0) Place(code, row, col);
            }
        }

        int CodeOf(int row, int col) => Bit(row, col - 1, 1) + Bit(row, col, 2) + Bit(row - 1, col - 1, 4) + Bit(row - 1, col, 8);
        int Bit(int row, int col, int bit) => grid.GetCellAt(row, col) != null && filter(row, col) ? bit : 0;
    }

    protected override void OnCreate() => borderMaterial = borderMaterial.Copy(borderMaterial.Name);

    private void Place(int code, int row, int col)
    {
        var node = SteadyElementBorderNode.GetNode(code, borderTexture, borderMaterial);
        nodes.Add(node);
        node.Owner.Name = $"B{row}_{col}:{code}";
        node.Owner.Transform.HangIn(Transform, new(col - 0.5f, row - 0.5f, 0));
    }
}
