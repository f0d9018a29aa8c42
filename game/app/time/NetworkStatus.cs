using JxCore;

namespace Velvet.App;

/// <summary>How the device is connected. The game plays offline, so callers always may go on.</summary>
public sealed partial class NetworkStatus : Singleton_N<NetworkStatus>
{
    public const string ConnectivityChange = "NetworkStatusConnectivityChange";
    public const string ConnectTypeChange = "NetworkStatusConnectTypeChange";

    public NetworkStatusConnectType ConnectType { get; private set; } = NetworkStatusConnectType.Unknow;

    public static bool IsConnectivity() => true;
    public static bool IsConnectivityWithFailedNotice() => true;
}

public enum NetworkStatusConnectType
{
    Wifi = 1,
    CarrierData = 2,
    Unknow = 9,
}
