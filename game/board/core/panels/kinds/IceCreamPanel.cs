namespace Velvet.BoardCore;

/// <summary>Ice cream grows after each move in which none of it was hit.</summary>
public sealed class IceCreamPanel : DamagePanel
{
    static IceCreamPanel() => World.OnReset(static () => (m_Count, m_IceCreamBrust) = (0, false));

    /// <summary>Blocks of ice cream on the board.</summary>
    public static int m_Count { get; private set; }

    /// <summary>Some was hit in this turn.</summary>
    public static bool m_IceCreamBrust { get; set; }

    protected override (MissionType, MissionKind)? Goal => (MissionType.IceCream, MissionKind.IceCream);

    protected override void ShowHit()
    {
        m_EffectMgr.IceCreamEffect(m_Board.GetBoardPos(), Defence);
        Sound("icecream_removed");
        m_IceCreamBrust = true;
    }

    protected override void OnEnabled() => m_Count++;
    protected override void OnDisabled() => m_Count--;
}
