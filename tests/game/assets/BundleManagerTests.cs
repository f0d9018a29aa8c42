/*
 * Checks how the bundle manager reads its indexes, loads assets from packed bundles, keeps bundles
 * open by tag and judges downloaded files. The constructor points the content folder at a fresh
 * temporary directory, packs two bundles as zip archives and writes both indexes, so a test starts
 * from a state that works. A test then changes files or paths and calls Init, which hands the
 * manager's result code to the shared field and steps the game before anything is asserted. The
 * content folder and the manager instance are reached through static members, so Dispose puts the
 * old folder back.
 */
using System.IO;
using System.IO.Compression;
using JxCore;
using Velvet.Assets;

namespace Velvet.Tests.Assets;

public sealed class BundleManagerTests : GameTest
{
    private const string Icon = "Assets/Art/AbResources/Event/Icon.txt";

    private readonly string content = Folders.Content;
    /// <summary>
    /// The space, # and ? have a meaning in addresses, so a path turned into one without escaping
    /// would miss its files.
    /// </summary>
    private readonly string root = Directory.CreateTempSubdirectory("velvet-#bundles ?").FullName;
    private readonly AssetBundleManager manager;
    /// <summary>
    /// Null means that the callback of Init has not come, which fails a comparison with any
    /// expected number.
    /// </summary>
    private int? code;

    public BundleManagerTests()
    {
        Folders.Content = root;
        manager = AssetBundleManager.Instance!;
        manager.localAssetsPath = Path.Combine(root, "Local");
        // The name "x" is never used as a file; only its parent folder is needed, and Pack and
        // WriteIndexes fail without it.
        Directory.CreateDirectory(Path.GetDirectoryName(Shipped("x"))!);
        Pack("d-common", "Assets/Art/Plain.txt", "common");
        Pack("d-event", Icon, "balloon");
        // Size 1 is not the true length of the archives and no hash is given, yet the shipped
        // bundles have to load with these entries.
        WriteIndexes("""{"name": "d-common", "size": 1, "pack": true}, {"name": "d-event", "size": 1, "pack": true}""");
    }

    public override void Dispose()
    {
        base.Dispose();
        Folders.Content = content;
        Directory.Delete(root, recursive: true);
    }

    /// <summary>
    /// Each text becomes the content of the assets array. An empty array is valid and gives 0; a
    /// size that is no number, a repeated name, and a name or hash with path parts in it give 1.
    /// The raw strings keep both backslashes, so JSON reads d-a\\b as d-a\b.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("""{"name": "d-a", "size": "many"}""", 1)]
    [InlineData("""{"name": "d-a", "size": 1}, {"name": "d-a", "size": 1}""", 1)]
    [InlineData("""{"name": "../d-a", "size": 1}""", 1)]
    [InlineData("""{"name": "d-a\\b", "size": 1}""", 1)]
    [InlineData("""{"name": "d-a", "size": 1, "hash": "\\..\\a"}""", 1)]
    public void AnIndexThatCannotBeTrustedIsReported(string bundles, int expected)
    {
        WriteIndexes(bundles);
        Init();
        Assert.Equal(expected, code);
    }

    [Fact]
    public void AMissingIndexIsReportedOnce()
    {
        // With just the dependencies gone the code is 2. Once the asset index is gone as well it
        // is 1, so that index decides first, and an index without an assets list counts the same
        // as none.
        File.Delete(Shipped("d-dependencies.json.txt"));
        Init();
        Assert.Equal(2, code);
        File.Delete(Shipped("d-assets.json.txt"));
        Init();
        Assert.Equal(1, code);
        File.WriteAllText(Shipped("d-assets.json.txt"), "{}");
        Init();
        Assert.Equal(1, code);
    }

    [Fact]
    public void WithoutAFolderForDownloadsTheShippedBundlesAreUsed()
    {
        // The path names an existing file, so no folder can be made there; Init must still report
        // 0 and loading must fall back on the shipped archives.
        manager.localAssetsPath = Shipped("d-common");
        Init();
        Assert.Equal(0, code);
        Assert.Equal("balloon", manager.LoadAsset<TextAsset>("Event/Icon")?.Text);
    }

    [Fact]
    public void ABundleStaysOpenWhileAnyTagHoldsIt()
    {
        Init();
        // Loading the asset makes "map" hold d-event, and the next line adds "level" as a second
        // holder. Dropping "map" leaves the same bundle object; dropping "level" too closes it, so
        // the last load gives a new one.
        Assert.Equal("balloon", manager.LoadAsset<TextAsset>("Event/Icon", "map")?.Text);
        var bundle = manager.LoadAssetBundle("d-event", "level")!;
        manager.UnloadBundlesByTag("map", true, isCustomTag: true);
        Assert.Same(bundle, manager.LoadAssetBundle("d-event", "level"));
        manager.UnloadBundlesByTag("level", true, isCustomTag: true);
        Assert.NotSame(bundle, manager.LoadAssetBundle("d-event"));
    }

    [Fact]
    public void OneLoadServesAllWhoWaitEvenWhenOneOfThemFails()
    {
        Init();
        // Four requests leave two entries: the throwing callback does not keep "balloon" from the
        // others, the same delegate passed twice is heard once, and the missing asset arrives as
        // null and is noted as "none".
        var heard = new List<string?>();
        Action<TextAsset?> good = asset => heard.Add(asset?.Text);
        manager.LoadAssetAsync<TextAsset>("Event/Icon", _ => throw new InvalidOperationException("broken on purpose"));
        manager.LoadAssetAsync("Event/Icon", good);
        manager.LoadAssetAsync("Event/Icon", good);
        manager.LoadAssetAsync<TextAsset>("Event/Missing", asset => heard.Add(asset?.Text ?? "none"));
        Steps(10);
        Assert.Equal(["none", "balloon"], heard);
    }

    /// <summary>
    /// The hash goes in front of the .ab ending, not at the first dot: d.sea.ab with H becomes
    /// d.sea.H.ab. A name without an ending gets the hash at its end.
    /// </summary>
    [Theory]
    [InlineData("d-sea.ab", "https://host/d-sea.H.ab")]
    [InlineData("d-sea", "https://host/d-sea.H")]
    [InlineData("d.sea.ab", "https://host/d.sea.H.ab")]
    public void TheHashStandsBeforeTheEnding(string name, string address)
    {
        manager.serverAssetsUrl = "https://host";
        Assert.Equal(address, manager.GetServerAssetFile(name, "H"));
    }

    [Fact]
    public void OnlyADownloadWithTheRightContentIsUsable()
    {
        var file = manager.GetCurrentAssetFile("d-sea");
        File.WriteAllText(file, "waves");
        // The comparison of hashes minds upper and lower case, so the same hash in small letters
        // does not match.
        var hash = JxSecurity.Md5File(file)!;
        Assert.True(manager.LocalAssetExists("d-sea", hash));
        Assert.False(manager.LocalAssetExists("d-sea", hash.ToLowerInvariant()));

        WriteIndexes($$"""{"name": "d-sea", "size": 5, "hash": "{{hash}}"}, {"name": "d-land", "size": 5, "hash": "00"}""");
        // A name with the hash behind it is an unfinished download: 2 of 5 bytes give a progress
        // of 0.4. The finished name d-land holds content that does not match its hash, so Init has
        // to delete it while it keeps the unfinished file and the valid d-sea.
        File.WriteAllText(manager.GetCurrentAssetFile("d-land.00"), "gr");
        File.WriteAllText(manager.GetCurrentAssetFile("d-land"), "wrong");
        Init();
        Assert.Equal(0.4f, manager.GetAssetInfo(true, "land")!.DownloadProgress);
        Assert.Equal(["d-land.00", "d-sea"], Array.ConvertAll(Directory.GetFiles(manager.GetCurrentAssetFile("")), Path.GetFileName)!.Order());
    }

    private static string Shipped(string name) => Path.Combine(Folders.RawFiles, "AssetBundles", name);

    private static void Pack(string bundle, string path, string text)
    {
        // Create mode throws when the archive exists, so a bundle can be packed once per test. The
        // writer is disposed before the archive, as usings end in reverse order, and the text is
        // flushed into the entry in time.
        using var archive = ZipFile.Open(Shipped(bundle), ZipArchiveMode.Create);
        using var writer = new StreamWriter(archive.CreateEntry(path).Open());
        writer.Write(text);
    }

    private static void WriteIndexes(string bundles)
    {
        File.WriteAllText(Shipped("d-assets.json.txt"), $$"""{"assets": [{{bundles}}]}""");
        // Three dollar signs are needed because the JSON ends in two closing braces, which would
        // be read as the end of a hole with two. The index makes d-event depend on d-common and
        // maps the icon's path to d-event.
        File.WriteAllText(Shipped("d-dependencies.json.txt"), $$$"""{"bundles": {"d-event": ["d-common"]}, "scenes": {}, "assets": {"{{{Icon}}}": "d-event"}}""");
    }

    private void Init()
    {
        // Cleared first, so that a code left by an earlier Init in the same test cannot pass for a
        // new one.
        code = null;
        manager.Init("d", "d", "", "", result => code = result);
        Steps(10);
    }
}
