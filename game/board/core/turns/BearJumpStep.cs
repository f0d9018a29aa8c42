/*
 * Moves each jelly bear one cell against the fall, or takes it off the board, once each time the
 * step is played. Start walks over the cells and decides for each bear; climbs run as routines
 * that AnimatedStep waits for before BearSpawn follows. Leaving starts no routine, so without
 * climbs the turn goes on at once.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Jelly bears climb against the fall, and leave the board from a cell that no other one feeds.</summary>
public sealed class BearJumpStep() : AnimatedStep(StepType.BearSpawn)
{
    private readonly HashSet<Item> bears = [];

    protected override void Start()
    {
        bears.Clear();
        // Once the bear goal is met, all remaining bears leave, wherever they stand.
        var isOver = MatchMgr.m_CSD.isBearMission && MissionMgr.GetMissionLeftCnt(MissionKind.Bear) < 1;
        foreach (var cell in MatchMgr.m_ListBoard)
        {
            // One that has just climbed may be met again in its new cell.
            if (cell.m_Item is not JellyBearItem bear || !bears.Add(bear)) continue;
            if (isOver) Leave(cell, bear);
            else if (cell.IsPanelItemDrop) Climb(cell, bear);
        }
    }

    /// <summary>
    /// A bear with a usable cell above swaps with the piece there, but waits if that cell is empty,
    /// holds another bear or lets nothing drop. Without one, or on a warp exit, it leaves, except
    /// from a conveyor belt, where it stays.
    /// </summary>
    private void Climb(Board cell, JellyBearItem bear)
    {
        if (cell.GetDropBoard() is { } top && !cell.m_IsWarpOutBoard)
        {
            if (top is { IsPanelItemDrop: true, m_Item: { } other and not JellyBearItem }) Run(JellyBearJump(cell, top, bear, other));
        }
        else if (!cell.m_IsConveyerBeltBoard)
        {
            Leave(cell, bear);
        }
    }

    private static void Leave(Board cell, JellyBearItem bear)
    {
        cell.GenItem(ItemType.Normal, bear.m_Color);
        gemRound.SoundManager.PlayEffect("bear_goal", false, 1);
    }

    /// <summary>
    /// Items and their back references are swapped before the movement, so the board is already
    /// consistent while the pieces travel. Matching is asked for only after both have arrived.
    /// </summary>
    private static IEnumerator JellyBearJump(Board cell, Board top, JellyBearItem bear, Item other)
    {
        gemRound.SoundManager.PlayEffect("bear_jump", false, 1);
        (cell.m_Item, top.m_Item) = (other, bear);
        (bear.m_Board, other.m_Board) = (top, cell);
        bear.playAnim();
        bear.Transform.Position += new Vector3(0, 0, -0.3f);
        yield return Tween.Sequence()
            .Append(Tween.Move(other.Transform, cell.GetBoardPos(), 0.5f).Ease(Ease.OutQuart))
            .Join(Tween.Move(bear.Transform, top.GetBoardPos(), 0.5f).Ease(Ease.InOutBack));
        (cell.m_MatchingCheck, top.m_MatchingCheck) = (true, true);
    }
}
