/*
 * Starts one level of the grid board without the rest of the game: Build readies a trial player
 * and the pools, then stages the model that Load assembles from the config tables.
 */
using System.Linq;
using Velvet.App;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Foundation;
using Velvet.GridCore;
using Velvet.Levels;
using VelvetEngine;

namespace Velvet.Desktop.Running;

/// <summary>A level of the third board by itself, as "--core grid --level N" asks for it.</summary>
internal static class GridScene
{
    public const string Name = "grid";

    static GridScene() => World.OnReset(static () => Level = 1);

    public static int Level { get; set; } = 1;

    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = Level;
        var pools = GamePools.NewManager();
        _ = new SceneObject("Pools") { pools };
        // Level counts from 1 but indexes from 0, so level 1 takes entry 0; that entry is the id
        // Load looks up, not the level number.
        GridStage.BuildScene(Load(LevelRoad.LevelsOf(LevelBoard.Grid)[Level - 1]));
    }

    private static LevelModel Load(int id)
    {
        var tables = GameConfig.Instance!;
        // First throws when no entry has this id.
        var config = new LevelConfig(tables.GetConfig("levels")!["levels"].Entries().First(level => level.GetInt("id") == id));
        // Seeds have a table for each id: 12 reads "seeds_12".
        config.SetSeeds(tables.GetConfig($"seeds_{id}")!["seeds"]);
        return new(config, 0);
    }
}
