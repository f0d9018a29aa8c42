namespace Velvet.ChipCore;

/// <summary>What goes to the server of levels, or comes from it.</summary>
public abstract class PacketBase;

public class ResPacketBase : PacketBase
{
    public int crypt_fail;
    public int network_result;
    public int order;
    public string originalJson = "";
}

/// <summary>All tables at once.</summary>
public sealed class ResPacketLoadGameTable : ResPacketBase
{
    public PacketDataSpecCoin[] m_SPEC_COIN = [];
    public PacketDataSpecItem m_SPEC_ITEM = new();
    public PacketDataOption[] m_SPEC_OPTION = [];
    public PacketGameLevelData[] m_SPEC_GAME = [];
    public PacketGameMapData[] m_SPEC_MAP = [];
}
