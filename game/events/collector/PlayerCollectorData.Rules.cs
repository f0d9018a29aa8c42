using Velvet.BoardCore;

namespace Velvet.Activities;

public sealed partial class PlayerCollectorData
{
    /// <summary>The level from which on pieces are gathered.</summary>
    public const int match3LevelToShow = 10;

    /// <summary>Counts the piece of a cell that bursts, if it is what the event asks for.</summary>
    public void CollectItem(Board board)
    {
        if (PlayerData.GetLevel() < match3LevelToShow) return;
        if (board.m_Item is { } item && item.m_ItemType == itemType && item.m_Color == colorType) itemCountTmp++;
    }

    public void ResetItemCount() => itemCountTmp = 0;

    /// <summary>Keeps what was gathered: the level is won.</summary>
    public void ApplyItemCount()
    {
        if (itemCountTmp == 0) return;
        itemCount += itemCountTmp;
        sliderCanMove = true;
    }
}
