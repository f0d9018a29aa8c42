using System.Runtime.CompilerServices;
using Popup;
using Velvet.BoardCore;
using Velvet.ChipCore;
using Velvet.Popups;

namespace Velvet.Desktop;

/// <summary>
/// "swap well", "swap sensibly" and "swap badly" in recordings: a move on the board towards its goals, one as people make it, or one away from them.
/// Once the level has ended, they do nothing. So a recording lives on when a board changes.
/// </summary>
internal static class BoardMoves
{
    [ModuleInitializer]
    internal static void Register() => Recording.Moves["swap"] = Find;

    /// <summary>The moves that a level has left; none outside of levels.</summary>
    public static int? Left => World.First<GameMain>()?.MoveCount ?? World.First<MatchManager>()?.m_CSD?.LimitMove;

    private static FoundMove Find(string how)
    {
        if (World.First<GameMain>() is { } chips) return ChipMoves.Find(chips, how);
        if (PopupSystem.Instance?.IsShowingPopup() is true || World.First<MatchManager>() is not { m_CSD: { }, m_MatchState: MatchState.PrepareGame or MatchState.Playing } match) return default;
        if (!match.TakesTouches) return new(default, default, "the board is busy");
        if (how == "sensibly") return SensibleMove();
        HashSet<string> wanted = [.. MissionManager.Instance.List_MsInfo_UI.Where(static goal => goal.count > 0).Select(static goal => goal.kind.ToString().ToUpperInvariant())];
        var moves = match.m_ListBoard.SelectMany(cell => match.GetCanSwitching(cell).Select(to => (From: cell, To: to)));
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
        if (MatchManager.IsPossibleCombin(from, to)) return 100;
        (from.m_Item, to.m_Item) = (to.m_Item, from.m_Item);
        var burst = new[] { from, to }.SelectMany(static cell => cell.FindMatchesAround(2).ToList() is { Count: > 0 } match ? [.. match, cell] : new List<Board>()).ToList();
        var worth = burst.Sum(cell => wanted.Contains(cell.m_Item!.m_Color.ToString()) ? 5 : 1);
        (from.m_Item, to.m_Item) = (to.m_Item, from.m_Item);
        return worth;
    }

    private static Vector2 PlaceOf(Board cell) => Camera.Main!.WorldToScreen(cell.Transform.Position).XY;
}
