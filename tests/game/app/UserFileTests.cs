/*
 * Checks how the player's encrypted user.db is written, read back, upgraded and rescued when it is
 * damaged. A test plants a record with Write or plays through UserModel, then calls Start, which
 * loads the game and hands back the current user; Restart stands between two sessions. The key has
 * to be set before a Start that reads the file, and again after each Restart. Coins, lives and
 * wheel turns belong to PlayerData, so what user.db says of them does not count for the player's
 * own record.
 */
using System.IO;
using System.Text;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Tests.App;

public sealed class UserFileTests : SaveTest
{
    /// <summary>
    /// Shared by the game's setting and by Write; if the two differed, planted records would be
    /// unreadable and count as damaged.
    /// </summary>
    private const string Key = "some key";

    /// <summary>
    /// Has no dataVersion, numbers its props, and splits amounts into a base and a variation that
    /// must be added. The comma in lastLoginTime is a decimal separator.
    /// </summary>
    private const string OldRecord =
        """
        {
          "starInfo": {"base": 4, "variation": 2}, "levelStatus": {"level": 30}, "cash": 50, "cashVariation": 7, "lastLoginTime": "1671776000,5",
          "props": {"10001": 3, "20003": 1}, "propsVariation": {"10001": 2}, "skins": {"Sofa": {"ownSkins": [1]}},
          "energyStatus": {"energy": 2, "lastEnergyTime": 100000}
        }
        """;

    /// <summary>
    /// xUnit builds a new instance for each test case, so the key is in place before the test body
    /// runs.
    /// </summary>
    public UserFileTests() => UseKey();

    private static string FilePath => Folders.PlayerData + "/user.db";

    [Fact]
    public void APlayerComesBackAsSaved()
    {
        var user = Start();
        Assert.True(GameManager_N.Instance!.NewInstallUser);
        // Starting alone writes nothing; the file appears only with a save.
        Assert.False(File.Exists(FilePath));
        user.AddCash(1200, TrackGotSource.IAP);
        user.StarInfo.AddStar(3, TrackGotSource.LevelReward);
        user.AddProp(PropsType.Cross, 2, TrackGotSource.none);
        // The id joins the skin's object and its number: after the restart, Sofa has 2 as its
        // current skin.
        user.GetAward(new(SysteItemType.Skin, "Sofa_2", 1), TrackGotSource.none);
        user.CurrentMap = MapType.Island;
        user.SetObjectName("C4", "Käthe");
        user.AddCompletedTutorialId(17);
        user.spentIAP = 4.99f;
        user.OfflinelevelLog = new LevelLog { level = 12, continuousElim = { [9] = 1 } };
        user.OfflinelevelLog.AddPropUsed(PropsType.Spoon, 3);
        user.OnUserLogout(throughDay: true);
        Assert.True(GameManager_N.Instance!.SaveData());

        Restart();
        UseKey();
        var (before, read) = (user, Start());
        // The object from before the restart gets a login too, because the whole texts are
        // compared below and any field that a login changes would set them apart.
        before.OnUserLogin(launch: true);
        Assert.False(GameManager_N.Instance!.NewInstallUser);
        Assert.Equal(before.SerializeToJson(UserDataSerializeType.Local).ToString(), read.SerializeToJson(UserDataSerializeType.Local).ToString());
        Assert.Equal(
            (PlayerData.FirstCoins + 1200, 3, 2, "Käthe"),
            (read.Cash, read.StarInfo.Star, read.GetProp(PropsType.Cross, correct: true), read.GetObjectName("C4")));
        Assert.Equal((2, MapType.Island, 4.99f), (read.GetSkinStatus("Sofa").CurrSkin, read.LastMap, read.spentIAP));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ADamagedFileGivesWayToItsCopy()
    {
        Start().StarInfo.AddStar(3, TrackGotSource.LevelReward);
        GameManager_N.Instance!.SaveData();
        File.WriteAllText(FilePath, "noise");
        Restart();
        UseKey();
        // No damaged file is set aside here, since the copy written by SaveData could still be
        // read and nothing was lost.
        Assert.Equal((3, null), (Start().StarInfo.Star, Kept(FilePath, "damaged")));
    }

    [Fact]
    public void AServerGetsItsFormAndBackWhatThisGameDoesNotKnow()
    {
        var user = Start();
        user.got1stConnGiftClient = user.adsPaid = true;
        // In a record of version 8 the number 10001 is no longer a known prop, unlike in the old
        // record above, so it must survive as an unknown entry beside the unknown task.
        var copy = JxJSON.Deserialize(
            """{"dataVersion": 8, "cash": 9, "devId": "other", "props": {"10001": 3, "Prop-Cross": 2}, "tasks": {"from the future": {"status": 1}}}""",
            true)!;
        user.DeserializeFromJson(copy, UserDataDeserializeType.ServerOverride);
        // The devId of the other device is not taken over.
        Assert.Equal((9, "", 2), (user.Cash, user.devId, user.GetProp(PropsType.Cross, correct: true)));

        var sent = user.SerializeToJson(UserDataSerializeType.ServerFull);
        // Unknown entries go back under dirtyPayload, nested as they came, without the known
        // Prop-Cross.
        Assert.Equal("""{"props":{"10001":3},"tasks":{"from the future":{"status":1}}}""", sent["dirtyPayload"]!.ToString());
        Assert.True(sent.GetBool("got1stFbConnGift") && sent.GetBool("adsPaid") && sent.TryGet("devId", out _));
        // The gift flag travels under the server's name, got1stFbConnGift, and its local name must
        // not be sent as well.
        Assert.False(sent.TryGet("installTime", out _) || sent.TryGet("got1stConnGiftClient", out _));
    }

    [Fact]
    public void AnOldRecordWithoutPropsKeepsTheirChanges()
    {
        // Missing props count as 0, so the variation of 2 is the whole amount.
        Write("""{"propsVariation": {"10001": 2}}""");
        Assert.Equal(2, Start().GetStartProp(StartPropType.Stripe, correct: true));
    }

    /// <summary>The second evening is on the same day or on the next one.</summary>
    [Theory]
    [InlineData(1, 900)]
    [InlineData(24, 300)]
    public void TheTimeOfADayIsCounted(int hours, int seconds)
    {
        var user = Start();
        WallClock.Set(Noon.AddSeconds(600));
        user.OnUserLogout(throughDay: false);
        WallClock.Set(Noon.AddHours(hours));
        user.OnUserLogin(launch: true);
        WallClock.Set(Noon.AddHours(hours).AddSeconds(300));
        user.OnUserLogout(throughDay: false);
        // The first evening lasts 600 seconds and the second 300. One hour later is the same day,
        // giving 900; 24 hours later the count has begun anew, giving 300. The tolerance is one
        // second.
        Assert.Equal(seconds, user.TodayOnlineTime, 1f);
    }

    /// <summary>Coins, lives and levels stand in the record of the dress-up side, which is saved with it.</summary>
    [Fact]
    public void ACopyThatIsTakenBringsAllThatItHolds()
    {
        var copy = JxJSON.Deserialize(
            """{"dataVersion": 9, "cash": 4200, "starInfo": {"base": 12}, "levelStatus": {"level": 30}, "energyStatus": {"energy": 2, "lastEnergyTime": "0"}}""",
            true)!;
        var earned = 0;
        var taker = Start();
        // A value other than 0 is needed to show below that taking the copy resets it.
        PlayerData.current!.match3Data.turnPlay = 4;
        GlobalEventObserver.ChangeCoinEvent += coins => earned += coins;
        taker.DeserializeFromJson(copy, UserDataDeserializeType.ServerOverride);
        // Taking over 4200 coins replaces the balance and must not be reported as income.
        Assert.Equal(0, earned);
        // Stores the taken state; the restart after it proves that the values come from the files
        // and not from memory.
        GameManager_N.Instance!.OnUserDataUpdated();
        Restart();
        UseKey();
        var (user, player) = (Start(), PlayerData.current!);
        Assert.Equal((4200, 12, 30, 29), (user.Cash, user.StarInfo.Star, user.LevelStatus.Level, user.CurrMaxLevel));
        Assert.Equal((4200, 30, 34, 0), (player.cointCount, player.match3Data.level, player.mainLevel, player.match3Data.turnPlay));
    }

    [Fact]
    public void TwoPartsOfARecordUnderOneKeyAreAFault()
    {
        var (user, json) = (Start(), JxJSONObject.CreateDict());
        // Occupies the key in advance. The part that wants it must log an error and leave the 1 as
        // it is.
        json["characterInfos"] = 1;
        user.SerializeDataModels(json, UserDataSerializeType.Local);
        Assert.Contains("tov [UserModel] The characterInfos key already exist.", Errors);
        Assert.Equal(1, json.GetInt("characterInfos"));
    }

    [Fact]
    public void AnOldRecordIsBroughtUpToDate()
    {
        // Old records hold lastEnergyTime in local seconds, so the expected value below is 100000
        // less this offset.
        var ahead = TimeUtil.GetLocalTimeZoneSeconds();
        Write(OldRecord);
        var user = Start();
        // Stars are 4 + 2. The record does not mention adsPaid, yet it comes out true.
        Assert.Equal((6, 24, true), (user.StarInfo.Star, user.StarInfo.StarSpent, user.adsPaid));
        // 10001 is the Stripe start prop, 3 + 2 = 5, and 20003 is the colour bomb.
        Assert.Equal((5, 1), (user.GetStartProp(StartPropType.Stripe, true), user.GetProp(PropsType.ColorBomb, true)));
        Assert.Equal([0, 1, 2], user.GetSkinStatus("Sofa").UnlockSkins);
        // Coins and lives are only those of the file where it is somebody else's.
        var other = UserModel.Create(currUser: false, JxJSON.Deserialize(OldRecord, true), UserDataDeserializeType.Local);
        // Cash is 50 + 7 = 57.
        Assert.Equal((57, 2, 100000 - ahead, 1671776000.5), (other.Cash, other.EnergyStatus.Energy, other.EnergyStatus.LastEnergyTime, other.LastLoginTime));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("5")]
    [InlineData("""{"cash": 99999999999999}""")]
    [InlineData("""{"installTime": "yesterday"}""")]
    public void ADamagedFileIsKeptBesideTheNewOne(string? record)
    {
        // The cases fail at different depths: an empty file, bytes that were never encrypted, and
        // well encrypted text that is no object, holds a number beyond 32 bits, or has a date that
        // cannot be parsed.
        byte[] content = record switch
        {
            null => [],
            "" => Encoding.UTF8.GetBytes("any noise at all"),
            _ => JxXXTea.Encrypt(record, Key),
        };
        File.WriteAllBytes(FilePath, content);
        var user = Start();
        // The player begins with the first coins but is not taken for a new one, and the loss is
        // flagged.
        Assert.Equal((PlayerData.FirstCoins, true, false), (user.Cash, SavedFiles.HasLost, GameManager_N.Instance!.NewInstallUser));
        Assert.True(GameManager_N.Instance!.SaveData());
        // The save must not destroy the evidence: the unreadable bytes are kept exactly as they
        // were.
        Assert.Equal(content, File.ReadAllBytes(Kept(FilePath, "damaged")!));
    }

    [Fact]
    public void ADamagedPartCostsOnlyItself()
    {
        Write("""{"dataVersion": 8, "avatarId": 5, "installTime": "yesterday", "winLevelCount": 12, "props": {"Prop-Cross": 2}}""");
        var user = Start();
        // Only installTime is unreadable. The fields around it are read, yet the loss is still
        // reported.
        Assert.Equal((5, 12, 2, true), (user.avataId, user.winLevelCount, user.GetProp(PropsType.Cross, correct: true), SavedFiles.HasLost));
    }

    [Fact]
    public void WhatThisGameDoesNotKnowStaysInTheFile()
    {
        Write("""{"dataVersion": 8, "future": {"hats": [1, 2]}, "rated": true}""");
        var written = Start().SerializeToJson(UserDataSerializeType.Local);
        Assert.Equal("""{"hats":[1,2]}""", written["future"]!.ToString());
        // Once read as a server's record, the unknown field must not appear at the top level of
        // what is sent.
        Assert.False(UserModel.Create(true, written, UserDataDeserializeType.ServerOverride).SerializeToJson(UserDataSerializeType.ServerFull).TryGet("future", out _));
    }

    [Fact]
    public void TheFileOfANewerGameIsCopiedFirst()
    {
        Write("""{"dataVersion": 10, "avatarId": 5, "future": true}""");
        Assert.Equal(5, Start().avataId);
        // The copy exists after loading alone, before any save could drop what the newer game
        // wrote.
        Assert.Equal(File.ReadAllBytes(FilePath), File.ReadAllBytes(Kept(FilePath, "newer")!));
    }

    /// <summary>Seconds below 0 are a clock that was set back.</summary>
    [Theory]
    [InlineData(4, 3 * 1800 + 10, 5, 0)]
    [InlineData(2, 4000, 4, 1400)]
    [InlineData(2, -4000, 2, 1800)]
    public void LivesComeBackWithTime(int lives, int passed, int expected, int untilNext)
    {
        var energy = Start().EnergyStatus;
        energy.RecoverLife(login: true);
        // Leaves the wanted number of lives out of the full 5, with the clock still at the start.
        energy.ReduceEnergy(5 - lives);
        WallClock.Set(Noon.AddSeconds(passed));
        energy.RecoverLife(login: false);
        // A life takes 1800 seconds. 4000 seconds bring two, making 4, and 400 of the next are
        // used, leaving 1400. Three more on top of 4 stop at 5. A clock set back brings none and
        // starts a full 1800.
        Assert.Equal(expected, energy.Energy);
        if (untilNext > 0) Assert.Equal(untilNext, energy.lastEnergyCount);
    }

    [Fact]
    public void LivesAreFullWhenUnlimitedOnesEnd()
    {
        var user = Start();
        var energy = user.EnergyStatus;
        energy.Energy = 1;
        user.GetAward(new(SysteItemType.UnlimitEnergy, 0, 600), TrackGotSource.none);
        energy.ReduceEnergy(1);
        // While lives are unlimited, Energy shows 5 and playing costs nothing; RealEnegy keeps the
        // 1 beneath.
        Assert.Equal((5, 1), (energy.Energy, energy.RealEnegy));
        WallClock.Set(Noon.AddSeconds(700));
        energy.RecoverLife(login: false);
        // 700 seconds are too few to win back a life by waiting, so the full 5 come from the end
        // of the unlimited time.
        Assert.Equal((false, 5), (energy.IsUnLimitEnergy, energy.RealEnegy));
    }

    /// <summary>Each of these files says 100 coins and no lives, which were never earned and never lost.</summary>
    [Fact]
    public void CoinsAndLivesAreThoseOfThePlayersRecordAtEachStart()
    {
        Start().AddCash(90000 - PlayerData.FirstCoins, TrackGotSource.none);
        UserModel.Current!.EnergyStatus.ReduceEnergy(2);
        // Repeated because each round saves what the last start produced, so an amount taken from
        // the wrong record would show up or add up.
        for (var start = 0; start < 3; start++)
        {
            Assert.True(GameManager_N.Instance!.SaveData());
            Restart();
            UseKey();
            // Replaces the file after the save and before Start, so the two records disagree about
            // coins, lives and wheel turns.
            Write("""{"dataVersion": 8, "cash": 100, "freeSpinCount": 4, "energyStatus": {"energy": 0, "lastEnergyTime": 0, "unLimitEnergyRemainTime": 500}}""");
            var user = Start();
            user.EnergyStatus.RecoverLife(login: true);
            Assert.Equal((90000, 3, false), (user.Cash, user.EnergyStatus.Energy, user.EnergyStatus.IsUnLimitEnergy));
            Assert.Equal((90000, 3, 0), (PlayerData.current!.cointCount, PlayerData.current.stamina.count, user.freeSpinCount));
        }
    }

    /// <summary>The record counts turns that were used, up to the one that every day brings.</summary>
    [Fact]
    public void WonTurnsOfTheWheelAreThereBesideTheFreeOne()
    {
        var user = Start();
        user.GetAward(new(SysteItemType.SpinCard, 0, 2), TrackGotSource.none);
        Assert.Equal((2, -2), (user.freeSpinCount, PlayerData.current!.freeSpinCount));
        PlayerData.current.ResetFreeSpins();
        // The daily reset must leave the two won turns alone.
        Assert.Equal(2, user.freeSpinCount);
    }

    [Fact]
    public void AnotherPlayersRecordChangesNothingOfTheOwn()
    {
        var own = Start();
        // This is static state, which the other record's taskStarNum of 2 could overwrite. It is
        // set before the snapshot so that such a change would show.
        HomeMap.TaskUpdateShow.starNum = 6;
        var before = (own.SerializeToJson(UserDataSerializeType.Local).ToString(), LangConfig.Current.CurLangCode);
        var other = JxJSON.Deserialize(
            """{"dataVersion": 4, "curLangCode": "JP", "cash": 7, "tasksUpdate": {"taskStarNum": 2}, "musicEnabled": false, "bonusData": {"maxLevel": 9}}""",
            true);
        // The form of the record makes no difference: with currUser false, neither the own user
        // nor the language may change.
        foreach (var type in Enum.GetValues<UserDataDeserializeType>()) Assert.Equal(7, UserModel.Create(currUser: false, other, type).Cash);
        Assert.Equal(before, (own.SerializeToJson(UserDataSerializeType.Local).ToString(), LangConfig.Current.CurLangCode));
    }

    /// <summary>
    /// Loads the player's record first, then has InitUser set up the current user. Files to be read
    /// must be planted before this call.
    /// </summary>
    private static UserModel Start()
    {
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
        return UserModel.Current!;
    }

    private static void UseKey() => Settings.Set("userFileKey", Key);
    /// <summary>
    /// Replaces only user.db, not its copy, and takes effect at the next Start.
    /// </summary>
    private static void Write(string record) => File.WriteAllBytes(FilePath, JxXXTea.Encrypt(record, Key));
}
