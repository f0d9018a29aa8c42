using System.IO;
using System.Linq;
using Velvet.App;
using Velvet.Assets;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.App;

public sealed class LaunchTests : GameTest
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

    [Theory]
    [InlineData("d-assets.json.txt", 1)]
    [InlineData("d-dependencies.json.txt", 2)]
    public void ADamagedIndexEndsTheStartWithAMessage(string index, int code)
    {
        // A downloaded file counts before the shipped one; an index that lists the other spares it from tidying.
        File.WriteAllText(AssetBundleManager.Instance!.GetCurrentAssetFile(index), "[");
        if (code == 2) File.WriteAllText(AssetBundleManager.Instance.GetCurrentAssetFile("d-assets.json.txt"), $$"""{"assets": [{"name": "{{index}}", "size": 1}]}""");
        Launch();
        Assert.Equal((false, 0), (game.isLaunched, completed));
        Assert.Contains($"[GameManager]Launch: AssetBundleManager.Init Failed! code = {code}", Errors);
        var words = World.Find("Launch failure")!.GetAllBelow<Label>().Select(static label => label.Text);
        Assert.Contains($"Code {code}", words);
    }

    private void Launch()
    {
        game.Launch();
        Steps(10);
    }
}
