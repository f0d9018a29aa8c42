using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Velvet.App;
using Velvet.Assets;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.App;

public sealed class LaunchTests : IDisposable
{
    private readonly string downloads = Directory.CreateTempSubdirectory("velvet-launch-").FullName;
    private readonly List<string> errors = [];
    private readonly GameManager_N game;
    private int completed;

    public LaunchTests()
    {
        World.Begin();
        Log.Written += Note;
        AssetBundleManager.Instance!.localAssetsPath = downloads;
        game = GameManager_N.Instance!;
        game.LaunchComplete.Add(() => completed++);
    }

    public void Dispose()
    {
        Log.Written -= Note;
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
        Assert.Contains($"[GameManager]Launch: AssetBundleManager.Init Failed! code = {code}", errors);
        var words = World.Find("Launch failure")!.GetAllBelow<Label>().Select(static label => label.Text);
        Assert.Contains($"Code {code}", words);
    }

    private void Launch()
    {
        game.Launch();
        for (var i = 0; i < 10; i++) World.Step();
    }

    private void Note(string message, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) errors.Add(message);
    }
}
