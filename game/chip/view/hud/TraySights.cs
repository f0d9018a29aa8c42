/*
 * Finds what is special on a board, and where, as sights of a text key and its cells. In goes
 * through Table from top to bottom and asks each row's IsAt about the cells that have a slot; a
 * row that matches none is left out. The order of the rows is thus the order of the results.
 * Blocks and Chips build the plain tests, while IsForDunking and IsWayOut search the whole board
 * for theirs.
 */
using Velvet.Tutorials;

namespace Velvet.ChipCore;

/// <summary>What a tray has besides plain chips. What a level is about comes before what it only contains.</summary>
public static class TraySights
{
    /// <summary>The first swap of the first tray.</summary>
    [NamesText]
    public const string Swap = "sight.chips";

    /// <summary>Where the milk of a road has to go.</summary>
    [NamesText]
    public const string Road = "sight.road";

    /// <summary>Of the thicker sugar one piece is lit, as a whole heap would hide which is meant.</summary>
    [NamesText]
    private const string ThickSugar = "sight.sugar";

    /// <summary>
    /// Rows do not exclude each other: a cell with a rockCandyTile of 2 is in sight.match and in
    /// ThickSugar as well. Tests with &gt;= and &lt;= rest on the order of the members in
    /// IBlockType, so a kind put between two ends joins that sight.
    /// </summary>
    [NamesText]
    private static readonly (string Key, Func<MapBoardData, int, int, bool> IsAt)[] Table =
    [
        (Swap, static (board, x, y) => (x, y) == (board.tutorial1X, board.tutorial1Y) || (x, y) == (board.tutorial2X, board.tutorial2Y)),
        (Road, Blocks(IBlockType.RescueFriend)),
        ("sight.gingerman", static (board, x, y) => board.rescueGinerManSize[x, y] != RescueGingerManSize.Null),
        ("sight.match", static (board, x, y) => board.rockCandyTile[x, y] > 0),
        (ThickSugar, static (board, x, y) => board.rockCandyTile[x, y] > 1),
        ("sight.bringDown", static (board, x, y) => board.bringDownGoal[x, y] && !IsForDunking(board)),
        ("sight.beside", Blocks(IBlockType.Crunky_HP1, IBlockType.Crunky_HP2, IBlockType.Crunky_HP3)),
        ("sight.caught", Blocks(IBlockType.ChocolateJail)),
        ("sight.jam", static (board, x, y) => board.jellyTile[x, y]),
        ("sight.crow", Blocks(IBlockType.Crow)),
        ("sight.pocket", Chips(Powerup.CandyChip)),
        ("sight.colour", static (board, x, y) => board.blocks[x, y] is >= IBlockType.SpriteDrink_1_HP1 and <= IBlockType.SpriteDrink_6_HP3),
        ("sight.door", static (board, x, y) => board.teleport[x, y] > 0 || board.tunnel[x, y] > 0 || IsWayOut(board, x, y)),
        ("sight.wall", static (board, x, y) => board.wallsH[x, y] || board.wallsV[x, y]),
        ("sight.praline", static (board, x, y) => board.inOrder[x, y] == 1),
        ("sight.plate", static (board, x, y) => board.listRotationSlot.Exists(plate => plate.Covers(x, y))),
        ("sight.bag", Blocks(IBlockType.PastryBag)),
        ("sight.dig", static (board, x, y) => board.blocks[x, y] is >= IBlockType.Digging_HP1 and <= IBlockType.Digging_HP3_Bomb3),
        ("sight.drawer", static (board, x, y) => board.listMovingSlot.Exists(drawer => drawer.Covers(x, y))),
        ("sight.jar", static (board, x, y) => board.blocks[x, y] is >= IBlockType.CandyFactory_1 and <= IBlockType.CandyFactory_6),
        ("sight.slime", Blocks(IBlockType.GreenSlime)),
        ("sight.milk", Blocks(IBlockType.MilkCarton)),
        ("sight.belt", static (board, x, y) => board.rail[x, y]),
        ("sight.yarn", static (board, x, y) => board.clothButton[x, y] > 0),
        ("sight.hatCrow", Blocks(IBlockType.MagicalCrow)),
        ("sight.wind", static (board, x, y) => board.dropDirection[x, y] != DropDirection.Down),
        ("sight.chameleon", Chips(Powerup.Chameleon)),
    ];

    /// <summary>
    /// The query runs anew whenever its result is enumerated, and reads the board as it is then.
    /// Cells come by rising x, then by rising y, so the one kept of the thick sugar has the lowest
    /// x. Empty lists are dropped before that cut.
    /// </summary>
    public static IEnumerable<Sight> In(MapBoardData board) =>
        from row in Table
        let cells = (from x in Enumerable.Range(0, board.width)
                     from y in Enumerable.Range(0, board.height)
                     where board.slots[x, y] && row.IsAt(board, x, y)
                     select new Vector2(x, y)).ToList()
        where cells.Count > 0
        select new Sight(row.Key, row.Key == ThickSugar ? cells[..1] : cells);

    /// <summary>Whether the ways out of the board are for biscuits that are dunked, which come when the milk has risen to them.</summary>
    private static bool IsForDunking(MapBoardData board) => board.blocks.Cast<IBlockType>().Contains(IBlockType.MilkCarton);

    /// <summary>
    /// A number above 0 in teleport stands for the place of its twin, so a cell is a way out when
    /// some number converts to it.
    /// </summary>
    private static bool IsWayOut(MapBoardData board, int x, int y) =>
        board.teleport.Cast<int>().Any(twin => twin > 0 && SlotTeleport.ConvertIDtoPosition(twin) == new BoardPosition(x, y));

    /// <summary>
    /// The test keeps the kinds but is handed the board at each call, so one Table serves all
    /// boards.
    /// </summary>
    private static Func<MapBoardData, int, int, bool> Blocks(params IBlockType[] kinds) => (board, x, y) => kinds.Contains(board.blocks[x, y]);

    /// <summary>
    /// Reads powerUps, not blocks.
    /// </summary>
    private static Func<MapBoardData, int, int, bool> Chips(Powerup kind) => (board, x, y) => board.powerUps[x, y] == kind;
}
