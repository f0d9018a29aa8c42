/*
 * Frames the grid of the current level with tiles from a shared pool, on the first frame and
 * whenever Draw is called. Draw returns its old tiles, then asks GridBorder for a code at each
 * corner point and places a tile where some but not all of the four cells are there.
 */
using Velvet.GridCore;

namespace Velvet.Extras;

/// <summary>The frame of the whole board, drawn once: unlike <see cref="GridBorder"/> it follows no camera.</summary>
public sealed class GridBorderFixed : Component
{
    /// <summary>All four cells around a corner are there: nothing to frame.</summary>
    private const int Inside = GridBorderNode.Codes - 1;

    private readonly Stack<GridBorderNodeFixed> activeNodes = [];

    public void Draw()
    {
        while (activeNodes.TryPop(out var old)) GridBorderNodeFixed.PutNode(old);
        // The old tiles are back in the pool by now, so without a level no frame is left.
        if (LevelController.current?.level is not { currGrid: { } grid }) return;
        // The highest indices are inclusive: a maxRow of 8 makes 9 rows.
        var size = new GridSize(grid.range.maxRow + 1, grid.range.maxCol + 1);
        var view = new GridViewport(grid, size, 0, 0, size.rowSpan, size.colSpan);
        for (var row = view.start.row; row <= view.end.row; row++)
            for (var col = view.start.col; col <= view.end.col; col++)
                if (GridBorder.CodeOf(view, row, col) is > 0 and < Inside and var code) Place(code, row, col);
    }

    protected override void OnFirstFrame() => Draw();

    protected override void OnDestroyed() => GridBorderNodeFixed.ClearPool();

    private void Place(int code, int row, int col)
    {
        var node = GridBorderNodeFixed.GetNode(code);
        activeNodes.Push(node);
        node.Owner.Name = $"B{row}_{col}:{code}";
        // Half a cell back puts the tile on the corner between cells: row 3, column 4 lands at x
        // 3.5, y 2.5.
        node.Owner.Transform.HangIn(Transform, new(col - 0.5f, row - 0.5f, 0));
        // A tile from the pool was switched off when it was put back.
        node.Owner.Active = true;
    }
}
