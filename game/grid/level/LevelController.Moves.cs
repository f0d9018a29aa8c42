/*
 * Answers a request for a move with screen points: a lesson's move goes first, then a swap, then a
 * bomb to tap; otherwise the result is empty or says that the board is busy.
 */
using Popup;

namespace Velvet.GridCore;

/// <summary>Finds the moves that recordings ask for.</summary>
public sealed partial class LevelController
{
    internal const int TapsOnBomb = 2;

    /// <summary>Moves have been bought, and the offer is still on its way out.</summary>
    private bool IsHelpedOn => PlayStep is LevelPlayStep.Ended && !hasEnded && level.moves > 0;

    public int? MovesLeft => level?.moves;

    public FoundMove FindMove(string how)
    {
        // After a purchase PlayStep stays Ended until the offer has gone, so without a popup or
        // lesson the answer is "busy" below, not empty.
        if ((IsOver && !IsHelpedOn) || PopupSystem.Instance?.IsShowingPopup() is true || Engine.Instance is not { } engine) return default;
        if (TutorManager.isTutorAct) return TutorManager.Instance!.FindMove();
        if (!IsOperatable() || engine.isRoundRunning) return new(default, default, "the board is busy");
        var pair = how == "badly" ? engine.GetAllSwapablePairs(level.currGrid.activeRange)?.LastOrDefault() : GridPlayer.Choose();
        if (pair is not null) return new(OnScreen(pair.activeCell), OnScreen(pair.passiveCell));
        // Both points are the bomb, because OnTouchBegan sets one off only on the second tap.
        return level.currGrid.BombToTap is { } bomb ? new(OnScreen(bomb), OnScreen(bomb)) { Taps = TapsOnBomb } : default;
    }

    private Vector2 OnScreen(CellModel cell) => Camera.Main!.WorldToScreen(board!.PointToWorld(new(cell.col, cell.row, 0))).XY;
}
