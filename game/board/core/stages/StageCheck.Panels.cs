/*
 * Checks one panel against the others it depends on and returns the first fault found, or null.
 * Trees and cakes look for their anchor at a fixed offset, steles follow a cell index, and warps
 * and belts search the whole stage for their partners. Cells are looked up by Beside, which gives
 * null beyond the board, so a part at the edge counts as lacking its neighbour.
 */
namespace Velvet.BoardCore;

/// <summary>What panels need of each other.</summary>
public static partial class StageCheck
{
    private static string? FaultOf(Stage stage, int cell, PanelData panel)
    {
        bool Has(int columns, int rows, PanelType type) =>
            Beside(cell, columns, rows) is { } at && stage.panels[at].listinfo.Exists(other => other.paneltype == type);
        // Exactly one panel of each kind may carry the value. Two entrances and one exit that
        // share the value 3 make all three faulty.
        bool IsPaired(PanelType partner) => PanelsOf(stage, panel.paneltype).Count(other => other.value == panel.value) == 1
            && PanelsOf(stage, partner).Count(other => other.value == panel.value) == 1;
        // The arms are tried in order, so a cake part without its anchor is reported for that and
        // not for its defence. A stele's value is the cell of its anchor, and its range is tested
        // before it serves as an index: in cell 20 the value 11 needs a stele in cell 11, while 21
        // fails at once. An anchor names its own cell.
        return panel.paneltype switch
        {
            PanelType.JewelTree_B when !Has(-1, 0, PanelType.JewelTree_A) => "a tree without its anchor",
            PanelType.JewelTree_C when !Has(0, -1, PanelType.JewelTree_A) => "a tree without its anchor",
            PanelType.JewelTree_D when !Has(-1, -1, PanelType.JewelTree_A) => "a tree without its anchor",
            PanelType.JewelTree_A when panel.defence < 1 => "a tree that no burst shakes",
            PanelType.Cake_B when !Has(-1, 0, PanelType.Cake_A) => "a cake without its anchor",
            PanelType.Cake_C when !Has(0, -1, PanelType.Cake_A) => "a cake without its anchor",
            PanelType.Cake_D when !Has(-1, -1, PanelType.Cake_A) => "a cake without its anchor",
            PanelType.Cake_A or PanelType.Cake_B or PanelType.Cake_C or PanelType.Cake_D when panel.defence != CakePanel.FullDefence =>
                $"a cake needs a defence of {CakePanel.FullDefence}",
            PanelType.Stele when panel.value < 0 || panel.value > cell
                || !stage.panels[panel.value].listinfo.Exists(static other =>
                    other.paneltype == PanelType.Stele) => "a stele without its anchor before it",
            PanelType.Warp_In when !IsPaired(PanelType.Warp_Out) => "a warp needs one exit",
            PanelType.Warp_Out when !IsPaired(PanelType.Warp_In) => "a warp needs one entrance",
            PanelType.ConveyerBelt => FaultOfBelt(stage, cell, BeltOf(panel)),
            _ when !Enum.IsDefined(panel.paneltype) => $"an unknown panel {(int)panel.paneltype}",
            _ => null,
        };
    }

    /// <summary>A belt takes from the cell that gives to it. It has one start and one end, or neither when it runs in a ring.</summary>
    private static string? FaultOfBelt(Stage stage, int cell, ConveyerBeltInfo belt)
    {
        // Gathers the whole belt by its WaropIndex, wherever its cells lie, so a wrong number of
        // ends is reported on each of its cells.
        var ends = PanelsOf(stage, PanelType.ConveyerBelt).Select(BeltOf)
            .Where(other => other.WaropIndex == belt.WaropIndex).Select(static other => other.Type).ToList();
        var (starts, stops) = (ends.Count(static type => type == ConveyerBeltType.Start), ends.Count(static type => type == ConveyerBeltType.End));
        if ((starts, stops) is not ((1, 1) or (0, 0)))
            return "a belt needs one start and one end";
        // A start has no giver, so the search for gaps ends here.
        if (belt.Type == ConveyerBeltType.Start) return null;
        var giver = Beside(cell, belt.Dir_In) is { } at ? stage.panels[at].listinfo.Find(static other => other.paneltype == PanelType.ConveyerBelt) : null;
        // The giver must belong to the same belt and point at this cell, which makes the two sides
        // opposite: a Dir_Out numbered 1 needs a Dir_In of (1 + 2) % 4 = 3.
        return giver is null || BeltOf(giver).WaropIndex != belt.WaropIndex || ((int)BeltOf(giver).Dir_Out + 2) % 4 != (int)belt.Dir_In
            ? "a belt with a gap"
            : null;
    }

    /// <summary>The cell on a side; none beyond the board.</summary>
    internal static int? Beside(int cell, ConveyerBeltDir side) => side switch
    {
        ConveyerBeltDir.Left => Beside(cell, -1, 0),
        ConveyerBeltDir.Top => Beside(cell, 0, -1),
        ConveyerBeltDir.Right => Beside(cell, 1, 0),
        _ => Beside(cell, 0, 1),
    };

    private static IEnumerable<PanelData> PanelsOf(Stage stage, PanelType type) =>
        stage.panels.SelectMany(static cell => cell.listinfo).Where(panel => panel.paneltype == type);
    /// <summary>
    /// The belt's settings are JSON in addData and are parsed again on each call.
    /// </summary>
    private static ConveyerBeltInfo BeltOf(PanelData panel) => DataManager.Deserialize<ConveyerBeltInfo>(panel.addData ?? "") ?? new();
}
