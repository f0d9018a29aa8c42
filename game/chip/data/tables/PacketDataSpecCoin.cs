/*
 * Carries one coin pack as plain fields; ResPacketLoadGameTable brings them as an array.
 */
namespace Velvet.ChipCore;

/// <summary>A pack of coins.</summary>
public sealed class PacketDataSpecCoin
{
    public int lid;
    public int coin;
    public int mark;
    public float price;
    public float rate;
    public int view;
    public int secret_sale_add;
    public int coin_shop_add;
}
