/*
 * Carries a swap from the chosen pair of cells to its result. DoSwap asks the engine whether the
 * pair matches, shows both pieces changing places, and after GameConfig.SWAP_TIME either commits
 * the swap or plays it backwards. isSwapping is set for that whole time, which makes isMoveAble
 * false and so keeps touches from starting another move. Both endings go through EndSwap, which
 * frees the board and clears the choice.
 */
using JxCore;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>Two neighbours change places, and go back when nothing comes of it.</summary>
public sealed partial class LevelController
{
    private const string Puff = "Effects/Particle/brick_change/brick_move", PuffBack = "Effects/Particle/brick_change/brick_move_0";
    private const float PuffTime = 0.5f;

    private bool isSwapping;

    /// <summary>The attempt counts from its first move on.</summary>
    private bool isPlayCountAdded;

    public CellModel? swapActiveCell { get; private set; }
    public CellModel? swapPassiveCell { get; private set; }

    /// <summary>Swaps two cells as if the first one had been dragged.</summary>
    public void Swap(CellModel active, CellModel passive)
    {
        (swapActiveCell, swapPassiveCell) = (active, passive);
        DoSwap();
    }

    /// <summary>Swaps the two chosen cells.</summary>
    public void DoSwap()
    {
        // The cells are copied to locals because EndSwap empties the properties while the delayed
        // steps still need the pair.
        if (isSwapping || swapActiveCell is not { } active || swapPassiveCell is not { } passive) return;
        var direction = new Vector2(passive.col - active.col, passive.row - active.row);
        // A border between the cells ends the try before EndStep, so a lesson does not advance,
        // and isSwapping is never set.
        if (level.currGrid.IsBorderBlock(active, passive))
        {
            CellViews.Of(active).ShowBlocked(direction);
            SoundManager_N.Instance?.SwapFail();
            ClearChoice();
            return;
        }
        EndStep();
        hints.HideSwapHint();
        isSwapping = true;
        var pair = Engine.Instance!.TrySwapping(active, passive);
        GamePlayTracker.Instance?.TrackExchangeOperation(active.row, active.col, passive.row, passive.col, pair is not null);
        if (pair is null) SoundManager_N.Instance?.SwapFail();
        var (dragged, other) = (CellViews.Of(active), CellViews.Of(passive));
        ShowSwap(dragged, other, active, direction, Puff);
        CallLater(() =>
        {
            dragged.PutOn(passive);
            other.PutOn(active);
            if (pair is null) SwapBack(active, passive, direction);
            else Commit(pair, dragged, other);
        }, GameConfig.SWAP_TIME);
    }

    /// <summary>Counts the attempt once.</summary>
    public void AddLevelPlayCount()
    {
        // Swaps, bomb taps and the end of a level all call this. The flag is set even without a
        // level status, so a later call does not make up for it.
        if (isPlayCountAdded) return;
        isPlayCountAdded = true;
        if (GameManager_N.Instance?.CurrLevelStatus is { } status) status.PlayCount++;
    }

    private void Commit(SwapablePair pair, CellViews dragged, CellViews other)
    {
        dragged.ShowStill();
        other.ShowStill();
        EndSwap();
        LevelDeal.Move();
        Engine.Instance!.DoSwapping(pair);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.SuccessfulSwitch));
        // Only a committed swap is paid for; blocked and returned ones leave level.moves as it
        // was.
        level.moves--;
        AddLevelPlayCount();
    }

    private void SwapBack(CellModel active, CellModel passive, Vector2 direction)
    {
        var (dragged, other) = (CellViews.Of(active), CellViews.Of(passive));
        dragged.LayBack();
        // The other piece now stands on the active cell, so it leads in the same direction as the
        // first time, and the effect appears at the same spot.
        ShowSwap(other, dragged, active, direction, PuffBack);
        CallLater(() =>
        {
            dragged.PutOn(active);
            other.PutOn(passive);
            dragged.ShowStill();
            other.ShowStill();
            EndSwap();
            // DoSwap hid the hint; it returns only here, since after a commit the board has
            // changed.
            hints.ShowSwapHint();
        }, GameConfig.SWAP_TIME);
    }

    private static void ShowSwap(CellViews front, CellViews behind, CellModel start, Vector2 direction, [Names<SceneObject>] string effect)
    {
        front.ShowMove(active: true, direction);
        behind.ShowMove(active: false, -direction);
        // The effect sits halfway between the cells: from column 3, row 2 to column 4, row 2 the
        // direction is (1, 0) and the middle (3.5, 2). Only a vertical swap turns it by 90.
        var middle = new Vector3(start.col + direction.X / 2, start.row + direction.Y / 2, 0);
        EffectController.current?.ShowEffectAndDestroy(effect, middle, 0, PuffTime, curRot: direction.X == 0 ? 90 : 0);
    }

    private void EndSwap()
    {
        isSwapping = false;
        ClearChoice();
    }

    private void ClearChoice() => swapActiveCell = swapPassiveCell = null;
}
