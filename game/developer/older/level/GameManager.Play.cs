namespace Velvet.BoardCore;

/// <summary>The way from the map of stages into a level.</summary>
public sealed partial class GameManager
{
    /// <summary>What is there only while a level is played.</summary>
    public List<SceneObject> visibleObjects { get; } = [];

    /// <summary>Plays the player's level.</summary>
    public void PlayLevel()
    {
        m_specialmissionchk = false;
        SetGameState(GAMESTATE.ThreeMatch);
        MatchManager.Instance.StartGame(PlayerData.current?.match3Data.level ?? 1);
        SetActive(visibleObjects, true);
    }

    public void HideMainUI() => SetActive(visibleObjects, false);

    private static void SetActive(List<SceneObject> items, bool isOn)
    {
        foreach (var item in items) item.Active = isOn;
    }
}
