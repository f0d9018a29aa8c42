namespace Velvet.BoardCore;

/// <summary>What touches on a piece do: a held touch that makes for a neighbour swaps the two.</summary>
public abstract partial class Item : IPressHandler, IDragHandler, IEnterHandler, IReleaseHandler
{
    /// <summary>A shorter way of the finger, in pixels of the screen, swaps nothing.</summary>
    private const float ShortestSwipe = 30;

    /// <summary>As long as it leads less plainly to one side, the finger may still turn, and swaps only when it is lifted.</summary>
    private const float PlainSwipe = 48;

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

    /// <summary>The piece that the touch made for, or moved onto.</summary>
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

    public void OnDrag(PointerEvent e)
    {
        var way = e.Position - e.PressPosition;
        if (Swipe.Lead(way) >= PlainSwipe) SwapTowards(way);
    }

    public void OnEnter(PointerEvent e)
    {
        if (m_MatchMgr.TakesTouches && m_MatchMgr.m_TouchState == TouchState.JellyMonDrop && Swap_A is { } first && first != this)
            (Swap_B, SwitchingTouch) = (this, true);
    }

    public virtual void OnRelease(PointerEvent e)
    {
        SwapTowards(e.Position - e.PressPosition);
        SwitchStart = false;
        if (m_MatchMgr.TakesTouches && m_MatchMgr.m_TouchState == TouchState.JellyMonDrop) JellyMon.JellyMonDrop(m_Board);
    }

    /// <summary>The way of the finger counts, not what it touches: it may end early, leave by a corner, or be past the neighbour in the next step.</summary>
    private void SwapTowards(Vector2 way)
    {
        if (!SwitchStart || Swap_A != this || way.Length < ShortestSwipe || m_MatchMgr is not { TakesTouches: true, m_TouchState: TouchState.Switching }) return;
        var (aside, upright) = (way.X > 0 ? SQR_DIR.RIGHT : SQR_DIR.LEFT, way.Y > 0 ? SQR_DIR.TOP : SQR_DIR.BOTTOM);
        if (m_Board[MathF.Abs(way.X) > MathF.Abs(way.Y) ? aside : upright]?.m_Item is not { } other) return;
        Swap_B = other;
        if (!gemRound.KanvuiTutorialManager.Instance.CanSwitchingItem(m_Board, other.m_Board)) return;
        (SwitchingTouch, SwitchStart) = (true, false);
        m_MatchMgr.Switching(this, other);
    }
}
