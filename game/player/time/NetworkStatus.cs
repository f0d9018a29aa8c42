using JxCore;

namespace Velvet.Players;

/// <summary>How the device is connected. The game plays offline, so callers always may go on.</summary>
public sealed class NetworkStatus : Singleton_N<NetworkStatus>
{
    public const string ConnectivityChange = "NetworkStatusConnectivityChange";
    public const string ConnectTypeChange = "NetworkStatusConnectTypeChange";

    public static bool IsConnectivity => true;

    public NetworkStatusConnectType ConnectType { get; private set; } = NetworkStatusConnectType.Unknow;

    public static bool IsConnectivityWithFailedNotice() => true;

    /// <summary>Looks at the connection again and tells when its kind has changed.</summary>
    public void UpdateConnectType()
    {
        var type = Network.Reach switch
        {
            Reach.Local => NetworkStatusConnectType.Wifi,
            Reach.Carrier => NetworkStatusConnectType.CarrierData,
            _ => NetworkStatusConnectType.Unknow,
        };
        if (type == ConnectType) return;
        ConnectType = type;
        EventManager.ExecuteEvent(ConnectTypeChange);
    }
}

public enum NetworkStatusConnectType
{
    Wifi = 1,
    CarrierData = 2,
    Unknow = 9,
}
