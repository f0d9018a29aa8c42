using System.IO;

namespace Velvet.Assets;

/// <summary>Downloads with the engine's own requests, a step a frame: it gets through where a thread of its own does not.</summary>
public sealed class UWRAssetDownloader : AssetDownloader
{
    private Condition standing = new(State.Idle);
    private WebRequest? loader;

    /// <summary>How much of the file was there when the request was made.</summary>
    private int bytesStart;

    /// <summary>Seconds without a new byte.</summary>
    private float timeCount;

    public UWRAssetDownloader(AssetInfo? asset, int timeout) => StartNew(asset, timeout);

    protected override Condition Standing => standing;

    public override void StartNew(AssetInfo? asset, int timeout)
    {
        if (asset is null || !IsIdle) return;
        (Asset, Timeout, standing) = (asset, timeout, new(State.Ready));
        Start();
    }

    public override void Start()
    {
        if (standing.State is not (State.Ready or State.Error)) return;
        standing = new(State.Downloading);
        Ask();
    }

    public override void Update()
    {
        if (!IsDownloading || Asset is not { } asset) return;
        if (loader is { IsDone: false })
        {
            Watch(asset, loader);
            return;
        }
        try
        {
            if (loader is not null) Take(asset, loader);
            if (asset.bytesDownloaded >= asset.size)
            {
                Accept(asset);
                standing = new(State.Complete);
            }
            else if (IsDownloading) Ask();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Fail(ErrorType.Disk, error.Message);
        }
    }

    public override void Stop()
    {
        if (!IsDownloading) return;
        GiveUp();
        standing = new(State.Ready);
    }

    public override void Reset()
    {
        Stop();
        (bytesStart, timeCount, Asset, Timeout, standing) = (0, 0, null, 0, new(State.Idle));
    }

    public override void Quit() => Reset();

    /// <summary>Asks for what is missing; nothing when the file is whole and only has to be checked.</summary>
    private void Ask()
    {
        var asset = Asset!;
        asset.EnsureBytesDownloaded();
        (bytesStart, timeCount) = (asset.bytesDownloaded, 0);
        if (bytesStart >= asset.size) return;
        loader = new(asset.serverFile);
        if (bytesStart > 0) loader.Headers["RANGE"] = $"bytes={bytesStart}-";
        loader.Send();
    }

    private void Watch(AssetInfo asset, WebRequest request)
    {
        var known = asset.bytesDownloaded;
        if (IsContent(request.Status)) asset.bytesDownloaded = (request.Status == 206 ? bytesStart : 0) + (int)request.Received;
        timeCount = asset.bytesDownloaded == known ? timeCount + Clock.Delta : 0;
        if (asset.bytesDownloaded > asset.size)
        {
            // More has come than the file is long, so it is another one: the check will find that out.
            GiveUp();
            return;
        }
        if (Timeout <= 0 || timeCount <= Timeout) return;
        GiveUp();
        Fail(ErrorType.Network, NothingNew);
    }

    /// <summary>Keeps what an ended request has brought, also when it broke off.</summary>
    private void Take(AssetInfo asset, WebRequest request)
    {
        loader = null;
        using (request) Save(asset, request.Status, request.Bytes);
        if (!IsContent(request.Status) || request.Error is not null) Fail(ErrorType.Network, $"{request.Status} : {request.Error}");
        else if (asset.bytesDownloaded <= bytesStart) Fail(ErrorType.Network, NothingNew);
    }

    private void GiveUp()
    {
        if (loader is not { } request) return;
        loader = null;
        request.Abort();
        try
        {
            Save(Asset!, request.Status, request.TakeArrived());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is fetched again another time.
            JxDebug.LogWarning($"What has come of {Asset!.name} could not be kept: {error.Message}");
        }
        request.Dispose();
    }

    /// <summary>An answer with the whole file begins it anew.</summary>
    private void Save(AssetInfo asset, int status, byte[] content)
    {
        if (IsContent(status) && content.Length > 0)
        {
            using var file = new FileStream(asset.downloadFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read);
            file.SetLength(status == 206 ? bytesStart : 0);
            file.Seek(0, SeekOrigin.End);
            file.Write(content);
        }
        asset.EnsureBytesDownloaded();
    }

    private void Fail(ErrorType error, string message) => standing = new(State.Error, error, "[UAD] " + message);
}
