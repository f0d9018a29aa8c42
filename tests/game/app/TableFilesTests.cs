/*
 * Checks which file GameConfig takes a table from, and what is left when a file is damaged or
 * missing. The constructor points Folders.Content into the test's own folder and fills it with
 * small files, whose tables hold little more than a "from" that names their source. Read returns
 * that name, so a test sees at once which file has won. Files and the player's group have to be in
 * place before the first Read.
 */
using System.IO;

namespace Velvet.Tests.App;

/// <summary>The files with tables: which one counts, and what a damaged one costs.</summary>
public sealed class TableFilesTests : SaveTest
{
    private readonly string shipped = Folders.Content;

    public TableFilesTests()
    {
        Folders.Content = Path.Combine(Folders.PlayerData, "shipped");
        Directory.CreateDirectory(Folders.RawFiles);
        Directory.CreateDirectory(Downloads);
        Pack(Shipped(0), "shared", "food", "drink");
        Pack(Shipped(1), "group", "food");
        File.WriteAllText(Shipped(3), """{"extras": {"sweets": {"from": "section"}}, "langConf_vn": {"langConf_vn": {}}}""");
    }

    private static string Downloads => Path.Combine(Folders.PlayerData, "Config");

    public override void Dispose()
    {
        // The content folder is shared by all tests, so it has to be set back to what it was.
        Folders.Content = shipped;
        base.Dispose();
    }

    /// <summary>
    /// Group 1 has a file with food but without drink, so drink comes from the shared file. Group 7
    /// has no file at all and gets everything from there. In the file of group 3 the table is found
    /// inside a section.
    /// </summary>
    [Theory]
    [InlineData("", "food", "shared")]
    [InlineData("1", "food", "group")]
    [InlineData("1", "drink", "shared")]
    [InlineData("7", "food", "shared")]
    [InlineData("3", "sweets", "section")]
    [InlineData("", "nothing", null)]
    public void APlayersGroupCountsBeforeWhatEverybodyGets(string group, string table, string? from)
    {
        if (group != "") File.WriteAllText(Folders.PlayerData + "/group.db", group);
        Assert.Equal(from, Read(table));
    }

    [Fact]
    public void VietnameseTextsComeWithTheirSection() => Assert.NotNull(GameConfig.Instance!.GetConfig("langConf_vn")!["langConf_vn"]);

    /// <summary>
    /// Of several downloads the highest number counts, and the others are deleted, even one whose
    /// name is no number. 400000 and 399999 are too old to count, so they go too and the shipped
    /// table is used.
    /// </summary>
    [Theory]
    [InlineData(new[] { "400009", "400011", "notes" }, "400011", "download")]
    [InlineData(new[] { "400002" }, "400002", "download")]
    [InlineData(new[] { "400000" }, null, "shared")]
    [InlineData(new[] { "399999" }, null, "shared")]
    public void TheNewestDownloadCountsAndAllOthersGo(string[] versions, string? kept, string from)
    {
        foreach (var version in versions) Pack(Path.Combine(Downloads, version + ".dat"), "download", "food");
        Assert.Equal(from, Read("food"));
        Assert.Equal(kept, Path.GetFileNameWithoutExtension(Directory.GetFiles(Downloads).SingleOrDefault()));
    }

    [Fact]
    public void ADamagedDownloadLeavesWhatWasShipped()
    {
        File.WriteAllBytes(Path.Combine(Downloads, "400011.dat"), [4, .. "food"u8, 255, 255, 255, 127, 1]);
        Assert.Equal("shared", Read("food"));
        // The damaged file's number must not count either, or the game would take itself for newer
        // than its tables.
        Assert.Equal(GameConfig.CONF_VERSIONS[0], GameConfig.Instance!.confVersion);
    }

    [Fact]
    public void ADamagedTableCostsOnlyItself()
    {
        var bytes = File.ReadAllBytes(Shipped(0));
        // Hits what is stored for food, the first table. The one behind it can still be read.
        bytes[9] = 0xFF;
        File.WriteAllBytes(Shipped(0), bytes);
        Assert.Null(Read("food"));
        Assert.Equal("shared", Read("drink"));
    }

    [Fact]
    public void WithoutTablesThePlayerCanTryAgain()
    {
        var completed = 0;
        GameConfig.Instance!.LoadComplete.Add(() => completed++);
        // The files of the groups are still there, but without the shared one the game cannot
        // begin.
        File.Delete(Shipped(0));
        GameConfig.Instance.Load();
        Steps(30);
        var message = World.Find("Launch failure")!;
        Assert.Equal(0, completed);

        Pack(Shipped(0), "shared", "food");
        message.GetAllBelow<Button>().Single(static button => button.Owner.Name == "Retry").Click();
        Steps(30);
        // Loading once more after a success must not report completion a second time.
        GameConfig.Instance.Load();
        Steps(30);
        Assert.Equal(1, completed);
        Assert.Null(World.Find("Launch failure"));
    }

    private static string? Read(string table) => GameConfig.Instance!.GetConfig(table)?.GetString("from");

    private static string Shipped(int number) => Path.Combine(Folders.RawFiles, $"config{number}.dat");

    /// <summary>
    /// Writes the same single entry into each table, so that Read can tell where a table came from.
    /// </summary>
    private static void Pack(string path, string from, params string[] tables) =>
        ConfigPack.Write(path, tables.Select(table => KeyValuePair.Create(table, JxJSON.Serialize(new Dictionary<string, object> { ["from"] = from }))));
}
