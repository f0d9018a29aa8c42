using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>What the pointer does on the board.</summary>
public sealed partial class EditorManager
{
    /// <summary>The cells of the press that goes on, each once, in their order.</summary>
    [Fresh] public List<EBoard> List_EBoard { get; } = [];

    /// <summary>The cell under the pointer.</summary>
    [Fresh] public EBoard? Hovered { get; private set; }

    private bool isDown, isLeftDown;

    /// <summary>Belts end where they were drawn, or lead back to their start.</summary>
    [Fresh] public bool ClosesBelts { get; private set; } = true;
    [Fresh] public bool TurnsBelts { get; private set; }

    public bool PaintsBelt => SelectComp is PanelComp { m_PanelType: PanelType.ConveyerBelt } && Tool == EditorTool.Brush;

    /// <summary>Let go here, the belt becomes a ring.</summary>
    public bool ClosesRingNow => isDown && PaintsBelt && ClosesBelts
        && List_EBoard is [var first, _, _, .., var last] && EBoard.IsArroundBoard(first.INDEX, last.INDEX);

    public void SetBelts(bool closes, bool turns)
    {
        (ClosesBelts, TurnsBelts) = (closes, turns);
        Version++;
    }

    public void EventPointerDown(EBoard cell, bool isLeft)
    {
        (isDown, isLeftDown, cut, refused, Sought, IsFaultLeft) = (true, isLeft, null, null, null, false);
        List_EBoard.Clear();
        EventPointerEnter(cell);
    }

    /// <summary>Dragging goes on with what the press began.</summary>
    public void EventPointerEnter(EBoard? cell)
    {
        Hovered = cell;
        if (!isDown || cell is null) return;
        if (Tool == EditorTool.Area && isLeftDown) StretchArea(cell);
        else if (List_EBoard.Count == 0 || Tool is EditorTool.Brush or EditorTool.Eraser || !isLeftDown) FollowTo(cell);
    }

    public void EventPointerUp()
    {
        if (!isDown) return;
        isDown = false;
        if (Tool == EditorTool.Area && isLeftDown) foreach (var cell in List_EBoard) Apply(cell);
        if (PaintsBelt && isLeftDown) LayBelt([.. List_EBoard]);
        List_EBoard.Clear();
        Commit();
    }

    /// <summary>The wheel over a belt's end turns it; with Control it counts a warp.</summary>
    public void Turn(EBoard cell, float wheel)
    {
        if (cell.Turn(wheel)) Commit();
    }

    /// <summary>The cells that the next press would change besides that under the pointer.</summary>
    public IEnumerable<EBoard> MirroredOf(EBoard cell)
    {
        var (x, y) = (MatchDefine.MaxX - 1 - cell.X, MatchDefine.MaxY - 1 - cell.Y);
        if (PaintsBelt) return [];
        EBoard At(int column, int row) => m_ListEBoard[column + row * MatchDefine.MaxX];
        EBoard[] cells = (MirrorsColumns, MirrorsRows) switch
        {
            (true, true) => [At(x, cell.Y), At(cell.X, y), At(x, y)],
            (true, _) => [At(x, cell.Y)],
            (_, true) => [At(cell.X, y)],
            _ => [],
        };
        return cells.Where(other => other != cell).Distinct();
    }

    /// <summary>A quick hand skips cells: those between are painted too, as far as they lie in a line.</summary>
    private void FollowTo(EBoard cell)
    {
        var last = List_EBoard.Count > 0 ? List_EBoard[^1] : cell;
        var (columns, rows) = EBoard.DistanceOf(last.INDEX, cell.INDEX);
        if (columns + rows > 1 && columns * rows == 0)
        {
            var step = Math.Sign(cell.X - last.X) + MatchDefine.MaxX * Math.Sign(cell.Y - last.Y);
            for (var between = last.INDEX + step; between != cell.INDEX; between += step) Touch(m_ListEBoard[between]);
        }
        Touch(cell);
    }

    private void Touch(EBoard cell)
    {
        if (List_EBoard.Contains(cell)) return;
        List_EBoard.Add(cell);
        if (isLeftDown && Tool == EditorTool.Pick) Pick(cell);
        else if (isLeftDown && Tool == EditorTool.Fill) foreach (var same in AreaOfSame(cell)) Apply(same);
        else Apply(cell);
        Sounds.PlayLimited("select");
        Version++;
    }

    private void StretchArea(EBoard cell)
    {
        var first = List_EBoard.Count > 0 ? List_EBoard[0] : cell;
        var (left, right) = (Math.Min(first.X, cell.X), Math.Max(first.X, cell.X));
        var (top, bottom) = (Math.Min(first.Y, cell.Y), Math.Max(first.Y, cell.Y));
        List_EBoard.Clear();
        List_EBoard.Add(first);
        List_EBoard.AddRange(m_ListEBoard.Where(other => other != first && other.X >= left && other.X <= right && other.Y >= top && other.Y <= bottom));
        Version++;
    }

    private void Apply(EBoard cell)
    {
        foreach (var one in MirroredOf(cell).Prepend(cell).ToArray())
        {
            if (isLeftDown && Tool != EditorTool.Eraser) one.OnLeftSingleDown(SelectComp);
            else one.OnRightSingleDown(SelectComp);
        }
    }

    /// <summary>Takes up what lies on top of a cell.</summary>
    private void Pick(EBoard cell)
    {
        var piece = cell.Item_Comp;
        Comp?[] things =
        [
            cell[PanelSort.Top], cell[PanelSort.Upper], piece == CompManager.AnyJelly ? null : piece,
            cell[PanelSort.Under], cell[PanelSort.Floor], cell[PanelSort.Bottom], piece, cell[PanelSort.Default],
        ];
        isDown = false;
        if (Array.Find(things, static thing => thing is not null) is not { } found) return;
        var entries = CompManager.RowOf(found).Entries;
        Choose(entries.Contains(found) ? found : entries[0]);
    }

    /// <summary>All cells that hold the same where the brush would paint, and hang together.</summary>
    private List<EBoard> AreaOfSame(EBoard start)
    {
        var wanted = Held(start);
        List<EBoard> found = [start];
        for (var i = 0; i < found.Count; i++)
        {
            var beside = m_ListEBoard.Where(other => EBoard.IsArroundBoard(found[i].INDEX, other.INDEX) && !found.Contains(other));
            found.AddRange(beside.Where(other => Held(other) == wanted).ToArray());
        }
        return found;
    }

    private (Comp? Ground, Comp? Thing) Held(EBoard cell) => (cell[PanelSort.Default], SelectComp switch
    {
        PanelComp panel => cell[panel.m_PanelSort],
        ItemComp => cell.Item_Comp,
        _ => null,
    });
}
