/*
 * Plays one level of the house's board with random swaps. Build reads the level tables and makes
 * the level from its first seed; Play hands it to a controller and swaps until the moves run out,
 * the level is complete or no pair can be swapped.
 */
using Velvet.GridCore;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class GridLevelRow : WholeLevelRow
{
    private const int Level = 1;

    private LevelModel level = null!;

    public override string What => "a whole level of the house's board without a window, seconds";

    protected override void Build()
    {
        LevelSetConfig.Current.Init();
        var tables = GameConfig.Instance!;
        tables.ParseLevels(tables.GetConfig("levels"));
        // Level counts from 1, the list from 0.
        var id = LevelRoad.LevelsOf(LevelBoard.Grid)[Level - 1];
        var table = tables.GetLevel(id)!;
        table.SetSeeds(tables.GetConfig($"seeds_{id}")!["seeds"]);
        level = new(table, table.seeds![0].id);
    }

    protected override void Play()
    {
        var controller = new LevelController();
        _ = new SceneObject("Level") { controller };
        controller.Take(level);
        var engine = Engine.Instance!;
        while (level.moves > 0 && !level.isComplete && engine.GetRandomSwapablePairs(engine.grid, engine.grid.activeRange) is { } pair)
        {
            level.moves--;
            // The round has to run to its end before the next pair is sought, as falling pieces
            // change which swaps are possible.
            engine.DoSwapping(pair);
            while (engine.isRoundRunning) World.Step();
        }
    }
}
