using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Moves, goals and what the goals fill, above the board. What flies to a goal lands here.</summary>
public sealed partial class LevelTopBar : Component
{
    public const string LEVEL_MOVES_VIEW_UPDATE_INSTANT = "Level_Moves_View_Update_Instantly";
    public const string MOVES_START_UPDATE = "Level_Moves_Start_Update";

    public static LevelTopBar? Current { get; private set; }

    public Label? stepLeftLabel;
    public TopBarMovesPanel? movesPanel;

    public int cashReward { get; }
    public int gemReward { get; }

    public Vector3 GetRequireTargetPos(int index, Transform? relativeTo = null) => default;
    public Vector3 GetMovesPanelPos() => default;
    public SceneObject? GetRequireObj(int index) => null;
    public SceneObject? GetTargetObj() => null;
    public SceneObject? GetMoveTextObj() => null;
    public void AddScore(int score) { }
    public void PlayAdd5Animation(Vector3 position) { }
    public void ShowCashReward(int basegold, int basegem) { }
    /// <summary>Credits coins; <see cref="ShowCash"/> shows them once they have arrived.</summary>
    public void AddCash(int cash) { }
    public void ShowCash() { }
    public Vector3 GetCoinPos() => default;
    public void OnMovesViewUpdated(int left) { }
    public void OnMovesViewStartUpdated(int moves) { }
}
