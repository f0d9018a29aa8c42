/*
 * Picks a move on the running board and answers with two screen points. Find turns away boards
 * that are not in play or not ready, leaves "sensibly" to SensiblePlayer and otherwise ranks the
 * allowed moves by WorthOf. That method swaps two pieces in the model and swaps them back before
 * it returns.
 */
using Popup;

namespace Velvet.BoardCore;

/// <summary>Finds the moves that "swap well", "swap sensibly" and "swap badly" in recordings make on the board of jellies.</summary>
internal static class JellyMoves
{
    private const int WorthOfPair = 100;
    private const int WorthOfGoal = 5;

    public static FoundMove Find(MatchManager match, string how)
    {
        if (PopupSystem.Instance?.IsShowingPopup() is true || match is not { m_CSD: { }, m_MatchState: MatchState.PrepareGame or MatchState.Playing })
            return default;
        if (!match.TakesTouches) return new(default, default, "the board is busy");
        if (how == "sensibly") return SensibleMove();
        // Upper case makes the goal names comparable with those of ColorType, such as RED.
        HashSet<string> wanted =
        [
            .. MissionManager.Instance.List_MsInfo_UI.Where(static goal => goal.count > 0).Select(static goal => goal.kind.ToString().ToUpperInvariant()),
        ];
        var moves = match.m_ListBoard.SelectMany(cell => match.GetCanSwitching(cell).Select(to => (From: cell, To: to)));
        // There has to be a move, since MaxBy and MinBy throw on an empty sequence of tuples.
        var (from, to) = how == "well" ? moves.MaxBy(move => WorthOf(move.From, move.To, wanted)) : moves.MinBy(move => WorthOf(move.From, move.To, wanted));
        return new(PlaceOf(from), PlaceOf(to));
    }

    private static FoundMove SensibleMove()
    {
        var (from, to) = SensiblePlayer.Choose();
        return new(PlaceOf(from.m_Board), PlaceOf(to.m_Board));
    }

    /// <summary>Wanted pieces count most, and many are better than few.</summary>
    private static int WorthOf(Board from, Board to, HashSet<string> wanted)
    {
        if (MatchManager.IsPossibleCombin(from, to)) return WorthOfPair;
        (from.m_Item, to.m_Item) = (to.m_Item, from.m_Item);
        // The search leaves out the cell itself, so it is added, but only where something matches.
        var burst =
            new[] { from, to }.SelectMany(static cell => cell.FindMatchesAround(2).ToList() is { Count: > 0 } match ? [.. match, cell] : new List<Board>())
            .ToList();
        // Three wanted pieces give 15, four others only 4.
        var worth = burst.Sum(cell => wanted.Contains(cell.m_Item!.m_Color.ToString()) ? WorthOfGoal : 1);
        (from.m_Item, to.m_Item) = (to.m_Item, from.m_Item);
        return worth;
    }

    private static Vector2 PlaceOf(Board cell) => Camera.Main!.WorldToScreen(cell.Transform.Position).XY;
}
