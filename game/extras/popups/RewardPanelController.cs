using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Extras;

/// <summary>Panels that come one after the other when a level was won, and then the way home.</summary>
public sealed class RewardPanelController(LevelController? levelController)
{
    private readonly Queue<Action> panelTypeActions = [];
    private bool running;

    /// <summary>The panel with the level's rewards comes too.</summary>
    public bool ShowsNormalPanel { get; set; } = true;

    public void StartShowRewardPanel()
    {
        InitActions();
        Run();
    }

    public void InitActions()
    {
        if (ShowsNormalPanel) panelTypeActions.Enqueue(ShowNormalPanel);
    }

    /// <summary>Shows the next panel, or goes home after the last one.</summary>
    public void Run()
    {
        if (running) return;
        if (!panelTypeActions.TryDequeue(out var show))
        {
            FinishAll();
            return;
        }
        running = true;
        show();
    }

    public void FinishOnePanel()
    {
        running = false;
        Run();
    }

    private static void FinishAll() => GameManager_N.Instance?.GotoMapScene();

    private void ShowNormalPanel()
    {
        if (levelController == null) FinishOnePanel();
        else
            UILevelReward.Show(new(levelController.cashReward, BonusPopup.GemsOfWin, this) { IsBonusLevel = GameManager_N.Instance?.CurrLevelStatus?.IsMainLevel() is false });
    }
}
