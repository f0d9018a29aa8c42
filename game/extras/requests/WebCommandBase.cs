using System.Threading;
using Velvet.ChipCore;

namespace Velvet.Extras;

/// <summary>A question to the server of levels.</summary>
public abstract class WebCommandBase
{
    public const float DefaultTimeout = 10;

    private static int genKey;

    public string AES128Key = "";

    /// <summary>Its number, from 1 on; -1 until it has one.</summary>
    public int CommandKey = -1;

    public Dictionary<string, string> dicFormTable = [];
    public bool IgnoreNetworkOfflineCheck;
    public bool IgnoreNetworkOrder;
    public bool IsGameEndPacket;
    public bool IsGameStartPacket;
    public bool IsGameUseItemPacket;
    public bool IsRetComressed;
    public bool IsRetry;
    public PacketBase? reqBase;

    /// <summary>It is sent as JSON, not as a form.</summary>
    public bool requestBodyJson;

    public string? RequestString;
    public byte[]? ResponseByteData;
    public string? ResponseStringData;
    public float TimeOut;
    public string URL = "";

    /// <summary>Writes the question.</summary>
    public virtual void Pack() { }

    /// <summary>Reads the answer.</summary>
    public virtual void UnPack(bool compressed) { }

    /// <summary>Hands the answer on.</summary>
    public virtual void Complete() { }

    /// <summary>Numbers are never given twice, from whatever thread.</summary>
    public void MakeKey() => CommandKey = Interlocked.Increment(ref genKey);

    public void SetResponseStringData(string text)
    {
        ResponseStringData = text;
        UnPack(IsRetComressed);
    }

    public void SetResponseByteData(byte[] bytes)
    {
        ResponseByteData = bytes;
        UnPack(IsRetComressed);
    }
}
