using System.Net.NetworkInformation;

namespace VelvetEngine;

public enum Reach { None, Carrier, Local }

public enum NetworkState
{
    Offline,

    /// <summary>There is a network, but nothing tells yet whether it leads anywhere.</summary>
    Connected,

    /// <summary>An answer has come back.</summary>
    Verified,
}

/// <summary>Whether there is a network. Demonstrations and tests can pretend one.</summary>
public static class Network
{
    private static Reach? pretended;

    static Network()
    {
        NetworkChange.NetworkAvailabilityChanged += static (_, _) => MainThread.Post(Check);
        World.OnReset(() =>
        {
            pretended = null;
            State = NetworkState.Offline;
            Changed = null;
        });
    }

    /// <summary>Comes when the state has changed, for the first time after <see cref="Check"/>.</summary>
    public static event Action<NetworkState>? Changed;

    public static NetworkState State { get; private set; }

    /// <summary>Asked for to verify a connection. Without an address nothing is sent, and a network counts as verified.</summary>
    public static string ProbeAddress { get; set; } = "";

    public static Reach Reach => pretended ?? (NetworkInterface.GetIsNetworkAvailable() ? Reach.Local : Reach.None);

    public static void Pretend(Reach reach)
    {
        pretended = reach;
        Check();
    }

    /// <summary>Looks at the network again; what has changed is told in the next steps.</summary>
    public static void Check()
    {
        if (Reach == Reach.None) Tell(NetworkState.Offline);
        else if (ProbeAddress.Length == 0) Tell(NetworkState.Verified);
        else
        {
            Tell(NetworkState.Connected);
            new WebRequest(ProbeAddress) { Answered = request => Tell(request.IsConnectionError ? NetworkState.Connected : NetworkState.Verified) }.Send();
        }
    }

    private static void Tell(NetworkState state) => MainThread.Post(() =>
    {
        if (state == State) return;
        State = state;
        Guarded.Call(Changed, state);
    });
}
