using System.Runtime.CompilerServices;
using Popup;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>Introduces the third board.</summary>
public static class GridBoard
{
    [ModuleInitializer]
    internal static void Introduce() => PlayableBoard.Introduce(new(LevelBoard.Grid, "grid")
    {
        StartScreen = PopupType.PopupLevelStart,
        FeedsActivities = true,
        Enter = static () => GameManager_N.Instance?.GotoLevelScene(PlayerData.GetLevel(), extraMoves: false),
        OfferBeside = static (level, title) => LevelStart.OpenBeside(level, title),
        BuildScene = static (number, shownAs) =>
        {
            // The game's start has made the pools; a level that is started by itself brings its own.
            if (SceneObjectPoolManager.instance == null) _ = new SceneObject("Pools") { GamePools.NewManager() };
            if (ConfigOf(IdOf(number)) is { } config && WithBoards(config).seeds is { Count: > 0 }) GridStage.BuildScene(NewAttempt(config), shownAs);
            else GiveUp(number);
        },
        PreviewGoals = static number => PreviewGoals(IdOf(number)),
    });

    /// <summary>There is nothing to play: the player is led home from the empty screen.</summary>
    private static void GiveUp(int number)
    {
        JxDebug.LogErrorFormat(
            "LevelController::InitLevelData: Init level<{0}> failed. The level config is not exist. Please launch game from the <Launcher> scene.", number);
        if (LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName) LevelExit.GoHome();
    }

    /// <summary>Some goals ask for all that lies on the board: how many that is shows only once the level is made.</summary>
    private static IReadOnlyList<LevelGoal> PreviewGoals(int id)
    {
        if (ConfigOf(id) is not { } config) return [];
        if (config.targets.TrueForAll(static goal => goal.num > 0))
            return [.. config.targets.Select(static goal => new LevelGoal(GoalPictures.Of(goal), goal.num, goal.num))];
        if (WithBoards(config).seeds is not { Count: > 0 }) return [];
        var level = new LevelModel(config, 0);
        level.OnDestroy();
        return [.. level.targets.Select(static goal => new LevelGoal(GoalPictures.Of(goal.conf), goal.numReq, goal.numReq))];
    }

    /// <summary>A number beyond the road is an id itself: that of an event's level.</summary>
    private static int IdOf(int number) => LevelRoad.LevelsOf(LevelBoard.Grid) is var road && (uint)(number - 1) < (uint)road.Length ? road[number - 1] : number;

    /// <summary>Each attempt gets the next of the level's boards.</summary>
    private static LevelModel NewAttempt(LevelConfig config)
    {
        var attempts = GameManager_N.Instance?.CurrLevelStatus?.PlayCount ?? 0;
        return new(WithBoards(config), DiffController.GetLevelSeed(config.id, attempts + 1, config.diff));
    }

    /// <summary>A level of the road or of an event, by its id; none when there is no such level. Only who plays it needs its boards.</summary>
    public static LevelConfig? Read(int id, bool withBoards) => ConfigOf(id) is { } level && withBoards ? WithBoards(level) : ConfigOf(id);

    /// <summary>Adds the boards of a level, which stand in a table of their own.</summary>
    private static LevelConfig WithBoards(LevelConfig level)
    {
        if (level.seeds is null) level.SetSeeds(GameConfig.Instance!.GetConfig($"seeds_{level.id}")?["seeds"]);
        return level;
    }

    /// <summary>All levels are read at the start. Where that has not happened, this one is read by itself.</summary>
    private static LevelConfig? ConfigOf(int id)
    {
        var tables = GameConfig.Instance!;
        if (tables.GetLevel(id) is { } known) return known;
        return tables.GetConfig("levels")?["levels"].Entries().FirstOrDefault(level => level.GetInt("id") == id) is { } row ? new(row) : null;
    }
}
