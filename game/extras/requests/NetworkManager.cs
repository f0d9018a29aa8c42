/*
 * Holds the base addresses and the packet key that WebCommand reads while it builds a command, so
 * OnCreate must have run before the first one is made.
 */
namespace Velvet.Extras;

/// <summary>Knows where the server of levels is. The game asks it nothing: levels come as files.</summary>
public sealed class NetworkManager : StagehandSingleton<NetworkManager>
{
    public enum URLList
    {
        Dev,
        Release,
    }

    public string[] strURLLists = ["", ""];
    public URLList ConnectURL = URLList.Dev;
    public string URL = "";
    public string MapToolURL = "";
    public string packetKey = "";
    public bool IsCustomizeTimeOut;
    public float CustomizeTimeOut = 30;
    public WebCommandBase? lastCmd;
    public bool EncryptOn;
    public bool IsConnecting;

    public void StartNetwork(WebCommandBase command) => IsConnecting = true;

    public string GetPacketKey() => EncryptOn ? packetKey : "";

    protected override void OnCreate()
    {
        base.OnCreate();
        MapToolURL = Settings.Get("levelServer") ?? "";
        strURLLists = [MapToolURL, MapToolURL];
        // The enum value is the index: Dev is 0 and Release 1, so strURLLists must keep that order
        // and length.
        URL = strURLLists[(int)ConnectURL];
    }
}
