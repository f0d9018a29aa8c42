using Velvet.BoardCore;

namespace Velvet.Tests.Board;

/// <summary>
/// Boards as text, one word a cell: a piece, then its panels, the uppermost last.
/// <code>
/// r y g b p o *    jellies by their colours, * for any; _ is an empty cell, . a gap
/// r- r! rx r*      line along the row, line along the column, cross, bomb
/// r~ rj rt r? rc   butterfly, bear, time bomb, mystery, chameleon
/// rm rk            jelly monster, key
/// @ and 0 s f      rainbow, ghost, donut, spiral, strawberry cake
/// _B3 rI1          panels by their letters, with the hits that are left, a colour or a shape
/// r=L r=LU         the sides from which the cell receives; above, if none is told
/// </code>
/// </summary>
internal static class BoardPicture
{
    private const string Colours = "_rygbpo*";

    private static readonly Dictionary<char, ItemType> Coloured = new (char, ItemType)[]
    {
        ('-', ItemType.Line_X), ('!', ItemType.Line_Y), ('x', ItemType.Line_C), ('*', ItemType.Bomb), ('~', ItemType.Butterfly), ('j', ItemType.JellyBear),
        ('t', ItemType.TimeBomb), ('?', ItemType.Mystery), ('c', ItemType.Chameleon), ('m', ItemType.JellyMon), ('k', ItemType.Key),
    }.ToDictionary();

    private static readonly Dictionary<char, ItemType> Colourless = new (char, ItemType)[]
    {
        ('_', ItemType.None), ('@', ItemType.Rainbow), ('&', ItemType.Ghost), ('0', ItemType.Donut), ('s', ItemType.Spiral), ('f', ItemType.Misson_Food1),
    }.ToDictionary();

    private static readonly Dictionary<char, PanelType> Panels = new (char, PanelType)[]
    {
        ('B', PanelType.Bread_Block), ('C', PanelType.IceCream_Block), ('E', PanelType.Creator_Empty), ('F', PanelType.Fixed_Block), ('G', PanelType.JewelTree_A),
        ('H', PanelType.Stele_Hide), ('I', PanelType.Ice_Cage), ('J', PanelType.Jam), ('K', PanelType.Cracker), ('L', PanelType.Lolly_Cage), ('M', PanelType.IceCream_Creator),
        ('P', PanelType.Creator_Sprial), ('D', PanelType.Creator_TimeBomb), ('S', PanelType.Creator_Key), ('X', PanelType.Creator_Food),
        ('Q', PanelType.Cake_A), ('R', PanelType.Ring), ('T', PanelType.S_Tree), ('U', PanelType.MagicColor), ('V', PanelType.Bottle_Cage),
        ('W', PanelType.Wafer_floor), ('Z', PanelType.Stele),
        // At the edges of cells, which pictures show only before the move; belts run to the right and have a start 0 and an end 2.
        ('A', PanelType.FoodArrive), ('N', PanelType.Warp_In), ('O', PanelType.Warp_Out), ('Y', PanelType.JellyBearStart), ('>', PanelType.ConveyerBelt),
    }.ToDictionary();

    public static ColorType ColorOf(char letter) => (ColorType)Colours.IndexOf(letter);

    /// <summary>Gives a stage the pieces and panels of a picture.</summary>
    public static void Draw(Stage stage, string[] words)
    {
        stage.isUseGravity = true;
        for (var cell = 0; cell < words.Length; cell++)
        {
            var (word, sides) = words[cell].Split('=') is [var first, var second] ? (first, second) : (words[cell], "U");
            stage.DropDirs.Add([.. sides.Select(static side => Enum.Parse<DROP_DIR>($"{side}"))]);
            stage.panels[cell].listinfo = [new() { paneltype = word == "." ? PanelType.Default_Empty : PanelType.Default_Full }];
            if (word == ".") continue;
            (stage.items[cell], stage.colors[cell]) = PieceOf(word);
            for (var i = 0; i < word.Length; i++)
            {
                if (!Panels.TryGetValue(word[i], out var type)) continue;
                var number = i + 1 < word.Length && char.IsDigit(word[i + 1]) ? word[i + 1] - '0' : 1;
                stage.panels[cell].listinfo.Add(PanelOf(type, number, cell, words, word[i]));
            }
        }
    }

    /// <summary>The word for a cell as it is now.</summary>
    public static string WordOf(Velvet.BoardCore.Board cell) =>
        cell.GetPanel(PanelType.Default_Empty) is null ? WordOf(cell.m_Item) + string.Concat(cell.m_ListPanel.Select(WordOf)) : ".";

    private static string WordOf(Item? item)
    {
        var type = item?.m_ItemType ?? ItemType.None;
        if (type == ItemType.Normal) return $"{Colours[(int)item!.m_Color]}";
        return Colourless.ContainsValue(type)
            ? $"{Colourless.First(kind => kind.Value == type).Key}"
            : $"{Colours[(int)item!.m_Color]}{Coloured.First(kind => kind.Value == type).Key}";
    }

    private static string WordOf(BoardCore.Panel panel)
    {
        var type = panel.m_PanelType is >= PanelType.Cake_A and <= PanelType.Cake_D ? PanelType.Cake_A : panel.m_PanelType;
        return $"{Panels.First(known => known.Value == type).Key}{(panel.Defence > 1 ? panel.Defence : "")}";
    }

    private static (ItemType, ColorType) PieceOf(string word) => Colours.IndexOf(word[0]) switch
    {
        > 0 and var color => (word.Length > 1 && Coloured.TryGetValue(word[1], out var kind) ? kind : ItemType.Normal, (ColorType)color),
        _ => (Colourless[word[0]], ColorType.None),
    };

    /// <summary>The parts of larger panels follow from where their letter stands.</summary>
    private static PanelData PanelOf(PanelType type, int number, int cell, string[] words, char letter)
    {
        bool Follows(int cells) => cell >= cells && words[cell - cells].Contains(letter);
        return type switch
        {
            PanelType.Cake_A or PanelType.JewelTree_A => new() { paneltype = type + (Follows(1) ? 1 : 0) + (Follows(MatchDefine.MaxX) ? 2 : 0), defence = number },
            PanelType.Stele => new() { paneltype = type, defence = number, value = Array.FindIndex(words, word => word.Contains(letter)) },
            PanelType.ConveyerBelt => new()
            {
                paneltype = type,
                addData = DataManager.Serialize(new ConveyerBeltInfo { Type = (ConveyerBeltType)number, Dir_In = ConveyerBeltDir.Left, Dir_Out = ConveyerBeltDir.Right }),
            },
            PanelType.Jam => new() { paneltype = type, defence = -1 },
            _ => new() { paneltype = type, defence = number, value = number },
        };
    }
}
