using System.Collections;

namespace Velvet.BoardCore;

/// <summary>A bomb that bonus time puts on the board.</summary>
public sealed class BonusBombItem : Item
{
    private const float BurningTime = 0.3f;

    public override void Brust(Action Complete, ItemType type)
    {
        m_AbilityMgr.Ability_BonusBomb(m_Board, 1);
        StartRoutine(Burn());

        IEnumerator Burn()
        {
            yield return Wait.Seconds(BurningTime);
            Complete();
        }
    }
}
