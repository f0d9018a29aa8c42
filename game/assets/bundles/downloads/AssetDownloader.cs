using System.IO;
using JxCore;

namespace Velvet.Assets;

/// <summary>
/// Fetches one bundle after the other into the player's folder. What came of an earlier attempt is kept and only the rest is asked for;
/// a bundle takes its place once its content has been checked.
/// </summary>
public abstract class AssetDownloader
{
    public enum State { Idle, Ready, Downloading, Complete, Error }

    public enum ErrorType { None, Network, Disk }

    /// <summary>The message of an attempt that has added nothing to the download.</summary>
    protected const string NothingNew = "Nothing new has arrived";

    /// <summary>The bundle that is fetched; none while it is idle.</summary>
    public AssetInfo? Asset { get; protected set; }

    public int BytesDownloaded => Asset?.bytesDownloaded ?? 0;
    public float Progress => Asset?.DownloadProgress ?? 0;

    /// <summary>Why it has failed; none unless it has.</summary>
    public virtual ErrorType Error => Standing.Error;
    public string? ErrorMessage => Error == ErrorType.None ? null : Standing.Message;

    public virtual bool IsDownloading => Standing.State == State.Downloading;
    public virtual bool IsComplete => Standing.State == State.Complete;
    public bool IsError => Standing.State == State.Error;
    public virtual bool IsIdle => Standing.State == State.Idle;

    /// <summary>Seconds without an answer or a new byte after which an attempt has failed; 0 waits for ever.</summary>
    protected int Timeout { get; set; }

    /// <summary>State and fault are one value: whoever reads them from another thread gets a pair that belongs together.</summary>
    protected abstract Condition Standing { get; }

    /// <summary>Takes a bundle and begins, if it is idle.</summary>
    public abstract void StartNew(AssetInfo? asset, int timeout);

    /// <summary>Begins again after a stop or a fault.</summary>
    public abstract void Start();

    /// <summary>Once a frame.</summary>
    public abstract void Update();

    /// <summary>Keeps the bundle and what there is of it.</summary>
    public abstract void Stop();

    /// <summary>Forgets the bundle; what there is of it stays on the disk.</summary>
    public abstract void Reset();

    /// <summary>Ends everything that it needs to work.</summary>
    public abstract void Quit();

    /// <summary>Only the whole file and a part that was asked for are content; anything else is a message of the server.</summary>
    protected static bool IsContent(int status) => status is 200 or 206;

    /// <summary>Puts a whole download in its place. What fails the check is deleted, so that it is fetched anew.</summary>
    protected static void Accept(AssetInfo asset)
    {
        if (asset.exists) return;
        if (JxSecurity.Md5File(asset.downloadFile) != asset.hash)
        {
            File.Delete(asset.downloadFile);
            asset.bytesDownloaded = 0;
            throw new InvalidDataException("Checksum failed!");
        }
        File.Move(asset.downloadFile, asset.localFile, overwrite: true);
        asset.exists = true;
    }

    protected sealed record Condition(State State, ErrorType Error = ErrorType.None, string? Message = null);
}
