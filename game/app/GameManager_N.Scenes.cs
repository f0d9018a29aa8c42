using System;
using VelvetEngine;

namespace Velvet.App;

/// <summary>The ways between the home and the levels, and out of the game.</summary>
public sealed partial class GameManager_N
{
    /// <summary>False once the game is on its way out.</summary>
    public static bool GameIsActive { get; private set; } = true;

    static GameManager_N() => World.OnReset(static () => GameIsActive = true);

    /// <summary>Seconds in the current scene, without those in the background.</summary>
    public long CurrSceneTimeCount => throw new NotImplementedException();

    public void GotoMapScene() => throw new NotImplementedException();
    public void GotoLevelScene(int level, bool extraMoves) => throw new NotImplementedException();

    public static void QuitGame()
    {
        GameIsActive = false;
        EventManager.ExecuteEvent("Application_Will_Quit");
        World.RequestQuit();
    }
}
