namespace Velvet.ChipCore;

/// <summary>The counters of what is busy on the board, and the gates that look at them.</summary>
public sealed partial class GameMain
{
    /// <summary>Seconds until what broke makes room.</summary>
    public const float BlockDropDelayTime = 0.15f;

    /// <summary>Movements of boards, swaps and words.</summary>
    public int animate;

    /// <summary>Chips that are marked as matched.</summary>
    public int matching;

    /// <summary>Chips on their way to their cell.</summary>
    public int gravity;

    /// <summary>Candies that roll.</summary>
    public int rolling;

    /// <summary>Milk that runs.</summary>
    public int fillingMilkEffectCount;

    /// <summary>Bought moves in flight.</summary>
    public int throwingMoveEffectCount;

    /// <summary>Goals in flight.</summary>
    public int throwingCollectItemCount;

    /// <summary>Factories that spread their jam.</summary>
    public int SpewingCandyFactoryCount;

    /// <summary>Falling waits, for a mix or a board that moves.</summary>
    public bool isLockDrop;

    /// <summary>The board was refilled in this step.</summary>
    public bool isJustGenerateChip;

    /// <summary>The move is over: factories that are full may throw their jam now.</summary>
    public bool canBombCandyFactory;

    /// <summary>No factory is going off.</summary>
    public bool completeBombCandyFactory = true;

    /// <summary>Everything that the last move brought about has happened.</summary>
    public bool isTurnResultEnd { get; private set; } = true;

    /// <summary>Whether a swap may begin.</summary>
    public bool CanIAnimate() => gravity == 0 && matching == 0 && rolling == 0;

    public bool CanIMatch() => animate == 0 && gravity == 0 && rolling == 0;

    /// <summary>Whether chips may fall: what fell when a movement began goes on.</summary>
    public bool CanIGravity() => !isLockDrop && (animate == 0 || gravity >= 1);

    public bool CanINextTurn() => isTurnResultEnd && animate == 0 && matching == 0 && gravity == 0 && rolling == 0;

    /// <summary>Whether the board is at rest.</summary>
    public bool CanIWait() => animate == 0 && matching == 0 && gravity == 0 && rolling == 0 && fillingMilkEffectCount == 0 && throwingMoveEffectCount == 0;

    public bool CanIShuffle() => animate == 0 && matching == 0 && gravity == 0 && rolling == 0 && fillingMilkEffectCount == 0 && isTurnResultEnd
        && !isLockDrop && !isJustGenerateChip;

    public bool CanISpewCandyFactory() => SpewingCandyFactoryCount == 0;

    public bool IsCompletedThrowCollectItem() => throwingCollectItemCount == 0;

    /// <summary>Milk runs for some seconds.</summary>
    public void CountMilkEffect(float seconds)
    {
        fillingMilkEffectCount++;
        CallLater(EndMilkEffect, seconds);
    }

    private void EndMilkEffect() => fillingMilkEffectCount = Math.Max(0, fillingMilkEffectCount - 1);

    private void ResetMilk()
    {
        CancelCalls(EndMilkEffect);
        fillingMilkEffectCount = 0;
    }

    /// <summary>Begins all counters anew. Nothing is busy, since the pieces of the last level are back in their pools.</summary>
    private void ResetCounters()
    {
        actors.Clear();
        (animate, matching, gravity, rolling, throwingMoveEffectCount, throwingCollectItemCount, SpewingCandyFactoryCount) = (0, 0, 0, 0, 0, 0, 0);
        (isLockDrop, isJustGenerateChip, canBombCandyFactory, completeBombCandyFactory, isTurnResultEnd) = (false, false, false, true, true);
        (eventCount, shuffleOrder, ObsPauseTurnCount) = (0, 0, 0);
    }
}
