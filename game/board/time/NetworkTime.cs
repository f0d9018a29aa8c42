using System.Buffers.Binary;
using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;

namespace Velvet.BoardCore;

/// <summary>The time of day as a time server tells it, in the simple network time protocol. Without a server in the settings nobody is asked.</summary>
public static class NetworkTime
{
    private const int Length = 48;

    /// <summary>Version 3, sent by a client.</summary>
    private const byte Asking = 0x1B;

    private const int ModeBits = 0b111;
    private const int ServerMode = 4;
    private const int TimeSent = 40;
    private const int Port = 123;
    private const int MostMilliseconds = 3000;

    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>No server can tell a time before the game was made.</summary>
    private static readonly DateTime Earliest = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Asks while the game goes on. Tells the time in UTC when there is a sound answer.</summary>
    public static IEnumerator Ask(Action<DateTime> tell)
    {
        if (!Settings.Has("timeServer")) yield break;
        var server = Settings.Get("timeServer")!;
        var request = new byte[Length];
        request[0] = Asking;
        var answer = Task.Run(() => Exchange(server, request));
        yield return Wait.Until(() => answer.IsCompleted);
        if (!answer.IsCompletedSuccessfully) Log.Warning($"The time server does not answer: {answer.Exception?.InnerException?.Message}");
        else if (Read(answer.Result) is { } time) tell(time);
    }

    private static byte[] Exchange(string server, byte[] request)
    {
        using var socket = new UdpClient(AddressFamily.InterNetwork);
        socket.Client.ReceiveTimeout = MostMilliseconds;
        socket.Connect(server, Port);
        socket.Send(request);
        IPEndPoint? sender = null;
        return socket.Receive(ref sender);
    }

    /// <summary>None for an answer that is cut short, comes from no server or tells an impossible time.</summary>
    public static DateTime? Read(byte[] answer)
    {
        if (answer.Length < Length || (answer[0] & ModeBits) != ServerMode) return null;
        long seconds = BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(TimeSent));
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(TimeSent + sizeof(uint)));
        var time = Epoch.AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
        return time >= Earliest ? time : null;
    }
}
