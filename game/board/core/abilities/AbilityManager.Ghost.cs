using System.Collections;
using Velvet.Popups;

namespace Velvet.BoardCore;

/// <summary>The owl turns three pieces into bombs.</summary>
public sealed partial class AbilityManager
{
    private const int OwlTargets = 3;

    public void Ability_Ghost(Board board, Action? complete, bool iscombine) => RunAlone(Co_Ability_Ghost(board, complete, iscombine));

    private static IEnumerator Co_Ability_Ghost(Board board, Action? complete, bool iscombine)
    {
        var ghost = (GhostItem)board.m_Item!;
        if (iscombine) HitDirectly(PartnerOf(board));
        ghost.SetBrustSprite();
        if (m_MatchMgr.FocusContainsItem<GhostItem>()) m_MatchMgr.FocusInit();
        ghost.Transform.Position += new Vector3(0, 0, -2.5f);
        Tween.Scale(ghost.Transform, 2, 0.3f);
        yield return Wait.Seconds(0.19f);
        ghost.StartSound();
        ghost.Animation_play();
        yield return Wait.Seconds(1.11f);

        var targets = m_MatchMgr.m_ListBoard.FindAll(static cell => cell.m_Item is NormalItem);
        if (targets.Count > OwlTargets) targets.RandomShuffle();
        foreach (var cell in targets.Take(OwlTargets))
        {
            if (board.m_IsJamBoard) cell.JamPanelCreate();
            Sound("lightning");
            m_EffectMgr.OwlEffect(ghost.Transform, cell, 0.5f);
            yield return Wait.Seconds(0.1f);
        }
        yield return Wait.Seconds(1);
        m_EffectMgr.SmokeEffect(ghost.Transform.Position);
        complete?.Invoke();
        ghost.InitSprite();
    }
}
