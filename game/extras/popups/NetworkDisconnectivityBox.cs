/*
 * Registers a notice with a globe and the network texts when the module loads; its window is made
 * only when the manager calls the lambda.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Extras;

/// <summary>The game cannot reach the network.</summary>
public sealed class NetworkDisconnectivityBox : Notice
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<NetworkDisconnectivityBox>(
            "Popup/NetworkDisconnectivityBox",
            PopupPanelType.NetworkDisconnectivityBox,
            static () => Build(new NetworkDisconnectivityBox(), "icons/globe", "network.title", "network.text"));
}
