/*
 * Builds the editor's board, turns the mouse into calls on the manager, and draws what the manager
 * holds. Build stacks the children from back to front: frame, field, layers, marks, start plate;
 * OnCreate fills frame and layers cell by cell and lays joints between neighbours. OnFrame finds
 * the cell under the pointer and reports it, and Show reads the outcome back after the frame.
 * EditorPart calls Show when Version or the hovered cell has changed, so a change that moves
 * neither is not drawn.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>The board of the editor: it hears the mouse, and shows its cells layer by layer.</summary>
internal sealed class EditorBoard : EditorPart
{
    /// <summary>Pixels of a cell, and where the first one stands.</summary>
    public const float Cell = 92;
    /// <summary>
    /// Counted from the upper left, y downwards. Build, CellAt and FaultBubble all reckon from it,
    /// so board, hit test and bubble move together.
    /// </summary>
    public static readonly Vector2 Corner = new(497, 150);

    private const float Size = Cell * MatchDefine.MaxX;

    /// <summary>How far the rings of the frame reach beyond the cells. The first one is its lip and lies lower.</summary>
    private static readonly (float Reach, float Drop, Color Color)[] Frame =
        [(17, 11, DarkPlum), (17, 0, Color.Hex("8A5CB8")), (12, 0, Color.White), (7, 0, Plum)];

    /// <summary>
    /// Has a hitbox and no picture. CellAt accepts a point when this is the topmost thing hit, so
    /// what lies above it and should let the mouse through must not take touches.
    /// </summary>
    private readonly SceneObject field = new("Field", From(0, 0, Size, Size)) { new Hitbox() };
    /// <summary>
    /// One parent for each ring, not for each cell: outer rings reach 17 pixels into the
    /// neighbouring cells and must stay below the inner rings there.
    /// </summary>
    private readonly SceneObject[] frame = [.. Frame.Select(static ring => new SceneObject("Frame", new RectTransform().Fill()))];
    /// <summary>
    /// Show indexes this by (int)layer, so the values of EditorLayer must run from 0 without gaps;
    /// their order is also the stacking order.
    /// </summary>
    private readonly SceneObject[] layers = [.. Enum.GetValues<EditorLayer>().Select(static layer => new SceneObject($"{layer}", new RectTransform().Fill()))];
    private readonly SceneObject marks = new("Marks", new RectTransform().Fill());
    private readonly Plate start = NewPlate("Start", Cream, From(0, 0, 84, 36), 1.6f);
    private readonly List<CellPictures> cells = [];
    private readonly List<Image> usedMarks = [];
    private readonly List<(SceneObject Joint, EBoard One, EBoard Other)> joints = [];

    public static SceneObject Build()
    {
        var board = new EditorBoard();
        var place = new SceneObject("Board", From(Corner.X, Corner.Y, Size, Size)) { board };
        foreach (var part in board.frame) place.Add(part);
        place.Add(board.field);
        foreach (var part in board.layers) place.Add(part);
        place.Add(board.marks);
        board.start.Add(NewText("Word", "workshop.editor.belt.start", 18, new RectTransform().Fill(), Palette.Plum));
        place.Add(board.start);
        return place;
    }

    /// <summary>The place of a cell, or of a block of cells, counted from the corner of the board.</summary>
    public static RectTransform PlaceOf(EBoard cell, float reach = 0, float drop = 0) =>
        From(cell.X * Cell - reach, cell.Y * Cell - reach + drop, Cell + 2 * reach, Cell + 2 * reach);

    protected override bool FollowsPointer => true;

    protected override void OnCreate()
    {
        foreach (var cell in Manager.m_ListEBoard)
        {
            // Select is lazy: the plates are made and hung into the frame when the list is spread
            // into CellPictures below. Running through it twice would add them twice.
            var rings = Frame.Select((ring, i) =>
            {
                var plate = NewPlate("Ring", ring.Color, PlaceOf(cell, reach: ring.Reach, drop: ring.Drop));
                frame[i].Add(plate);
                return plate;
            });
            cells.Add(new(cell, [.. rings], layers));
            // Each pair is joined once, from its left or upper cell. In the last column INDEX + 1
            // would be the first cell of the next row.
            if (cell.X < MatchDefine.MaxX - 1) Join(cell, Manager.GetEBoard(cell.INDEX + 1)!);
            if (cell.Y < MatchDefine.MaxY - 1) Join(cell, Manager.GetEBoard(cell.INDEX + MatchDefine.MaxX)!);
        }
    }

    /// <summary>Between two cells the frame runs straight on.</summary>
    private void Join(EBoard one, EBoard other)
    {
        var (columns, rows) = (other.X - one.X, other.Y - one.Y);
        foreach (var (i, (reach, drop, color)) in Frame.Index())
        {
            // Reaches from the middle of one cell to the middle of the other. From (0, 0) to (1,
            // 0) with reach 17 and no drop: x 46, y -17, width 92, height 126.
            var place = From(
                (one.X + columns / 2f) * Cell - rows * reach,
                (one.Y + rows / 2f) * Cell - columns * reach + drop,
                Cell + 2 * rows * reach,
                Cell + 2 * columns * reach);
            var joint = new SceneObject("Joint", place) { new Image { Color = color, TakesTouches = false } };
            frame[i].Add(joint);
            joints.Add((joint, one, other));
        }
    }

    protected override void OnFrame()
    {
        var cell = CellAt(Pointer.Position);
        // The frame of a press on a cell sends no Enter. While a button stays held, later frames
        // send Enter each time, even within one cell, and with null beside the board.
        if (Pointer.WentDown && cell is not null) Manager.EventPointerDown(cell, isLeft: true);
        else if (Pointer.SecondaryWentDown && cell is not null) Manager.EventPointerDown(cell, isLeft: false);
        else if (cell != Manager.Hovered || Pointer.IsDown || Pointer.SecondaryIsDown) Manager.EventPointerEnter(cell);
        if (Pointer.Wheel.Y != 0 && cell is not null) Manager.Turn(cell, Pointer.Wheel.Y);
        // Runs in each frame without a held button, not just on release, and comes last so that a
        // newly entered cell is reported first.
        if (!Pointer.IsDown && !Pointer.SecondaryIsDown) Manager.EventPointerUp();
    }

    protected override void Show()
    {
        foreach (var cell in cells) cell.ShowChanges();
        foreach (var layer in Enum.GetValues<EditorLayer>())
            layers[(int)layer].Active = !Manager.IsHidden(layer);
        // With ground on one side alone, the joint would stick out half a cell over the empty one.
        foreach (var (joint, one, other) in joints) joint.Active = one.HasGround && other.HasGround;
        ShowMarks();
        ShowStart();
    }

    /// <summary>On the left of the belt's first cell; at the left edge of the board on its right.</summary>
    private void ShowStart()
    {
        start.Item.Active = Manager.PaintsBelt && Manager.BeltStart is not null;
        // Centres the plate of 84 by 36 in the neighbouring cell, with 4 left over at the sides
        // and 28 above and below. A first cell at (3, 2) gives (188, -212).
        if (Manager.BeltStart is { } first) start.Rect.AnchoredPosition = new((first.X + (first.X == 0 ? 1 : -1)) * Cell + 4, -first.Y * Cell - 28);
    }

    /// <summary>None beside the board, and where something lies over it.</summary>
    private EBoard? CellAt(Vector2 point)
    {
        if (EventSystem.GraphicsAt(point) is not [var top, ..] || top.Owner != field) return null;
        var corner = new Vector2(Corner.X, Screen.Height - Corner.Y);
        // The pointer's y grows upwards, the board's rows downwards. A point 200 right of the
        // corner and 100 below it gives x 2, y 1. The cast cuts towards zero, so -0.5 would count
        // as 0, but the field test above has already turned such points away.
        var (x, y) = ((int)((point.X - corner.X) / Cell), (int)((corner.Y - point.Y) / Cell));
        return x is >= 0 and < MatchDefine.MaxX && y is >= 0 and < MatchDefine.MaxY ? Manager.GetEBoard(x + y * MatchDefine.MaxX) : null;
    }

    /// <summary>Frames for the cell under the pointer, for those that follow it, and for faults.</summary>
    private void ShowMarks()
    {
        foreach (var mark in usedMarks) mark.Owner.Active = false;
        var used = 0;
        // Takes the next mark from the pool, which grows when it runs out and keeps its images
        // between calls. Marks are used in the order they were added, so later calls lie over
        // earlier ones.
        void Mark(EBoard cell, [Names<Sprite>] string picture, Color color)
        {
            if (used == usedMarks.Count)
            {
                usedMarks.Add(new() { TakesTouches = false });
                marks.Add(new SceneObject("Mark", new RectTransform()) { usedMarks[^1] });
            }
            var mark = usedMarks[used++];
            (mark.Sprite, mark.Color, mark.Owner.Active) = (Resources.Picture(picture), color, true);
            var place = (RectTransform)mark.Owner.Transform;
            (place.Anchor, place.Pivot) = (new(0, 1), new(0, 1));
            (place.SizeDelta, place.AnchoredPosition) = (new(Cell, Cell), new(cell.X * Cell, -cell.Y * Cell));
        }

        // OfType drops the faults that name no cell, and Distinct gives a cell with several faults
        // one outline.
        foreach (var cell in Manager.Faults.Select(static fault => fault.Cell).OfType<int>().Distinct())
            Mark(Manager.GetEBoard(cell)!, "workshop/outline", Red);
        if (Manager.Sought is { } sought)
        {
            Mark(sought, "workshop/plate", Red.WithA(0.4f));
            Mark(sought, "workshop/mark-target", Color.White);
        }
        if (Manager.Refused is { } refused) Mark(refused, "workshop/outline", Red);
        if (Manager.Cut is var (from, to, missing))
        {
            Mark(from, "workshop/outline", Red);
            Mark(to, "workshop/outline", Red);
            Mark(missing, "workshop/dashes", Green);
            Mark(missing, "workshop/mark-plus", Green);
        }
        if (Manager.Tool == EditorTool.Area) foreach (var cell in Manager.List_EBoard) Mark(cell, "workshop/dashes", Pink);
        if (Manager.Hovered is not { } hovered) return;
        Mark(hovered, "workshop/outline", Color.White);
        foreach (var cell in Manager.MirroredOf(hovered)) Mark(cell, "workshop/dashes", Color.White);
    }
}
