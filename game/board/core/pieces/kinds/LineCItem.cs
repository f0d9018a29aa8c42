/*
 * Starts the cross ability alone, or a joint one with a butterfly, line or cross.
 */
namespace Velvet.BoardCore;

/// <summary>Clears both diagonals.</summary>
public sealed class LineCItem : SpecialItem
{
    protected override ItemType[] Partners { get; } = [ItemType.Butterfly, ItemType.Line_X, ItemType.Line_Y, ItemType.Line_C];
    protected override MissionKind Kind => MissionKind.Cross;

    public override void Brust(Action Complete, ItemType type)
    {
        m_AbilityMgr.Ability_Cross(m_Board, m_Color);
        Complete();
    }

    protected override bool GoOffWith(ItemType partner, Action complete)
    {
        if (partner == ItemType.Butterfly)
        {
            m_AbilityMgr.Ability_CrossButterfly();
            // False leaves the call of complete to CombineBrust.
            return false;
        }
        // Serves both line kinds and a second cross; completion follows one step later.
        m_AbilityMgr.Ability_CrossLine();
        return CompleteNextStep(complete);
    }
}
