using System.IO;
using Velvet.Assets;

namespace Velvet.Tests.App;

/// <summary>All files of a player are opened together: nobody begins anew while one of them is there, or may be.</summary>
public sealed class TogetherTests : SaveTest
{
    [Fact]
    public void AGameThatComesLateIsNotWrittenOver()
    {
        Settings.Set("userFileKey", "a key for tests");
        Assert.True(PlayerFiles.Open());
        Model.Instance.Load();
        File.WriteAllText(PlayerData.GetFilePath(), "somebody's game");
        Assert.False(PlayerFiles.Save());
        Assert.False(Model.Instance.Save());
        Assert.False(SavedFiles.WriteAgain());
        Assert.Equal("somebody's game", File.ReadAllText(PlayerData.GetFilePath()));
        Assert.DoesNotContain(Directory.GetFiles(Folders.PlayerData), static file => !file.Contains("preferences"));
    }

    [Fact]
    public void WhoCarriesOverTheFolderHasEverything()
    {
        Assert.True(PlayerFiles.Open());
        Model.Instance.Load();
        (PlayerData.current!.match3Data.level, PlayerData.current.gemCount) = (280, 77);
        Assert.True(Model.Instance.Save());
        File.Delete(PlayerData.GetFilePath());
        Restart();
        Assert.True(PlayerFiles.Open());
        Model.Instance.Load();
        Assert.Equal((280, 77, false), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
    }

    [Fact]
    public void AFolderBehindALinkToNothingIsWaitedFor()
    {
        Directory.Delete(Folders.PlayerData);
        var disk = Folders.PlayerData + "-disk";
        Directory.CreateSymbolicLink(Folders.PlayerData, disk);
        Assert.False(PlayerFiles.Open());
        Directory.CreateDirectory(disk);
        Assert.True(PlayerFiles.Open());
        Directory.Delete(Folders.PlayerData);
        Directory.Move(disk, Folders.PlayerData);
    }
}
