using System.Runtime.CompilerServices;

namespace Velvet.Sessions;

/// <summary>The player, and the level that the player is in.</summary>
public sealed partial class GameManager_N
{
    /// <summary>From this number on, all main levels are the same one.</summary>
    internal const int LastNumberedLevel = 2410;
    internal const int LevelAfterAll = 100047;

    private GameResult gameResult = GameResult.Quit;

    /// <summary>None before the start has read the player's file.</summary>
    public UserModel? User
    {
        get => UserModel.Current;
        private set => UserModel.Current = value;
    }

    /// <summary>There was no file: the game has just been installed.</summary>
    public bool NewInstallUser { get; private set; }

    /// <summary>The level that is entered or played.</summary>
    public LevelStatus? CurrLevelStatus { get; set; }

    /// <summary>-1 before the first level.</summary>
    public int currLevel => CurrLevelStatus is not { } status ? -1 : status.IsMainLevel() && status.Level >= LastNumberedLevel ? LevelAfterAll : status.Level;

    /// <summary>How the last level ended, and how often in a row that was so before.</summary>
    public GameResult GameResult
    {
        get => gameResult;
        set => (gameResult, GameResultCount) = (value, value == gameResult ? GameResultCount + 1 : 0);
    }

    public ulong GameResultCount { get; private set; }

    /// <summary>The player's data wait to be sent to a server.</summary>
    public bool UserDataSyncIsDirty { get; internal set; }

    [ModuleInitializer]
    internal static void FollowUser() => UserModel.Changed += static () => Instance?.MarkSyncUserData();

    public void MarkSyncUserData() => UserDataSyncIsDirty = true;

    public void MarkUserDataSyncIsDirty()
    {
        MarkSyncUserData();
        if (User is { } user) user.SyncIsDirty = true;
    }
}

/// <summary>How a level ended.</summary>
public enum GameResult
{
    Pass,
    Fail,
    Quit,
}
