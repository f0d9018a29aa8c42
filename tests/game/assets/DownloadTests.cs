/*
 * Checks downloads of bundles, both through the manager and with single downloaders on the main
 * thread or a thread of their own. Offer puts random content into the service and notes its size
 * and hash, and Init writes these into the indexes, so what the service sends can be measured
 * against what the index promises. Tests then cut, slow, shorten or falsify what the service
 * sends. Until steps the game and the watched downloader in real time until a condition holds, and
 * the manager's events are collected as words.
 */
using System.IO;
using System.Security.Cryptography;
using System.Threading;
using JxCore;
using Velvet.Assets;
using EventManager = Velvet.Foundation.EventManager;

namespace Velvet.Tests.Assets;

/// <summary>Bundles come over a real connection from a service on this machine.</summary>
public sealed class DownloadTests : GameTest
{
    private readonly string content = Folders.Content;
    private readonly string root = Directory.CreateTempSubdirectory("velvet-downloads").FullName;
    private readonly FileServiceStandIn service = new();
    private readonly AssetBundleManager manager;
    private readonly List<string> told = [];
    /// <summary>
    /// The downloader that New made last. No manager drives it, so Until has to update it; it stays
    /// null in tests where the manager runs its own.
    /// </summary>
    private AssetDownloader? watched;

    public DownloadTests()
    {
        Folders.Content = root;
        Directory.CreateDirectory(Path.Combine(Folders.RawFiles, "AssetBundles"));
        manager = AssetBundleManager.Instance!;
        manager.localAssetsPath = Path.Combine(root, "Local");
        manager.serverAssetsUrl = service.Address;
        // Both offers must come before Init, which builds the asset index from them.
        Offer("sea", 50_000);
        Offer("boat", 30_000);
        Init();
        EventManager.RegisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, _ => told.Add("complete"));
        EventManager.RegisterEvent<AssetDownloader.ErrorType>(AssetBundleManager.DownloadMissingAssetsFailed, error => told.Add(error.ToString()));
    }

    /// <summary>
    /// Keyed by bundle name, such as d-sea, while the service keys its files by name and hash
    /// together.
    /// </summary>
    private Dictionary<string, (int Size, string Hash)> Offered { get; } = [];

    public override void Dispose()
    {
        base.Dispose();
        service.Dispose();
        Folders.Content = content;
    }

    [Fact]
    public void WhatABundleLeansOnComesToo()
    {
        // An unknown name starts nothing and gives false, as does the last call below, when
        // nothing is missing any more.
        Assert.False(manager.DownloadMissingAssets(true, ["unknown"]));
        Assert.True(manager.DownloadMissingAssets(true, ["boat"]));
        // The index says that d-boat needs d-sea, so asking for one bundle lists two, with the
        // needed one first.
        Assert.Equal(["d-sea", "d-boat"], manager.GetMissingAssets(true, ["boat"]).Select(static info => info.name));
        UntilTold("complete");
        Assert.True(manager.LocalAssetExists("d-sea", Offered["d-sea"].Hash) && manager.LocalAssetExists("d-boat", Offered["d-boat"].Hash));
        Assert.False(manager.DownloadMissingAssets(true, ["boat"]));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void WhatBrokeOffIsResumed(bool onMainThread, bool sendsWholeFiles)
    {
        var sea = manager.GetAssetInfo(true, "sea")!;
        // The connection drops after 20,000 of 50,000 bytes, and what came stays in the download
        // file for the next start.
        service.BreaksAfter = 20_000;
        var downloader = New(onMainThread, sea);
        Until(() => downloader.Error == AssetDownloader.ErrorType.Network);
        Assert.Equal(20_000, new FileInfo(sea.downloadFile).Length);

        (service.BreaksAfter, service.SendsWholeFiles) = (0, sendsWholeFiles);
        downloader.Start();
        Until(() => downloader.IsComplete);
        Assert.Equal(service.Files.First(file => file.Key.StartsWith("d-sea.", StringComparison.Ordinal)).Value, File.ReadAllBytes(sea.localFile));
        // The second request asks from byte 20,000 on, even when the service ignores that and
        // sends the whole file. The content compared above then proves that the first part was not
        // written twice.
        Assert.Equal(20_000, service.Asked.Last().From);
        Quit(downloader);
    }

    /// <summary>Or it would be asked for again and again.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void AFileThatStaysTooShortIsAFault(bool onMainThread, bool sendsWholeFiles)
    {
        var name = service.Files.Keys.First(static key => key.StartsWith("d-sea.", StringComparison.Ordinal));
        // The index still promises 50,000 bytes, so a request that goes on from 20,000 can bring
        // nothing new.
        service.Files[name] = service.Files[name][..20_000];
        service.SendsWholeFiles = sendsWholeFiles;
        var downloader = New(onMainThread, manager.GetAssetInfo(true, "sea")!);
        Until(() => downloader.Error == AssetDownloader.ErrorType.Network);
        Assert.EndsWith("Nothing new has arrived", downloader.ErrorMessage);
        Quit(downloader);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyContentIsKept(bool onMainThread)
    {
        var (sea, boat) = (manager.GetAssetInfo(true, "sea")!, manager.GetAssetInfo(true, "boat")!);
        // With no files the service answers 404, and the body of that answer must not count as
        // downloaded bytes.
        service.Files.Clear();
        var downloader = New(onMainThread, sea);
        Until(() => downloader.Error == AssetDownloader.ErrorType.Network);
        Assert.Contains("404", downloader.ErrorMessage);
        Assert.Equal(0, sea.bytesDownloaded);

        Quit(downloader);
        // The file already has its full size, so only the hash can tell that the zeros are wrong.
        // The downloader has to report a disk error and delete the file, or a later start would
        // find it complete again.
        File.WriteAllBytes(boat.downloadFile, new byte[boat.size]);
        downloader.StartNew(boat, 15);
        Until(() => downloader.Error == AssetDownloader.ErrorType.Disk);
        Assert.EndsWith("Checksum failed!", downloader.ErrorMessage);
        Assert.False(File.Exists(boat.downloadFile) || boat.exists);
        Quit(downloader);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStopKeepsWhatHasArrived(bool onMainThread)
    {
        service.IsSlow = true;
        // The service sends no more than part of the file, so the stop falls into a running
        // download.
        service.Allow(20_000);
        var sea = manager.GetAssetInfo(true, "sea")!;
        var downloader = New(onMainThread, sea);
        Until(() => sea.bytesDownloaded > 0);
        downloader.Stop();
        // Checked without a step in between: a stop shows at once, though the work behind it may
        // take until Quit to end.
        Assert.False(downloader.IsDownloading);
        Quit(downloader);
        Assert.InRange(new FileInfo(sea.downloadFile).Length, 1, sea.size - 1);
    }

    [Fact]
    public void AnOutageEndsAllAndALaterStartGoesOn()
    {
        service.BreaksAfter = 10_000;
        manager.DownloadMissingAssets(true, ["sea"]);
        UntilTold("Network");
        Assert.False(manager.isDownloadingMissingAssets);
        // 10,000 of 50,000 bytes have arrived, which is 0.2, and the failure does not lose them.
        Assert.Equal(0.2f, manager.GetMissingAssetsDownloadProgress());
        service.BreaksAfter = 0;
        manager.StartDownloadMissingAssets();
        UntilTold("complete");
    }

    [Fact]
    public void AFalseBundleEndsAllDownloads()
    {
        var name = service.Files.Keys.First(static key => key.StartsWith("d-sea.", StringComparison.Ordinal));
        // The length stays right and the content becomes zeros, so the fault shows at the hash
        // check and is told as Disk, not as Network.
        service.Files[name] = new byte[service.Files[name].Length];
        manager.DownloadMissingAssets(true, ["sea"]);
        UntilTold("Disk");
        Assert.False(manager.GetAssetInfo(true, "sea")!.exists);
    }

    /// <summary>
    /// Making a downloader also starts it, as tests wait for its result without a call to Start.
    /// </summary>
    private AssetDownloader New(bool onMainThread, AssetInfo asset) =>
        watched = onMainThread ? new UWRAssetDownloader(asset, 15) : new ThreadAssetDownloader(asset, 15);

    private void Quit(AssetDownloader downloader)
    {
        // Quitting takes further updates, so this waits for idle; after that a test can read or
        // write the file without racing the downloader.
        downloader.Quit();
        Until(() => downloader.IsIdle);
    }

    private void Until(Func<bool> isDone)
    {
        // The limit is in real time because the connection does not follow the game's steps. The
        // short sleep leaves time to the other threads.
        var end = DateTime.UtcNow.AddSeconds(20);
        while (!isDone())
        {
            Assert.True(DateTime.UtcNow < end, "It never came");
            World.Step();
            watched?.Update();
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// Words stay in the list, so a wait for one that was told before ends at once.
    /// </summary>
    private void UntilTold(string word) => Until(() => told.Contains(word));

    private void Offer(string name, int size)
    {
        var bytes = new byte[size];
        // The size serves as seed, so content is the same in each run and differs between bundles
        // of different sizes.
        new Random(size).NextBytes(bytes);
        var hash = Convert.ToHexString(MD5.HashData(bytes));
        Offered["d-" + name] = (size, hash);
        service.Files[$"d-{name}.{hash}"] = bytes;
    }

    private void Init()
    {
        var entries = Offered.Select(static entry => $$"""{"name": "{{entry.Key}}", "size": {{entry.Value.Size}}, "hash": "{{entry.Value.Hash}}"}""");
        var folder = Path.Combine(Folders.RawFiles, "AssetBundles");
        File.WriteAllText(Path.Combine(folder, "d-assets.json.txt"), $$"""{"assets": [{{string.Join(",", entries)}}]}""");
        File.WriteAllText(Path.Combine(folder, "d-dependencies.json.txt"), """{"bundles": {"d-boat": ["d-sea"]}, "scenes": {}, "assets": {}}""");
        manager.Init("d", "d", "", "", null);
        Steps(10);
    }
}
