namespace Velvet.ChipCore;

/// <summary>Looks for what the player could do.</summary>
public sealed partial class GameMain
{
    /// <summary>A swap of two neighbours. Powers that mix need no match.</summary>
    public sealed record Move(int fromX, int fromY, int toX, int toY, Solution? solution, int potencial)
    {
        public Slot From => Board.GetSlot(fromX, fromY)!;
        public Slot To => Board.GetSlot(toX, toY)!;
    }

    /// <summary>Every swap that does something.</summary>
    public static List<Move> FindMoves(bool cpuAI)
    {
        List<Move> moves = [];
        foreach (var (from, to) in Neighbours())
        {
            if (from.GetBlock() != null || to.GetBlock() != null) continue;
            var (a, b) = (from.GetChip()?.chipType ?? ChipType.None, to.GetChip()?.chipType ?? ChipType.None);
            if (BombMixEffect.ContainsPair(a, b)) moves.Add(new(from.x, from.y, to.x, to.y, null, 0));
            else if (TrySwap(from, to, cpuAI) is { } move) moves.Add(move);
        }
        return moves;
    }

    /// <summary>Whether two neighbours can do something without a match.</summary>
    public static bool IsCanMixMoves() => Neighbours().Any(static pair => CanMix(pair.From, pair.To) || CanMix(pair.To, pair.From));

    /// <summary>A candy rolls over chips, crackers and whatever else lies beside it.</summary>
    public static bool CanRoll(Slot from, Slot to) =>
        from.GetBlock() == null && from.GetChip() is CandyChip && to.canBeControl && to.GetChip() is not { chipType: ChipType.MouseChip };

    private static bool CanMix(Slot from, Slot to) => CanRoll(from, to)
        || from.GetBlock() == null && to.GetBlock() == null && from.GetChip() is { } chip && to.GetChip() is { } other
            && BombMixEffect.ContainsPair(chip.chipType, other.chipType);

    /// <summary>All pairs that no wall and no tunnel parts: those side by side first.</summary>
    private static IEnumerable<(Slot From, Slot To)> Neighbours()
    {
        var tunnel = Board.boardData.tunnel;
        foreach (var side in new[] { Side.Right, Side.Top })
        {
            foreach (var cell in Board.Cells())
                if (tunnel[cell.x, cell.y] == 0 && cell[side] is { } next && tunnel[next.x, next.y] == 0) yield return (cell, next);
        }
    }

    /// <summary>Swaps in the model only, looks, and swaps back.</summary>
    private static Move? TrySwap(Slot from, Slot to, bool cpuAI)
    {
        if (from.GetChip() is not { } chip || to.GetChip() is not { } other || chip.id == other.id) return null;
        SlotForChip.Exchange(from.slotForChip, to.slotForChip);
        var (first, second) = (from.slotForChip.MatchAnaliz(cpuAI), to.slotForChip.MatchAnaliz(cpuAI));
        SlotForChip.Exchange(from.slotForChip, to.slotForChip);
        var best = second is null || first is not null && first.potential >= second.potential ? first : second;
        return best is null ? null : new(from.x, from.y, to.x, to.y, best, (first?.potential ?? 0) + (second?.potential ?? 0));
    }
}
