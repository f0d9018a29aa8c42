/*
 * Decides on each play whether a bear is due, picks a start cell and lets the bear grow there in a
 * routine; Mission follows when it is over, or at once if none began.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Puts a new jelly bear on one of its starts, at most one a move.</summary>
public sealed class BearSpawnStep() : AnimatedStep(StepType.Mission)
{
    private int bearInterval;

    public override void Step_Init()
    {
        base.Step_Init();
        bearInterval = 0;
    }

    protected override void Start()
    {
        var stage = MatchMgr.m_CSD;
        if (Board.m_ListBearStartPanel.Count == 0 || stage.isBearMission && MissionMgr.GetMissionLeftCnt(MissionKind.Bear) < 1) return;
        // A full board returns before the counter is raised, so that play does not count. With an
        // interval of 3, two plays pass and the third brings a bear.
        if (JellyBearItem.m_Count >= stage.Bear_MaxExist || ++bearInterval < stage.Bear_Interval) return;
        // Reset even if no start is free, so the next try comes a full interval later.
        bearInterval = 0;
        if (ChooseStart() is { } cell) Run(Appear(cell));
    }

    /// <summary>Any start by chance, one with a special only when there is no other.</summary>
    private static Board? ChooseStart()
    {
        // Leaves out cells that are empty, hold a bear or hold a time bomb at 0.
        var starts = Board.m_ListBearStartPanel.Select(static panel => panel.m_Board)
            .Where(static cell => cell.m_Item is not (null or JellyBearItem or TimeBombItem { m_Value: 0 })).ToList();
        var plain = starts.FindAll(static cell => cell.m_Item is not SpecialItem);
        var choice = plain.Count > 0 ? plain : starts;
        return choice.Count == 0 ? null : choice[RandomSource.Range(0, choice.Count)];
    }

    private static IEnumerator Appear(Board cell)
    {
        if (cell.GenItem(ItemType.JellyBear, ColorType.Rnd) is not { } bear) yield break;
        gemRound.SoundManager.PlayEffect("bear_jump", false, 1);
        bear.Transform.LocalScale = Vector3.Zero;
        yield return Tween.Scale(bear.Transform, 1, 0.5f).Ease(Ease.OutBack);
        cell.m_MatchingCheck = true;
    }
}
