using System;
using JxCore;
using VelvetEngine;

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
        Owner.Get<BoxCollider>()!.Size = new(columns, rows);
        World.Destroy(cells);
        Owner.Add(cells = new SceneObject("Cells"));
        AddPicture("kit/pixel", Vector3.Zero, new(columns + 0.3f, rows + 0.3f)).Color = Color.Hex("5B2A86B0");
        for (var x = 0; x < columns; x++)
            for (var y = 0; y < rows; y++) AddPicture((x + y) % 2 == 0 ? "kit/cell-a" : "kit/cell-b", PlaceOf(x, y), Vector2.One);
        mark = AddPicture("effects/star", Vector3.Zero, Vector2.One).Owner;
        mark.Active = false;
    }

    protected override void OnCreate() =>
        Owner.Get<TouchSimulator>()!.RegisterEventHandler(at => Tell("touched", at), at => Tell("moved over", at), at => Tell("let go", at, false), at => Tell("held", at));

    private void Tell(string what, Vector2 at, bool isTouched = true)
    {
        var (x, y) = (CellAt(at.X, columns), CellAt(at.Y, rows));
        Told.Text = $"{what}: column {x}, row {y}";
        if (mark == null) return;
        mark.Active = isTouched;
        mark.Transform.LocalPosition = PlaceOf(x, y);
    }

    private Vector3 PlaceOf(int x, int y) => new(x - (columns - 1) / 2f, y - (rows - 1) / 2f);

    private SpriteRenderer AddPicture(string path, Vector3 place, Vector2 size)
    {
        var renderer = new SpriteRenderer { Sprite = Resources.Picture(path), SortingOrder = cells!.Transform.ChildCount == 0 ? -1 : 0 };
        var item = new SceneObject(path) { renderer };
        cells.Add(item);
        item.Transform.LocalPosition = place;
        item.Transform.LocalScale = new(size.X / renderer.Sprite.Size.X, size.Y / renderer.Sprite.Size.Y, 1);
        return renderer;
    }

    private static int CellAt(float place, int count) => Math.Clamp((int)(place + count / 2f), 0, count - 1);
}
