/*
 * Writes a level by hand, with its obstacles spread over the board, and starts it in the running
 * game. Each name in Kinds becomes a choice of the tray, whose action calls Hit with the test for
 * that kind. Hit counts an event, crushes the blocks that pass the test and ends the turn.
 */
using Velvet.ChipCore;

namespace Velvet.Desktop.Gallery;

/// <summary>A board on which all obstacles stand. A name hits those of a kind and ends the turn, so that what acts by itself acts.</summary>
internal sealed class ObstacleShow : TrayShow
{
    private const string OnlyTurn = "next turn";

    /// <summary>From above, as the level tables write cells; R is any chip.</summary>
    private static readonly string[] Rows =
    [
        "R:G R:G R:G R:G R:G R:G R:G R:G R:G",
        "R O4 R R R R N1H O7 R",
        "R R R R O6.1.1 R R R R",
        "O2.3 R O11.1.H3 R R R O3.3 R O3.5",
        "R R R R R O9 R R R",
        "E:YARN.1 E:YARN E:YARN E:YARN.3 R R R R R",
        "R R R E:YARN R R:B2 R:B1 R:RB12 R:B2",
        "O8.H3 O8.H2.C1 R E:YARN.2 R R:O1 R:B1 R:B2 R:O1",
        "O8.S1.T1 O8.H1.B1 R R O13.1:1 O13.4:2 O12 R R",
    ];

    /// <summary>
    /// The test picks the blocks that a name hits. The first one matches nothing, so that choice
    /// only ends the turn.
    /// </summary>
    private static readonly (string Name, Func<BlockInterface, bool> IsMeant)[] Kinds =
    [
        (OnlyTurn, static _ => false),
        ("crows", static block => block is Crow),
        ("pastry bag", static block => block is PastryBag),
        ("slime", static block => block is GreenSlimeParent or GreenSlimeChild),
        ("jam", static block => block is CandyFactory),
        ("yarn", static block => block is Yarn),
        ("cracker", static block => block is Crunky),
        ("drink", static block => block is SpriteDrink),
        ("cake", static block => block is Dig),
        ("jails", static block => block is ChocolateJail),
    ];

    public ObstacleShow() : base(Begin, [.. Kinds.Select(static kind => (kind.Name, (Action<GameMain>)(level => Hit(level, kind.IsMeant))))]) { }

    private static void Begin()
    {
        // The rows are written from the top, but the level data begins with the lowest one, so
        // they are reversed. Nine rows of nine cells make 81 entries, the first being "O8.S1.T1".
        // Each row needs exactly nine, or all cells after it would shift.
        var board = string.Join(',', Rows.Reverse().SelectMany(static row => row.Split(' ')));
        var level = new MapData { moveCount = EndlessTray.Moves, listBoardData = [new(new PacketGameMapData { board_data = board })] };
        (level.collectBlocks[0].blockType, level.collectBlocks[0].count) = ("O4", 9);
        (level.collectBlocks[1].blockType, level.collectBlocks[1].count) = ("RB", 9);
        GameMain.main.StartProto(level);
    }

    private static void Hit(GameMain level, Func<BlockInterface, bool> isMeant)
    {
        level.EventCounter();
        // The blocks are listed before the first one is crushed, since crushing can change what
        // the cells hold.
        var meant = BoardManager.main.Cells().Select(static cell => cell.GetBlock()).OfType<BlockInterface>().Where(isMeant).ToList();
        // A drink is crushed with its own id; all other kinds get -1 in its place.
        foreach (var block in meant) block.BlockCrush(block is SpriteDrink drink ? drink.DrinkID : -1, -1);
        // The turn ends even when nothing was hit, which lets the obstacles that act by themselves
        // do so.
        level.TurnEnd();
    }
}
