/*
 * Finds which special panels and pieces a stage has, and in which cells. In goes through the table
 * row by row, puts the row's test to every cell, and yields a Sight with the row's key and the
 * matching cells, leaving out rows without any. Panels and Pieces build these tests, except for
 * wind, which looks at the stage's gravity and drop directions.
 */
using Velvet.Tutorials;

namespace Velvet.BoardCore;

/// <summary>What a stage has besides coloured pieces. What a level is about comes before what it only contains.</summary>
public static class StageSights
{
    /// <summary>
    /// Sights come out in the order of these rows, so moving a row changes what comes first. One
    /// cell can count for several rows.
    /// </summary>
    [NamesText]
    private static readonly (string Key, Func<Stage, int, bool> IsAt)[] Table =
    [
        ("sight.match", Panels(PanelType.Wafer_floor)),
        ("sight.beside", Panels(PanelType.Bread_Block)),
        ("sight.caught", Panels(PanelType.Ice_Cage)),
        ("sight.doughnut", Pieces(ItemType.Donut)),
        ("sight.cane", Panels(PanelType.Lolly_Cage)),
        ("sight.cover", Panels(PanelType.Stele_Hide)),
        ("sight.food", Panels(PanelType.FoodArrive)),
        ("sight.colour", Panels(PanelType.Cracker)),
        ("sight.stone", Panels(PanelType.Fixed_Block)),
        ("sight.inlet", Panels(PanelType.Creator_Empty)),
        ("sight.spiral", Pieces(ItemType.Spiral)),
        ("sight.iceCream", Panels(PanelType.IceCream_Block)),
        ("sight.machine", Panels(PanelType.IceCream_Creator)),
        ("sight.door", Panels(PanelType.Warp_In, PanelType.Warp_Out)),
        ("sight.cake", Panels(PanelType.Cake_A, PanelType.Cake_B, PanelType.Cake_C, PanelType.Cake_D)),
        ("sight.bear", Panels(PanelType.JellyBearStart)),
        ("sight.tree", Panels(PanelType.S_Tree)),
        ("sight.belt", Panels(PanelType.ConveyerBelt)),
        ("sight.jam", Panels(PanelType.Jam)),
        ("sight.box", Pieces(ItemType.Mystery)),
        ("sight.chameleon", Pieces(ItemType.Chameleon)),
        ("sight.tub", Panels(PanelType.MagicColor)),
        ("sight.wind", static (stage, cell) => stage.isUseGravity && stage.DropDirs[cell][0] != DROP_DIR.U),
        ("sight.timeBomb", Pieces(ItemType.TimeBomb)),
        ("sight.key", Pieces(ItemType.Key)),
        ("sight.jewels", Panels(PanelType.JewelTree_A, PanelType.JewelTree_B, PanelType.JewelTree_C, PanelType.JewelTree_D)),
        ("sight.ring", Panels(PanelType.Ring)),
        ("sight.owl", Pieces(ItemType.Ghost)),
        ("sight.monster", Pieces(ItemType.JellyMon)),
    ];

    /// <summary>
    /// Cells are numbered along the rows: if MaxX were 9, cell 21 would become column 3, row 2. The
    /// query runs anew each time the result is enumerated.
    /// </summary>
    public static IEnumerable<Sight> In(Stage stage) =>
        from row in Table
        let cells = Enumerable.Range(0, MatchDefine.Cells)
            .Where(cell => row.IsAt(stage, cell)).Select(static cell => new Vector2(cell % MatchDefine.MaxX, cell / MatchDefine.MaxX)).ToList()
        where cells.Count > 0
        select new Sight(row.Key, cells);

    /// <summary>
    /// A cell can hold several panels, and one of a wanted kind among them is enough.
    /// </summary>
    private static Func<Stage, int, bool> Panels(params PanelType[] kinds) =>
        (stage, cell) => stage.panels[cell].listinfo.Exists(panel => kinds.Contains(panel.paneltype));

    private static Func<Stage, int, bool> Pieces(ItemType kind) => (stage, cell) => stage.items[cell] == kind;
}
