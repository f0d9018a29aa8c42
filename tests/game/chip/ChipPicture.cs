using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>
/// Boards as text, one word a cell: a chip, then what else is there as the level tables write it.
/// <code>
/// r o y g b p        chips by their colours; _ is an empty cell, . a gap
/// r- r! r*           line along the row, line along the column, bomb
/// @ l                rainbow, candy that rolls
/// d c                to be brought down, cracker
/// r:O1 _:O2.3 r:B2   in a jail, a cracker of three layers, on two layers of rock candy
/// O13.1:2 r2         a red chocolate with the number 2, closed and open
/// </code>
/// </summary>
internal static class ChipPicture
{
    private const string Colours = "roygbp";

    private static readonly Dictionary<string, (string Token, ChipType Type)> Pieces = new()
    {
        ["@"] = ("N0W", ChipType.RainbowBomb),
        ["l"] = ("N0L", ChipType.CandyChip),
        ["d"] = ("N0D", ChipType.BringDown),
        ["c"] = ("N0O", ChipType.CreamCracker),
        ["-"] = ("H", ChipType.HBomb),
        ["!"] = ("V", ChipType.VBomb),
        ["*"] = ("B", ChipType.SimpleBomb),
        [""] = ("", ChipType.SimpleChip),
    };

    /// <summary>A cell for the level table.</summary>
    public static string TokensOf(string word)
    {
        var (chip, rest) = word.IndexOf(':') is > 0 and var at ? (word[..at], word[at..]) : (word, "");
        return chip switch
        {
            "." => "0",
            "_" => "E" + rest,
            ['O', ..] => chip + rest,
            _ when Colours.Contains(chip[0]) => $"N{Colours.IndexOf(chip[0]) + 1}{Pieces[chip[1..]].Token}{rest}",
            _ => Pieces[chip].Token + rest,
        };
    }

    /// <summary>The word for a cell as it is now.</summary>
    public static string WordOf(Slot? cell)
    {
        if (cell is null) return ".";
        var word = cell.GetChip() is { } chip && chip != null ? WordOf(chip) : "_";
        if (cell.GetBlock() is { } block && block != null) word += ":" + MapData.GetBlockJsonFormat(KindOf(block));
        if (cell.IsExistRockCandy()) word += ":B" + cell.rockCandy!.Level;
        if (cell.IsPaintedJelly) word += ":J";
        return word;
    }

    /// <summary>Crackers and cakes keep their first kind and count their hits.</summary>
    private static IBlockType KindOf(BlockInterface block) => block switch
    {
        Crunky cracker => IBlockType.Crunky_HP1 + cracker.level - 1,
        Dig cake => cake.blockType - (cake.blockType - IBlockType.Digging_HP1) % 3 + cake.level - 1,
        _ => block.blockType,
    };

    private static string WordOf(Velvet.ChipCore.Chip chip)
    {
        if (chip is NumberChocolateChip number) return $"{Colours[chip.id]}{number.inOrder}";
        var (sign, _) = Pieces.First(piece => piece.Value.Type == chip.chipType);
        return sign is "" or "-" or "!" or "*" ? Colours[chip.id] + sign : sign;
    }
}
