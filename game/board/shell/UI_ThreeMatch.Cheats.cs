/*
 * In cheat mode, and only while the match takes touches, strips the ring panels and then sets off
 * the double rainbow from the first two boards that hold normal items.
 */
namespace Velvet.BoardCore;

/// <summary>What developers may do to a level.</summary>
public sealed partial class UI_ThreeMatch
{
    /// <summary>Bursts every piece, as two rainbows do.</summary>
    public void setCheatClearClick()
    {
        if (!GameManager.isCheatModeOn || GameManager.Instance.GetGameState() != GAMESTATE.ThreeMatch || !MatchManager.Instance.TakesTouches) return;
        foreach (var ring in Board.m_ListRingPanel)
        {
            ring.m_Board.m_IsRingBoard = false;
            ring.m_Board.PanelDestroy(ring);
        }
        Board.m_ListRingPanel.Clear();
        // With fewer than two such boards it stops here, the rings already gone.
        if (MatchManager.Instance.GetItemBoards<NormalItem>() is not [var first, var second, ..]) return;
        (Item.Swap_A, Item.Swap_B) = (first.m_Item, second.m_Item);
        AbilityManager.Instance.Ability_RainbowRainbow(first, null);
    }
}
