namespace Velvet.BoardCore;

/// <summary>Moves as people do who know the game: towards the goals, glad of specials, and not always with a clear head.</summary>
public static class SensiblePlayer
{
    private const float Wanted = 7;
    private const float Obstacle = 6;

    /// <summary>What it is worth to let a piece go off.</summary>
    private static readonly Dictionary<ItemType, float> Powers = new()
    {
        [ItemType.Butterfly] = 9,
        [ItemType.Line_X] = 12,
        [ItemType.Line_Y] = 12,
        [ItemType.Line_C] = 20,
        [ItemType.Bomb] = 20,
        [ItemType.Rainbow] = 24,
        [ItemType.Ghost] = 16,
        [ItemType.Mystery] = 5,
    };

    /// <summary>How much the special is worth that a match of so many pieces makes.</summary>
    private static readonly float[] Makings = [0, 0, 0, 0, 9, 18, 22];

    private static readonly SQR_DIR[] Sides = [SQR_DIR.TOP, SQR_DIR.BOTTOM, SQR_DIR.LEFT, SQR_DIR.RIGHT];

    private static MatchManager Match => MatchManager.Instance;

    /// <summary>The two pieces to change; there has to be a move.</summary>
    public static (Item From, Item To) Choose()
    {
        var moves = Match.m_ListBoard.SelectMany(static cell => Match.GetCanSwitching(cell).Select(to => (From: cell, To: to))).ToList();
        var (from, to) = HumanChoice.Among(moves, static move => WorthOf(move.From, move.To));
        return (from.m_Item!, to.m_Item!);
    }

    /// <summary>What a move brings to somebody who looks at the goals.</summary>
    public static float WorthOf(Board from, Board to)
    {
        if (MatchManager.IsPossibleCombin(from, to))
            return 1.3f * (PowerOf(from.m_Item!) + PowerOf(to.m_Item!)) + WorthOf(from) + WorthOf(to) + GoalOfPair(from.m_Item!, to.m_Item!);
        (from.m_Item, to.m_Item) = (to.m_Item, from.m_Item);
        var worth = WorthOfMatch(from) + WorthOfMatch(to);
        (from.m_Item, to.m_Item) = (to.m_Item, from.m_Item);
        return worth;
    }

    private static float WorthOfMatch(Board cell)
    {
        List<Board> match = [.. cell.FindMatchesAround(2)];
        if (match.Count == 0) return 0;
        match.Add(cell);
        var jam = match.Exists(static part => part.m_IsJamBoard) ? match.Count(static part => !part.m_IsJamBoard && part.IsJamPanelPossible) : 0;
        return match.Sum(WorthOf) + Makings[int.Min(match.Count, Makings.Length - 1)] + jam * Wanted +
            match.SelectMany(static part => Sides.Select(side => part[side])).OfType<Board>().Distinct().Except(match).Sum(WorthFromBeside);
    }

    /// <summary>What a burst of a cell brings.</summary>
    private static float WorthOf(Board cell)
    {
        var panel = cell.m_ListPanel.Exists(static panel => panel is { PanelBrust: true, Defence: > 0 }) ? Obstacle : 0;
        return panel + (cell.m_Item is { } item ? PowerOf(item) + GoalOf(item) : 0) + (LiesBelowFood(cell) ? Obstacle : 0);
    }

    private static float WorthFromBeside(Board cell)
    {
        if (cell is { IsItemArountBrust: true, IsNowItemBrust: true }) return Wanted;
        return cell.m_ListPanel.Exists(static panel => panel is { ArountBrust: true, Defence: > 0 }) ? Obstacle : 0;
    }

    private static float PowerOf(Item item) => Powers.GetValueOrDefault(item.m_ItemType);

    private static float GoalOf(Item item) => item switch
    {
        NormalItem => IsOpen((MissionKind)item.m_Color) ? Wanted : 0,
        TimeBombItem => item.m_Value < 6 ? 4 * Wanted : Wanted,
        JellyBearItem or KeyItem => 2 * Wanted,
        _ => 0,
    };

    private static float GoalOfPair(Item one, Item other) =>
        ((one as SpecialItem)?.PairWith(other.m_ItemType) ?? (other as SpecialItem)?.PairWith(one.m_ItemType)) is { } pair && IsOpen(pair) ? 12 * Wanted : 0;

    private static bool IsOpen(MissionKind kind) => MissionManager.Instance.GetMissionLeftCnt(kind) > 0;

    private static bool LiesBelowFood(Board cell)
    {
        var up = cell.GetDropBoard();
        // Cells can feed each other in a circle, so the search takes no more steps than there are cells.
        for (var i = 0; i < MatchDefine.Cells && up is not null && up.Y < cell.Y; i++)
        {
            if (up.m_Item is FoodItem) return true;
            up = up.GetDropBoard();
        }
        return false;
    }
}
