using Velvet.Measuring;

namespace Velvet.Sessions;

/// <summary>What some services ask of the connection.</summary>
public static class ServiceUtility
{
    public static bool InternetAvailable => Network.Reach != Reach.None;

    /// <summary>The player has come so far that services need a connection, and there is none.</summary>
    public static bool RequiredInternet =>
        GameRemoteConfigHandler.onOffCheckInternet && !InternetAvailable && PlayerData.GetLevel() >= GameRemoteConfigHandler.levelStartCheckInternet;
}
