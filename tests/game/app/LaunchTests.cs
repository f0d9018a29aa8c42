/*
 * Checks that the game launches once, survives a damaged downloaded index and reports a missing
 * one. Downloads are directed to a temporary folder of each test's own, and a counter on
 * LaunchComplete shows how often a launch was finished. The helper at the end starts a launch and
 * gives it 40 steps to come to its result.
 */
using System.IO;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Tests.App;

public sealed class LaunchTests : SaveTest
{
    private readonly string downloads = Directory.CreateTempSubdirectory("velvet-launch-").FullName;
    private readonly GameManager_N game;
    private int completed;

    public LaunchTests()
    {
        AssetBundleManager.Instance!.localAssetsPath = downloads;
        game = GameManager_N.Instance!;
        game.LaunchComplete.Add(() => completed++);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(downloads, recursive: true);
    }

    [Fact]
    public void TheGameBeginsOnce()
    {
        Launch();
        Launch();
        Assert.Equal((true, 1), (game.isLaunched, completed));
        Assert.Null(World.Find("Launch failure"));
    }

    [Fact]
    public void ADamagedDownloadGivesWayToTheGamesOwnIndex()
    {
        // A downloaded file counts before the shipped one.
        var index = AssetBundleManager.Instance!.GetCurrentAssetFile("d-assets.json.txt");
        // A lone bracket is not valid JSON. Launch has to delete this file and go on with the
        // shipped index.
        File.WriteAllText(index, "[");
        Launch();
        Assert.True(game.isLaunched);
        Assert.False(File.Exists(index));
    }

    [Fact]
    public void WithoutAnIndexTheStartEndsWithAMessage()
    {
        // Texts are loaded while the content folder is still the real one; afterwards it points to
        // the empty download folder, so neither place has an index.
        CustomLocalization.Load();
        var content = Folders.Content;
        Folders.Content = downloads;
        Launch();
        // The folder is shared by the whole program, so it is put back before a failed assertion
        // can end the test.
        Folders.Content = content;
        Assert.Equal((false, 0), (game.isLaunched, completed));
        Assert.Contains("[GameManager]Launch: AssetBundleManager.Init Failed! code = 1", Errors);
        var words = World.Find("Launch failure")!.GetAllBelow<Label>().Select(static label => label.Text);
        Assert.Contains("Code 1", words);
    }

    private void Launch()
    {
        game.Launch();
        Steps(40);
    }
}
