/*
 * Runs downloads on a worker thread that the caller steers through a state and three flags. Start
 * creates or wakes the thread; Stop, Reset and Quit only raise flags under the gate and cancel a
 * wait, and the worker carries them out in CarryOutRequests between two attempts. Attempt counts
 * what is on the disk, lets Fetch add the rest through Ask and Receive, and has the whole file
 * checked by Accept. Its outcome goes through End, which drops it when a stop is pending.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Threading;

namespace Velvet.Assets;

/// <summary>Downloads on a thread of its own, which holds up no frame. The thread lives until <see cref="Quit"/> and sleeps between two bundles.</summary>
public sealed class ThreadAssetDownloader : AssetDownloader
{
    private const int BufferSize = 4096;
    private const string Mark = "[TAD] ";

    /// <summary>
    /// The client's own limit is off; Wait sets the limit instead, so that a Timeout of 0 can wait
    /// for ever.
    /// </summary>
    private static readonly HttpClient Client = new() { Timeout = System.Threading.Timeout.InfiniteTimeSpan };

    /// <summary>Held only to change these fields, never while anything is read or written.</summary>
    private readonly Lock gate = new();
    /// <summary>
    /// Keeps a signal given while the worker is still busy, so a request made just before it goes
    /// to sleep is not lost.
    /// </summary>
    private readonly AutoResetEvent wake = new(initialState: false);

    private volatile Condition standing = new(State.Idle);
    /// <summary>
    /// Raised by callers and lowered by the worker, both under the gate. While isStopping is up,
    /// the properties below no longer show a download, a success or a fault.
    /// </summary>
    private volatile bool isStopping, isResetting, isQuitting;
    private Thread? loadingThread;
    private byte[]? loadingBuffer;

    /// <summary>Ends the waiting for a service that says nothing.</summary>
    private CancellationTokenSource? patience;

    public ThreadAssetDownloader(AssetInfo? asset, int timeout) => StartNew(asset, timeout);

    public override ErrorType Error => IsError && !isStopping ? base.Error : ErrorType.None;
    public override bool IsDownloading => base.IsDownloading && !isStopping;
    public override bool IsComplete => base.IsComplete && !isStopping;
    /// <summary>
    /// Not idle while the worker is leaving, so StartNew takes no bundle that the departing thread
    /// would drop.
    /// </summary>
    public override bool IsIdle => base.IsIdle && !isQuitting;

    protected override Condition Standing => standing;

    public override void StartNew(AssetInfo? asset, int timeout)
    {
        if (asset is null || !IsIdle) return;
        lock (gate) (Asset, Timeout, standing) = (asset, timeout, new(State.Ready));
        Start();
    }

    public override void Start()
    {
        lock (gate)
        {
            // A pending stop leaves the state at Downloading, so Start does nothing until the
            // worker has turned it into Ready.
            if (isQuitting || standing.State is not (State.Ready or State.Error)) return;
            standing = new(State.Downloading);
            if (loadingThread is null)
            {
                // A background thread does not keep the process alive.
                loadingThread = new(Work) { IsBackground = true, Name = "Download" };
                loadingThread.Start();
            }
        }
        wake.Set();
    }

    public override void Update() { }

    public override void Stop()
    {
        lock (gate)
        {
            // No signal is needed here: a worker with a download under way is not left asleep.
            if (!IsDownloading) return;
            isStopping = true;
            patience?.Cancel();
        }
    }

    public override void Reset()
    {
        lock (gate)
        {
            if (standing.State == State.Idle) return;
            isStopping = isResetting = true;
            patience?.Cancel();
        }
        // The worker may be asleep after a stop, a success or a fault, and only it clears the
        // bundle.
        wake.Set();
    }

    public override void Quit()
    {
        lock (gate)
        {
            if (loadingThread is null) return;
            // The worker first resets and then ends; this call does not wait for it.
            isStopping = isResetting = isQuitting = true;
            patience?.Cancel();
        }
        wake.Set();
    }

    private void Work()
    {
        while (true)
        {
            lock (gate)
            {
                CarryOutRequests();
                // The field is cleared under the gate that Start takes, so Start finds either a
                // thread that goes on or null, and then makes a new one.
                if (isQuitting)
                {
                    (loadingThread, isQuitting) = (null, false);
                    return;
                }
            }
            // Asset cannot be null here, as only this thread clears it. A state still at
            // Downloading after an attempt leads straight to the next one.
            if (standing.State == State.Downloading) Attempt(Asset!);
            else wake.WaitOne();
        }
    }

    private void CarryOutRequests()
    {
        // Reset raises both flags, so it is asked first; a mere stop keeps the bundle for the next
        // Start.
        if (isResetting) (Asset, Timeout, standing) = (null, 0, new(State.Idle));
        else if (isStopping) standing = new(State.Ready);
        isStopping = isResetting = false;
    }

    /// <summary>Asks for what is missing. A download that is still not whole goes on with the next attempt.</summary>
    private void Attempt(AssetInfo asset)
    {
        // Says which kind of fault an exception from the next call would be. It is passed by
        // reference, so the catch sees how far Fetch had come.
        var step = ErrorType.Disk;
        try
        {
            asset.EnsureBytesDownloaded();
            var known = asset.bytesDownloaded;
            if (known < asset.size) Fetch(asset, ref step);
            step = ErrorType.Disk;
            // Fetch has closed the file, so its length now counts all that was written. With 400
            // of 1000 bytes known before, 1000 goes to Accept, 700 leaves the state alone for
            // another attempt, and 400 is a network fault.
            asset.EnsureBytesDownloaded();
            if (asset.bytesDownloaded >= asset.size)
            {
                Accept(asset);
                End(new(State.Complete));
            }
            else if (asset.bytesDownloaded <= known) End(new(State.Error, ErrorType.Network, Mark + NothingNew));
        }
        catch (Exception error)
        {
            // Whatever it was, the main thread reads it from the state.
            End(new(State.Error, step, Mark + error.Message));
        }
    }

    private void End(Condition outcome)
    {
        lock (gate)
        {
            // An attempt cut short by a stop throws as well, and that must not show as a fault.
            if (!isStopping) standing = outcome;
        }
    }

    private void Fetch(AssetInfo asset, ref ErrorType step)
    {
        // Opened before anything is asked for, so a disk fault costs no request. OpenOrCreate
        // keeps the part already there.
        using var file = new FileStream(asset.downloadFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read);
        step = ErrorType.Network;
        using var waiting = new CancellationTokenSource();
        lock (gate)
        {
            patience = waiting;
            // A stop that came just before has found nothing to cancel.
            if (isStopping) waiting.Cancel();
        }
        try
        {
            using var answer = Ask(asset, waiting);
            step = ErrorType.Disk;
            // A 200 brings the file from its first byte despite the range, so the old part is cut
            // off; after a 206 writing goes on at its end.
            if (answer.StatusCode == HttpStatusCode.OK) asset.bytesDownloaded = 0;
            file.SetLength(asset.bytesDownloaded);
            file.Position = asset.bytesDownloaded;
            step = ErrorType.Network;
            Receive(answer.Content.ReadAsStream(waiting.Token), file, asset, waiting, ref step);
        }
        finally
        {
            // Happens before the source is disposed, so Stop cannot cancel a disposed one.
            lock (gate) patience = null;
        }
    }

    private HttpResponseMessage Ask(AssetInfo asset, CancellationTokenSource waiting)
    {
        using var question = new HttpRequestMessage(HttpMethod.Get, asset.serverFile);
        question.Headers.Range = new RangeHeaderValue(asset.bytesDownloaded, null);
        question.Headers.CacheControl = new() { NoCache = true, NoStore = true };
        Wait(waiting);
        // Returns once the headers are there, so Receive can write the body as it arrives instead
        // of holding it in memory.
        var answer = Client.Send(question, HttpCompletionOption.ResponseHeadersRead, waiting.Token);
        if (IsContent((int)answer.StatusCode)) return answer;
        answer.Dispose();
        throw new HttpRequestException($"{(int)answer.StatusCode} {answer.ReasonPhrase}");
    }

    /// <summary>Writes what arrives until the file is whole or the answer has ended.</summary>
    private void Receive(Stream content, FileStream file, AssetInfo asset, CancellationTokenSource waiting, ref ErrorType step)
    {
        var buffer = loadingBuffer ??= new byte[BufferSize];
        while (!isStopping && asset.bytesDownloaded < asset.size)
        {
            // Starts the countdown anew before each read, so it limits the silence and not the
            // whole download.
            Wait(waiting);
            // Never asks for more than is missing: with 8192 of 10000 bytes, at most 1808.
            var most = Math.Min(BufferSize, asset.size - asset.bytesDownloaded);
            // Read asynchronously and waited for, because this form takes the token that ends a
            // silent connection.
            var count = content.ReadAsync(buffer.AsMemory(0, most), waiting.Token).AsTask().GetAwaiter().GetResult();
            // The answer has ended; Attempt judges by the file's length whether that was enough.
            if (count == 0) return;
            step = ErrorType.Disk;
            file.Write(buffer, 0, count);
            asset.bytesDownloaded += count;
            step = ErrorType.Network;
        }
    }

    private void Wait(CancellationTokenSource waiting)
    {
        if (Timeout > 0) waiting.CancelAfter(TimeSpan.FromSeconds(Timeout));
    }
}
