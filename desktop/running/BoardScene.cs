using Velvet.Desktop.Staging;
using Velvet.Sessions;

namespace Velvet.Desktop.Running;

/// <summary>A level of a board by itself, as "--core NAME --level N" asks for it.</summary>
internal static class BoardScene
{
    static BoardScene() => World.OnReset(static () => (Level, IsMissing) = (1, false));

    /// <summary>By the board's own count.</summary>
    public static int Level { get; set; } = 1;

    /// <summary>The board has no such level, and the window closes at once.</summary>
    public static bool IsMissing { get; private set; }

    /// <summary>Each board has a scene of its name.</summary>
    public static void Register()
    {
        foreach (var board in PlayableBoard.All) Scenes.Register(board.Name, () => Build(board));
    }

    private static void Build(PlayableBoard board)
    {
        // The screens that follow the level read these tables.
        GameConfig.Instance!.LoadAtOnce();
        // The moves are those that players get.
        var player = TrialPlayer.Begin();
        (player.match3Data.level, player.giam_limitmove) = (Level, PopupGameStart.MoveReduction(Level));
        TrialPlayer.GiveProps();
        // In the whole game, the store has been opened before a level begins.
        _ = Shop.IAPManager.Instance;
        // In the whole game, the way to such a board begins its music. What plays it comes to life with the scene, and can be asked only then.
        if (board.Enter is not null) MainThread.Post(static () => SoundManager_N.Instance?.PlayLevelStartMelody());
        // Popups ask where they are: settings lead out of a level, and not out of the game.
        MainThread.Post(static () => LoadSceneManager.Instance?.Enter(LoadSceneUtility.Match3SceneName));
        board.BuildScene(Level, Level);
        IsMissing = board.PreviewGoals(Level).Count == 0;
        if (IsMissing) World.RequestQuit();
    }
}
