/*
 * Checks the player's saved record and the lives kept in it. Most tests load through
 * Model.Instance, change or damage what lies on disk, call Restart and load again, then compare
 * values or whole files. Restart has to stand between the two loads, because it begins the world
 * anew and puts the clock back to Noon. Recovery is tried with damage in the main file, in both
 * files alike, and in different places of each. The tests of lives need no file: they build a
 * Stamina and move WallClock. The quest test brings a small config and quest of its own.
 */
using System.IO;
using Velvet.Assets;

namespace Velvet.Tests.App;

public sealed class PlayerRecordTests : SaveTest
{
    /// <summary>
    /// Looks up the current record at each use, so after a Restart and a Load it means the newly
    /// loaded one.
    /// </summary>
    private static PlayerData Player => PlayerData.current!;

    [Fact]
    public void APlayerComesBackAsSaved()
    {
        var heard = 0;
        GlobalEventObserver.ChangeCoinEvent += change => heard = change;
        Model.Instance.Load();
        // A new player's first Load already counts as one visit, hence the 1.
        Assert.Equal((350, 5, 1, "first-glow"), (Player.cointCount, Player.stamina.count, Player.enterGameTimeCount, Player.dressupData.GetChapterData()?.id));
        Player.language = LanguageType.JAPANESE;
        // More is taken than there is: 350 - 500 stops at 0 coins, but listeners are told the full
        // -500.
        Player.AddCoin(-500, "dress");
        Assert.Equal((0, -500), (Player.cointCount, heard));

        Restart();
        Model.Instance.Load();
        // The second Load counts another visit, from 1 to 2, while coins and language come back as
        // they were saved.
        Assert.Equal((0, 2, LanguageType.JAPANESE), (Player.cointCount, Player.enterGameTimeCount, Player.language));
        Assert.Equal([2, 2, 2, 2, 2], Player.match3Data.ingameBooster);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// What can still be read is used: in the third case the text breaks off after the coins, so
    /// 900 survives. A value of the wrong type, a null in a list, noise or an empty file leave the
    /// 350 of a new player.
    /// </summary>
    [Theory]
    [InlineData("", 350)]
    [InlineData("\0\u0001noise", 350)]
    [InlineData("""{"cointCount":900,"gem""", 900)]
    [InlineData("""{"cointCount":"many"}""", 350)]
    [InlineData("""{"dressupData":{"characters":[null]}}""", 350)]
    public void ADamagedRecordIsKeptBesideTheNewOne(string text, int coins)
    {
        File.WriteAllText(PlayerData.GetFilePath(), text);
        Model.Instance.Load();
        Assert.True(Model.Instance.Save());
        Assert.Equal((coins, true), (Player.cointCount, SavedFiles.HasLost));
        // The damaged text must lie unchanged in a single file of its own, even though Save has
        // written a new record over the place it came from.
        Assert.Equal(text, File.ReadAllText(Kept(PlayerData.GetFilePath(), "damaged")!));
    }

    /// <summary>Also a bit that turns one number into another: the copy still has what was written.</summary>
    [Fact]
    public void AWrongBitCostsNothing()
    {
        Model.Instance.Load();
        (Player.cointCount, Player.gemCount, Player.match3Data.level) = (4321, 77, 30);
        Model.Instance.Save();
        var path = PlayerData.GetFilePath();
        var sound = File.ReadAllBytes(path);
        // A step of 211 bits is 26 bytes and 3 bits, so the flipped bit also moves within its
        // byte: bit 3 of byte 0, then bit 6 of byte 26, then bit 1 of byte 53.
        for (var bit = 3; bit < sound.Length * 8; bit += 211)
        {
            byte[] damaged = [.. sound];
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            // Only the main file is hit. The copy stays as the last Save left it.
            File.WriteAllBytes(path, damaged);
            Restart();
            Model.Instance.Load();
            // Load has counted one more visit for the player and for the chapter. Both go back to
            // 1, as otherwise the saved bytes would differ from the first ones even after a
            // perfect recovery.
            Player.enterGameTimeCount = Player.dressupData.GetChapterData()!.enterTimeCount = 1;
            Model.Instance.Save();
            Assert.Equal(sound, File.ReadAllBytes(path));
        }
    }

    /// <summary>One wrong byte in both files costs what it has hit.</summary>
    [Fact]
    public void AWrongByteDoesNotBeginANewPlayer()
    {
        Model.Instance.Load();
        Player.dressupData.GetChapterData()!.items = [.. "ao mu quan".Split(' ').Select(static id => new UnlockedItemData { id = id })];
        (Player.cointCount, Player.gemCount, Player.match3Data.level) = (4321, 77, 30);
        Model.Instance.Save();
        var path = PlayerData.GetFilePath();
        var sound = File.ReadAllBytes(path);
        // Leaves out the first and the last byte of the file.
        for (var place = 1; place < sound.Length - 1; place += 41)
        {
            byte[] damaged = [.. sound];
            // The second character is for places that hold a '#' already, so that the byte really
            // changes each time.
            damaged[place] = (byte)(damaged[place] == '#' ? '!' : '#');
            // The same damage goes into both files, so neither can make up for the other.
            foreach (var file in new[] { path, SavedFiles.CopyOf(path) }) File.WriteAllBytes(file, damaged);
            Restart();
            Model.Instance.Load();
            // One byte may cost one of these four at most. A record begun anew would miss all of
            // them.
            var kept = new[] { Player.cointCount == 4321, Player.gemCount == 77, Player.match3Data.level == 30, Player.dressupData.GetChapterData()!.items.Length == 3 };
            Assert.True(kept.Count(static one => one) >= 3, $"Byte {place} of {System.Text.Encoding.UTF8.GetString(damaged)}");
        }
    }

    /// <summary>A file and its copy that are damaged in different places give together what was written.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 512)]
    public void WhatIsSoundInOneOfThemIsKept(int length, int lengthInCopy)
    {
        Model.Instance.Load();
        Player.dressupData.GetChapterData()!.items = [.. "ao mu quan".Split(' ').Select(static id => new UnlockedItemData { id = id })];
        (Player.cointCount, Player.gemCount, Player.match3Data.level) = (4321, 77, 30);
        Model.Instance.Save();
        var path = PlayerData.GetFilePath();
        // The fixed seed gives the same damage on each run, so a failure can be repeated.
        var (sound, chance) = (File.ReadAllBytes(path), new Random(1));
        var half = sound.Length / 2;
        for (var tries = 0; tries < 40; tries++)
        {
            // The main file is hit from the first half on, the copy only from half + length on, so
            // the two never lose the same byte. With lengths 1 and 512 the record needs at least
            // 1026 bytes, because Next throws on a negative bound.
            Damage(path, chance.Next(half), length);
            Damage(SavedFiles.CopyOf(path), half + length + chance.Next(half - length - lengthInCopy), lengthInCopy);
            Restart();
            Model.Instance.Load();
            Player.enterGameTimeCount = Player.dressupData.GetChapterData()!.enterTimeCount = 1;
            Model.Instance.Save();
            Assert.Equal(sound, File.ReadAllBytes(path));
        }

        // Starts from the sound bytes each time, so a file carries the damage of one try only.
        // Flipping exactly one bit makes sure that each byte it touches differs.
        void Damage(string file, int place, int length)
        {
            byte[] damaged = [.. sound];
            for (var i = place; i < place + length; i++) damaged[i] ^= (byte)(1 << chance.Next(8));
            File.WriteAllBytes(file, damaged);
        }
    }

    /// <summary>Older games wrote no checksum: of what is damaged in both files, all that makes sense goes together.</summary>
    [Fact]
    public void NoClothesOfAnOlderGameAreLost()
    {
        Model.Instance.Load();
        Player.dressupData.GetChapterData()!.items = [.. "ao mu quan".Split(' ').Select(static id => new UnlockedItemData { id = id })];
        // The record is written as plain JSON and not through Save, which makes it one of an older
        // game.
        var (sound, path, chance) = (FileUtil.StringToByteArr(PlainJson.Write(Player)), PlayerData.GetFilePath(), new Random(1));
        for (var tries = 0; tries < 60; tries++)
        {
            foreach (var file in new[] { path, path + ".copy" })
            {
                byte[] damaged = [.. sound];
                // The three flips are drawn separately for each file and may fall on the same
                // byte, so both files can be wrong in one place.
                for (var bits = 0; bits < 3; bits++) damaged[chance.Next(sound.Length)] ^= (byte)(1 << chance.Next(8));
                File.WriteAllBytes(file, damaged);
            }
            Restart();
            Model.Instance.Load();
            // Only the number of clothes is compared. A letter that was changed inside an id would
            // not be noticed here.
            Assert.Equal(3, Player.dressupData.GetChapterData()!.items.Length);
        }
    }

    [Fact]
    public void WhatThisVersionDoesNotKnowStaysInTheRecord()
    {
        Model.Instance.Load();
        Player.dressupData.GetChapterData()!.items = [new() { id = "of another version", variantIndex = 2 }];
        Player.gemCount = 77;
        Model.Instance.Save();
        var path = PlayerData.GetFilePath();
        // Puts a field that this version lacks in front of the gems. The text is found only
        // because gemCount was set to 77 above.
        var newer = File.ReadAllText(path).Replace("\"gemCount\":77", "\"pearls\":[7],\"gemCount\":77");
        // Both files get the new text, so the copy cannot bring back a record without the pearls.
        foreach (var file in new[] { path, SavedFiles.CopyOf(path) }) File.WriteAllText(file, newer);
        Restart();
        Model.Instance.Load();
        // These two updates run between loading and saving, so the unknown piece of clothing has
        // to survive them too, and not only a plain reading and writing.
        Model.Instance.UpdateCurrentCharacterData(ChapterView.LoadCurrent()!);
        Model.Instance.UpdatePlayerDressupData();
        Model.Instance.Save();
        Assert.Contains("\"pearls\":[7]", File.ReadAllText(path));
        Assert.Contains("{\"id\":\"of another version\",\"variantIndex\":2", File.ReadAllText(path));
    }

    [Fact]
    public void AnUnknownChapterGivesWayToTheFirstUnfinishedOne()
    {
        Model.Instance.Load();
        var character = Player.dressupData.GetCharacterData()!;
        character.chapters[0].wasClaimed = true;
        character.chapters = [.. character.chapters, new() { id = "of another version" }];
        // The record now points to a chapter the game cannot play, and the only one it knows is
        // already claimed.
        character.currentId = "of another version";
        Model.Instance.Save();
        Restart();
        Model.Instance.Load();
        Assert.Equal("casting-round-1", Player.dressupData.GetChapterData()?.id);
        // The unknown chapter stays where it was, and the one that takes over is added behind it.
        Assert.Equal(["first-glow", "of another version", "casting-round-1"], Player.dressupData.GetCharacterData()!.chapters.Select(static chapter => chapter.id));
    }

    [Fact]
    public void ARecordWithoutAChapterBeginsTheStory()
    {
        // This record is sound and merely lacks the chapters, so its 900 coins have to stay when
        // the story begins.
        File.WriteAllText(PlayerData.GetFilePath(), """{"cointCount":900}""");
        Model.Instance.Load();
        Assert.Equal((900, "first-glow"), (Player.cointCount, Player.dressupData.GetChapterData()?.id));
    }

    [Fact]
    public void AFailedSaveIsToldAndLogged()
    {
        Model.Instance.Load();
        // A folder in the place of the file makes writing fail.
        Directory.CreateDirectory(PlayerData.GetFilePath());
        Assert.False(Model.Instance.Save());
        Assert.Single(Errors);
    }

    /// <summary>
    /// Version 1.0 keeps its clothes and takes its main level, 7, from the match-3 level. A record
    /// without a version has its ids turned into those of today, and "gone" disappears. Version 2.0
    /// keeps clothes and level, but the file is also set aside as "newer".
    /// </summary>
    [Theory]
    [InlineData("1.0", 7, "ao tatchan nanmun")]
    [InlineData("", 1, "ao caolongnanmun theduc config_caolongnanmun config_theduc")]
    [InlineData("2.0", 1, "ao tatchan nanmun")]
    public void OlderAndNewerRecordsAreBroughtInLine(string version, int mainLevel, string items)
    {
        var old = new PlayerData { userDataVersion = version, enterGameTimeCount = 3, match3Data = { level = 7 } };
        // The record is built by hand, so its chapter has to be made before clothes can be put
        // into it.
        old.dressupData.Initialize();
        string[] bought = version.Length > 0 ? ["ao", "tatchan", "nanmun"] : ["ao", "nanmun", "caolong", "gone"];
        old.dressupData.GetChapterData()!.items = [.. bought.Select(id => new UnlockedItemData { id = id, variantIndex = 2 })];
        File.WriteAllText(PlayerData.GetFilePath(), PlainJson.Write(old));

        Model.Instance.Load();
        Assert.Equal((PlayerData.dataVersion, mainLevel), (Player.userDataVersion, Player.mainLevel));
        Assert.Equal(items, string.Join(' ', Player.dressupData.GetChapterData()!.items.Select(item => item.id)));
        Assert.Equal(version == "2.0", Kept(PlayerData.GetFilePath(), "newer") != null);
    }

    /// <summary>Seconds below 0 are a clock that was set back.</summary>
    [Theory]
    [InlineData(3, 1000, 3, 800)]
    [InlineData(3, 2000, 4, 1600)]
    [InlineData(4, 3700, 5, 0)]
    [InlineData(1, -86400, 1, 1800)]
    public void LivesComeBackWithTime(int lives, int passed, int expected, int untilNext)
    {
        var stamina = new Stamina { count = 5 };
        stamina.Add(lives - 5, ignoreInfinity: false);
        WallClock.Set(Noon.AddSeconds(passed));
        // The tuple is worked out from left to right, so the time is asked for before the lives
        // are read.
        Assert.Equal((untilNext, expected), (stamina.GetRemainingTime(), stamina.count));
        // The countdown goes on from there, whatever the clock did before.
        WallClock.Set(Noon.AddSeconds(passed + 100));
        // A hundred seconds later 1600 has become 1500. With full lives it stays at 0 and does not
        // go below.
        Assert.Equal(Math.Max(untilNext - 100, 0), stamina.GetRemainingTime());
    }

    /// <summary>Less than none is what older games left behind when a clock was set back.</summary>
    [Theory]
    [InlineData(0, 1799, false)]
    [InlineData(0, 1800, true)]
    [InlineData(-3, 0, false)]
    public void ALifeThatHasJustComeBackCanBePlayed(int lives, int passed, bool canPlay)
    {
        var stamina = new Stamina { count = 5 };
        // Spending all five at Noon starts the countdown. The number of lives is then overwritten,
        // which is how -3 gets in.
        stamina.Add(-5, ignoreInfinity: false);
        stamina.count = lives;
        WallClock.Set(Noon.AddSeconds(passed));
        // Available is asked first and the count read after it: 1 once the 1800 seconds are over,
        // otherwise 0, also for the case that began at -3.
        Assert.Equal((canPlay, canPlay ? 1 : 0), (stamina.Available(), stamina.count));
    }

    [Fact]
    public void UnlimitedLivesLastAsLongAsGranted()
    {
        var stamina = new Stamina { count = 1 };
        stamina.AddInfinity(400);
        stamina.AddInfinity(200);
        // Costs nothing while lives are unlimited, so the count is still 1 below.
        stamina.Add(-1, ignoreInfinity: false);
        WallClock.Set(Noon.AddDays(-1));
        // The two grants add up to 600 seconds, and none of them is lost though the clock went
        // back a day.
        Assert.Equal((1, 600), (stamina.count, stamina.GetInfinityRemainingTime()));
        // Time runs on from the clock as it was last seen, so 601 seconds later the grant is used
        // up.
        WallClock.Set(Noon.AddDays(-1).AddSeconds(601));
        Assert.Equal(0, stamina.GetInfinityRemainingTime());
        // Now the same call takes the last life.
        stamina.Add(-1, ignoreInfinity: false);
        Assert.False(stamina.Available());
    }

    /// <summary>The clock was a day ahead for one start. Set back before the beginning, it does not bring the time again.</summary>
    [Theory]
    [InlineData(100, 500)]
    [InlineData(700, 0)]
    [InlineData(-100, 0)]
    public void UnlimitedLivesOutlastAClockThatWasAhead(int passed, int left)
    {
        var stamina = new Stamina { count = 1 };
        stamina.AddInfinity(600);
        WallClock.Set(Noon.AddDays(1));
        // With the clock a day ahead the grant looks used up, yet this must not be final: back at
        // 100 seconds after Noon, 500 of the 600 are left.
        Assert.Equal((0, true), (stamina.GetInfinityRemainingTime(), stamina.infinityTime <= 0));
        WallClock.Set(Noon.AddSeconds(passed));
        Assert.Equal(left, stamina.GetInfinityRemainingTime());
    }

    [Fact]
    public void QuestsOfThePoolGoOn()
    {
        // The pool has to know the config before the record is loaded, since saved quests get
        // their config from there.
        QuestPool.Instance.questGroups.Add([new CountingConfig()]);
        QuestPool.Instance.BuildDictionary();
        Model.Instance.Load();
        Player.questData.allQuest.Add(new CountingQuest { currentCount = 4, claimed = true, config = new CountingConfig() });
        Model.Instance.Save();
        // A broken entry goes in front, with a valid type beside it so that the two lists still
        // match by position. Unpack has to pass over it and still give the quest behind it.
        Player.questData.data.Insert(0, "{");
        Player.questData.types.Insert(0, Player.questData.types[0]);
        Player.questData.Unpack();
        var quest = Assert.IsType<CountingQuest>(Assert.Single(Player.questData.allQuest));
        // The config is there again although the quest's field for it is marked as left out.
        Assert.Equal((4, true, true), (quest.currentCount, quest.claimed, quest.GetConfig() != null));
    }

    private sealed class CountingConfig : QuestConfig
    {
        public override Quest CreateQuestInstance() => new CountingQuest();
    }

    /// <summary>
    /// The least a quest can be. It never completes by itself, so the count of 4 and the claimed
    /// mark can only come from the record.
    /// </summary>
    private sealed class CountingQuest : Quest
    {
        public int currentCount;

        [LeftOut]
        public QuestConfig? config;

        public override bool IsCompleted() => false;
        public override void Open() { }
        public override void Close() { }
        public override void SetConfig(QuestConfig? cf) => config = cf;
        public override QuestConfig? GetConfig() => config;
    }
}
