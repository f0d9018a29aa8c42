namespace Velvet.BoardCore;

/// <summary>How pieces come to a cell and leave it.</summary>
public sealed partial class Board
{
    private const float GrowingInFall = 0.13f;
    private const float GrowingInPlace = 0.2f;

    /// <summary>Makes the piece of this cell; another one that stood here counts towards its goal.</summary>
    public Item? GenItem(
        ItemType type, ColorType color = ColorType.None, int val = 0, bool falling = false, bool score = false, bool copy = false, bool scale = false)
    {
        if (type == ItemType.None) return null;
        if (m_Item is { } old)
        {
            if (type != ItemType.Normal || old.m_ItemType != ItemType.JellyBear) old.MissionApply();
            ItemDestroy();
        }
        if (NewItem(type, color, val, copy) is not { } item) return null;
        m_Item = item;
        if (falling && Owner.ActiveInScene)
        {
            item.Transform.Position += GetDropVector() * MatchDefine.BoardWidth;
            item.Grow(GrowingInFall);
        }
        else if (scale)
        {
            item.Grow(GrowingInPlace);
        }
        if (score) MatchMgr.ScoreTextShow(item.CreateScore, this, item.m_Color);
        return item;
    }

    /// <summary>Makes a copy here of a piece that vanishes elsewhere.</summary>
    public Item? GenCopy(Item original)
    {
        var copy = GenItem(original.m_ItemType, original.m_Color, original.m_Value, copy: true);
        if (original is JellyMon monster) ((JellyMon?)copy)?.CopyJellyMon(monster.m_EatCnt);
        return copy;
    }

    /// <summary>A piece over this cell that is not the cell's own: it flies, or is only looked at.</summary>
    public Item? CreateItem(ItemType type, ColorType color) => NewItem(type, color, 0, copy: false);

    public void ItemDestroy()
    {
        m_Item?.Destroy();
        m_Item = null;
        m_DropAnim = false;
    }

    private Item? NewItem(ItemType type, ColorType color, int val, bool copy)
    {
        if (ItemMgr.CreateItem(type)?.Get<Item>() is not { } item) return null;
        item.Init(this, type, color, val, copy);
        item.Transform.Position = Transform.Position;
        return item;
    }
}
