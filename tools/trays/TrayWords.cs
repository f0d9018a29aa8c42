/*
 * Turns one word of the legend with its values into a TrayThing, which later puts something onto
 * each cell that has the letter. Read knows no board yet; TraySheet runs the thing once there is
 * one. Most values are parsed in Read, so a bad number fails there, but those of drops, chances
 * and portal are looked at only when a cell is filled. Things joined with + run one after the
 * other on the same cell.
 */
using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>
/// The words of a tray's legend: those below, colours as in "red HBomb", and the names of chips and blocks, as in "Crunky_HP2",
/// "PastryBag 2 1" or "NumberChocolate_3 1".
/// </summary>
public static class TrayWords
{
    /// <summary>
    /// The order matters: the index plus 1 is the colour of a chip, so yellow is 3, and TrayReader
    /// lays out its weights in the same order.
    /// </summary>
    public static readonly string[] Colours = ["red", "orange", "yellow", "green", "blue", "purple"];

    /// <summary>The open sides of a tunnel's pieces, in the order of their numbers.</summary>
    private static readonly string[] Tunnels = ["left-right", "top-bottom", "bottom-left", "bottom-right", "top-right", "top-left"];

    private static readonly Dictionary<string, Func<string[], TrayThing>> Words = new()
    {
        ["rock"] = static values => Set(static board => board.rockCandyTile, Whole(values[0])),
        ["jelly"] = static _ => Set(static board => board.jellyTile, true),
        ["milk"] = static _ => Set(static board => board.milkTile, true),
        ["safe"] = static _ => Set(static board => board.safeObsSlot, true),
        ["straight"] = static _ => Set(static board => board.dropLock, true),
        ["entrance"] = static _ => Set(static board => board.bringDownGenerator, true),
        ["exit"] = static _ => Set(static board => board.bringDownGoal, true),
        ["tunnel"] = static values => Set(static board => board.tunnel, 1 + Known(Array.IndexOf(Tunnels, values[0]), values[0])),
        ["yarn"] = static _ => Set(static board => board.yarn, true),
        ["button"] = static values => Set(static board => board.yarn, true) + Set(static board => board.clothButton, Whole(values[0])),
        ["gingerman"] = static values => GingerMan(values[0]),
        ["wall"] = static values => Wall(values[0]),
        ["source"] = static _ => static cell => cell.Board.AddGeneratorDropList(cell.Position),
        ["drops"] = static values => cell => Drop(cell, values),
        ["chances"] = static values => cell => DropByChance(cell, values),
        ["portal"] = static values => cell => cell.Board.SetTeleport(cell.X, cell.Y, cell.Find(values[^1].Single())),
    };

    public static TrayThing Read(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var (name, values) = (words[0], words[1..]);
        // The order of these steps decides what a name means: words first, then colours, then
        // chips and last blocks.
        if (Words.TryGetValue(name, out var word)) return word(values);
        // "red" is a SimpleChip of colour 1, "red HBomb" an HBomb of the same colour.
        if (Array.IndexOf(Colours, name) is >= 0 and var color) return Chip(values.Length == 0 ? ChipType.SimpleChip : Enum.Parse<ChipType>(values[0]), color + 1);
        // NumberChocolate names both a chip and a block, and has to go on to become the block,
        // which carries an order. Chips named without a colour get 0.
        if (Enum.TryParse<ChipType>(name, out var chip) && chip != ChipType.NumberChocolate) return Chip(chip, 0);
        return Block(Enum.TryParse<IBlockType>(name, out var block) ? block : throw new FormatException($"nothing is called \"{name}\""), values);
    }

    private static int Whole(string text) => TrayReader.Whole(text);
    private static int Known(int index, string name) => index >= 0 ? index : throw new FormatException($"nothing is called \"{name}\"");
    /// <summary>
    /// The grid is looked up only when the thing runs, so one thing serves every board and cell
    /// with its letter.
    /// </summary>
    private static TrayThing Set<T>(Func<MapBoardData, T[,]> grid, T value) => cell => grid(cell.Board)[cell.X, cell.Y] = value;
    private static TrayThing Chip(ChipType type, int color) => cell => cell.Board.SetChip(cell.X, cell.Y, type, color);

    private static TrayThing Block(IBlockType type, string[] values)
    {
        // A block must have a short text that reads back as the same type; otherwise a board
        // written with that text would come back with another block.
        var text = MapData.GetBlockJsonFormat(type);
        if (text.Length == 0) throw new FormatException($"MapData.BlockKinds has no short text for {type}");
        if (MapData.GetBlockTypeFromString(text) != type) throw new FormatException($"MapData.BlockKinds does not read \"{text}\" as {type}");
        var put = Set(static board => board.blocks, type);
        // The value is the order in which it opens; TrayRules wants the orders of a board to run
        // 1, 2, 3 without a hole.
        if (MapData.IsNumberChocolate(type)) return put + Set(static board => board.inOrder, Whole(values[0]));
        if (type != IBlockType.PastryBag) return put;
        // "PastryBag 2 1" sets param1 to 2 and param2 to 1; TrayRules reports a param2 below 1.
        return put + Set(static board => board.param1, Whole(values[0])) + Set(static board => board.param2, Whole(values[1]));
    }

    /// <summary>"2x4" lies to the right of its letter and below it.</summary>
    private static TrayThing GingerMan(string size)
    {
        var measures = size.Split('x').Select(Whole).ToArray();
        return cell => cell.Board.SetRescueBear(cell.X, cell.Y, measures[0], measures[1]);
    }

    /// <summary>Boards keep a wall with the cell below it or to the left of it.</summary>
    private static TrayThing Wall(string side) => side switch
    {
        "above" => Set(static board => board.wallsH, true),
        "right" => Set(static board => board.wallsV, true),
        "below" => static cell => cell.Board.wallsH[cell.X, cell.Y - 1] = true,
        "left" => static cell => cell.Board.wallsV[cell.X - 1, cell.Y] = true,
        _ => throw new FormatException($"a wall stands above, right, below or left, not \"{side}\""),
    };

    /// <summary>"N1 0 N2H": at most seven, and then at random.</summary>
    private static void Drop(TrayCell cell, string[] tokens)
    {
        // A token's index is its place in the drop list, and "0" leaves that place unset: "N1 0
        // N2H" sets places 0 and 2.
        for (var i = 0; i < tokens.Length; i++)
            if (tokens[i] != "0") cell.Board.SetGeneratorDropBlock(cell.Position, i, tokens[i]);
    }

    /// <summary>"N1 30 N0L 5": chips with their weights.</summary>
    private static void DropByChance(TrayCell cell, string[] weights)
    {
        // Tokens go in pairs of chip and weight, so "N1 30 N0L 5" makes two entries, with 30 and
        // 5. An unknown chip is refused before its weight is read.
        foreach (var pair in weights.Chunk(2))
            cell.Board.SetGeneratorSpecialDropBlock(cell.Position, Known(MapBoardData.GetGeneratorSpecialBlockIndex(pair[0]), pair[0]), pair[0], Whole(pair[1]));
    }
}
