/*
 * Checks a finished tray and yields a sentence for each rule that it breaks, so an empty answer
 * means that these rules hold. FaultsOf asks about the goals first and then about each board,
 * whose faults begin with its number counted from 1. The checks are lazy: none runs until the
 * faults are read, and reading them twice does the work twice. Reading through the first board
 * also deals trial boards in TrayMoves, which sets the random seed and MapData.main.
 */
using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>What every level of the chip board has to keep to.</summary>
public static class TrayRules
{
    private const int LeastColours = 3;

    /// <summary>First boards that must all have a move.</summary>
    private const int Trials = 20;

    /// <summary>Goals that only what lies on the board can fill.</summary>
    private static readonly CollectBlockType[] Counted =
    [
        CollectBlockType.RockCandy, CollectBlockType.RescueGingerMan, CollectBlockType.Jelly, CollectBlockType.Crunky, CollectBlockType.Crow, CollectBlockType.MagicalCrow,
        CollectBlockType.RescueFriend, CollectBlockType.DiggingCandy, CollectBlockType.DiggingTreasure_G1, CollectBlockType.DiggingTreasure_G2,
        CollectBlockType.DiggingTreasure_G3, CollectBlockType.CarbonatedDrink, CollectBlockType.NumberChocolate,
    ];

    /// <summary>Goals that a level can name and that no piece counts for.</summary>
    private static readonly CollectBlockType[] Uncounted = [CollectBlockType.PastryBag, CollectBlockType.Chameleon, CollectBlockType.MakeCandyChip];

    public static IEnumerable<string> FaultsOf(Tray tray) =>
        FaultsOfGoals(tray.Level).Concat(tray.Level.listBoardData.SelectMany((board, index) =>
            FaultsOfBoard(tray, board, index).Select(fault => $"board {index + 1}: {fault}")));

    private static IEnumerable<string> FaultsOfGoals(MapData level)
    {
        // Unused places have an empty name; left in, they would pass for goals and for doubles of
        // each other.
        var goals = level.collectBlocks.Where(static goal => goal.blockType != "").ToArray();
        if (goals.Length == 0) yield return "it has no goal";
        if (level.moveCount < 1) yield return "it has no moves";
        foreach (var goal in goals)
        {
            var type = goal.GetCollectBlockType();
            // TrayReader fills in a goal without a number by counting the boards, so "Crunky" on
            // boards that have none ends up here with 0.
            if (goal.count < 1) yield return $"there is nothing to do for the goal {type}";
            if (Uncounted.Contains(type)) yield return $"no piece counts for the goal {type}";
            // Asking for less than the boards hold is allowed.
            if (Counted.Contains(type) && TrayGoals.Count(level, type) < goal.count)
                yield return $"the goal {type} asks for {goal.count}, but the boards have {TrayGoals.Count(level, type)}";
            // The number of a colour goal serves as index into dropBlockProb, so these goals have
            // to be the first values of the enum, in the same order as the weights. Only the first
            // board is asked.
            if (type <= CollectBlockType.NormalPurple && !HasColour(level.listBoardData[0], (int)type))
                yield return $"the goal {type} asks for a colour that does not fall";
        }
        if (goals.DistinctBy(static goal => goal.GetCollectBlockType()).Count() < goals.Length) yield return "it has the same goal twice";
    }

    /// <summary>Whether chips of a colour come: they fall, or a factory spreads them.</summary>
    private static bool HasColour(MapBoardData board, int color) =>
        board.dropBlockProb[color] > 0 || TrayGoals.Cells(board).Any(cell => board.blocks[cell.x, cell.y] == IBlockType.CandyFactory_1 + color);

    private static IEnumerable<string> FaultsOfBoard(Tray tray, MapBoardData board, int index)
    {
        var row = new PacketGameMapData(tray.Number, index + 1, tray.Level.target, board);
        if (row.board_data!.Split(',').Length != MapData.MaxWidth * MapData.MaxHeight) yield return "it has not 81 cells";
        // Goes from row to board and back to a row, and compares both rows as JSON text, so
        // whatever a board cannot read back from its own row shows as a difference.
        if (new PacketGameMapData(tray.Number, index + 1, tray.Level.target, new(row)) is var again && PlainJson.Write(again) != PlainJson.Write(row))
            yield return "it says something else once it was written down";
        if (board.GetChipCount() < LeastColours) yield return $"fewer than {LeastColours} colours fall";

        // Cells without an order have 0 and are left out, and several may share a number. 1, 1, 2,
        // 3 becomes 1, 2, 3 and passes; 1, 3 fails against 1, 2; a board without any passes.
        var orders = TrayGoals.Cells(board).Select(cell => board.inOrder[cell.x, cell.y]).Where(static order => order > 0).Distinct().Order().ToArray();
        if (!orders.SequenceEqual(Enumerable.Range(1, orders.Length))) yield return "its number chocolates do not open one after another";
        if (TrayGoals.Cells(board).Any(cell => board.blocks[cell.x, cell.y] == IBlockType.PastryBag && board.param2[cell.x, cell.y] < 1))
            yield return "a pastry bag has no chocolate";
        foreach (var cell in TrayGoals.Cells(board))
            if (board.rail[cell.x, cell.y] && !IsInRing(board, cell)) yield return $"the rail at ({cell.x}, {cell.y}) is no ring";
        foreach (var fault in FaultsOfMoving(board).Concat(FaultsOfKind(tray.Level, board, index)).Concat(FaultsOfGingerMen(board))) yield return fault;
        // Only the first board is dealt, with the seeds 0 to 19, and a single deal without a move
        // is already a fault.
        if (index == 0 && TrayMoves.TrialsWithout(tray, Trials) is > 0 and var without) yield return $"{without} of {Trials} first boards have no move";
    }

    private static bool IsInRing(MapBoardData board, BoardPosition start)
    {
        var cell = start;
        // A ring through start closes after at most as many steps as there are links. The limit
        // ends the walk where start merely leads into a ring that it is not part of.
        for (var i = 0; i < board.dicRailNextPosition.Count; i++)
        {
            if (!board.dicRailNextPosition.TryGetValue(cell, out cell)) return false;
            if (cell == start) return true;
        }
        return false;
    }

    private static IEnumerable<string> FaultsOfMoving(MapBoardData board)
    {
        MapDataMovableSlots[] parts = [.. board.listMovingSlot, .. board.listRotationSlot];
        for (var x = 0; x < board.width; x++)
        {
            for (var y = 0; y < board.height; y++)
            {
                // A sliding part claims both its start and its target, yet counts once where the
                // two overlap, so only different parts bring the count above 1.
                var covering = parts.Count(part => part.Covers(x, y) || part is MapDataMovingSlot moving && moving.CoversTarget(x, y));
                if (covering > 1) yield return $"two moving parts meet at ({x}, {y})";
                if (covering > 0 && (board.wallsH[x, y] || board.wallsV[x, y])) yield return $"a moving part has a wall at ({x}, {y})";
                // The part leaves its own cells as it slides, so only the rest of its target must
                // be gaps: three wide and moved by one column, it needs a gap only in the column
                // that it newly reaches.
                if (board.slots[x, y] && board.listMovingSlot.Exists(part => part.CoversTarget(x, y) && !part.Covers(x, y)))
                    yield return $"a part would slide onto the cell at ({x}, {y})";
            }
        }
    }

    private static IEnumerable<string> FaultsOfKind(MapData level, MapBoardData board, int index)
    {
        var cells = TrayGoals.Cells(board).ToArray();
        if (level.target == GoalTarget.Jelly && !cells.Any(cell => board.jellyTile[cell.x, cell.y] && !board.rail[cell.x, cell.y]))
            yield return "it has no jelly to begin with";
        if (level.target is GoalTarget.BringDown or GoalTarget.CollectCracker)
        {
            if (!cells.Any(cell => board.bringDownGenerator[cell.x, cell.y])) yield return "nothing to bring down comes in";
            // A piece may come to rest in any column, and only luck would bring it to another one.
            if (cells.GroupBy(static cell => cell.x).Any(column => !column.Any(cell => board.bringDownGoal[cell.x, cell.y]))) yield return "a column has no way out";
        }
        if (level.target == GoalTarget.Lanternway && !board.GetSlot(board.gateEnterX, board.gateEnterY)) yield return "its road begins nowhere";
        // The last board needs no exit: of three boards, those with index 0 and 1 are asked and 2
        // is not.
        if (level.target == GoalTarget.Lanternway && index < level.SubMapCount - 1 && !board.GetSlot(board.gateExitX, board.gateExitY))
            yield return "its road leads nowhere";
    }

    private static IEnumerable<string> FaultsOfGingerMen(MapBoardData board)
    {
        // Holds the cells of all gingermen met so far on this board; Add answers false for a cell
        // that is already in it.
        var taken = new HashSet<BoardPosition>();
        foreach (var (x, y) in TrayGoals.Cells(board))
        {
            var size = board.rescueGinerManSize[x, y];
            for (var column = 0; column < Utils.GetRescueGingerManSizeWidth(size); column++)
            {
                for (var row = 0; row < Utils.GetRescueGingerManSizeHeight(size); row++)
                {
                    // A gingerman is kept at its upper left cell, so columns go right and rows go
                    // down: two wide and one high at (3, 5), it takes (3, 5) and (4, 5). GetSlot
                    // is asked first, because the rock can only be looked up inside the board.
                    if (!board.GetSlot(x + column, y - row)) yield return $"the gingerman at ({x}, {y}) lies beyond the board";
                    else if (board.rockCandyTile[x + column, y - row] == 0) yield return $"the gingerman at ({x}, {y}) can be seen";
                    if (!taken.Add(new(x + column, y - row))) yield return $"two gingermen lie at ({x + column}, {y - row})";
                }
            }
        }
    }
}
