namespace Velvet.BoardCore;

/// <summary>What touches on a piece do: a held touch that reaches a neighbour swaps the two.</summary>
public abstract partial class Item : IPressHandler, IEnterHandler, IReleaseHandler
{
    static Item() => World.OnReset(static () => (SwitchingTouch, SwitchStart, Swap_A, Swap_B, OnItemClick) = (false, false, null, null, null));

    /// <summary>Raised for every piece that is pressed.</summary>
    public static event Action<Item>? OnItemClick;

    /// <summary>The touch has done its swap, or has reached a second piece.</summary>
    public static bool SwitchingTouch { get; set; }

    /// <summary>A piece is held and waits for a neighbour.</summary>
    public static bool SwitchStart
    {
        get;
        set
        {
            field = value;
            Swap_A?.Look.Hold(value);
        }
    }

    /// <summary>The piece that was pressed.</summary>
    public static Item? Swap_A { get; set; }

    /// <summary>The piece that the touch moved onto.</summary>
    public static Item? Swap_B { get; set; }

    public void OnPress(PointerEvent e)
    {
        if (!m_MatchMgr.TakesTouches || SwitchStart) return;
        OnItemClick?.Invoke(this);
        switch (m_MatchMgr.m_TouchState)
        {
            case TouchState.Switching:
                (Swap_A, SwitchingTouch, SwitchStart) = (this, false, true);
                Sounds.Play("select");
                break;
            case TouchState.CashItemUse when gemRound.KanvuiTutorialManager.Instance.CanTouchingItem(m_Board):
                UIGamePlay.Instance.CashItemUse(m_Board);
                break;
            case TouchState.JellyMonDrop:
                (Swap_A, SwitchingTouch) = (this, false);
                break;
        }
    }

    public void OnEnter(PointerEvent e)
    {
        if (!m_MatchMgr.TakesTouches || Swap_A is not { } first || first == this) return;
        switch (m_MatchMgr.m_TouchState)
        {
            case TouchState.Switching when SwitchStart && CheackNeighbor(first):
                Swap_B = this;
                if (!gemRound.KanvuiTutorialManager.Instance.CanSwitchingItem(first.m_Board, m_Board)) return;
                (SwitchingTouch, SwitchStart) = (true, false);
                m_MatchMgr.Switching(first, this);
                break;
            case TouchState.JellyMonDrop:
                (Swap_B, SwitchingTouch) = (this, true);
                break;
        }
    }

    public virtual void OnRelease(PointerEvent e)
    {
        SwitchStart = false;
        if (m_MatchMgr.TakesTouches && m_MatchMgr.m_TouchState == TouchState.JellyMonDrop) JellyMon.JellyMonDrop(m_Board);
    }
}
