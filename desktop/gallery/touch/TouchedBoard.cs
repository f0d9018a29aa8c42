/*
 * Draws a checkered board and marks the cell that a touch falls into. Lay has to run before the
 * first touch, since it sets the columns and rows that Tell reckons with. OnCreate registers with
 * the touch simulator on the same object, and every kind of touch ends in Tell, which writes the
 * line and moves the mark.
 */
using JxCore;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>A board with a mark in the cell under the finger, and a line that tells what it has heard.</summary>
internal sealed class TouchedBoard : Component
{
    private int columns;
    private int rows;
    private SceneObject? cells;
    private SceneObject? mark;

    public required Label Told { get; init; }

    public void Lay(int columns, int rows)
    {
        (this.columns, this.rows) = (columns, rows);
        // The collider covers just the cells; the board picture reaches a quarter of a unit
        // further on each side.
        Owner.Get<BoxCollider>()!.Size = new(columns, rows);
        World.Destroy(cells);
        // The new holder is in place before any picture is added, because AddPicture puts its
        // items into it. The mark lives there too and is made anew with each board.
        Owner.Add(cells = new SceneObject("Cells"));
        cells.Add(Stage.NewPanel("kit/board", new(columns + 0.5f, rows + 0.5f), pixelsPerUnit: 1));
        for (var x = 0; x < columns; x++)
            for (var y = 0; y < rows; y++) AddPicture((x + y) % 2 == 0 ? "kit/cell-a" : "kit/cell-b", PlaceOf(x, y), Vector2.One);
        mark = AddPicture("effects/star", Vector3.Zero, Vector2.One);
        mark.Active = false;
    }

    protected override void OnCreate() =>
        Owner.Get<TouchSimulator>()!.RegisterEventHandler(
            at => Tell("touched", at), at => Tell("moved over", at), at => Tell("let go", at, false), at => Tell("held", at));

    private void Tell(string what, Vector2 at, bool isTouched = true)
    {
        var (x, y) = (CellAt(at.X, columns), CellAt(at.Y, rows));
        Told.Text = $"{what}: column {x}, row {y}";
        if (mark == null) return;
        mark.Active = isTouched;
        mark.Transform.LocalPosition = PlaceOf(x, y);
    }

    /// <summary>
    /// Puts the middle of the board at zero: with 9 columns, column 0 lies at -4 and column 8 at 4.
    /// </summary>
    private Vector3 PlaceOf(int x, int y) => new(x - (columns - 1) / 2f, y - (rows - 1) / 2f);

    private SceneObject AddPicture(string path, Vector3 place, Vector2 size)
    {
        var renderer = new SpriteRenderer { Sprite = Resources.Picture(path), SortingOrder = 1 };
        var item = new SceneObject(path) { renderer };
        cells!.Add(item);
        item.Transform.LocalPosition = place;
        // Divides by the picture's own size, so that a picture 2 units wide is scaled by 0.5 to
        // fill one cell.
        item.Transform.LocalScale = new(size.X / renderer.Sprite.Size.X, size.Y / renderer.Sprite.Size.Y, 1);
        return item;
    }

    /// <summary>
    /// Turns a place back into a cell. With 9 columns, -4.2 + 4.5 gives 0.3 and so cell 0, while
    /// the far edge, 4.5, gives 9 and is held at 8. The count must be at least 1.
    /// </summary>
    private static int CellAt(float place, int count) => Math.Clamp((int)(place + count / 2f), 0, count - 1);
}
