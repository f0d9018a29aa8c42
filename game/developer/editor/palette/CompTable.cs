/*
 * Holds the whole palette as one static array, built once. Most rows come from small private
 * factories that turn a type and its pictures into the entries of a CompRow; rows that fit no
 * factory are written out. An entry's place in its row carries meaning: the factories derive
 * colour or strength from the index of the picture, so pictures must be given in that order.
 */
using Velvet.BoardCore;
using static Velvet.BoardCore.BoardPictures;

namespace Velvet.Developer;

/// <summary>Everything that the editor can paint: a row is a tile of the palette.</summary>
public static class CompTable
{
    /// <summary>
    /// Conveyor, floor and gap are written out because Panel numbers from 1, while they need 0 or
    /// -1. The five stele pictures become Defence 1 to 5, which CellPictures casts to SteleType, so
    /// their order must match that enum. The jelly row has no entry of ColorType.Rnd, as that entry
    /// is the row named any.
    /// </summary>
    public static readonly CompRow[] Rows =
    [
        new(CompGroup.Pieces, "any", new ItemComp(ItemType.Normal, ColorType.Rnd, "workshop/jelly-any")),
        new(CompGroup.Pieces, "jelly", InColours(ItemType.Normal)),
        Piece("line-x", ItemType.Line_X),
        Piece("line-y", ItemType.Line_Y),
        Piece("line-cross", ItemType.Line_C),
        Piece("bomb", ItemType.Bomb),
        // On the board its star turns on a wheel of its own.
        new(CompGroup.Pieces, "rainbow", new ItemComp(ItemType.Rainbow, ColorType.None, "board/rainbow")),
        Piece("butterfly", ItemType.Butterfly),
        Plain("ghost", ItemType.Ghost),
        Piece("jelly-bear", ItemType.JellyBear),
        Piece("time-bomb", ItemType.TimeBomb),
        Piece("mystery", ItemType.Mystery),
        Piece("chameleon", ItemType.Chameleon),
        Piece("jelly-monster", ItemType.JellyMon),
        Piece("key", ItemType.Key),
        Plain("donut", ItemType.Donut),
        Plain("spiral", ItemType.Spiral),
        Plain("food-strawberry-cake", ItemType.Misson_Food1, ItemType.Misson_Food2),
        Plain("food-parfait", ItemType.Misson_Food4),
        Plain("food-hamburger", ItemType.Misson_Food6),
        Plain("food-mint-cake", ItemType.Misson_Food3, ItemType.Misson_Food5),

        Panel(CompGroup.Blocks, "bread", PanelType.Bread_Block, Worn("bread", 5)),
        Panel(CompGroup.Blocks, "ice-cream", PanelType.IceCream_Block, Worn("ice-cream", 3)),
        Panel(CompGroup.Blocks, "ice-cream-maker", PanelType.IceCream_Creator, "board/ice-cream-maker"),
        Panel(CompGroup.Blocks, "gift-tree", PanelType.S_Tree, Worn("gift-tree", 3)),
        ColouredPanel("cracker", PanelType.Cracker),
        ColouredPanel("ring", PanelType.Ring),
        Panel(CompGroup.Blocks, "fixed-block", PanelType.Fixed_Block, "board/fixed-block"),
        Large("cake", PanelType.Cake_A, CakePanel.FullDefence, static part => $"board/cake-{part}-{CakePanel.FullDefence}"),
        Large("jewel-tree", PanelType.JewelTree_A, 1, static _ => "board/jewel-tree"),
        Panel(CompGroup.Blocks, "magic-colour", PanelType.MagicColor, "board/magic-colour"),
        new(CompGroup.Blocks, "conveyor", new PanelComp(PanelType.ConveyerBelt, 0, "board/conveyor-straight")) { About = "workshop.editor.about.belt" },
        new(CompGroup.Blocks, "floor", new PanelComp(PanelType.Default_Full, -1, "board/floor-a")),
        new(CompGroup.Blocks, "gap", new PanelComp(PanelType.Default_Empty, -1, "board/gap")),
        new(CompGroup.Blocks, "creator-empty", new PanelComp(PanelType.Creator_Empty, 1, "board/creator-empty")),

        Panel(CompGroup.Cages, "ice-cage", PanelType.Ice_Cage, Worn("ice-cage", 3)) with { About = "workshop.editor.about.ice" },
        Panel(CompGroup.Cages, "lolly-cage", PanelType.Lolly_Cage, Worn("lolly-cage", 3)),
        Panel(CompGroup.Cages, "bottle-cage", PanelType.Bottle_Cage, Worn("bottle-cage", 6)),
        Panel(CompGroup.Cages, "wafer", PanelType.Wafer_floor, Worn("wafer", 3)),
        Panel(CompGroup.Cages, "jam", PanelType.Jam, "board/jam"),
        Panel(CompGroup.Cages, "cover", PanelType.Stele_Hide, Worn("cover", 3)),
        Panel(CompGroup.Cages, "stele", PanelType.Stele, "board/stele-2x1", "board/stele-1x2", "board/stele-2x2", "board/stele-3x2", "board/stele-2x3"),

        Panel(CompGroup.Gates, "warp-in", PanelType.Warp_In, "board/warp-in-1"),
        Panel(CompGroup.Gates, "warp-out", PanelType.Warp_Out, "board/warp-out-1"),
        Panel(CompGroup.Gates, "food-arrive", PanelType.FoodArrive, "board/food-arrive"),
        Panel(CompGroup.Gates, "bear-start", PanelType.JellyBearStart, "board/bear-start"),
        Maker(PanelType.Creator_Food, "food"),
        Maker(PanelType.Creator_Sprial, "spiral"),
        Maker(PanelType.Creator_TimeBomb, "time-bomb"),
        Maker(PanelType.Creator_Food_Sprial, "food-spiral"),
        Maker(PanelType.Creator_Food_TimeBomb, "food-time-bomb"),
        Maker(PanelType.Creator_Sprial_TimeBomb, "spiral-time-bomb"),
        Maker(PanelType.Creator_Key, "key"),
        Maker(PanelType.Creator_Key_Food, "key-food"),
        Maker(PanelType.Creator_Key_TimeBomb, "key-time-bomb"),

        Way(DROP_DIR.U),
        Way(DROP_DIR.D),
        Way(DROP_DIR.R),
        Way(DROP_DIR.L),
        new(CompGroup.Ways, "list", new DropComp(DROP_DIR.List, "workshop/way-list")),
        new(CompGroup.Ways, "focus", new EtcComp(EtcType.Focus, "workshop/focus")),
    ];

    /// <summary>Any colour first: it looks like the red one, and cells mark it.</summary>
    private static CompRow Piece(string name, ItemType type) =>
        new(CompGroup.Pieces, name, [new ItemComp(type, ColorType.Rnd, PieceTemplates.PicturesOf(type)[0]), .. InColours(type)]);

    /// <summary>
    /// One entry without colour for each type, shown by the first picture of that type. Two types,
    /// such as Misson_Food1 and Misson_Food2, share a tile and a name, and are told apart by
    /// picture in BrushCard.
    /// </summary>
    private static CompRow Plain(string name, params ItemType[] types) =>
        new(CompGroup.Pieces, name, [.. types.Select(static type => new ItemComp(type, ColorType.None, PieceTemplates.PicturesOf(type)[0]))]);

    /// <summary>
    /// The index gives the colour: the first picture becomes (ColorType)1, the third (ColorType)3.
    /// So PicturesOf has to list its pictures in the order of ColorType from 1 on, and their number
    /// decides how many colours can be painted.
    /// </summary>
    private static ItemComp[] InColours(ItemType type) =>
        [.. PieceTemplates.PicturesOf(type).Select((picture, i) => new ItemComp(type, (ColorType)(i + 1), picture))];

    /// <summary>A picture for each strength, the weakest first.</summary>
    private static CompRow Panel(CompGroup group, string name, PanelType type, params string[] pictures) =>
        new(group, name, [.. pictures.Select((picture, i) => new PanelComp(type, i + 1, picture))]);

    /// <summary>
    /// The colour travels in Defence, which holds a strength in rows such as bread.
    /// CompRow.IsColoured and CellPictures know these panels by the types Cracker and Ring, so a
    /// further type made here has to be added there too, or BrushCard would label its colours as
    /// strengths.
    /// </summary>
    private static CompRow ColouredPanel(string name, PanelType type)
    {
        var pictures = Coloured(name);
        // The first picture serves twice, for the random entry and for colour 1. Four pictures
        // would give five entries, with Defence Rnd, 1, 2, 3 and 4.
        return new(
            CompGroup.Blocks, name,
            [new PanelComp(type, (int)ColorType.Rnd, pictures[0]), .. pictures.Select((picture, i) => new PanelComp(type, i + 1, picture))]);
    }

    /// <summary>Two by two cells, each with a panel of its own; their numbers follow each other.</summary>
    private static CompRow Large(string name, PanelType anchor, int defence, Func<char, string> pictureOf) =>
        new(CompGroup.Blocks, name, new PanelComp(anchor, defence, pictureOf('a')))
        {
            // Adding 1, 2 and 3 to the anchor reaches the right panels only while the four enum
            // members follow each other. For i = 2 the picture is asked for with 'c'.
            Parts = [.. Enumerable.Range(1, 3).Select(i => new PanelComp(anchor + i, defence, pictureOf((char)('a' + i))))],
        };

    /// <summary>
    /// The same word ends both the row's name and the picture's path: food gives maker-food and
    /// board/creator-food.
    /// </summary>
    private static CompRow Maker(PanelType type, string makes) => new(CompGroup.Gates, "maker-" + makes, new PanelComp(type, 1, "board/creator-" + makes));

    /// <summary>
    /// The directions share one name and one picture, so only the DropComp tells them apart.
    /// Whoever draws it has to turn it, as CellPictures does with its Ways and BrushCard with
    /// AngleOf.
    /// </summary>
    private static CompRow Way(DROP_DIR from) => new(CompGroup.Ways, "way", new DropComp(from, "workshop/way-down"));
}
