namespace Velvet.GridCore;

/// <summary>
/// The streams that pieces fall along. Each begins at its head, often a generator, and leads from cell to cell in the direction of each, through
/// shafts and portals, to its tail. A cell belongs to one stream only.
/// </summary>
public sealed partial class GridModel
{
    /// <summary>Finds the streams of a part of the board anew. Those that lead into it or out of it end at its edge.</summary>
    public void ResetStreams(GridRange range)
    {
        foreach (var cell in CellsIn(range)) Unlink(cell, range);
        UpdateStreaming(range);
        InitPosWeights();
    }

    /// <summary>The fairy stands elsewhere: pieces find their ways round her anew.</summary>
    public void OnFairyMoveDone() => ResetStreams(range);

    public void UpdateStreaming(GridRange range)
    {
        heads.RemoveAll(cell => range.Contains(cell.row, cell.col));
        tails.RemoveAll(cell => range.Contains(cell.row, cell.col));
        foreach (var generator in generators)
        {
            var flows = generator.direction != Vector2.Zero;
            if (!flows) generator.generatorEnable = false;
            if (!flows || !range.Contains(generator.row, generator.col)) continue;
            generator.generatorEnable = true;
            if (generator.root is null) CreateStreamingFromHead(generator, range);
        }
        InitStreamingsForUnlinkedCells(range);
    }

    /// <summary>Counts the steps from the tails upwards, and tells the pieces where they are.</summary>
    public void InitPosWeights()
    {
        foreach (var tail in tails)
        {
            var weight = 0;
            for (var cell = tail; cell is not null; cell = cell.prev)
            {
                cell.posWeight = weight++;
                if (cell.element is { isMovable: true } piece) piece.InitMinPosWeights(cell);
            }
        }
    }

    private void Unlink(CellModel cell, GridRange range)
    {
        if (cell.prev is { } feeder && !range.Contains(feeder.row, feeder.col))
        {
            feeder.next = null;
            AddTail(feeder);
        }
        if (cell.next is { } fed && !range.Contains(fed.row, fed.col)) BeginStreamAt(fed);
        cell.root = null;
        cell.prev = null;
        cell.next = null;
    }

    /// <summary>The part of a stream from a cell on becomes a stream of its own.</summary>
    private void BeginStreamAt(CellModel head)
    {
        head.prev = null;
        AddHead(head);
        for (var cell = head; cell is not null && cell.root != head; cell = cell.next) cell.root = head;
    }

    /// <summary>Cells that no generator feeds begin streams of their own: first those that know their direction, then the others.</summary>
    private void InitStreamingsForUnlinkedCells(GridRange range)
    {
        var undecided = new List<CellModel>();
        for (var col = range.minCol; col <= range.maxCol; col++)
        {
            for (var row = range.maxRow; row >= range.minRow; row--)
            {
                if (GetCellAt(row, col) is not { } cell || !IsUnlinked(cell)) continue;
                if (cell.direction == Vector2.Zero) undecided.Add(cell);
                else CreateStreamingFromHead(cell, range);
            }
        }
        foreach (var cell in undecided)
        {
            if (!IsUnlinked(cell)) continue;
            cell.direction = cell.isFill ? Vector2.Up : -Vector2.Up;
            CreateStreamingFromHead(cell, range);
        }
    }

    private static bool IsUnlinked(CellModel cell) => cell is { enable: true, isShaft: false, prev: null, next: null };

    private void CreateStreamingFromHead(CellModel head, GridRange range)
    {
        AddHead(head);
        head.root = head;
        var last = head;
        // Portals can lead a stream back into itself: it ends there.
        while (FindNextInStream(last, range) is { } next && next.root != head)
        {
            if (next.prev is not null && !HandleStreamConflict(last, next)) return;
            if (next.direction == Vector2.Zero) next.direction = last.direction;
            next.prev = last;
            last.next = next;
            if (next.root is not null) heads.Remove(next);
            next.root = head;
            last = next;
        }
        AddTail(last);
    }

    /// <summary>The cell into which pieces go on from this one; none where pieces fall against them, or come in from a generator on another way.</summary>
    private CellModel? FindNextInStream(CellModel cell, GridRange range)
    {
        var (row, col) = (cell.row + (int)cell.direction.Y, cell.col + (int)cell.direction.X);
        var next = cell.isInTeleporter ? GetPortalByCell(cell)?.teleOut : range.Contains(row, col) ? GetCellAt(row, col) : null;
        if (next is { isShaft: true }) next = LandBehindShafts(next, cell.direction);
        if (next is null || next.isFill != cell.isFill) return null;
        if (!cell.isInTeleporter && Vector2.Dot(cell.direction, next.direction) == -1) return null;
        return next.HasGenerator && next.direction != cell.direction ? null : next;
    }

    private CellModel? LandBehindShafts(CellModel shaft, Vector2 direction)
    {
        var land = GetCellThroughShafts(shaft, direction);
        if (land is not null && land.rawDirection != Vector2.Zero && land.rawDirection != direction) land.inDirection = direction;
        return land;
    }

    /// <summary>Two streams reach one cell: the one that comes straight keeps it, and of two from the sides neither does.</summary>
    /// <returns>Whether the stream of the cell goes on.</returns>
    private bool HandleStreamConflict(CellModel cell, CellModel next)
    {
        var feeder = next.prev!;
        if (feeder == cell) return true;
        if (feeder.direction != next.direction)
        {
            feeder.next = null;
            AddTail(feeder);
            if (next.direction == cell.direction) return true;
            BeginStreamAt(next);
        }
        AddTail(cell);
        return false;
    }

    private void AddHead(CellModel cell)
    {
        if (!heads.Contains(cell)) heads.Add(cell);
    }

    private void AddTail(CellModel cell)
    {
        if (!tails.Contains(cell)) tails.Add(cell);
    }

    private IEnumerable<CellModel> CellsIn(GridRange range)
    {
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (GetCellAt(row, col) is { } cell) yield return cell;
            }
        }
    }
}
