using System;
using System.Collections.Generic;
using System.Linq;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Looks once whether a stage can be played, so that nothing on the board has to.</summary>
public static class StageCheck
{
    private const int MostGoals = 4;

    /// <summary>Names in the log what is wrong with it.</summary>
    public static bool IsPlayable(Stage stage, int number)
    {
        var faults = FaultsOf(stage).ToList();
        if (faults.Count > 0) Log.Error($"Stage {number} cannot be played: {string.Join(", ", faults)}");
        return faults.Count == 0;
    }

    public static IEnumerable<string> FaultsOf(Stage stage)
    {
        if (stage.panels.Length != MatchDefine.Cells || stage.items.Length != MatchDefine.Cells || stage.colors.Length != MatchDefine.Cells)
        {
            yield return "it needs 81 cells of panels, pieces and colours";
            yield break;
        }
        if (stage.appearColor.Length != MatchDefine.MaxColor || stage.appearColor.Count(static on => on) < 3) yield return "fewer than 3 colours appear";
        if (stage.missionInfo.Count is 0 or > MostGoals) yield return $"{stage.missionInfo.Count} goals";
        if (stage.isUseGravity && (stage.DropDirs.Count != MatchDefine.Cells || stage.DropDirs.Exists(static sides => sides.All(static side => side == DROP_DIR.List))))
            yield return "a cell without a direction";
        foreach (var (cell, panels) in stage.panels.Select(static panels => panels.listinfo).Index())
        {
            if (panels is not [{ paneltype: PanelType.Default_Full or PanelType.Default_Empty }, ..]) yield return $"cell {cell} has no floor";
            foreach (var panel in panels) if (FaultOf(stage, cell, panel) is { } fault) yield return $"cell {cell}: {fault}";
        }
    }

    private static string? FaultOf(Stage stage, int cell, PanelData panel)
    {
        bool Has(int at, PanelType type) => at >= 0 && at < MatchDefine.Cells && stage.panels[at].listinfo.Exists(other => other.paneltype == type);
        bool HasPartner(PanelType type) => stage.panels.SelectMany(static other => other.listinfo).Any(other => other.paneltype == type && other.value == panel.value);
        return panel.paneltype switch
        {
            PanelType.JewelTree_B when !Has(cell - 1, PanelType.JewelTree_A) => "a tree without its anchor",
            PanelType.JewelTree_C when !Has(cell - 9, PanelType.JewelTree_A) => "a tree without its anchor",
            PanelType.JewelTree_D when !Has(cell - 10, PanelType.JewelTree_A) => "a tree without its anchor",
            PanelType.Cake_B when !Has(cell - 1, PanelType.Cake_A) => "a cake without its anchor",
            PanelType.Cake_C when !Has(cell - 9, PanelType.Cake_A) => "a cake without its anchor",
            PanelType.Cake_D when !Has(cell - 10, PanelType.Cake_A) => "a cake without its anchor",
            PanelType.Stele when panel.value > cell || !Has(panel.value, PanelType.Stele) => "a stele without its anchor before it",
            PanelType.Warp_In when !HasPartner(PanelType.Warp_Out) => "a warp without an exit",
            PanelType.Warp_Out when !HasPartner(PanelType.Warp_In) => "a warp without an entrance",
            _ when !Enum.IsDefined(panel.paneltype) => $"an unknown panel {(int)panel.paneltype}",
            _ => null,
        };
    }
}
