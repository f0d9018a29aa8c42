/*
 * Starts the butterfly abilities and reports completion at once, without waiting for them to end.
 */
namespace Velvet.BoardCore;

/// <summary>Flies to where it helps most.</summary>
public partial class ButterFlyItem : Item
{
    protected override ItemType[] Partners { get; } = [ItemType.Butterfly];

    public override void Init(Board board, ItemType type, ColorType color, int val, bool copy)
    {
        base.Init(board, type, color, val, copy);
        // A flight turns the look towards its direction, so a piece used again would otherwise
        // start out tilted.
        Look.Transform.LocalAngles = Vector3.Zero;
    }

    public override void Brust(Action Complete, ItemType type)
    {
        m_AbilityMgr.Ability_Butterfly(m_Board, m_Color, ItemType.None);
        Complete();
    }

    public override void CombineBrust(ItemType combinetype, Action Complete)
    {
        base.CombineBrust(combinetype, Complete);
        // With any other partner nothing is started here, yet completion is still reported.
        if (combinetype == ItemType.Butterfly) m_AbilityMgr.Ability_ButterflyButterfly(m_Board, m_Color);
        Complete();
    }

    /// <summary>Beats its wings until it has arrived.</summary>
    public void Animation_Fly() => Look.Play("fly");
}
