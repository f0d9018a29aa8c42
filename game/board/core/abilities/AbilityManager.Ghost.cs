/*
 * Plays the ghost's show on its cell, then sends effects to at most three normal pieces. These are
 * picked after about 1.3 seconds, from the board as it is then. The callback runs a second after
 * the last launch and its short pause, and the sprite is reset after that.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>The ghost turns three pieces into bombs.</summary>
public sealed partial class AbilityManager
{
    private const int GhostTargets = 3;

    public void Ability_Ghost(Board board, Action? complete, bool iscombine) => RunAlone(CoAbilityGhost(board, complete, iscombine));

    private static IEnumerator CoAbilityGhost(Board board, Action? complete, bool iscombine)
    {
        var ghost = (GhostItem)board.m_Item!;
        if (iscombine) HitDirectly(PartnerOf(board));
        ghost.SetBrustSprite();
        if (MatchMgr.FocusContainsItem<GhostItem>()) MatchMgr.FocusInit();
        ghost.Transform.Position += new Vector3(0, 0, -2.5f);
        Tween.Scale(ghost.Transform, 2, 0.3f);
        yield return Wait.Seconds(0.19f);
        ghost.StartSound();
        ghost.Animation_play();
        yield return Wait.Seconds(1.11f);

        var targets = MatchMgr.m_ListBoard.FindAll(static cell => cell.m_Item is NormalItem);
        // With three or fewer candidates all are taken, so only a longer list needs shuffling;
        // FindAll made a new list, and the board's own order stays.
        if (targets.Count > GhostTargets) targets.RandomShuffle();
        foreach (var cell in targets.Take(GhostTargets))
        {
            if (board.m_IsJamBoard) cell.JamPanelCreate();
            Sound("lightning");
            EffectMgr.OwlEffect(ghost.Transform, cell, 0.5f);
            yield return Wait.Seconds(0.1f);
        }
        yield return Wait.Seconds(1);
        EffectMgr.SmokeEffect(ghost.Transform.Position);
        complete?.Invoke();
        ghost.InitSprite();
    }
}
