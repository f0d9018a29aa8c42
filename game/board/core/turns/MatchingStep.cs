/*
 * Each call of Step_Process takes food, lets pieces fall, looks for matches and feeds the rings,
 * in this order, and then asks whether the board has come to rest. Until it has, the step stays
 * current and the next call goes on. MatchBrust carries the news of a match to the combo count; at
 * rest the turn passes to TimeBomb.
 */
namespace Velvet.BoardCore;

/// <summary>Runs the board until nothing falls, matches or bursts any more.</summary>
public sealed partial class MatchingStep : BaseStep
{
    /// <summary>The order in which the ends of the flows refill changes, so that no side is favoured.</summary>
    private bool ticTok = true;
    private bool ticTok2 = true;

    /// <summary>
    /// The flag is static and would outlive a world, so a reset clears it too.
    /// </summary>
    static MatchingStep() => World.OnReset(static () => MatchBrust = false);

    /// <summary>Something matched since the combo was counted last.</summary>
    private static bool MatchBrust { get; set; }

    public override void Step_Init() => MatchBrust = false;

    public override void Step_Process()
    {
        if (AbilityManager.Instance.HoldsBoard) return;
        CheckFood();
        Drop();
        CheckMatchCondition(MatchMgr.m_ListBoard);
        CheckRing();
        // Measured after the four actions, so that whatever they have just set in motion keeps the
        // step going.
        var atRest = !AbilityManager.Instance.IsBusy && MatchMgr.m_ListBoard.TrueForAll(static cell => cell.IsQuiet);
        // A flag and not a number: several matches within one call raise the combo once.
        if (MatchBrust)
        {
            MatchMgr.ComboPlus(sound: true);
            MatchBrust = false;
            MissionMgr.SequenceInit();
        }
        if (!atRest) return;
        MatchMgr.ComboText();
        // Passes through warps are counted for one fall only, so the counts start again from 0 at
        // rest.
        foreach (var cell in MatchMgr.m_ListBoard)
        {
            if (cell.m_Item is { } item) item.m_WarpPassCount = 0;
        }
        MatchMgr.SetStep(StepType.TimeBomb);
    }

    /// <summary>Takes away food that lies where it is awaited.</summary>
    private static void CheckFood()
    {
        foreach (var panel in Board.m_ListFoodArvPanel)
        {
            // Food still falling or already bursting is left for a later call.
            if (panel.m_Board is not { m_DropAnim: false, m_ItemBrusting: false, m_Item: FoodItem } cell) continue;
            panel.ArvAnim();
            cell.Take();
        }
    }

    private void Drop()
    {
        var starts = MatchMgr.m_ListDropStart;
        // Calls alternate between the plain order and the one with neighbours swapped.
        for (var i = 0; i < starts.Count; i++) starts[ticTok ? Neighbour(i, starts.Count) : i].GravityDropItemRow(null);
        ticTok = !ticTok;
    }

    /// <summary>
    /// Swaps in pairs: four starts come as 1, 0, 3, 2. With three, the last has no partner and
    /// keeps its place: 1, 0, 2. The odd count leaves ticTok2 turned, so the next swapped round
    /// gives 0, 2, 1. Each start still gets its turn once a round.
    /// </summary>
    private int Neighbour(int index, int count)
    {
        var other = ticTok2 ? index + 1 : index - 1;
        ticTok2 = !ticTok2;
        return other >= 0 && other < count ? other : index;
    }

    /// <summary>Lets rings catch pieces of their colour.</summary>
    private static void CheckRing()
    {
        // Counts down, because the callback removes the ring from this very list.
        for (var i = Board.m_ListRingPanel.Count - 1; i >= 0; i--)
        {
            var ring = Board.m_ListRingPanel[i];
            var cell = ring.m_Board;
            foreach (var side in cell.PossibleDrop_Dirs)
            {
                if (cell[side] is not { m_ItemBrusting: false, m_DropAnim: false, m_Item: NormalItem item } source || item.m_Color != ring.m_Color) continue;
                // Set before the burst, so the cell already knows the side its piece comes from.
                // The first fitting side wins.
                cell.Drop_Dir = side;
                ring.Brust(source, (_, _) =>
                {
                    cell.m_IsRingBoard = false;
                    Board.m_ListRingPanel.Remove(ring);
                });
                break;
            }
        }
    }
}
