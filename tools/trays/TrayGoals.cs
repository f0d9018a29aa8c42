/*
 * Answers how many cells of a level's boards count for a goal, by putting the goal's test from
 * Things to each cell that Cells yields and summing over all boards. A goal without a test gives
 * null, which is not the same as 0: TrayReader then demands a number from the designer. TrayMoves,
 * TrayRules and TraySheet walk over boards with Cells too, which keeps gaps out of their checks.
 */
using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>Counts what lies on the boards of a level for a goal.</summary>
public static class TrayGoals
{
    /// <summary>
    /// Each test sees one cell and says whether it counts. Jelly counts the cells that are still
    /// without it, the others count what is there.
    /// </summary>
    private static readonly Dictionary<CollectBlockType, Func<MapBoardData, int, int, bool>> Things = new()
    {
        [CollectBlockType.RockCandy] = static (board, x, y) => board.rockCandyTile[x, y] > 0,
        [CollectBlockType.RescueGingerMan] = static (board, x, y) => board.rescueGinerManSize[x, y] != RescueGingerManSize.Null,
        // Jelly is never spread over cells that cannot hold a chip.
        [CollectBlockType.Jelly] = static (board, x, y) => !board.jellyTile[x, y] && !board.rail[x, y]
            && board.blocks[x, y] is not (IBlockType.PastryBag or IBlockType.GreenSlime or IBlockType.Pocket or >= IBlockType.CandyFactory_1 and <= IBlockType.CandyFactory_6),
        [CollectBlockType.ChocolateJail] = Is(IBlockType.ChocolateJail),
        [CollectBlockType.Crunky] = Is(IBlockType.Crunky_HP1, IBlockType.Crunky_HP3),
        [CollectBlockType.Crow] = Is(IBlockType.Crow),
        [CollectBlockType.MagicalCrow] = Is(IBlockType.MagicalCrow),
        [CollectBlockType.RescueFriend] = Is(IBlockType.RescueFriend),
        [CollectBlockType.DiggingCandy] = Is(IBlockType.Digging_HP1_Collect, IBlockType.Digging_HP3_Collect),
        [CollectBlockType.DiggingTreasure_G1] = Is(IBlockType.Digging_HP1_Treasure_G1, IBlockType.Digging_HP3_Treasure_G1),
        [CollectBlockType.DiggingTreasure_G2] = Is(IBlockType.Digging_HP1_Treasure_G2, IBlockType.Digging_HP3_Treasure_G2),
        [CollectBlockType.DiggingTreasure_G3] = Is(IBlockType.Digging_HP1_Treasure_G3, IBlockType.Digging_HP3_Treasure_G3),
        [CollectBlockType.CarbonatedDrink] = Is(IBlockType.SpriteDrink_1_HP1, IBlockType.SpriteDrink_6_HP3),
        [CollectBlockType.NumberChocolate] = Is(IBlockType.NumberChocolate, IBlockType.NumberChocolate_6),
    };

    /// <summary>None for what comes only in play.</summary>
    public static int? Count(MapData level, CollectBlockType goal) => Things.TryGetValue(goal, out var isOne)
        ? level.listBoardData.Sum(board => Cells(board).Count(cell => isOne(board, cell.x, cell.y)))
        : null;

    /// <summary>All cells that a board has.</summary>
    public static IEnumerable<BoardPosition> Cells(MapBoardData board) =>
        from x in Enumerable.Range(0, board.width)
        from y in Enumerable.Range(0, board.height)
        where board.slots[x, y]
        select new BoardPosition(x, y);

    /// <summary>
    /// Takes in everything from first to last by the numeric order of IBlockType, so Crunky_HP1 to
    /// Crunky_HP3 also counts what is declared between them; reordering the enum would change the
    /// counts. Without last, only first itself fits.
    /// </summary>
    private static Func<MapBoardData, int, int, bool> Is(IBlockType first, IBlockType? last = null) =>
        (board, x, y) => board.blocks[x, y] >= first && board.blocks[x, y] <= (last ?? first);
}
