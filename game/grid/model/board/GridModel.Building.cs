/*
 * Builds the board from conf: walls first, then cells, then the train, belts, chains, collections
 * and nozzles, and at the end the streams and water. InitCells works in passes: it creates the
 * cells and registers their generators, exits and portal ends, spreads large pieces and curtains
 * over the cells they cover, and only then registers the pieces. A large piece or curtain whose
 * area lacks a cell is logged and dropped, and building goes on.
 */
namespace Velvet.GridCore;

/// <summary>How a board comes from its record. What does not fit on it is left out, and named in the log.</summary>
public sealed partial class GridModel
{
    private void Init()
    {
        activeRange = cameraInfo.GetFirstSegment().cellRangeBelongToThisPoint;
        foreach (var (key1, key2, border) in conf.borders) SetBorder(key1, key2, new BorderModel(key1, key2, border));
        InitCells();
        trainModel = new ToyTrainModel(this);
        cameraInfo.InitWaterInfo(this);
        InitConveyorBelts();
        InitChains();
        foreach (var hidden in conf.collections) collections.Add(CollectionModel.Create(hidden, this));
        foreach (var nozzle in conf.outBubbleNozzles) outBubbleNozzles.Add(new OutBubbleNozzleModel(nozzle));
        ResetStreams(range);
        UpdateWater();
    }

    private void InitCells()
    {
        // Large pieces and curtains wait in these lists until all cells exist, because IsComplete
        // would take a cell that is not created yet for a hole.
        var (big, curtains) = (new List<CellModel>(), new List<CellModel>());
        // Each row is maxCol + 1 wide, so that a cell is found by its own column: with columns 2
        // to 8 it has nine places, and 0 and 1 stay null.
        for (var row = 0; row < cells.Length; row++) cells[row] = new CellModel?[range.maxCol + 1];
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (this.conf.GetCell(row, col) is not { enable: true } conf) continue;
                var cell = new CellModel(row, col, conf);
                cells[row][col] = cell;
                Register(cell);
                if (cell.element is { isRanged: true }) big.Add(cell);
                if (cell.Curtain != null) curtains.Add(cell);
            }
        }
        foreach (var anchor in big) SpreadElement(anchor);
        foreach (var anchor in curtains) SpreadCurtain(anchor);
        // Has to follow the spreading, so that a piece that was left out is not registered.
        foreach (var cell in CellsIn(range)) Register(cell.element, cell);
        StartTelephones();
    }

    private void Register(CellModel cell)
    {
        if (cell.HasGenerator) generators.Add(cell);
        if (cell.isExit) exits.Add(cell);
        if (cell.isTeleporter) SetEnd(GetPortalByTeleId(cell.teleporterId), cell, cell.isInTeleporter);
        if (cell.conveyor is { isTeleIn: true } entrance) SetEnd(GetConveyPortalByTeleId(entrance.teleInId), cell, isEntrance: true);
        if (cell.conveyor is { isTeleOut: true } exit) SetEnd(GetConveyPortalByTeleId(exit.teleOutId), cell, isEntrance: false);
    }

    private static void SetEnd(Portal portal, CellModel cell, bool isEntrance)
    {
        // When two cells claim the same end of one portal, the later one in row order stays.
        if (isEntrance) portal.teleIn = cell;
        else portal.teleOut = cell;
    }

    /// <summary>Remembers the pieces that the rules ask the board for.</summary>
    private void Register(ElementModel? piece, CellModel cell)
    {
        if (piece is null)
        {
            cell.hasSoundFlag = true;
            return;
        }
        // A large piece is met once in each cell it covers; going on only at its anchor queues it
        // a single time.
        if (cell.HasBigElementCellAndNotAnchor()) return;
        Enqueue(piece);
        switch (piece.type)
        {
            case ElementType.CottonCandy or ElementType.CottonCandyCreator: cornerModel ??= new(new FoamCornerItemChecker(this)); break;
            case ElementType.Climber: climbers.Add(cell); break;
            case ElementType.Fairy: ship = piece; break;
        }
    }

    /// <summary>A piece of several cells is held by each of them. One that reaches beyond the board is left out.</summary>
    private void SpreadElement(CellModel anchor)
    {
        if (anchor.element is not { } piece) return;
        if (!IsComplete(piece.range))
        {
            JxDebug.LogError($"[GridModel InitCells] left out, as it reaches beyond the board: {piece}");
            anchor.element = null;
            anchor.ResetCellReceiveModeOnStable();
            return;
        }
        foreach (var cell in CellsIn(piece.range))
        {
            if (cell.element is { } other && other != piece)
                JxDebug.LogError($"[GridModel InitCells] largeElement = {piece}, replaceElement = {other}");
            cell.AddElement(piece);
        }
    }

    private void SpreadCurtain(CellModel anchor)
    {
        // A curtain spread earlier may have covered this anchor by now; its position is then
        // another cell, and it is not spread again from here.
        if (anchor.Curtain is not { } curtain || curtain.position != anchor.pos) return;
        if (!IsComplete(curtain.range))
        {
            JxDebug.LogError($"[GridModel InitCells] curtain left out, as it reaches beyond the board: {anchor.pos}");
            anchor.Curtain = null;
            return;
        }
        foreach (var cell in CellsIn(curtain.range))
        {
            if (cell.Curtain != null && cell.Curtain != curtain) JxDebug.LogError($"[GridModel InitCells] curtain overlap:{cell.pos}");
            cell.Curtain = curtain;
        }
    }

    private bool IsComplete(GridRange area)
    {
        // Cells that are not enabled were never created, so a hole inside the area fails it too:
        // rows 2 to 3 and columns 4 to 5 need all four cells.
        for (var row = area.minRow; row <= area.maxRow; row++)
        {
            for (var col = area.minCol; col <= area.maxCol; col++)
            {
                if (GetCellAt(row, col) is null) return false;
            }
        }
        return true;
    }
}
