/*
 * Works out which assets a board needs and how many copies of each, as ordered tables from path to
 * count. RefreshPreloadList empties the current table and fills it in steps: the global entries,
 * then, if there is a board, the common ones and those of each feature found in its cells or
 * collections. The feature tables are built once and only read here, while the current table is
 * one shared instance that is rewritten on each refresh. Paths must not repeat among tables that
 * can be joined, because joining adds and does not merge.
 */
using Velvet.GridCore;

namespace Velvet.Assets;

/// <summary>What a level of the house's board shows, by paths, with how many copies it takes: for whoever wants them ready before.</summary>
public static partial class AssetUtility
{
    private const string ColorBomb = "Effects/Particle/Color_ColorBomb_zel/", AntiqueBox = "Effects/Particle/antiquebox/antiquebox_";
    private const string Firework = "Effects/Particle/candle_firework/candle_firework_", Waffle = "Effects/Particle/Waffle/waffle";

    /// <summary>
    /// The result of the last refresh. The instance stays the same and only its content changes, so
    /// whoever keeps a reference sees the next board's list after another refresh.
    /// </summary>
    public static readonly OrderedDictionary<string, int> currPreloadDict = [];

    /// <summary>
    /// Taken on each refresh, even when there is no board.
    /// </summary>
    public static readonly OrderedDictionary<string, int> globalPreloadDict = new()
    {
        ["CurveTemplate/window1_in"] = 10,
        ["CurveTemplate/window1_out"] = 10,
        ["CurveTemplate/window2_in"] = 3,
        ["CurveTemplate/window2_out"] = 3,
        ["CurveTemplate/PimSlideDown"] = 1,
        ["CurveTemplate/PimSlideUp"] = 1,
        ["CurveTemplate/popupJellyCurve_in"] = 1,
        ["CurveTemplate/popupJellyCurve_out"] = 1,
    };

    public static readonly OrderedDictionary<string, int> lvPreloadDictCake = Of(20, "Effects/Particle/cake/cake_break");
    public static readonly OrderedDictionary<string, int> lvPreloadDictCookie = Of(20, "Effects/Particle/Pretzel/pretzel_break");
    public static readonly OrderedDictionary<string, int> lvPreloadDictTeleporter =
        Of(4, "Effects/Particle/Teleporters/Teleporters_htn", "Effects/Particle/Teleporters/Teleporters_top");
    public static readonly OrderedDictionary<string, int> lvPreloadDictIce = Of(20, "Effects/Particle/ice_layer/ice_layer_break");
    public static readonly OrderedDictionary<string, int> lvPreloadEnvelop =
        Of(2, "Effects/Particle/target/target_flying2_xin", "Effects/Particle/target/target_flying_xin");
    public static readonly OrderedDictionary<string, int> lvPreloadDictWaffle =
        Of(10, Waffle + "1_break", Waffle + "4_2_break", Waffle + "5_break", Waffle + "6_break");
    public static readonly OrderedDictionary<string, int> lvPreloadDictMiceHolder = Of(5, "Effects/Particle/MiceBox_broken/MiceBox_broken");
    public static readonly OrderedDictionary<string, int> lvPreloadDictAntiqueBox =
        Of(5, AntiqueBox + "break1", AntiqueBox + "break2_has", AntiqueBox + "break4_3", AntiqueBox + "break5");
    public static readonly OrderedDictionary<string, int> lvPreloadDictCandleFirework = Of(10, Firework + "strike", Firework + "break", Firework + "flying");
    /// <summary>
    /// Gives the five paths that end in dye_rug_1 to dye_rug_5, with 3 copies each.
    /// </summary>
    public static readonly OrderedDictionary<string, int> lvPreloadDictDyerug =
        Of(3, [.. Enumerable.Range(1, 5).Select(static color => $"Effects/Particle/dye_rug/dye_rug_{color}")]);

    public static readonly OrderedDictionary<string, int> lvPreloadDictCommon = Common();

    /// <summary>Notes what a board takes; without one only what every level does.</summary>
    public static void RefreshPreloadList(GridConfig? conf)
    {
        // Needed before anything is added: the global paths are still in there from the refresh
        // before, and adding one again would throw.
        currPreloadDict.Clear();
        UnionPreloadListDict(currPreloadDict, globalPreloadDict);
        if (conf is null) return;
        UnionPreloadListDict(currPreloadDict, lvPreloadDictCommon);
        // Reads the configured rectangle row by row; a start row of 2 with a span of 3 gives rows
        // 2, 3 and 4. OfType drops the places where GetCell gives null, so the checks below need
        // not ask for it.
        CellConfig[] cells =
        [
            .. Enumerable.Range(conf.startRow, conf.rowSpan)
                .SelectMany(row => Enumerable.Range(conf.startCol, conf.colSpan).Select(col => conf.GetCell(row, col))).OfType<CellConfig>(),
        ];
        (bool IsThere, OrderedDictionary<string, int> Table)[] features =
        [
            (conf.collections.Exists(static hidden => hidden.type is CollectionType.ToyUnicorn), lvPreloadEnvelop),
            (cells.Any(static cell => cell.addition?.type is AdditionType.IceLayer), lvPreloadDictIce),
            (cells.Any(static cell => cell.dyeRug is not null), lvPreloadDictDyerug),
            (Has(ElementType.FireWork), lvPreloadDictCandleFirework),
            (Has(ElementType.Waffle), lvPreloadDictWaffle),
            (Has(ElementType.MiceBox), lvPreloadDictMiceHolder),
            (cells.Any(static cell => cell.obstacle?.type is ObstacleType.Pretzel), lvPreloadDictCookie),
            (cells.Any(static cell => cell.teleId > 0), lvPreloadDictTeleporter),
            (Has(ElementType.CupCake), lvPreloadDictCake),
            (Has(ElementType.AntiqueBox), lvPreloadDictAntiqueBox),
        ];
        // A table is joined at most once, however many cells show its feature, so the counts do
        // not grow with the board. The order of the features above is also the order of their
        // paths in the result.
        foreach (var (isThere, table) in features) if (isThere) UnionPreloadListDict(currPreloadDict, table);

        // A cell without an element compares null with the type, which is false, so empty cells
        // need no check of their own.
        bool Has(ElementType type) => cells.Any(cell => cell.element?.type == type);
    }

    /// <summary>
    /// Copies the entries of the second table to the end of the first and leaves the second as it
    /// is.
    /// </summary>
    public static void UnionPreloadListDict(OrderedDictionary<string, int> all, OrderedDictionary<string, int> more)
    {
        // Add throws on a path that is already there; counts are neither summed nor replaced. A
        // new table must therefore share no path with those it can be joined with.
        foreach (var (path, count) in more) all.Add(path, count);
    }

    /// <summary>
    /// Gives each path the same count: 4 with two paths makes two entries of 4 each. A path named
    /// twice would throw.
    /// </summary>
    private static OrderedDictionary<string, int> Of(int count, params string[] paths) => new(paths.Select(path => KeyValuePair.Create(path, count)));

    /// <summary>
    /// Each row holds a count, a folder and names parted by blanks. The row of 5 with "bomb/bomb"
    /// under "Effects/Particle/" becomes "Effects/Particle/bomb/bomb" with 5 copies.
    /// </summary>
    private static OrderedDictionary<string, int> Common()
    {
        (int Count, string Folder, string Names)[] rows =
        [
            (1, "Level/Grid/", "SkelCombo"),
            (5, "Effects/Particle/", "bomb/bomb move_combination/move_combination_1"),
            (20, ColorBomb, "ColorBomb_yuansu_1_a ColorBomb_yuansu_1_b ColorBomb_zhadan_1_a ColorBomb_zhadan_1_b"),
            (20, ColorBomb, "ColorBomb_yuansu_2 ColorBomb_yuansu_3 ColorBomb_yuansu_4 ColorBomb_zhadan_4"),
            (5, "Effects/Skel/SpecialEffect/", "ColorBomb_yuansu ColorBomb_zha"),
            (3, ColorBomb, "ColorBomb_ColorBomb_1_a ColorBomb_ColorBomb_1_b ColorBomb_ColorBomb_2"),
            (1, "Effects/Skel/SpecialEffect/", "ColorBomb_ColorBomb"),
            (3, "Effects/Particle/target/", "arrived_target"),
            (6, "Effects/Particle/target/", "target_flying target_flying2"),
            (1, "Effects/", "Particle/item_highlight/item_highlight Skel/item0 Particle/item0/item0"),
            (1, "Effects/Particle/brick_change/", "brick_move brick_move_0"),
            (5, "Effects/Particle/brick_eliminate/", string.Join(' ', Enumerable.Range(1, 11).Select(static brick => $"brick{brick}_eliminate"))),
            (1, "Effects/", "Particle/number/+5 Particle/number/fly_number Particle/number/arrived_number Skel/number"),
            (5, "Effects/", "Particle/Gold/Gold_flying Particle/Gold/Gold_arrived Skel/Gold"),
            (10, "Effects/Skel/", "Gold2"),
            (1, "Effects/Particle/Gold/", "Star_flying_y"),
            (10, "Effects/Particle/Gold/", "Gold_flying_y"),
            (6, "Effects/Particle/explode_striped_zel/", "zha_shizi"),
            (3, "Effects/Particle/explode_striped_zel/", "zha_5x5_z"),
            (4, "Effects/Particle/explode_striped_zel/", "zha_shu zha_heng"),
            (1, "Effects/Particle/progressUI/", "progress_flying_hua progress_hua"),
        ];
        // Folder and name are joined as they are, so a folder has to end with its slash. Names
        // must be parted by exactly one blank, since a second one would yield an empty name and
        // thus the bare folder as a path.
        return new(rows.SelectMany(static row => row.Names.Split(' ').Select(name => KeyValuePair.Create(row.Folder + name, row.Count))));
    }
}
