/*
 * Passes its burst, alone or combined, to one ghost ability that also gets the completion
 * callback. The sprite and sound methods show its states.
 */
namespace Velvet.BoardCore;

/// <summary>A sleeping ghost that turns pieces into bombs.</summary>
public sealed class GhostItem : Item
{
    protected override ItemType[] Partners => RainbowItem.AllColoured;

    public override void Init(Board board, ItemType type, ColorType color, int val, bool copy)
    {
        base.Init(board, type, color, val, copy);
        // Puts the resting look back, since a burst may have left the eyes open.
        InitSprite();
    }

    public override void Brust(Action Complete, ItemType type) => m_AbilityMgr.Ability_Ghost(m_Board, Complete, iscombine: false);

    public override void CombineBrust(ItemType combinetype, Action Complete)
    {
        base.CombineBrust(combinetype, Complete);
        // The ability takes over Complete only for an accepted partner; otherwise it is called
        // here, so that the caller does not wait for ever.
        if (CheckCombine(combinetype)) m_AbilityMgr.Ability_Ghost(m_Board, Complete, iscombine: true);
        else Complete();
    }

    /// <summary>At rest.</summary>
    public void InitSprite() => SetSprite(0);

    /// <summary>With its eyes wide open.</summary>
    public void SetBrustSprite() => SetSprite(1);

    public void StartSound()
    {
        Sound("owl");
        m_EffectMgr.BombEffect(Transform.Position, ColorType.None);
    }

    public void Animation_play() => Look.Play("burst");
}
