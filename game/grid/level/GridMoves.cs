/*
 * Picks a swap on the current board by a given word and returns the screen places of its two
 * cells, or a reason why there is none.
 */
using Popup;

namespace Velvet.GridCore;

/// <summary>What "swap well" and its like do on this board.</summary>
internal static class GridMoves
{
    public static FoundMove Find(LevelController level, string how)
    {
        if (level.IsOver || PopupSystem.Instance?.IsShowingPopup() is true) return default;
        if (!level.IsOperatable()) return new(default, default, "the board is busy");
        if (how == "sensibly") return MoveOf(GridPlayer.Choose());
        var moves = Engine.Instance!.GetAllSwapablePairs(level.level.currGrid.activeRange) ?? [];
        // Any word other than "sensibly" and "well" gets the move of least worth. An empty list
        // yields null, which MoveOf turns into a reason.
        return MoveOf(how == "well" ? moves.MaxBy(GridPlayer.WorthOf) : moves.MinBy(GridPlayer.WorthOf));
    }

    private static FoundMove MoveOf(SwapablePair? move) =>
        move is null ? new(default, default, "the board has no move") : new(PlaceOf(move.activeCell), PlaceOf(move.passiveCell));

    private static Vector2 PlaceOf(CellModel cell) =>
        Camera.Main!.WorldToScreen(LevelController.current!.currGridView!.Transform.PointToWorld(new(cell.col, cell.row, 0))).XY;
}
