/*
 * Makes a backing panel and a grid of floor sprites, both centred on the same point, and returns
 * them under one object that the caller places in its stage.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The dark board of the house, on which its pieces and lights are drawn to be seen.</summary>
internal static class HouseFloor
{
    public static SceneObject New(int columns, int rows, float cell, float middle)
    {
        // The panel is 0.6 larger than the grid each way, which leaves a rim of 0.3 on every side.
        var board = Stage.NewPanel("kit/board", new(columns * cell + 0.6f, rows * cell + 0.6f), order: 0);
        board.Transform.LocalPosition = new(0, middle, 3);
        var cells = new SceneObject("Cells", new Transform { LocalPosition = new(0, middle, 2), LocalScale = new(cell, cell, 1) });
        var floor = Resources.Picture("grid/floor-a");
        // Counts along the rows, from the lowest y up. With 7 by 7 cells, index 0 lies at (-3, -3)
        // and index 8 at (-2, -2); the scale of the parent turns these steps into cell sizes.
        for (var i = 0; i < columns * rows; i++)
            cells.Add(new SceneObject("Cell", new Transform { LocalPosition = new(i % columns - (columns - 1) / 2f, i / columns - (rows - 1) / 2f) })
            {
                new SpriteRenderer { Sprite = floor, Height = 1 },
            });
        return new("House floor") { board, cells };
    }
}
