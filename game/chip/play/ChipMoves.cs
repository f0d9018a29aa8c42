/*
 * Picks a move for one of three manners of play and returns its two cells as screen points, or a
 * reason why there is none. Good and bad moves are the extremes of WorthOf over the moves found,
 * while sensible ones come from TrayPlayer.
 */
namespace Velvet.ChipCore;

/// <summary>Finds the moves that "swap well", "swap sensibly" and "swap badly" in recordings make on the board of chips.</summary>
internal static class ChipMoves
{
    private const int WorthOfMix = 100;
    private const int WorthOfGoal = 5;

    public static FoundMove Find(GameMain level, string how)
    {
        // Here the result carries neither places nor a reason.
        if (level.isGameResult || GameMain.IsCovered) return default;
        if (!ControlAssistant.MayAct()) return new(default, default, "the board is busy");
        if (how == "sensibly") return SensibleMove();
        var moves = GameMain.FindMoves(false);
        if (moves.Count == 0) return new(default, default, "the board has no move");
        // Any word but "well" and "sensibly" ends up with the worst move.
        var move = how == "well" ? moves.MaxBy(WorthOf)! : moves.MinBy(WorthOf)!;
        return new(PlaceOf(move.From), PlaceOf(move.To));
    }

    private static FoundMove SensibleMove()
    {
        if (TrayPlayer.Choose() is not var (chip, side)) return new(default, default, "the board has no move");
        var cell = chip.parentSlot!.slot;
        return new(PlaceOf(cell), PlaceOf(cell[side]!));
    }

    /// <summary>
    /// A match of 4 in a wanted colour adds 5 * 4 = 20 to its potential; a move without a match
    /// counts a flat 100.
    /// </summary>
    private static int WorthOf(GameMain.Move move) =>
        move.solution is { } match ? move.potencial + (GameMain.main.IdNeedCollected(match.color) ? WorthOfGoal * match.count : 0) : WorthOfMix;

    private static Vector2 PlaceOf(Slot cell) => Camera.Main!.WorldToScreen(cell.Transform.Position).XY;
}
