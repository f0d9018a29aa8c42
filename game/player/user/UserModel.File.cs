/*
 * Turns a player into a JSON record and back by walking Parts. Writing goes from the parts to
 * their single values, then to the data models, and for the local file to the unknown keys kept
 * from an earlier read. Reading first updates an old record in place, then runs the readers, the
 * file values and the data models in that order. The kind of record and CurrUser decide what is
 * read and where coins, lives and levels go. Init must have run before, since the data models are
 * only walked here and not made.
 */
using System.Globalization;

namespace Velvet.Players;

/// <summary>The record of a player as JSON: in the file of this device, or as a server keeps it.</summary>
public sealed partial class UserModel
{
    /// <summary>The version of the record.</summary>
    public const int dataVersion = 9;

    /// <summary>The first version whose unknown parts are kept: what older records hold beyond what this game reads has another form by now.</summary>
    private const int FirstThatKeepsMore = 8;

    /// <summary>The values that are only read from the file of this device. A missing one leaves what a new player has.</summary>
    private static readonly FileValue[] FileValues =
    [
        new("devId", static user => user.devId, static (user, value) => user.deviceId = value.s) { GoesToServer = true },
        new("fbId", static user => user.fbId, static (user, value) => user.socialId = value.s) { GoesToServer = true },
        new("got1stConnGiftClient", static user => user.IsConnectGiftGot, static (user, value) => user.got1stConnGiftClient = value.b),
        new("lastMap", static user => (int)user.LastMap, static (user, value) => user.LastMap = (MapType)value.i),
        new("noAds", static user => user.noAds, static (user, value) => user.noAds = value.b) { GoesToServer = true },
        new("adsPaid", static user => user.adsPaid, static (user, value) => user.adsPaid = value.b) { GoesToServer = true },
        new("adsPaid1", static user => user.adsPaid1, static (user, value) => user.adsPaid1 = value.b) { GoesToServer = true },
        new("syncIsDirty", static user => user.SyncIsDirty || user.IsBeingSent, static (user, value) => user.SyncIsDirty = value.b),
        new("installTime", static user => user.InstallTime, static (user, value) => user.InstallTime = value.i),
        new("loginPlatform", static user => (int)user.loginPlatform, static (user, value) => user.loginPlatform = (PlatformType)value.i),
        new("todayOnlineTime", static user => Text(user.TodayOnlineTime), static (user, value) => user.TodayOnlineTime = Number(value)),
        new("lastLoginTime", static user => Text(user.LastLoginTime), static (user, value) => user.LastLoginTime = Number(value)),
        new("musicEnabled", static user => user.MusicEnabled, static (user, value) => user.MusicEnabled = value.b),
        new("soundEnabled", static user => user.SoundEnabled, static (user, value) => user.SoundEnabled = value.b),
        new("lastDailyRewardTime", static user => Text(user.LastDailyRewardTime), static (user, value) => user.LastDailyRewardTime = Number(value)),
        new("lastAutoShowFacebookConnnectBoxTime", static user => Text(user.LastAutoShowFacebookConnnectBoxTime),
            static (user, value) => user.LastAutoShowFacebookConnnectBoxTime = Number(value)),
        new("lastAutoShowSendFriendEnergyBoxTime", static user => Text(user.LastAutoShowSendFriendEnergyBoxTime),
            static (user, value) => user.LastAutoShowSendFriendEnergyBoxTime = Number(value)),
        new("winLevelCount", static user => user.winLevelCount, static (user, value) => user.winLevelCount = value.i),
        new("loseLevelCount", static user => user.loseLevelCount, static (user, value) => user.loseLevelCount = value.i),
        new("pushEvent_GetLv44", static user => user.pushEvent_GetLv44, static (user, value) => user.pushEvent_GetLv44 = value.b),
        new("pushEvent_GetLastLv", static user => user.pushEvent_GetLastLv, static (user, value) => user.pushEvent_GetLastLv = value.b),
        new("earnedGemCount", static user => user.earnedGemCount, static (user, value) => user.earnedGemCount = value.i),
        new("pushEvent_EarnedGem", static user => user.pushEvent_EarnedGem, static (user, value) => user.pushEvent_EarnedGem = value.b),
        new("pushEvent_FreeGems7th", static user => user.pushEvent_FreeGems7th, static (user, value) => user.pushEvent_FreeGems7th = value.b),
        new("spentIAP", static user => user.spentIAP, static (user, value) => user.spentIAP = value.f),
        new("pushEvent_SpentIAP", static user => user.pushEvent_SpentIAP, static (user, value) => user.pushEvent_SpentIAP = value.b),
        new("pushEvent_D3RW", static user => user.pushEvent_D3RW, static (user, value) => user.pushEvent_D3RW = value.b),
        new("pushEvent_D5RW", static user => user.pushEvent_D5RW, static (user, value) => user.pushEvent_D5RW = value.b),
        new("pushEvent_D7RW", static user => user.pushEvent_D7RW, static (user, value) => user.pushEvent_D7RW = value.b),
        new("rated", static user => user.rated, static (user, value) => user.rated = value.b),
        new("freeSpinCount", static user => user.freeSpinCount, static (user, value) => user.freeSpins = value.i),
        new("lastSpinTime", static user => user.lastSpinTime, static (user, value) => user.lastSpinTime = value.s),
        new("nextFreeSpinAdsTime", static user => user.nextFreeSpinAdsTime, static (user, value) => user.nextFreeSpinAdsTime = value.s),
        new("starterPackExpiredTime", static user => user.starterPackExpiredTime, static (user, value) => user.starterPackExpiredTime = value.s),
        new("purchasedStarterPack", static user => user.purchasedStarterPack, static (user, value) => user.purchasedStarterPack = value.b),
        new("monthlyPackPurchaseNo", static user => user.monthlyPackPurchaseNo, static (user, value) => user.monthlyPackPurchaseNo = value.i),
        new("weeklyPackPurchaseNo", static user => user.weeklyPackPurchaseNo, static (user, value) => user.weeklyPackPurchaseNo = value.i),
        new("freeGemAdsCounter", static user => user.freeGemAdsCounter, static (user, value) => user.freeGemAdsCounter = value.i),
        new("nextFreeGemAdTime", static user => user.nextFreeGemAdTime, static (user, value) => user.nextFreeGemAdTime = value.s),
        new("treasurePoint", static user => user.treasurePoint, static (user, value) => user.treasurePoint = value.i),
        new("newTaskAvailable", static user => user.NewTaskAvailable, static (user, value) => user.NewTaskAvailable = value.b),
        new("currentVisitCount", static user => user.currentVisitCount, static (user, value) => user.currentVisitCount = value.i),
        new("Ad_viewCount", static user => user.Ad_viewCount, static (user, value) => user.Ad_viewCount = value.i),
        new("visitOtherCount", static user => user.visitOtherCount, static (user, value) => user.visitOtherCount = value.i),
        new("lastVisitCount", static user => user.lastVisitCount, static (user, value) => user.lastVisitCount = value.i),
        new(
            "loadingTipsStatus",
            static user => user.loadingTipsStatus.SerializeToJson(),
            static (user, value) => user.loadingTipsStatus.DeserializeFromJson(value)),
        new("fbName", static user => user.fbName, static (user, value) => user.fbName = value.s),
        new("playerRate", static user => user.RateStatus.SerializeToJson(), static (user, value) => user.RateStatus.DeserializeFromJson(value)),
        new("changeDevIds", static user => JsonParts.From(user.changeDevIds), static (user, value) => user.changeDevIds.UnionWith(value.Texts())),
        new("offlinelevelLog", static user => user.OfflinelevelLog?.SerializeToJson(), static (user, value) => user.ReadLevelLog(value)),
    ];

    /// <summary>What both the file and a server keep, in the order in which one leans on another.</summary>
    internal static readonly RecordPart OwnPart =
        new("configVersion", "dataVersion", "syncNum", "cash", "energyStatus", "props", "skins", "starInfo", "levelStatus", "skinGroups", "objNames", "avatarId", "versionRewards")
        {
            Write = static (user, json, type) => user.WriteOwnParts(json, type),
            Read =
            [
                static (user, json, _) => user.SyncNum = json.GetInt("syncNum", -1),
                static (user, json, type) => user.ReadCash(json.GetInt("cash"), type),
                static (user, json, type) => user.ReadLives(json, type),
                static (user, json, _) => Refill(user.props, json["props"], static count => count.i),
                static (user, json, type) => user.ReadSkins(json["skins"], type),
                static (user, json, _) => user.ReadStars(json),
                static (user, json, type) => user.ReadLevel(json, type),
                static (user, json, _) =>
                {
                    // Groups that the record lacks are dropped. An id for which GetSkinGroupStatus
                    // gives null is passed over, and a group with too few free looks draws again
                    // while it is read.
                    user.skinGroups.Clear();
                    foreach (var (id, group) in json["skinGroups"].Members()) user.GetSkinGroupStatus(id)?.DeserializeFromJson(group);
                },
                static (user, json, _) => Refill(user.objNames, json["objNames"], static name => name.s),
                static (user, json, _) => user.avataId = json.GetInt("avatarId", user.avataId),
                static (user, json, _) => { if (user.CurrUser) user.ReadOwnParts(json); },
            ],
            Values = FileValues,
        };

    /// <summary>Brings the record of an older game up to date; told whether it belongs to who plays.</summary>
    internal static Action<JxJSONObject, bool> BringUpToDate { get; set; } = static (_, _) => { };

    /// <summary>All parts of the record, with those of other rooms.</summary>
    internal static IReadOnlyList<RecordPart> Parts { get; set; } = [OwnPart];

    /// <summary>
    /// The type decides how much is written: a local record takes all single values, a server's
    /// record only those marked GoesToServer, such as "devId" and "noAds".
    /// </summary>
    public JxJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = JxJSONObject.CreateDict();
        // The parts write first, so a single value with the same key would replace what a part has
        // written. Keys have to be unique across Parts.
        foreach (var part in Parts) part.Write?.Invoke(this, json, type);
        foreach (var value in Parts.SelectMany(static part => part.Values))
        {
            // A value that gives null leaves no key behind. Without an offline level log, for
            // example, "offlinelevelLog" is missing, and reading that record leaves the player's
            // log as it is.
            if ((type == UserDataSerializeType.Local || value.GoesToServer) && value.Write(this) is { } written) json[value.Key] = written;
        }
        // This comes after the parts and values because it checks each model's key against what
        // the record already holds.
        SerializeDataModels(json, type);
        if (type == UserDataSerializeType.Local) WriteUnknown(json);
        return json;
    }

    /// <summary>Reads a record, which is first brought up to date in place.</summary>
    public void DeserializeFromJson(JxJSONObject json, UserDataDeserializeType type)
    {
        // The version is taken before BringUpToDate, which works on this same object and may
        // change it. A record of version 7 gives false here and one of version 8 gives true,
        // whatever the update does.
        var keepsMore = json.GetInt("dataVersion") >= FirstThatKeepsMore;
        BringUpToDate(json, CurrUser);
        // The readers run in the order of Parts and of each Read list, and later ones rely on
        // earlier ones. Each has its own ReadPart call, so that a damaged piece is counted alone;
        // UserFile.Load compares DamagedParts to choose between copies.
        foreach (var read in Parts.SelectMany(static part => part.Read)) ReadPart(type, () => read(this, json, type));
        // A server's copy holds some of these values too, but they are not taken from it here:
        // "devId" or "adsPaid" in such a copy leaves the player's own value in place.
        if (type == UserDataDeserializeType.Local) ReadFileValues(json);
        DeserializeDataModels(json, type);
        // For a player other than the current one the work ends here, with no unknown keys kept
        // and no event sent.
        if (!CurrUser) return;
        // Both conditions count: a server's copy never sets aside unknown keys, and neither does a
        // local record below version 8.
        if (type == UserDataDeserializeType.Local && keepsMore) KeepUnknown(json);
        // The event comes last, so listeners find the parts and data models already read.
        if (type == UserDataDeserializeType.ServerOverride) EventManager.ExecuteEvent(ServerOverriderEvent);
    }

    /// <summary>
    /// The models share one JSON object with the parts and single values, so each main key must
    /// differ from all keys written before. At the first key that is taken, the method logs it and
    /// ends, and no further model is written.
    /// </summary>
    public void SerializeDataModels(JxJSONObject json, UserDataSerializeType type)
    {
        foreach (var model in dataModels)
        {
            var key = model.GetMainKey();
            if (json.Get(key) is not null)
            {
                JxDebug.LogErrorFormat("tov [UserModel] The {0} key already exist.", key);
                return;
            }
            // A model may return null to stay out of the record; its key is then missing when the
            // record is read.
            if (model.SerializeToJson(type) is { } record) json[key] = record;
        }
    }

    public void DeserializeDataModels(JxJSONObject json, UserDataDeserializeType type)
    {
        foreach (var model in dataModels)
        {
            // A model without a key in the record is not called at all. It keeps the state it had
            // and is not reset here, which matters when a record is read over a running game.
            if (json.TryGet(model.GetMainKey(), out var record)) ReadPart(type, () => model.DeserializeFromJson(record, type));
        }
    }

    /// <summary>
    /// Round-trip form and invariant culture make the text independent of the device's language,
    /// and Number gets the same double back: 12.5 is written as "12.5" on each device.
    /// </summary>
    private static string Text(double number) => number.ToString("R", CultureInfo.InvariantCulture);

    /// <summary>Older files have numbers in the form of the device's language, with a comma for the point.</summary>
    private static double Number(JxJSONObject text) => double.Parse(text.s.Replace(',', '.'), CultureInfo.InvariantCulture);

    /// <summary>
    /// Only the values are converted and the keys stay as they are, so that reading can put each
    /// item back under its own id.
    /// </summary>
    private static JxJSONObject Map<T>(IEnumerable<KeyValuePair<string, T>> items, Func<T, JxJSONObject> write) =>
        JsonParts.Map(items.Select(item => KeyValuePair.Create(item.Key, (JxJSONObject?)write(item.Value))));

    /// <summary>
    /// The record replaces the items and is not merged with them: with a and b held and only b in
    /// the record, a is gone. The old items are cleared before reading, so if read throws midway,
    /// only the entries before that point remain.
    /// </summary>
    private static void Refill<T>(Dictionary<string, T> items, JxJSONObject? json, Func<JxJSONObject, T> read)
    {
        items.Clear();
        foreach (var (key, value) in json.Members()) items[key] = read(value);
    }

    /// <summary>
    /// The same replacement for a set, in which duplicates fall together: 3, 3, 5 in the record
    /// gives 3 and 5.
    /// </summary>
    private static void Refill(HashSet<int> numbers, JxJSONObject? json)
    {
        numbers.Clear();
        numbers.UnionWith(json.Numbers());
    }

    /// <summary>
    /// Each key written here is also listed in the Keys of OwnPart and is read again in this class.
    /// A new key needs all three places: the list, this method and a reader.
    /// </summary>
    private void WriteOwnParts(JxJSONObject json, UserDataSerializeType type)
    {
        json["configVersion"] = ConfigVersion;
        json["dataVersion"] = dataVersion;
        json["skins"] = Map(skins, skin => skin.SerializeToJson(type));
        json["starInfo"] = StarInfo.SerializeToJson();
        json["levelStatus"] = LevelStatus.SerializeToJson(type);
        json["energyStatus"] = EnergyStatus.SerializeToJson();
        json["cash"] = Cash;
        json["props"] = JsonParts.From(PropsValue(correct: true));
        json["skinGroups"] = Map(skinGroups, static group => group.SerializeToJson());
        json["objNames"] = Map(objNames, static name => name);
        json["avatarId"] = avataId;
        // ReadOwnParts takes these back for the current user only, so the record of another player
        // goes without them.
        if (CurrUser) json["versionRewards"] = JsonParts.From(VersionRewardsList);
        // A server's record goes without the number. The reader of "syncNum" runs for each kind of
        // record and falls back to -1, so whoever reads a copy without the key has to set SyncNum
        // afterwards.
        if (type == UserDataSerializeType.Local) json["syncNum"] = SyncNum;
    }

    /// <summary>
    /// The readers of "devId" and "fbId" set the fields behind the properties. For the current user
    /// the property setters would call ChangeUID, which puts SyncNum back to -1 just after it was
    /// read and tells listeners of a new account in the middle of loading.
    /// </summary>
    private void ReadFileValues(JxJSONObject json)
    {
        // The larger number wins, so an old file cannot lower the version: 5 in the file and 7 in
        // the player stays 7, while 9 in the file gives 9.
        ReadPart(UserDataDeserializeType.Local, () => ConfigVersion = Math.Max(json.GetInt("configVersion"), ConfigVersion));
        foreach (var value in Parts.SelectMany(static part => part.Values))
        {
            // Each value found gets its own ReadPart call, so a time that Number cannot parse is a
            // damaged piece by itself and not the loss of the whole list.
            if (json.TryGet(value.Key, out var found)) ReadPart(UserDataDeserializeType.Local, () => value.Read(this, found!));
        }
    }

    private void ReadOwnParts(JxJSONObject json)
    {
        // This is a list and not a set: without clearing it, reading a second record into the same
        // player would enter each reward twice.
        VersionRewardsList.Clear();
        VersionRewardsList.AddRange(json["versionRewards"].Texts());
        // An avatar of 0 counts as none. The reader of "avatarId" must have run before, which the
        // order in OwnPart ensures; otherwise a saved avatar would not be seen here.
        if (avataId == 0) avataId = AnyAvatar();
    }

    /// <summary>
    /// The coins, lives and levels of who plays stand in the other record, so those of this file do not count for them.
    /// Only a copy from the server brings its own.
    /// </summary>
    private void ReadCash(int saved, UserDataDeserializeType type)
    {
        // With 500 saved, a server's copy sets CashBase to 500, while a local record only puts 500
        // into the cash field.
        if (type == UserDataDeserializeType.ServerOverride) CashBase = saved;
        else cash = saved;
    }

    private void ReadLives(JxJSONObject json, UserDataDeserializeType type)
    {
        // The current user's lives are left alone when the local file is read. Without the key
        // EnergyStatus also stays as it was, unlike stars and level, which then start anew.
        if ((!CurrUser || type == UserDataDeserializeType.ServerOverride) && json.TryGet("energyStatus", out var lives)) EnergyStatus.DeserializeFromJson(lives!);
    }

    private void ReadStars(JxJSONObject json)
    {
        // A present record is partly merged: StarInfo keeps the larger StarSpent, so 40 in the
        // player and 25 in the record stays 40. Only a missing record clears that count, through
        // Reset.
        if (json.TryGet("starInfo", out var stars)) StarInfo.DeserializeFromJson(stars!);
        else StarInfo.Reset();
    }

    private void ReadLevel(JxJSONObject json, UserDataDeserializeType type)
    {
        // A record without a level puts the player at level 1 and does not keep the level held
        // before.
        if (json.TryGet("levelStatus", out var level)) LevelStatus.DeserializeFromJson(level!, type);
        else LevelStatus.Reset(1);
        // A server's copy also moves the purse, if there is one, to the same level: 12 in the
        // record gives GoOnAt(12), and no "levelStatus" gives 1.
        if (type == UserDataDeserializeType.ServerOverride) Purse?.GoOnAt(json["levelStatus"]?.GetInt("level") ?? 1);
    }

    private void ReadSkins(JxJSONObject? json, UserDataDeserializeType type)
    {
        // The statuses are emptied and stay in the dictionary, so a reference to one remains valid
        // after reading. A thing that the record does not name ends up with no owned and no chosen
        // look.
        foreach (var skin in skins.Values) skin.Reset();
        foreach (var (id, skin) in json.Members()) GetSkinStatus(id).DeserializeFromJson(skin, type);
    }

    private void ReadLevelLog(JxJSONObject json)
    {
        // A new log takes the place of the old one, so no entries of an earlier record can remain
        // in it.
        OfflinelevelLog = new LevelLog();
        OfflinelevelLog.DeserializeToJson(json);
    }
}
