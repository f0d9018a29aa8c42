using Velvet.BoardCore;

namespace Velvet.Activities;

/// <summary>Which pieces the collector event asks for.</summary>
public sealed partial class PlayerCollectorData
{
    public ColorType colorType = ColorType.RED;
    public ItemType itemType = ItemType.Normal;

    /// <summary>Counts the piece of a cell that bursts, if it is what the event asks for.</summary>
    public void CollectItem(Board board)
    {
        if (PlayerData.GetLevel() < match3LevelToShow) return;
        if (board.m_Item is { } item && item.m_ItemType == itemType && item.m_Color == colorType) itemCountTmp++;
    }
}
