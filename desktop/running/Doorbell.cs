using System.IO;
using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Velvet.Desktop.Running;

/// <summary>Whoever starts the game again rings at the window that is open, and it comes to the front.</summary>
internal sealed class Doorbell : IDisposable
{
    /// <summary>How long a window may take to answer, and to come to the front.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    private readonly CancellationTokenSource closing = new();
    private readonly Window window;
    private readonly Task answers;

    public Doorbell(Window window)
    {
        this.window = window;
        answers = Answer();
    }

    /// <summary>Each player's folder has its own.</summary>
    private static string Name => "velvet-parade-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Folders.PlayerData)))[..16];

    /// <summary>False when no window comes to the front: none hears it, or the system keeps it back.</summary>
    public static bool Ring()
    {
        using var pipe = new NamedPipeClientStream(".", Name, PipeDirection.In, PipeOptions.CurrentUserOnly);
        try
        {
            pipe.Connect(Patience);
            var answer = Task.Run(pipe.ReadByte);
            return answer.Wait(2 * Patience) && answer.Result >= 0;
        }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException or AggregateException)
        {
            Log.Info($"The open window does not answer: {error.Message}");
            return false;
        }
    }

    public void Dispose()
    {
        closing.Cancel();
        answers.Wait();
        closing.Dispose();
    }

    private async Task Answer()
    {
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(
                    Name, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await pipe.WaitForConnectionAsync(closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
                if (!pipe.IsConnected) return;
                window.ComeToFront();
                if (!SpinWait.SpinUntil(() => window.IsInFront, Patience)) continue;
                // Who rang may have left.
                await pipe.WriteAsync(new byte[1]).AsTask().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Another start of the game will not find this window: {error.Message}");
        }
    }
}
