/*
 * Lists the paths of pooled objects with a count for each, and turns the lists into the
 * configuration of a SceneObjectPoolManager. NewManager sends each table through List and hands
 * them over in the order map, level, everywhere. The tables are filled once, while every call of
 * NewManager makes configuration objects of its own.
 */
using System.Linq;
using Velvet.Assets;
using PoolObjConfig = Velvet.Assets.SceneObjectPoolManager.PoolObjConfig;

namespace Velvet.GridCore;

/// <summary>The objects that the home map and the levels hold ready, and how many of each.</summary>
public static class GamePools
{
    /// <summary>
    /// Ends with a slash, so the rest of a path follows directly; paths under "Effects/Skel/" do
    /// not begin with it and are written in full.
    /// </summary>
    private const string Effects = "Effects/Particle/";

    private static readonly (string Path, int Count)[] Everywhere =
    [
        ("CurveTemplate/window1_in", 2),
        ("CurveTemplate/window1_out", 2),
        ("CurveTemplate/popupJellyCurve_in", 4),
        ("CurveTemplate/popupJellyCurve_out", 2),
    ];

    private static readonly (string Path, int Count)[] Map =
    [
        (Effects + "Gold/Star_flying_y", 4),
        (Effects + "Gold/Gold_flying_y", 10),
    ];

    /// <summary>
    /// The range runs from 1 to 11: colour 7 gives
    /// "Effects/Particle/brick_eliminate/brick7_eliminate" with 12 objects, colour 8 only 5.
    /// SkelBrick, Gold and Gold2 are paths that SkeletonTemplates registers, so a change of name
    /// has to be made in both places.
    /// </summary>
    private static readonly (string Path, int Count)[] Level =
    [
        ("Level/Elements/SkelBrick", 120),
        .. Enumerable.Range(1, 11).Select(static colour => ($"{Effects}brick_eliminate/brick{colour}_eliminate", colour <= 7 ? 12 : 5)),
        (Effects + "brick_change/brick_move", 80),
        (Effects + "bomb/bomb", 5),
        (Effects + "move_combination/move_combination_1", 3),
        (Effects + "explode_striped_zel/zha_heng", 4),
        (Effects + "explode_striped_zel/zha_shu", 4),
        (Effects + "explode_striped_zel/zha_shizi", 4),
        (Effects + "explode_striped_zel/zha_5x5_z", 3),
        (Effects + "Color_ColorBomb_zel/ColorBomb_yuansu_1_a", 20),
        (Effects + "Color_ColorBomb_zel/ColorBomb_yuansu_1_b", 20),
        (Effects + "Color_ColorBomb_zel/ColorBomb_yuansu_2", 20),
        (Effects + "Color_ColorBomb_zel/ColorBomb_yuansu_4", 20),
        (Effects + "Color_ColorBomb_zel/ColorBomb_ColorBomb_2", 3),
        (Effects + "target/target_flying", 6),
        (Effects + "target/target_flying2", 6),
        (Effects + "target/arrived_target", 4),
        ("Effects/Skel/Gold", 5),
        ("Effects/Skel/Gold2", 10),
        (Effects + "Gold/Gold_flying", 6),
        (Effects + "Gold/Gold_arrived", 5),
    ];

    /// <summary>The manager that the first scene brings along.</summary>
    public static SceneObjectPoolManager NewManager() => new() { configArray = [List(Map), List(Level), List(Everywhere)] };

    /// <summary>
    /// Both counts of a pool begin with the same number from the table.
    /// </summary>
    private static SceneObjectPoolManager.ArrayWrapper List((string Path, int Count)[] pools) =>
        new() { array = [.. pools.Select(static pool => new PoolObjConfig { path = pool.Path, countConfig = pool.Count, countReal = pool.Count })] };
}
