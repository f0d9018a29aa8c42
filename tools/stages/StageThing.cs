/*
 * Turns the words after a letter in a board's legend into the piece or panel for its cell. Read
 * tries the names in a fixed order and throws a FormatException for a name that fits none. Shape,
 * Covers and PartAt then tell how a panel that is larger than a cell is spread over the board,
 * with Defence doubling as the kind of a stele.
 */
using Velvet.BoardCore;

namespace Velvet.Tools.Stages;

/// <summary>What a letter of a board's picture puts on its cell: a piece, a panel, or the mark of a cell that the stage is about.</summary>
public sealed record StageThing(PanelType? Panel = null, ItemType? Item = null)
{
    private const string Focus = "focus";

    /// <summary>A cell that begins without a piece.</summary>
    private const string Nothing = "nothing";

    private static readonly PanelType[] CakeParts = [PanelType.Cake_A, PanelType.Cake_B, PanelType.Cake_C, PanelType.Cake_D];
    private static readonly PanelType[] TreeParts = [PanelType.JewelTree_A, PanelType.JewelTree_B, PanelType.JewelTree_C, PanelType.JewelTree_D];

    public ColorType Color { get; init; }
    public int Defence { get; init; }

    /// <summary>The number of a pair of warps.</summary>
    public int Value { get; init; }
    public bool IsFocus { get; init; }

    /// <summary>Columns and rows of what is larger than a cell.</summary>
    public (int Columns, int Rows)? Shape => Panel switch
    {
        PanelType.Cake_A or PanelType.JewelTree_A => (2, 2),
        PanelType.Stele => StelePanel.SizeOf((SteleType)Defence),
        _ => null,
    };

    private PanelType[] Parts => Panel switch { PanelType.Cake_A => CakeParts, PanelType.JewelTree_A => TreeParts, _ => [Panel!.Value] };

    public bool Covers(PanelType part) => Parts.Contains(part);
    /// <summary>
    /// Needs a Panel. Parts of a 2 by 2 block are counted row by row: x 1, y 0 gives part 1,
    /// Cake_B, and x 0, y 1 gives part 2, Cake_C. A panel with a single part gives that part for
    /// every cell, steles included.
    /// </summary>
    public PanelType PartAt(int x, int y) => Parts.Length == 1 ? Parts[0] : Parts[x + 2 * y];

    /// <summary>Reads "Ice_Cage 2", "Cracker red", "Stele_2X1", "Line_X blue" or just "red".</summary>
    public static StageThing Read(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var (name, value) = (words[0], words.ElementAtOrDefault(1));
        if (name == Focus) return new() { IsFocus = true };
        if (name == Nothing) return new(Item: ItemType.None);
        if (Enum.TryParse<SteleType>(name, out var shape)) return new(PanelType.Stele) { Defence = (int)shape };
        // A bare colour has to be caught before the item and panel names, as it means a normal
        // piece.
        if (ReadColor(name) is { } color) return new(Item: ItemType.Normal) { Color = color };
        if (Enum.TryParse<ItemType>(name, out var item))
            return new(Item: item) { Color = ColorOf(item, value) };
        if (!Enum.TryParse<PanelType>(name, out var panel)) throw new FormatException($"nothing is called \"{name}\"");
        // "Cracker red" stores the number of the colour and "Ice_Cage 2" stores 2; any other word
        // makes int.Parse throw.
        var number = value is null ? DefenceOf(panel) : ReadColor(value) is { } ofPanel ? (int)ofPanel : int.Parse(value);
        return new(panel) { Defence = number, Value = panel is PanelType.Warp_In or PanelType.Warp_Out ? number : 0 };
    }

    private static ColorType ColorOf(ItemType item, string? named)
    {
        // An item without colour ignores the second word.
        var any = PieceTemplates.AnyColorOf(item);
        if (any is ColorType.None || named is null) return any;
        return ReadColor(named) ?? throw new FormatException($"\"{named}\" is no colour");
    }

    private static int DefenceOf(PanelType panel) => panel switch
    {
        PanelType.Default_Empty => 0,
        PanelType.Cake_A => CakePanel.FullDefence,
        PanelType.Cracker or PanelType.Ring => (int)ColorType.Rnd,
        _ => 1,
    };

    /// <summary>
    /// Enum.TryParse also accepts numbers, so without the digit check the 2 of "Ice_Cage 2" could
    /// pass for a colour.
    /// </summary>
    private static ColorType? ReadColor(string name) => Enum.TryParse<ColorType>(name, ignoreCase: true, out var color) && !char.IsDigit(name[0]) ? color : null;
}
