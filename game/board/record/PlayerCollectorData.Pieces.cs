using Velvet.BoardCore;

namespace Velvet.Players;

/// <summary>Which pieces the collector event asks for.</summary>
public sealed partial class PlayerCollectorData
{
    public ColorType colorType = ColorType.RED;
    public ItemType itemType = ItemType.Normal;

    /// <summary>From this level on there are boards with all six colours.</summary>
    private const int LevelOfAllColors = 100;

    public partial string PictureName => colorType switch
    {
        ColorType.RED => "N1_jp",
        ColorType.YELLOW => "N3_jp",
        ColorType.GREEN => "N4_jp",
        ColorType.BLUE => "N5_jp",
        ColorType.PURPLE => "N6_jp",
        ColorType.ORANGE => "N2_jp",
        _ => "N0_jp",
    };

    /// <summary>Counts the piece of a cell that bursts, if it is what the event asks for.</summary>
    public void CollectItem(Board board)
    {
        if (PlayerData.GetLevel() < match3LevelToShow) return;
        if (board.m_Item is not { } item || item.m_ItemType != itemType || item.m_Color != colorType) return;
        itemCountTmp++;
        if (LevelDeal.Won is null) return;
        ApplyItemCount();
        FinaleBooks.Note();
    }

    private partial void DrawColor()
    {
        colorType = (ColorType)JxRandom.GetRandomInt((int)ColorType.RED, (int)(PlayerData.GetLevel() < LevelOfAllColors ? ColorType.BLUE : ColorType.ORANGE));
        itemType = ItemType.Normal;
    }
}
