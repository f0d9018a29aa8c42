/*
 * Translates between the short texts of blocks in level data and the members of IBlockType, in
 * both directions. GetBlockTypeFromString splits a text at its dots, picks the family by the first
 * part and steps from the family's first kind by the number in a later part. GetBlockJsonFormat
 * looks up the reverse in a table built once. Both directions count on the kinds of a family
 * following each other in IBlockType, and a new kind must be added to both.
 */
namespace Velvet.ChipCore;

/// <summary>How levels write what stands on cells: "O2.3" is a cracker of three layers.</summary>
public sealed partial class MapData
{
    private static readonly Dictionary<IBlockType, string> BlockTokens = NewBlockTokens();

    /// <summary>
    /// A range test, so it holds only while the seven kinds stand together in IBlockType.
    /// </summary>
    public static bool IsNumberChocolate(IBlockType type) => type is >= IBlockType.NumberChocolate and <= IBlockType.NumberChocolate_6;

    /// <summary>Whether a chip lies below it and stays there.</summary>
    public static bool IsBlockTypeIncludingChip(IBlockType type) => type is IBlockType.ChocolateJail or IBlockType.GreenSlimeChild;

    /// <summary>What lies over chips is one layer above the rest.</summary>
    public static int GetBlockLayerNo(IBlockType type) => IsBlockTypeIncludingChip(type) ? 2 : 1;

    /// <summary>The kind that a text names, none for a text that names none. Broken numbers stop the reading.</summary>
    public static IBlockType GetBlockTypeFromString(string token)
    {
        // Parts beyond those a family reads are ignored: "O2.3.5" gives the same as "O2.3".
        var parts = token.Split('.');
        // A readable number out of range gives None, as "O2.9" does, whereas a missing or
        // unreadable one, as in "O2" or "O2.x", throws a FormatException.
        return parts[0] switch
        {
            "O1" => IBlockType.ChocolateJail,
            "O2" => Numbered(IBlockType.Crunky_HP1, NumberIn(1), 3),
            "O3" => Numbered(IBlockType.CandyFactory_1, NumberIn(1), 6),
            "O4" => IBlockType.Crow,
            "O5" => IBlockType.RescueFriend,
            "O6" => IBlockType.PastryBag,
            "O7" => IBlockType.MagicalCrow,
            "O8" => Numbered(DigFamily(parts, token), NumberIn(1, skipped: 1), 3),
            "O9" => IBlockType.GreenSlime,
            "O10" => IBlockType.MilkCarton,
            "O11" => Drink(NumberIn(1), NumberIn(2, skipped: 1)),
            "O12" => IBlockType.Pocket,
            "O13" => NumberIn(1) is var number and <= 6 ? IBlockType.NumberChocolate + number : IBlockType.None,
            _ => IBlockType.None,
        };

        // "skipped" passes over leading letters: for "O8.H2" it is 1, so "H2" is read as 2. A part
        // with nothing after them is rejected before it is sliced.
        int NumberIn(int part, int skipped = 0) =>
            part < parts.Length && parts[part].Length > skipped
                ? CompactText.StrictNumber(parts[part].AsSpan(skipped), token)
                : throw CompactText.Misread(token);
    }

    /// <summary>Empty for kinds that levels cannot name.</summary>
    public static string GetBlockJsonFormat(IBlockType type) => BlockTokens.GetValueOrDefault(type, "");

    /// <summary>
    /// Numbers in texts count from 1, hence the minus one: "O2.3" gives Crunky_HP1 + 2.
    /// </summary>
    private static IBlockType Numbered(IBlockType first, int number, int last) => number >= 1 && number <= last ? first + (number - 1) : IBlockType.None;

    /// <summary>
    /// Each colour takes three kinds in a row, one per layer. "O11.2.H3" skips 3 for the first
    /// colour and 2 for the layers, which is SpriteDrink_1_HP1 + 5.
    /// </summary>
    private static IBlockType Drink(int colour, int layers) =>
        colour is >= 1 and <= 6 ? Numbered(IBlockType.SpriteDrink_1_HP1 + 3 * (colour - 1), layers, 3) : IBlockType.None;

    /// <summary>The softest of the digging blocks that hide the same.</summary>
    private static IBlockType DigFamily(string[] parts, string token)
    {
        // Without a third part nothing is hidden: "O8.H2" is a plain digging block.
        if (parts.Length != 3) return IBlockType.Digging_HP1;
        if (parts[2].Length < 2) throw CompactText.Misread(token);
        // Only the family is chosen here; the caller adds the layers, so "O8.S2.T1" becomes
        // Digging_HP1_Treasure_G2 + 1. For treasures the letter before the layers decides which
        // one it is. An unknown third part of two or more characters falls back to the plain
        // block.
        return parts[2] switch
        {
            "C1" => IBlockType.Digging_HP1_Collect,
            "B1" => IBlockType.Digging_HP1_Bomb1,
            "B2" => IBlockType.Digging_HP1_Bomb2,
            "B3" => IBlockType.Digging_HP1_Bomb3,
            ['T', '1', ..] => parts[1] switch
            {
                ['G', ..] => IBlockType.Digging_HP1_Treasure_G1,
                ['S', ..] => IBlockType.Digging_HP1_Treasure_G2,
                _ => IBlockType.Digging_HP1_Treasure_G3,
            },
            _ => IBlockType.Digging_HP1,
        };
    }

    private static Dictionary<IBlockType, string> NewBlockTokens()
    {
        // Kinds without a running number, and "O13.0", which stands here because Add counts from
        // 1.
        var tokens = new Dictionary<IBlockType, string>
        {
            [IBlockType.ChocolateJail] = "O1",
            [IBlockType.Crow] = "O4",
            [IBlockType.RescueFriend] = "O5",
            [IBlockType.PastryBag] = "O6",
            [IBlockType.MagicalCrow] = "O7",
            [IBlockType.GreenSlime] = "O9",
            [IBlockType.MilkCarton] = "O10",
            [IBlockType.Pocket] = "O12",
            [IBlockType.NumberChocolate] = "O13.0",
        };
        Add(IBlockType.Crunky_HP1, 3, static layers => $"O2.{layers}");
        Add(IBlockType.CandyFactory_1, 6, static colour => $"O3.{colour}");
        Add(IBlockType.Digging_HP1, 3, static layers => $"O8.H{layers}");
        Add(IBlockType.Digging_HP1_Collect, 3, static layers => $"O8.H{layers}.C1");
        Add(IBlockType.Digging_HP1_Bomb1, 3, static layers => $"O8.H{layers}.B1");
        Add(IBlockType.Digging_HP1_Bomb2, 3, static layers => $"O8.H{layers}.B2");
        Add(IBlockType.Digging_HP1_Bomb3, 3, static layers => $"O8.H{layers}.B3");
        Add(IBlockType.Digging_HP1_Treasure_G1, 3, static layers => $"O8.G{layers}.T1");
        Add(IBlockType.Digging_HP1_Treasure_G2, 3, static layers => $"O8.S{layers}.T1");
        Add(IBlockType.Digging_HP1_Treasure_G3, 3, static layers => $"O8.B{layers}.T1");
        Add(IBlockType.NumberChocolate_1, 6, static colour => $"O13.{colour}");
        // Undoes the sum in Drink: the sixth drink gives 5 / 3 + 1 = 2 as colour and 5 % 3 + 1 = 3
        // as layers, so "O11.2.H3".
        Add(IBlockType.SpriteDrink_1_HP1, 18, static drink => $"O11.{(drink - 1) / 3 + 1}.H{(drink - 1) % 3 + 1}");
        return tokens;

        void Add(IBlockType first, int count, Func<int, string> token)
        {
            // The kind is offset from 0 but its text from 1, the reverse of Numbered.
            for (var i = 0; i < count; i++) tokens[first + i] = token(i + 1);
        }
    }
}
