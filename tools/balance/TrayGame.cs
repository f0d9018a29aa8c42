using Velvet.ChipCore;
using Velvet.Tools.Trays;

namespace Velvet.Tools.Balance;

/// <summary>Plays one tray to its end in a world without a window.</summary>
public static class TrayGame
{
    /// <summary>Steps within which any turn has to come to rest.</summary>
    private const int LongestTurn = 6000;

    /// <summary>Steps of rest after which nothing begins any more.</summary>
    private const int Rest = 16;

    /// <summary>Who needs more moves has lost.</summary>
    private const int MostMoves = 50;

    private static GameMain Level => GameMain.main;

    /// <summary>Plays on past the tray's own moves, so that the answer tells how any number of them would do.</summary>
    public static GameResult Play(Tray tray, int seed)
    {
        World.Begin(seed);
        ChipStage.BuildScene(null);
        World.Step();
        World.Step();
        tray.Level.moveCount = MostMoves;
        Level.StartProto(tray.Level);
        var rests = new List<float>();
        while (AwaitTurn())
        {
            rests.Add(Clock.Now);
            // Without a move the board stirs itself.
            if (TrayPlayer.Choose() is var (chip, side)) ControlAssistant.Draw(chip, side);
        }
        return new(Level.IsGameSuccess(false) ? MostMoves - Level.MoveCount : null, Level.shuffleOccurredCount, BoardManager.main.Cells().Count(IsHole), rests);
    }

    private static bool IsHole(Slot cell) => cell.GetChip() == null && cell.GetBlock() == null;

    /// <summary>False when the level is over.</summary>
    private static bool AwaitTurn()
    {
        for (var (step, rested) = (0, 0); step < LongestTurn; step++)
        {
            World.Step();
            if (Level.isGameResult || Level.MoveCount == 0 && Level.isTurnResultEnd && Level.CanIWait() && Level.IsCompletedThrowCollectItem()) return false;
            rested = Level is { canSwap: true, isPlaying: true, isTurnResultEnd: true, canBombCandyFactory: false } && Level.CanIWait()
                && Slot.isFirstJellyComplete && !Level.IsGameSuccess(true) ? rested + 1 : 0;
            if (rested > Rest) return true;
        }
        throw new TimeoutException(
            $"the board never comes to rest: playing {Level.isPlaying}, swaps {Level.canSwap}, turn over {Level.isTurnResultEnd}, "
            + $"animate {Level.animate}, matching {Level.matching}, gravity {Level.gravity}, rolling {Level.rolling}, "
            + $"milk {Level.fillingMilkEffectCount}, goals in flight {Level.throwingCollectItemCount}");
    }
}
