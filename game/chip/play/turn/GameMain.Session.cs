using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Watches the level from its start: declares that it is won or lost, and stirs a board without moves.</summary>
public sealed partial class GameMain
{
    /// <summary>A lost level waits for more moves.</summary>
    private bool waitContinue;

    private IEnumerator GamePlaySession()
    {
        SetGoals();
        ActiveNumberChocolate(1);
        while (true)
        {
            // A road that is open leads to the next board first.
            yield return Wait.Until(() => isPlaying && CanIWait() && completeBombCandyFactory && !isConnectedLanternway && !IsMovingNextMap);
            if (IsGameSuccess(false) || IsGameSuccess(true))
            {
                // The last goals may still be flying, and a player who is in the shop finishes there first.
                yield return Wait.Until(() => IsGameSuccess(false) && !Attention.IsElsewhere);
                ResultGameWin();
                yield break;
            }
            if (moveCount <= 0 && isTurnResultEnd)
            {
                // The last pieces land first, and a player who is elsewhere comes back first. Moves may have come meanwhile.
                if (!IsCompletedThrowCollectItem() || Attention.IsElsewhere)
                {
                    yield return null;
                    continue;
                }
                waitContinue = true;
                ResultGameLose(GameFailResultReason.MissionFailed);
                yield return Wait.Until(() => !waitContinue);
            }
            yield return Wait.Until(CanINextTurn);
            if (!isGameResult) yield return LookForDeadBoard();
            yield return null;
        }
    }

    private IEnumerator LookForDeadBoard()
    {
        yield return Utils.WaitFor(CanINextTurn, RestTime);
        yield return Wait.Until(() => fillingMilkEffectCount == 0);
        // Before the first move powers are still being placed, and a won board needs no move any more.
        if (!isPlaying || !canSwap || shuffleOrder >= eventCount || IsGameSuccess(true)) yield break;
        shuffleOrder = eventCount;
        yield return Shuffle(false);
        yield return Utils.WaitFor(CanINextTurn, RestTime);
    }
}
