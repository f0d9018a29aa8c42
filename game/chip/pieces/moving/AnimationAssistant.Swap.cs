using System.Collections;

namespace Velvet.ChipCore;

/// <summary>The move of a player: two neighbours pass each other, then they stay, mix or go back.</summary>
public sealed partial class AnimationAssistant
{
    /// <summary>Keeps a swap that makes no match.</summary>
    public bool forceSwap;

    /// <summary>Seconds for one way.</summary>
    public float swapDuration = 0.2f;

    /// <summary>Two chips are under way.</summary>
    public bool Swaping { get; private set; }

    public void SwapTwoItem(Chip a, Chip? b, Side swapDirection)
    {
        if (b is not null && MaySwap(a, b)) StartRoutine(Swap(new SwapRun(a, b, swapDirection)));
    }

    /// <summary>The level waits for a swap no longer; the board calls it too when it takes the chips away.</summary>
    public void Release()
    {
        if (!Swaping) return;
        Swaping = false;
        GameMain.main.animate--;
    }

    private bool MaySwap(Chip a, Chip b)
    {
        var game = GameMain.main;
        return !Swaping && game.isPlaying && game.CanIAnimate() && game.MoveCount > 0 && !GameMain.IsCovered && IsFree(a) && IsFree(b);
    }

    private static bool IsFree(Chip chip) =>
        chip != null && chip.chipType != ChipType.MouseChip && chip.parentSlot != null && chip.parentSlot.slot is { IsControlLock: false } cell
            && cell.block == null;

    private IEnumerator Swap(SwapRun run)
    {
        var game = GameMain.main;
        run.NoteFirstMove();
        game.EventCounter();
        game.TurnStart();
        game.animate++;
        Swaping = true;
        SoundSFX.Play(SFXIndex.BlockSwap, false, 0);
        for (var time = 0f; time < swapDuration && run.IsWhole; time += Clock.Delta)
        {
            run.Show(time / swapDuration, 1);
            yield return null;
        }
        if (run.IsWhole) run.Arrive(exchanged: true);
        if (run is { IsWhole: true, Mixes: true })
        {
            Release();
            // The move counts first, since what goes with the two powers may be the last goal.
            game.TurnEnd();
            run.Mix();
            yield break;
        }
        var stays = run.IsWhole && (run.Matches() || forceSwap);
        if (stays) game.swapEvent++;
        else if (run.IsWhole) yield return GoBack(run);
        if (stays && game.currentTurn == VSTurn.Player) game.TurnEnd();
        Release();
    }

    private IEnumerator GoBack(SwapRun run)
    {
        SoundSFX.Play(SFXIndex.BlockMismatch, false, 0);
        AppEventManager.m_TempBox.GameUnMatchedMoveBlockCount++;
        for (var time = swapDuration; time > 0 && run.IsWhole; time -= Clock.Delta)
        {
            run.Show(time / swapDuration, -1);
            yield return null;
        }
        if (run.IsWhole) run.Arrive(exchanged: false);
    }
}
