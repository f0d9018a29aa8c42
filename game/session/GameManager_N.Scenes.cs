namespace Velvet.Sessions;

/// <summary>The ways between the home and the levels, and out of the game.</summary>
public sealed partial class GameManager_N
{
    private readonly SceneTimer sceneTimer = new();

    /// <summary>The old scene is hidden: what stays through all scenes makes room for one of this type.</summary>
    internal static event Action<SceneType>? ClearScreen;

    /// <summary>False once the game is on its way out.</summary>
    public static bool GameIsActive { get; private set; } = true;

    static GameManager_N() => World.OnReset(static () => (GameIsActive, IsCheat) = (true, false));

    /// <summary>Seconds in the current scene, without those in the background.</summary>
    public long CurrSceneTimeCount => sceneTimer.Seconds;

    /// <summary>How often the player has come home.</summary>
    public ulong intoMapCount { get; private set; }

    /// <summary>Leads home. Which of its two faces that is, <see cref="HomeScene"/> knows.</summary>
    public void GotoMapScene()
    {
        intoMapCount++;
        ChangeScene(SceneType.DressupScene, LoadSceneUtility.HomeSceneName);
    }

    /// <summary>Asked when the player wants to leave; false when something has to be answered first.</summary>
    public static Func<bool> MayQuit { get; internal set; } = static () => true;

    public static void QuitGame()
    {
        if (MayQuit()) EndGame();
    }

    internal static void EndGame()
    {
        GameIsActive = false;
        EventManager.ExecuteEvent("Application_Will_Quit");
        World.RequestQuit();
    }

    private void ChangeScene(SceneType type, string sceneName)
    {
        LastSceneType = CurrSceneType;
        sceneTimer.Restart();
        SaveData();
        LoadSceneUtility.LoadScene(sceneName, preLoadAction: () => ClearScreen?.Invoke(type));
    }
}
