using System.IO;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>Coins lie in one file, what they have paid for in the other.</summary>
public sealed class PlayerFilesTests : SaveTest
{
    private const int Price = 100;

    public PlayerFilesTests()
    {
        Start();
        Assert.True(PlayerFiles.Save());
    }

    private static string PendingPath => Folders.PlayerData + "/pending.json";
    private static string[] Paths => [PlayerData.GetFilePath(), Folders.PlayerData + "/user.db"];
    private static (int Coins, int Stars) Has => (PlayerData.FirstCoins - PlayerData.current!.cointCount, UserModel.Current!.StarInfo.Star);

    /// <summary>How much of a save was written when the game ended.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void TheNextStartFinishesASave(bool hasPurse, bool hasHouse)
    {
        var before = Read();
        var pending = SaveHalf();
        var purse = Read()[0];
        Assert.True(PlayerFiles.Save());
        Assert.False(File.Exists(PendingPath));
        File.WriteAllBytes(Paths[0], hasPurse ? purse : before[0]);
        if (!hasHouse) File.WriteAllBytes(Paths[1], before[1]);
        File.WriteAllBytes(PendingPath, pending);
        Restart();
        Start();
        Assert.Equal((Price, 1), Has);
        Assert.False(File.Exists(PendingPath));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASaveThatDoesNotFitIsDropped(bool isDamaged)
    {
        var pending = SaveHalf();
        if (isDamaged) pending[^10] ^= 1;
        PlayerData.current!.AddGem(7, "later");
        Assert.True(PlayerFiles.Save());
        var latest = Read();
        File.WriteAllBytes(PendingPath, pending);
        Restart();
        Start();
        Assert.Equal(latest, Read());
        Assert.False(File.Exists(PendingPath));
    }

    /// <summary>The disk was full for a moment: what could not be saved goes with the next save, whichever that is.</summary>
    [Fact]
    public void BothFilesComeTogetherAgain()
    {
        SaveHalf();
        Assert.True(Model.Instance.Save());
        Restart();
        Start();
        Assert.Equal((Price, 1), Has);
    }

    /// <summary>Nothing that may hold a game is touched, and nobody begins anew in its place.</summary>
    [Theory]
    [InlineData("dataplayerdata.txt", "data/playerdata.txt.copy")]
    [InlineData("data/user.db", "data/user.db.copy")]
    [InlineData("data/pending.json")]
    public void WhatCannotBeReadIsWaitedFor(params string[] files)
    {
        File.WriteAllBytes(PendingPath, SaveHalf());
        Restart();
        using (new Hidden([.. files.Select(static file => Path.Combine(Folders.Saves, file))])) Assert.False(PlayerFiles.Open());
        Assert.True(PlayerFiles.Open());
        Start();
        Assert.Equal((Price, 1), Has);
    }

    /// <summary>A file that cannot be read cannot be renamed either: the game reads its copy, and writes nothing in its place.</summary>
    [Fact]
    public void ASoundCopyIsReadInsteadAndNothingIsWrittenOver()
    {
        Restart();
        using (new Hidden([Paths[0]]))
        {
            Start();
            Assert.Equal((2, false), (PlayerData.current!.enterGameTimeCount, Model.Instance.Save()));
        }
        Assert.True(Model.Instance.Save());
    }

    /// <summary>The disk is still full at the next start: the game goes on with what waits for room.</summary>
    [Fact]
    public void WhatCannotBeWrittenIsPlayedOn()
    {
        SaveHalf();
        var obstacle = Directory.CreateDirectory(Paths[1] + ".new");
        Restart();
        Start();
        Assert.Equal((Price, 1, true), (Has.Coins, Has.Stars, SavedFiles.IsFailing));
        obstacle.Delete();
        Assert.True(Model.Instance.Save());
        Restart();
        Start();
        Assert.Equal((Price, 1, false), (Has.Coins, Has.Stars, SavedFiles.IsFailing));
    }

    /// <summary>Four rooms lie before level 30, and take the place of levels.</summary>
    [Theory]
    [InlineData("noise", 900)]
    [InlineData("""{"cointCount":800,"gem""", 800)]
    public void WhoseRecordIsLostGoesOnWhereTheHouseSays(string text, int coins)
    {
        (PlayerData.current!.cointCount, PlayerData.current.match3Data.level) = (900, 30);
        UserModel.Current!.LevelStatus.Follow();
        Assert.True(PlayerFiles.Save());
        foreach (var file in new[] { Paths[0], SavedFiles.CopyOf(Paths[0]) }) File.WriteAllText(file, text);
        File.WriteAllText(Paths[1], "noise");
        Restart();
        Model.Instance.Load();
        var player = PlayerData.current!;
        Assert.Equal((coins, 30, 34, 2), (player.cointCount, player.match3Data.level, player.mainLevel, player.enterGameTimeCount));
    }

    /// <summary>A star is bought, but only the purse can be written. Answers what was pending.</summary>
    private static byte[] SaveHalf()
    {
        UserModel.Current!.ReduceCash(Price, UseCashSourceType.ChangeSkin, "star");
        UserModel.Current.StarInfo.Base++;
        var obstacle = Directory.CreateDirectory(Paths[1] + ".new");
        Assert.False(GameManager_N.Instance!.SaveData());
        obstacle.Delete();
        return File.ReadAllBytes(PendingPath);
    }

    /// <summary>Puts folders, which nobody can read as files, in the place of files for a while.</summary>
    private sealed class Hidden : IDisposable
    {
        private readonly string[] files;

        public Hidden(string[] files)
        {
            this.files = files;
            foreach (var file in files)
            {
                File.Move(file, file + ".away");
                Directory.CreateDirectory(file);
            }
        }

        public void Dispose()
        {
            foreach (var file in files)
            {
                Directory.Delete(file);
                File.Move(file + ".away", file);
            }
        }
    }

    private static byte[][] Read() => [.. Paths.Select(File.ReadAllBytes)];

    private static void Start()
    {
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
    }
}
