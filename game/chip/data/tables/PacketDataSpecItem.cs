/*
 * Carries the items on sale within a level as plain data, wrapped in one object that
 * ResPacketLoadGameTable holds.
 */
namespace Velvet.ChipCore;

/// <summary>What can be bought in a level.</summary>
public sealed class PacketDataSpecItem
{
    /// <summary>
    /// Starts empty rather than null, so it can be looped over before a table is loaded.
    /// </summary>
    public PacketDataSpecItemData[] shop_ingame = [];
}

public sealed class PacketDataSpecItemData
{
    public int iid;
    public int iid_seq;
    public string item_name = "";
    public int item_type;
    public string description = "";
    public string message = "";
    public int mark;
    public int normal_cnt;
    public int normal_price;
    public int onsale;
    public int price_type;
    public int sale_cnt;
    public int sale_price;
    public int sale_rate;
    public int unlock_level;
    public int unlock_point;
    public int use;
}
