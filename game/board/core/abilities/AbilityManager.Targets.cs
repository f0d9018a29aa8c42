/*
 * Picks the cell that a butterfly flies to. GetFlyTargetBoard fills one list step by step and goes
 * on only while it is empty: one preferred goal, the other open goals, keys, breakable panels, and
 * last any piece that can burst. It then draws one entry at random, so a cell listed twice is
 * twice as likely as one listed once. GetMissionTargetBoards turns a goal into cells, with helpers
 * for food and for cakes of four cells. Board state is only read and nothing is reserved, so two
 * calls can give the same cell.
 */
namespace Velvet.BoardCore;

/// <summary>Chooses where a butterfly flies: to what the goals ask for first, else to anything that can burst.</summary>
public sealed partial class AbilityManager
{
    /// <summary>
    /// The order is the priority, as PreferredGoal returns the first kind that fits. Kinds listed
    /// here are also left out of the step for the other goals.
    /// </summary>
    private static readonly MissionKind[] Preferred =
    [
        MissionKind.Stele, MissionKind.Wafer, MissionKind.Jam, MissionKind.StrawberryCake, MissionKind.ChocolatePiece,
        MissionKind.MintCake, MissionKind.Parfait, MissionKind.WhiteCake, MissionKind.Hamburger,
    ];

    /// <summary>Goals that are reached by pieces of a kind.</summary>
    private static readonly Dictionary<MissionKind, ItemType> PieceGoals = new()
    {
        [MissionKind.Donut] = ItemType.Donut,
        [MissionKind.Spiral] = ItemType.Spiral,
        [MissionKind.Bottle] = ItemType.Key,
        [MissionKind.TimeBomb] = ItemType.TimeBomb,
        [MissionKind.Bear] = ItemType.JellyBear,
    };

    private static List<Board> Cells => MatchMgr.m_ListBoard;

    /// <summary>None when nothing on the board can be hit.</summary>
    public Board? GetFlyTargetBoard(bool isJam)
    {
        var goals = MissionManager.Instance.List_MsInfo_PC;
        List<Board> targets = [];
        // Only one preferred goal is looked at in a call. If it yields no cell, the search goes on
        // with the goals outside Preferred.
        if (PreferredGoal(goals, isJam) is { } preferred) GetMissionTargetBoards(preferred, targets);
        if (targets.Count == 0)
        {
            foreach (var goal in goals.Where(static goal => goal.count > 0 && Array.IndexOf(Preferred, goal.kind) < 0))
                GetMissionTargetBoards(goal.kind, targets);
        }
        // Keys are worth a hit even when no goal asks for bottles. If such a goal is listed, the
        // step before has dealt with it according to its count.
        if (targets.Count == 0 && !goals.Exists(static goal => goal.kind == MissionKind.Bottle)) GetMissionTargetBoards(MissionKind.Bottle, targets);
        if (targets.Count == 0)
        {
            foreach (var cell in Cells)
            {
                if (!IsFree(cell) || !cell.IsNowPanelBrustDestroy) continue;
                if (!cell.m_IsCakeBoard) targets.Add(cell);
                else if (cell.GetPanel<CakePanel>() is { } cake && cake.CakePanel_A == cake) GetRemainCakeBoard(cake, targets);
            }
        }
        if (targets.Count == 0) targets.AddRange(Cells.Where(static cell => cell.IsNowItemBrust));
        return targets.Count == 0 ? null : targets[RandomSource.Range(0, targets.Count)];
    }

    private static MissionKind? PreferredGoal(List<MissionInfo> goals, bool isJam)
    {
        // Stele wins as soon as it is listed, whatever its count; the other kinds need a count
        // above 0.
        if (goals.Exists(static goal => goal.kind == MissionKind.Stele)) return MissionKind.Stele;
        foreach (var kind in Preferred)
        {
            // Without isJam the jam goal is passed over, and since it is in Preferred no later
            // step takes it up.
            if ((isJam || kind != MissionKind.Jam) && goals.Exists(goal => goal.kind == kind && goal.count > 0)) return kind;
        }
        return null;
    }

    private static void GetMissionTargetBoards(MissionKind mskind, List<Board> list)
    {
        // This range and the one for colours rest on the order of MissionKind, and the cast from
        // m_Color needs equal numbers in both enums. Moving a member changes which goals are met
        // here.
        if (mskind is >= MissionKind.StrawberryCake and <= MissionKind.Hamburger)
        {
            AddBelowFood(list);
            return;
        }
        // The first arm that fits decides, and a kind that no arm knows adds nothing. Cells in a
        // bottle cage are left out except for Jam and LollyCage. Jam wants a cell without jam
        // whose panel list is empty or starts with a breakable panel of Defence 1 or more.
        list.AddRange(Cells.Where(cell => mskind switch
        {
            >= MissionKind.Red and <= MissionKind.Orange => cell is { IsNowItemBrust: true, m_Item: NormalItem item }
                && (MissionKind)item.m_Color == mskind && IsUncaged(cell),
            MissionKind.Wafer => IsFree(cell) && Has(cell, PanelType.Wafer_floor) && cell.IsNowPanelBrustDestroy && IsUncaged(cell)
                && !Has(cell, PanelType.Ring),
            MissionKind.Stele => IsFree(cell) && Has(cell, PanelType.Stele) && Has(cell, PanelType.Stele_Hide) && IsUncaged(cell),
            MissionKind.Jam => IsFree(cell) && !cell.IsPanelNeverMission && !Has(cell, PanelType.Jam)
                && cell.m_ListPanel is ([] or [{ PanelBrust: true, Defence: >= 1 }, ..]),
            _ when PieceGoals.TryGetValue(mskind, out var piece) => cell.IsNowItemBrust && cell.m_Item!.m_ItemType == piece && IsUncaged(cell),
            _ when StageGoals.Panels.TryGetValue(mskind, out var panel) => IsFree(cell) && Has(cell, panel) && (mskind == MissionKind.LollyCage || IsUncaged(cell)),
            _ => false,
        }));
    }

    /// <summary>Clears the way for food.</summary>
    private static void AddBelowFood(List<Board> list)
    {
        foreach (var food in Cells.Where(static cell => cell is { IsItemExist: true, m_Item: FoodItem } && IsUncaged(cell) && !Has(cell, PanelType.Lolly_Cage)))
        {
            // Food moves on when the cells that take pieces from it are cleared, so those are the
            // targets. A cell below two foods is added twice.
            foreach (var cell in food.DropReference().Where(static cell => cell.IsNowBoardBrust))
            {
                // Any quarter may lie below the food, so the search goes through CakePanel_A to
                // find the whole cake.
                if (cell.m_IsCakeBoard && cell.GetPanel<CakePanel>() is { } cake) GetRemainCakeBoard(cake.CakePanel_A, list);
                else list.Add(cell);
            }
        }
    }

    /// <summary>The quarters of a cake that can still be hit.</summary>
    private static void GetRemainCakeBoard(CakePanel CakePanel_A, List<Board> list)
    {
        var anchor = CakePanel_A.m_Board;
        // The anchor is the upper left quarter. Neighbours off the board are null and drop out
        // below, as do quarters that are used up.
        foreach (var cell in new[] { anchor, anchor.Right, anchor.Bottom, anchor.BottomRight })
        {
            if (cell?.GetPanel<CakePanel>() is { Defence: not CakePanel.UsedUp }) list.Add(cell);
        }
    }

    /// <summary>
    /// A cell whose piece or panel is already bursting would be a wasted flight.
    /// </summary>
    private static bool IsFree(Board cell) => !cell.m_ItemBrusting && !cell.m_PanelBrusting;
    private static bool IsUncaged(Board cell) => !Has(cell, PanelType.Bottle_Cage);
    private static bool Has(Board cell, PanelType type) => cell.GetPanel(type) is not null;
}
