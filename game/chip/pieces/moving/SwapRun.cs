namespace Velvet.ChipCore;

/// <summary>Two chips on their way past each other, from cell to cell.</summary>
internal sealed class SwapRun(Chip a, Chip b, Side direction)
{
    /// <summary>How far they bow aside, so that they pass instead of going through each other.</summary>
    private const float Bow = 0.2f * BoardManager.slotoffset;

    private readonly SlotForChip slotA = a.parentSlot!;
    private readonly SlotForChip slotB = b.parentSlot!;

    /// <summary>Across the line between the cells.</summary>
    private readonly Vector3 normal = a.parentSlot!.slot.x == b.parentSlot!.slot.x ? new(1, 0, 0) : new(0, 1, 0);

    /// <summary>The two act together: the other piece waits for the dragged one.</summary>
    public bool Mixes { get; } = BombMixEffect.ContainsPair(a.chipType, b.chipType);

    /// <summary>Chips and cells may go on the way, when the board does.</summary>
    public bool IsWhole => slotA != null && slotB != null && SpawnPool.IsSpawned(a.Owner) && SpawnPool.IsSpawned(b.Owner);

    /// <summary>Places the chips at a share of the way, bowing to one side there and to the other one back.</summary>
    public void Show(float share, float side)
    {
        var (from, to) = (slotA.Transform.Position, slotB.Transform.Position);
        var bow = normal * (float.Sin(float.Pi * share) * Bow * side);
        a.Transform.Position = Vector3.Lerp(from, to, share) + bow;
        if (!Mixes) b.Transform.Position = Vector3.Lerp(to, from, share) - bow;
    }

    /// <summary>Puts each chip into the cell that it has reached.</summary>
    public void Arrive(bool exchanged)
    {
        Show(exchanged ? 1 : 0, 0);
        a.movementID = b.movementID = GameMain.main.GetMovementID();
        if (Mixes) return;
        (exchanged ? slotB : slotA).SetChip(a);
        (exchanged ? slotA : slotB).SetChip(b);
    }

    /// <summary>Notes whether the first move of a level is the one that its board teaches.</summary>
    public void NoteFirstMove()
    {
        if (GameMain.main.MoveCount != MapData.main.moveCount) return;
        var board = BoardManager.main.boardData;
        var (first, second) = ((board.tutorial1X, board.tutorial1Y), (board.tutorial2X, board.tutorial2Y));
        var (from, to) = ((slotA.slot.x, slotA.slot.y), (slotB.slot.x, slotB.slot.y));
        var isTaught = (from, to) == (first, second) || (from, to) == (second, first);
        var teaches = board is { tutorial1X: >= 0, tutorial1Y: >= 0, tutorial2X: >= 0, tutorial2Y: >= 0 };
        AppEventManager.m_TempBox.didAreaTutorialPlay = !teaches ? 0 : isTaught ? 1 : -1;
    }

    /// <summary>Something matches where one of the two has arrived.</summary>
    public bool Matches() => slotA.MatchAnaliz(false) is not null || slotB.MatchAnaliz(false) is not null;

    /// <summary>Both leave the board to what they do together.</summary>
    public void Mix()
    {
        var (kindA, kindB) = (a.chipType, b.chipType);
        var (target, sub) = Colours(a, b);
        foreach (var kind in new[] { kindA, kindB }) GlobalEventObserver.InvokeTriggerSpecialBombEvent(kind);
        a.HideChip(true);
        b.HideChip(true);
        BombMixEffect.Mix(kindA, kindB, slotB, slotA, target, sub, direction);
    }

    /// <summary>The colour that a mix aims at, and the other one.</summary>
    private static (int Target, int Sub) Colours(Chip a, Chip b)
    {
        if (a.chipType == ChipType.RainbowBomb != (b.chipType == ChipType.RainbowBomb))
            return a.chipType == ChipType.RainbowBomb ? (b.id, a.id) : (a.id, b.id);
        if (a.chipType == ChipType.CandyChip || b.chipType == ChipType.CandyChip) return (int.Max(a.id, b.id), int.Min(a.id, b.id));
        return (a.id, b.id);
    }
}
