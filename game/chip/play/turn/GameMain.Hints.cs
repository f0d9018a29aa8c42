using System.Collections;
using Velvet.Tutorials;

namespace Velvet.ChipCore;

/// <summary>Shows a move to a player who hesitates.</summary>
public sealed partial class GameMain
{
    private const float RestBeforeHint = 0.5f;
    private const float Patience = 3.5f;

    /// <summary>A move that is worth more is shown rather than one that chance picks.</summary>
    private const int LeastValue = 3;

    /// <summary>What the worths of two line bombs multiply to, and what their mix counts instead.</summary>
    private const int LinesProduct = 25;
    private const int LinesValue = 100;

    /// <summary>Shown again and again until something has happened.</summary>
    private Move? bestMove;

    public void SetBestMovesNull() => bestMove = null;

    private IEnumerator ShowingHintRoutine()
    {
        var shown = 0;
        while (true)
        {
            yield return Utils.WaitFor(CanIWait, RestBeforeHint);
            var rest = 0f;
            while (rest < Patience && CanIWait())
            {
                yield return null;
                rest += Clock.Delta;
            }
            if (rest < Patience || eventCount <= shown) continue;
            shown = eventCount;
            ShowHint();
        }
    }

    private void ShowHint()
    {
        if (!isPlaying || IsMovingNextMap) return;
        var moves = FindMoves(false);
        if (moves.Count == 0)
        {
            Board.Chips().Find(static chip => chip.chipType == ChipType.CandyChip)?.LookAtMe(eventCount);
            return;
        }
        bestMove = TaughtMove(moves) ?? bestMove ?? ChooseHint(moves);
        foreach (var cell in CellsOf(bestMove)) cell.GetChip()?.LookAtMe(eventCount);
    }

    private static Move? TaughtMove(List<Move> moves)
    {
        if (!Board.enabledTutorialOutlineEffect) return null;
        var data = Board.boardData;
        var taught = new[] { (data.tutorial1X, data.tutorial1Y), (data.tutorial2X, data.tutorial2Y) };
        return moves.FindLast(move => move.solution is not null && taught.Contains((move.fromX, move.fromY)) && taught.Contains((move.toX, move.toY)));
    }

    /// <summary>All cells of the match that the first lesson asks for.</summary>
    private List<Vector2>? TaughtMatch(Sight sight) =>
        sight.Key == TraySights.Swap && TaughtMove(FindMoves(false)) is { solution: { } match } move
            ? [.. match.Cells().Concat([move.From, move.To]).Select(static cell => new Vector2(cell.x, cell.y))]
            : null;

    /// <summary>What makes a rainbow comes before what makes a bomb, then what is worth most, then any.</summary>
    private static Move ChooseHint(List<Move> moves) =>
        moves.FindLast(static move => move.solution?.itemBlock51Count > 0)
        ?? moves.FindLast(static move => move.solution?.itemBlock33Count > 0 || move.solution?.itemBlock41Count > 0)
        ?? moves.Where(static move => ValueOf(move) > LeastValue).MaxBy(ValueOf)
        ?? moves[RandomSource.Range(0, moves.Count)];

    private static int ValueOf(Move move)
    {
        if (move.solution is { } match) return match.potential;
        var product = (move.From.GetChip()?.GetPotential() ?? 0) * (move.To.GetChip()?.GetPotential() ?? 0);
        return product == LinesProduct ? LinesValue : product;
    }

    /// <summary>The line that waits and the chip that completes it; of a mix both powers.</summary>
    private static IEnumerable<Slot> CellsOf(Move move)
    {
        var ends = new[] { move.From, move.To };
        if (move.solution is not { } match) return ends;
        var anchor = Board.GetSlot(match.x, match.y);
        return match.Cells().Concat(ends).Where(cell => cell != anchor).Distinct();
    }
}
