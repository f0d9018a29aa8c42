using System.IO;
using System.Text.Json.Nodes;
using Velvet.Assets;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>All files of a player are opened together: nobody begins anew while one of them is there, or may be, and no other game is lost.</summary>
public sealed class TogetherTests : SaveTest
{
    private const int Level = 280;
    private const string Key = "a key for tests";

    private static readonly string[] Names = ["dataplayerdata.txt", "data/playerdata.txt.copy", "data/user.db", "data/user.db.copy", "data/preferences.txt"];

    private static string Folder => Folders.Saves;

    /// <summary>What is left of a game when it is started on another machine, or after an accident.</summary>
    [Theory]
    [InlineData("", 77, 0, false)]
    [InlineData("dataplayerdata.txt", 77, 0, false)]
    [InlineData("dataplayerdata.txt data/user.db", 77, 0, false)]
    // A lost house is begun anew, with all stars that the levels have paid.
    [InlineData("data/user.db data/user.db.copy", 77, 406, true)]
    [InlineData("dataplayerdata.txt data/playerdata.txt.copy", 0, 0, true)]
    public void NobodyIsNewWhileAnythingStands(string missing, int gems, int stars, bool hasLost)
    {
        Play();
        foreach (var name in missing.Split(' ', StringSplitOptions.RemoveEmptyEntries)) File.Delete(PathOf(name));
        Start();
        Assert.Equal((Level, gems, stars), (PlayerData.GetLevel(), PlayerData.current!.gemCount, UserModel.Current!.StarInfo.Star));
        Assert.Equal((hasLost, false), (SavedFiles.HasLost, GameManager_N.Instance!.NewInstallUser));
    }

    /// <summary>The purse of the game that was begun there, perhaps an older one, lies beside the folder. It is set aside, not lost.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoCarriesOverTheFolderGoesOnWithIt(bool isOlder)
    {
        Play();
        Directory.Move(Folders.PlayerData, Folder + "/carried");
        File.Delete(PlayerData.GetFilePath());
        Start();
        PlayerData.current!.AddGem(5, "begun there");
        Assert.True(PlayerFiles.Save());
        PlayerData.current.localFirstActiveTime = DateTimeUtility.ToText(Noon.AddDays(9));
        if (isOlder) File.WriteAllText(PlayerData.GetFilePath(), PlainJson.Write(PlayerData.current));
        var begun = File.ReadAllBytes(PlayerData.GetFilePath());
        Directory.Delete(Folders.PlayerData, recursive: true);
        Directory.Move(Folder + "/carried", Folders.PlayerData);
        Start();
        Assert.Equal((Level, 77, false), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
        Assert.True(PlayerFiles.Save());
        Assert.Equal(begun, File.ReadAllBytes(Path.Combine(Assert.Single(KeptFolders), Names[0])));
    }

    /// <summary>A program that synchronises has brought no more yet: nobody goes on with the purse of one game and the house of another.</summary>
    [Fact]
    public void AHouseThatComesAloneIsSetAside()
    {
        Play();
        UserModel.Current!.StarInfo.Base = 5;
        Assert.True(PlayerFiles.Save());
        var house = PathOf(Names[2]);
        var other = File.ReadAllBytes(house);
        foreach (var name in Names) File.Delete(PathOf(name));
        Start();
        PlayerData.current!.match3Data.level = 2;
        Assert.True(PlayerFiles.Save());
        File.WriteAllBytes(house, other);
        Start();
        Assert.Equal((2, 0), (PlayerData.GetLevel(), UserModel.Current!.StarInfo.Star));
        Assert.True(PlayerFiles.Save());
        Assert.Equal(other, File.ReadAllBytes(Path.Combine(Assert.Single(KeptFolders), Names[2])));
        Assert.Equal($"{Level}", Told!.Value.Level);
    }

    /// <summary>The new house begins nine days later. It is first saved without the purse, or a backup brings one of the two records back.</summary>
    [Theory]
    [InlineData("", 77)]
    [InlineData("data/user.db data/user.db.copy", 99)]
    [InlineData("dataplayerdata.txt data/playerdata.txt.copy", 77)]
    public void ALostHouseThatIsBegunAnewBelongsToItsPurse(string restored, int gems)
    {
        Play();
        foreach (var name in Names[2..4]) File.Delete(PathOf(name));
        Start(day: 9);
        Assert.True(UserFile.Write(UserModel.Current!));
        if (restored.Length > 0)
        {
            Assert.True(PlayerFiles.Save());
            var backup = restored.Split(' ').ToDictionary(PathOf, static name => File.ReadAllBytes(PathOf(name)));
            PlayerData.current!.gemCount = 99;
            Assert.True(PlayerFiles.Save());
            foreach (var (path, content) in backup) File.WriteAllBytes(path, content);
        }
        Start(day: 9);
        Assert.Equal((Level, gems), (PlayerData.GetLevel(), PlayerData.current!.gemCount));
    }

    /// <summary>
    /// Older games did not number their saves. What is carried over of them takes the place of the game that was begun there,
    /// and the purse may come later than its folder.
    /// </summary>
    [Theory]
    [InlineData("data/user.db data/user.db.copy", 0, true)]
    [InlineData("data/user.db data/user.db.copy dataplayerdata.txt", 77, false)]
    public void AnOlderGameIsCarriedOver(string files, int gems, bool hasLost)
    {
        Play();
        var (player, user) = (PlayerData.current!, UserModel.Current!);
        (player.localFirstActiveTime, user.InstallTime) = (DateTimeUtility.ToText(Noon.AddDays(-9)), user.InstallTime - 9 * 86400);
        var older = OlderFiles();
        foreach (var name in Names) File.Delete(PathOf(name));
        Start();
        Assert.True(PlayerFiles.Save());
        foreach (var file in files.Split(' ')) File.WriteAllBytes(PathOf(file), older[file.Replace(".copy", "")]);
        Start();
        Assert.Equal((Level, gems, hasLost), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
        Assert.True(PlayerFiles.Save());
        File.WriteAllBytes(PathOf(Names[0]), older[Names[0]]);
        Start();
        Assert.Equal((Level, 77, false), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
    }

    /// <summary>Older games did not number their saves, and kept the copy of the purse beside it. The first save brings it into the folder.</summary>
    [Fact]
    public void TheCopyOfAnOlderGameMovesIntoTheFolder()
    {
        Play();
        var (old, copy) = (PlayerData.GetFilePath() + ".copy", PathOf(Names[1]));
        File.WriteAllText(old, PlainJson.Write(PlayerData.current!));
        foreach (var file in new[] { PlayerData.GetFilePath(), copy }) File.Delete(file);
        Start();
        Assert.Equal((Level, 77), (PlayerData.GetLevel(), PlayerData.current!.gemCount));
        Assert.True(Model.Instance.Save());
        Assert.Equal((false, true), (File.Exists(old), File.Exists(copy)));
    }

    /// <summary>An older game goes on with these files: it knows neither checksums, which it keeps as it finds them, nor the copy of the purse in the folder.</summary>
    [Fact]
    public void AnEveningInAnOlderGameCounts()
    {
        Play();
        var purse = PlainJson.Read<PlayerData>(File.ReadAllText(PlayerData.GetFilePath()))!;
        purse.gemCount = 99;
        foreach (var file in new[] { PlayerData.GetFilePath(), PlayerData.GetFilePath() + ".copy" }) File.WriteAllText(file, PlainJson.Write(purse));
        Start();
        Assert.Equal((Level, 99), (PlayerData.GetLevel(), PlayerData.current!.gemCount));
    }

    /// <summary>Another machine has brought its own files, at once or one by one. The game that runs goes on, and the other one does when it is put in its place.</summary>
    [Theory]
    [InlineData("dataplayerdata.txt data/playerdata.txt.copy data/user.db data/user.db.copy data/preferences.txt data/preferences.copy.txt")]
    [InlineData("data/user.db", "data/user.db.copy data/playerdata.txt.copy", "dataplayerdata.txt")]
    public void AnotherGameIsKept(params string[] batches)
    {
        var other = Leave();
        Start();
        PlayerData.current!.match3Data.level = 4;
        Assert.True(PlayerFiles.Save());
        foreach (var batch in batches)
        {
            foreach (var name in batch.Split(' ')) File.WriteAllBytes(PathOf(name), other[PathOf(name)]);
            Preferences.SetInt("own", batch.Length);
            // Writing the setting has noticed the other game, so this step saves the one in play.
            Steps(1);
        }
        Start();
        Assert.Equal(4, PlayerData.GetLevel());
        var folder = Assert.Single(KeptFolders);
        Assert.Equal(($"{Level}", folder), Told);
        Assert.Null(Told);

        foreach (var file in Names) File.Delete(PathOf(file));
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories)) File.Copy(file, PathOf(Path.GetRelativePath(folder, file)), overwrite: true);
        Start();
        Assert.Equal((Level, 77, false), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
    }

    /// <summary>
    /// A program that synchronises brings an older and a later state of another machine, file by file and in any order.
    /// Older games did not number them.
    /// </summary>
    [Theory]
    [InlineData(Level, 300)]
    [InlineData(300, Level)]
    public void EachStateIsKeptWhole(params int[] levels)
    {
        Play();
        var states = levels.ToDictionary(static level => level, static level =>
        {
            PlayerData.current!.match3Data.level = level;
            UserModel.Current!.LevelStatus.Follow();
            return OlderFiles();
        });
        Start();
        PlayerData.current!.match3Data.level = 290;
        Assert.True(PlayerFiles.Save());
        foreach (var (name, content) in states.Values.SelectMany(static state => state))
            // A copy that has come first does not stand for the file.
            foreach (var file in new[] { PathOf(name) + ".copy", PathOf(name) })
            {
                File.WriteAllBytes(file, content);
                Assert.True(PlayerFiles.Save());
            }
        foreach (var (level, state) in states)
            Assert.All(state, file => Assert.Equal(file.Value, File.ReadAllBytes(Path.Combine(Folder, $"other-game-{level}", file.Key))));
        Start();
        Assert.Equal(290, PlayerData.GetLevel());
    }

    /// <summary>A disk has come late, or a program that synchronises still brings the files, in any order: whoever has only begun there goes on with them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGameInItsFirstLevelGivesWay(bool isReversed)
    {
        var other = Leave();
        Start();
        Assert.True(PlayerFiles.Save());
        var names = Names.Select(PathOf);
        foreach (var file in isReversed ? names.Reverse() : names)
        {
            File.WriteAllBytes(file, other[file]);
            Preferences.SetInt("sound", 2);
            Steps(1);
            PlayerFiles.Save();
        }
        Assert.Equal((false, true, false), (PlayerFiles.Save(), PlayerFiles.SaveAgain(), SavedFiles.IsFailing));
        Start();
        Assert.Equal((Level, 77, false), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
        Assert.Empty(KeptFolders);
    }

    /// <summary>Some files of the other game had come by then, and were kept. The next start goes on with them and those that have come since.</summary>
    [Theory]
    [InlineData(0, 1, 2, 3)]
    [InlineData(2, 3, 0, 1)]
    // Only the copy of the purse had come.
    [InlineData(1, 1, 2, 3)]
    public void TheGameEndsWhileAnotherOneComes(params int[] order)
    {
        var other = Leave();
        Start();
        PlayerData.current!.match3Data.level = 2;
        Assert.True(PlayerFiles.Save());
        Bring(order[..2]);
        Assert.True(PlayerFiles.Save());
        Bring(order[2..]);
        Start();
        Assert.Equal((Level, 77, false), (PlayerData.GetLevel(), PlayerData.current!.gemCount, SavedFiles.HasLost));
        Assert.Null(Told);

        void Bring(int[] names)
        {
            foreach (var file in names.Select(static name => PathOf(Names[name]))) File.WriteAllBytes(file, other[file]);
        }
    }

    /// <summary>A program that synchronises has touched them, has taken one away, or brings what the game was writing when a save failed, or an older one.</summary>
    [Theory]
    [InlineData("touch")]
    [InlineData("take away")]
    [InlineData("bring")]
    [InlineData("restore")]
    [InlineData("lose power")]
    public void TheGameKnowsItsOwnFiles(string change)
    {
        Play();
        var file = PlayerData.GetFilePath();
        var begun = File.ReadAllBytes(file);
        Start();
        Assert.True(PlayerFiles.Save());
        var copy = File.ReadAllBytes(PathOf(Names[1]));
        if (change == "touch") File.SetLastWriteTimeUtc(file, Noon.AddDays(3));
        else if (change != "lose power") File.Delete(file);
        if (change == "restore") File.WriteAllBytes(file, begun);
        if (change == "bring")
        {
            var obstacle = Directory.CreateDirectory(file + ".new");
            Assert.False(PlayerFiles.Save());
            obstacle.Delete();
            File.WriteAllBytes(file, Convert.FromBase64String((string)JsonNode.Parse(File.ReadAllText(Folders.PlayerData + "/pending.json"))![0]!["content"]!));
        }
        Assert.True(PlayerFiles.Save());
        if (change == "lose power")
        {
            // Only the file itself is flushed to the disk at once.
            File.WriteAllBytes(PathOf(Names[1]), copy);
            Start();
            Assert.True(PlayerFiles.Save());
        }
        Assert.Empty(KeptFolders);
    }

    [Fact]
    public void AFolderBehindALinkToNothingIsWaitedFor()
    {
        Play();
        var disk = Folders.PlayerData + "-disk";
        Directory.Move(Folders.PlayerData, disk + "-away");
        Directory.CreateSymbolicLink(Folders.PlayerData, disk);
        Restart();
        Assert.Equal((false, false), (Preferences.TryOpen(), PlayerFiles.Open()));
        Directory.Move(disk + "-away", disk);
        KnownFiles.Forget();
        Assert.Equal((true, true), (Preferences.TryOpen(), PlayerFiles.Open()));
        Model.Instance.Load();
        Assert.Equal((Level, 1), (PlayerData.GetLevel(), Preferences.GetInt("sound")));
        Assert.True(Model.Instance.Save());
    }

    /// <summary>They are out of reach, and nobody forgets them. The game itself begins.</summary>
    [Fact]
    public void NeighboursWhoseFileCannotBeReadAreWaitedFor()
    {
        var (file, answers) = (Folders.PlayerData + "/neighbourhood.json", new List<int>());
        Directory.CreateDirectory(file);
        Start();
        Ask();
        Directory.Delete(file);
        File.WriteAllText(file, """{"friends":[{"id":"mila","day":3}]}""");
        Ask();
        Assert.Equal([1, 0], answers);

        // Another game has brought its own, or somebody has taken them away.
        foreach (var change in new Action[] { () => File.WriteAllText(file, """{"friends":[{"id":"noor"}]}"""), () => File.Delete(file) })
        {
            change();
            Assert.True(PlayerFiles.Save());
            Assert.Contains("mila", File.ReadAllText(file));
        }
        File.SetLastWriteTimeUtc(file, Noon);
        Assert.True(PlayerFiles.Save());
        Assert.Equal(Noon, File.GetLastWriteTimeUtc(file));

        void Ask()
        {
            GameServerHelper.Server.Ask("""{"cmd":"getMailList"}""", (result, _) => answers.Add(result));
            Steps(3);
        }
    }

    /// <summary>Saves the game of a player who has come far.</summary>
    private static void Play()
    {
        Start();
        Preferences.SetInt("sound", 1);
        (PlayerData.current!.gemCount, PlayerData.current.match3Data.level) = (77, Level);
        UserModel.Current!.LevelStatus.Follow();
        Assert.True(PlayerFiles.Save());
    }

    /// <summary>What an older game would have saved, by name.</summary>
    private static Dictionary<string, byte[]> OlderFiles() => new()
    {
        [Names[0]] = FileUtil.StringToByteArr(PlainJson.Write(PlayerData.current!)),
        [Names[2]] = JxXXTea.Encrypt(UserModel.Current!.SerializeToJson(UserDataSerializeType.Local).ToString(), Key),
    };

    /// <summary>Takes the files of such a player away, and answers them for a test to bring them back.</summary>
    private static Dictionary<string, byte[]> Leave()
    {
        Play();
        var files = Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).ToDictionary(static file => file, File.ReadAllBytes);
        foreach (var file in files.Keys) File.Delete(file);
        return files;
    }

    private static void Start(int day = 0)
    {
        Restart();
        WallClock.Set(Noon.AddDays(day));
        Settings.Set("userFileKey", Key);
        Assert.True(PlayerFiles.Open());
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
    }

    private static string[] KeptFolders => Directory.GetDirectories(Folder, "other-game-*");

    /// <summary>The other game of which the player hears now, if any.</summary>
    private static (string Level, string Folder)? Told
    {
        get
        {
            (string, string)? told = null;
            // Whoever closes the window before reading it hears of it again.
            KeptGames.Tell(static (_, _, _) => true);
            KeptGames.Tell((level, folder, known) =>
            {
                told = (level, folder);
                known();
                return true;
            });
            return told;
        }
    }

    private static string PathOf(string name) => Path.Combine(Folder, name);
}
