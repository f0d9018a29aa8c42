using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Introduces the third board.</summary>
public static class GridBoard
{
    [ModuleInitializer]
    internal static void Introduce() => PlayableBoard.Introduce(new(LevelBoard.Grid, "grid")
    {
        BuildScene = static (number, shownAs) =>
        {
            var pools = GamePools.NewManager();
            _ = new SceneObject("Pools") { pools };
            GridStage.BuildScene(new(Read(IdOf(number), withBoards: true)!, 0), shownAs);
        },
        PreviewGoals = static number =>
        [
            .. (Read(IdOf(number), withBoards: false)?.targets ?? []).Select(static goal => new LevelGoal(GoalPictures.Of(goal), goal.num, goal.num)),
        ],
    });

    private static int IdOf(int number) => LevelRoad.LevelsOf(LevelBoard.Grid)[number - 1];

    /// <summary>A level of the road or of an event, by its id; none when there is no such level. Only who plays it needs its boards.</summary>
    public static LevelConfig? Read(int id, bool withBoards)
    {
        var tables = GameConfig.Instance!;
        if (tables.GetConfig("levels")?["levels"].Entries().FirstOrDefault(level => level.GetInt("id") == id) is not { } row) return null;
        var level = new LevelConfig(row);
        if (withBoards) level.SetSeeds(tables.GetConfig($"seeds_{id}")!["seeds"]);
        return level;
    }
}
