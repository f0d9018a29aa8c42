using System.Collections;

namespace Velvet.GridCore;

/// <summary>What helps a player who does nothing.</summary>
internal sealed class Hints(LevelController controller)
{
    private const string CottonTwitch = "Effects/Particle/CottonCandy/CottonCandy_still";
    private const float IdleInterval = 3, TwitchTime = 1.6f;

    /// <summary>How often a piece of cotton candy twitches when its turn comes.</summary>
    private const float TwitchChance = 0.3f;

    private readonly List<CellViews> hinted = [];
    private Routine? swapHint;
    private Routine? idleHint;

    /// <summary>The swap that is shown.</summary>
    public SwapablePair? swapHintPair { get; private set; }

    /// <summary>Helps from now on.</summary>
    public void StartGuideActions()
    {
        StopGuideActions();
        swapHint = controller.StartRoutine(HintAtSwaps());
        idleHint = controller.StartRoutine(Twitch());
        controller.directionGuide?.Resume();
    }

    public void StopGuideActions()
    {
        StopSwapHint();
        idleHint?.Stop();
        controller.directionGuide?.Pause();
    }

    public void StopSwapHint()
    {
        swapHint?.Stop();
        HideSwapHint();
        swapHintPair = null;
    }

    public void ShowSwapHint()
    {
        if (swapHintPair is not { } pair) return;
        hinted.Clear();
        var direction = new Vector2(pair.passiveCell.col - pair.activeCell.col, pair.passiveCell.row - pair.activeCell.row);
        if (pair.type is SwapType.Square_Normal or SwapType.Striped_Normal or SwapType.Cross_Normal)
        {
            ShowHint(pair.activeCell, Vector2.Zero);
            return;
        }
        ShowHint(pair.activeCell, direction);
        // The match is found where the dragged piece will lie: that cell still holds the other one.
        foreach (var cell in pair.activeMatchInfo?.matchCells ?? [pair.passiveCell])
        {
            if (pair.activeMatchInfo is null || (cell != pair.passiveCell && cell != pair.activeCell)) ShowHint(cell, Vector2.Zero);
        }
    }

    public void HideSwapHint()
    {
        foreach (var views in hinted) views.ShowStill();
        hinted.Clear();
    }

    /// <summary>The best swap is shown after a while, and a bomb to tap where there is none.</summary>
    private IEnumerator HintAtSwaps()
    {
        while (true)
        {
            yield return Wait.Seconds(GameConfig.HINT_INTERVAL);
            if (swapHintPair != null || !controller.IsOperatable()) continue;
            swapHintPair = Engine.Instance!.GetAllSwapablePairs(controller.level.currGrid.activeRange)?[0];
            if (swapHintPair != null) ShowSwapHint();
            else if (controller.level.currGrid.BombToTap is { } bomb) ShowHint(bomb, Vector2.Zero);
        }
    }

    private void ShowHint(CellModel cell, Vector2 direction)
    {
        var views = CellViews.Of(cell);
        views.LayBack();
        views.ShowHint(direction);
        hinted.Add(views);
    }

    /// <summary>Cotton candy moves a little, one piece after another.</summary>
    private IEnumerator Twitch()
    {
        var cells =
            Engine.GetActiveCells(controller.level.currGrid, static cell => cell is { available: true, element.isCottonCandy: true }, randomOrder: true, int.MaxValue)
            ?? [];
        for (var next = 0; cells.Length > 0;)
        {
            yield return Wait.Seconds(IdleInterval);
            if (RandomSource.Range(0f, 1f) >= TwitchChance) continue;
            var cell = cells[next++ % cells.Length];
            if (cell.element is { isCottonCandy: true }) EffectController.current?.ShowEffectAndDestroy(CottonTwitch, cell.row, cell.col, 0, TwitchTime);
        }
    }
}
