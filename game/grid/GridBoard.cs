using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Introduces the third board.</summary>
internal static class GridBoard
{
    [ModuleInitializer]
    internal static void Introduce() => PlayableBoard.Introduce(new(LevelBoard.Grid, "grid")
    {
        BuildScene = static (number, shownAs) =>
        {
            var pools = GamePools.NewManager();
            _ = new SceneObject("Pools") { pools };
            GridStage.BuildScene(new(Read(number, withBoards: true)!, 0), shownAs);
        },
        PreviewGoals = static number =>
        [
            .. (Read(number, withBoards: false)?.targets ?? []).Select(static goal => new LevelGoal(GoalPictures.Of(goal), goal.num, goal.num)),
        ],
    });

    private static LevelConfig? Read(int number, bool withBoards)
    {
        var (tables, id) = (GameConfig.Instance!, LevelRoad.LevelsOf(LevelBoard.Grid)[number - 1]);
        if (tables.GetConfig("levels")?["levels"].Entries().FirstOrDefault(level => level.GetInt("id") == id) is not { } row) return null;
        var level = new LevelConfig(row);
        if (withBoards) level.SetSeeds(tables.GetConfig($"seeds_{id}")!["seeds"]);
        return level;
    }
}
