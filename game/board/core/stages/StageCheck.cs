/*
 * Collects the faults of a stage from two sources: the table of rules for the whole, and the
 * checks made cell by cell, which include those for each panel. FindFaults joins them, FaultsOf
 * turns them into text, and IsPlayable logs them and answers whether there were none. The sizes of
 * the main lists are checked before all else, since the later checks index them by cell. The stage
 * itself is only read.
 */
namespace Velvet.BoardCore;

/// <summary>Looks once whether a stage can be played, so that nothing on the board has to.</summary>
public static partial class StageCheck
{
    /// <summary>The rules for a whole stage: what is wrong, and how to see it.</summary>
    private static readonly (string Fault, Func<Stage, bool> Has)[] Rules =
    [
        ("it has no moves", static stage => stage.limit_Move < 1),
        ($"fewer than {MatchManager.LeastColors} colours appear", static stage =>
            stage.appearColor.Length != MatchDefine.MaxColor || stage.appearColor.Count(static on => on) < MatchManager.LeastColors),
        ($"it needs 1 to {MissionManager.MostGoals} goals", static stage => stage.missionInfo.Count is 0 or > MissionManager.MostGoals),
        ("a goal is not switched on", static stage => stage.missionInfo.Exists(goal => !StageGoals.AreOn(stage, goal.type))),
        ("a goal is judged as another kind", static stage => stage.missionInfo.Exists(static goal => goal.type != StageGoals.TypeOf(goal.kind))),
        ("a cell without a direction", static stage => stage.isUseGravity
            && (stage.DropDirs.Count != MatchDefine.Cells || stage.DropDirs.Exists(static sides => sides.All(static side => side == DROP_DIR.List)))),
        ("pieces fall in a ring", static stage => Enumerable.Range(0, MatchDefine.Cells).Any(cell => FallsInRing(stage, cell))),
    ];

    /// <summary>Names in the log what is wrong with it.</summary>
    public static bool IsPlayable(Stage stage, int number)
    {
        // Put in a list so that the checks run once, though the result is counted and joined.
        var faults = FaultsOf(stage).ToList();
        if (faults.Count > 0) Log.Error($"Stage {number} cannot be played: {string.Join(", ", faults)}");
        return faults.Count == 0;
    }

    public static IEnumerable<string> FaultsOf(Stage stage) =>
        FindFaults(stage).Select(static fault => fault.Cell is { } cell ? $"cell {cell}: {fault.Text}" : fault.Text);

    /// <summary>What is wrong, and on which cell it is seen.</summary>
    public static IEnumerable<StageFault> FindFaults(Stage stage)
    {
        // Returns this fault alone, because the rules and cell checks below would index past the
        // end of a short array.
        if (stage.panels.Length != MatchDefine.Cells || stage.items.Length != MatchDefine.Cells || stage.colors.Length != MatchDefine.Cells
            || stage.defaultSpawnLine.Length != MatchDefine.MaxX)
            return [new(null, "it needs 81 cells of panels, pieces and colours, and 9 columns")];
        return
        [
            .. Rules.Where(rule => rule.Has(stage)).Select(static rule => new StageFault(null, rule.Fault)),
            .. from cell in Enumerable.Range(0, MatchDefine.Cells)
               from fault in FaultsOf(stage, cell)
               select new StageFault(cell, fault),
        ];
    }

    private static IEnumerable<string> FaultsOf(Stage stage, int cell)
    {
        var panels = stage.panels[cell].listinfo;
        // The floor must be the lowest panel, so an empty cell or a floor further up counts as
        // none. Only a full floor needs its column to spawn: cell 20 asks for column 20 % 9 = 2.
        if (panels is not [{ paneltype: PanelType.Default_Full or PanelType.Default_Empty }, ..]) yield return "no floor";
        else if (panels[0].paneltype == PanelType.Default_Full && !stage.defaultSpawnLine[cell % MatchDefine.MaxX]) yield return "its column is never refilled";
        // The pattern matches a floor with nothing on it, so a colourless jelly beneath a further
        // panel is not reported.
        if (panels is [{ paneltype: PanelType.Default_Full }] && stage.items[cell] == ItemType.Normal && stage.colors[cell] == ColorType.None)
            yield return "a jelly without a colour";
        foreach (var panel in panels)
        {
            if (FaultOf(stage, cell, panel) is { } fault) yield return fault;
        }
    }

    /// <summary>Whether the way that pieces come from leads back to the cell. Where several ways meet, a new flow begins.</summary>
    private static bool FallsInRing(Stage stage, int cell)
    {
        var from = Upstream(cell);
        // Walks against the flow, at most one step for each cell. The limit ends the walk when it
        // enters a ring that the starting cell only hangs from; that cell is then not reported,
        // but those in the ring are.
        for (var i = 0; i < MatchDefine.Cells && from is not null && from != cell; i++) from = Upstream(from.Value);
        return from == cell;

        int? Upstream(int at)
        {
            // An exit is fed by the entrance with the same value, whatever direction its cell has.
            // Without such an entrance the way ends here.
            if (stage.panels[at].listinfo.Find(static panel => panel.paneltype == PanelType.Warp_Out) is { } exit)
                return Array.FindIndex(
                    stage.panels,
                    cell => cell.listinfo.Exists(panel => panel.paneltype == PanelType.Warp_In && panel.value == exit.value)) is >= 0 and var entrance
                    ? entrance
                    : null;
            // Stages without directions of their own take each piece from above. List entries name
            // no side and are dropped before the sides are counted.
            var sides = stage.isUseGravity && at < stage.DropDirs.Count
                ? [.. stage.DropDirs[at].Where(static side => side != DROP_DIR.List)]
                : new[] { DROP_DIR.U };
            // Only a single side can be followed; with two or more, or none, the walk stops and no
            // ring is found through this cell.
            return sides switch
            {
                [DROP_DIR.U] => Beside(at, 0, -1),
                [DROP_DIR.D] => Beside(at, 0, 1),
                [DROP_DIR.L] => Beside(at, -1, 0),
                [DROP_DIR.R] => Beside(at, 1, 0),
                _ => null,
            };
        }
    }

    private static int? Beside(int cell, int columns, int rows)
    {
        // Column and row are tested apart, so that a step does not wrap into the next row: right
        // of cell 8 is column 9, which gives null and not cell 9.
        var (x, y) = (cell % MatchDefine.MaxX + columns, cell / MatchDefine.MaxX + rows);
        return x is >= 0 and < MatchDefine.MaxX && y is >= 0 and < MatchDefine.MaxY ? x + MatchDefine.MaxX * y : null;
    }
}
