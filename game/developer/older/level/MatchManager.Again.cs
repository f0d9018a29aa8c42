using Velvet.Developer;

namespace Velvet.BoardCore;

/// <summary>Begins a level again, or leaves it for the map of stages or the editor.</summary>
public sealed partial class MatchManager
{
    /// <summary>Starts the same stage once more.</summary>
    public void StartGame() => StartGame(m_StageIndex);

    /// <summary>Leads to the map of stages.</summary>
    public void EndGame()
    {
        GameField.Active = false;
        GameManager.Instance.SetGameState(GAMESTATE.WorldMap);
    }

    public void GoToEditor() => Scenes.Load(EditorManager.SceneName);

    /// <summary>Counts an attempt in the record of its stage.</summary>
    public void Analytics_GameEnd(bool isClear)
    {
        var record = GameManager.Instance.m_GameData;
        record.SSD_TotalPlayCnt_Plus(m_StageIndex);
        if (isClear) record.SSD_TotalClearCnt_Plus(m_StageIndex);
        else record.SSD_TotalFailCnt_Plus(m_StageIndex);
    }
}
