using System.IO;

namespace Velvet.Assets;

/// <summary>One bundle of the asset index, and where its file lies or has to come from.</summary>
public sealed class AssetInfo
{
    /// <summary>The bundle's file name, policy prefix included.</summary>
    public string name = "";

    /// <summary>File size in bytes.</summary>
    public int size;

    /// <summary>MD5 of the file in upper-case digits, or empty.</summary>
    public string hash = "";

    /// <summary>A usable copy is on the device.</summary>
    public bool exists;

    /// <summary>Where the bundle is loaded from, or where a download has to end up.</summary>
    public string localFile = "";

    public string serverFile = "";

    /// <summary>Where a download is written while it runs.</summary>
    public string downloadFile = "";

    public int bytesDownloaded;

    public float DownloadProgress => exists ? 1 : (float)bytesDownloaded / size;

    /// <summary>Counts the bytes on hand: the whole file, or what an earlier download left.</summary>
    public void EnsureBytesDownloaded()
    {
        if (exists) bytesDownloaded = size;
        else bytesDownloaded = File.Exists(downloadFile) ? (int)new FileInfo(downloadFile).Length : 0;
    }

    public AssetInfo Clone() => (AssetInfo)MemberwiseClone();
}
