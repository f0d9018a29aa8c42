/*
 * Shares the pairing rules of line pieces, while subclasses supply the single burst and the
 * butterfly pairing.
 */
namespace Velvet.BoardCore;

/// <summary>Clears a row or a column.</summary>
public abstract class LineItem : SpecialItem
{
    protected override ItemType[] Partners { get; } = [ItemType.Butterfly, ItemType.Line_X, ItemType.Line_Y];
    protected override MissionKind Kind => MissionKind.Line;

    protected override bool GoOffWith(ItemType partner, Action complete)
    {
        if (partner == ItemType.Butterfly)
        {
            CarryByButterfly();
            return false;
        }
        // Any mix of row and column ends here; complete comes with the next step.
        m_AbilityMgr.Ability_LineLine();
        return CompleteNextStep(complete);
    }

    protected abstract void CarryByButterfly();
}
