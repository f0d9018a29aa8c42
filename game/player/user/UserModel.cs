using JxCore;

namespace Velvet.Players;

/// <summary>
/// A player of the home map: the one who plays, or another one as a server tells of them.
/// Moments are seconds of universal time. Only the player's own model tells the views what changes.
/// </summary>
public sealed partial class UserModel
{
    public const string UIDChangeEvent = "UserModelUIDChangeEvent";
    public const string ServerOverriderEvent = "UserModel_ServerOverriderEvent";
    public const string DEVIDChangeEvent = "UserModelDEVIDChangeEvent";
    public const string FRIEND_LIST_CHANGE_EVENT = "FRIEND_LIST_CHANGE_EVENT";
    public const string USER_MODEL_RESET_EVENT = "USER_MODEL_RESET_EVENT";
    public const string FACEBOOK_TAG_CHANGED = "FACEBOOK_TAG_CHANGED";
    public const string OBJECT_NAME_CHANGED = "OBJECT_NAME_CHANGED";
    public const string UpdateGiftSendEvent = "UserModelUpdateGiftSendEvent";
    public const string UpdateGiftAskedEvent = "UserModelUpdateGiftAskedEvent";

    private MapType currentMap;
    private int freeSpins;

    /// <summary>What the player's switches said when they were told of last.</summary>
    private bool toldMusic, toldSound;

    private UserModel(bool currUser)
    {
        CurrUser = currUser;
        StarInfo = new(this);
        EnergyStatus = new(this);
        LevelStatus = new(this, 1, LevelGroupType.Main);
    }

    static UserModel() => World.OnReset(static () => Current = null);

    /// <summary>Somebody's lives, coins or stars have changed in a way that sounds.</summary>
    internal static event Action<PlayerMoment>? Heard;

    /// <summary>The data of who plays have changed, which a server should hear.</summary>
    internal static event Action? Changed;

    /// <summary>Who plays; none before the start has read the player's file.</summary>
    public static UserModel? Current { get; internal set; }

    /// <summary>Somebody who only shows the game to its builders: nothing of it is saved.</summary>
    public bool IsTrial { get; set; }

    /// <summary>This is who plays.</summary>
    public bool CurrUser { get; }

    public StarInfo StarInfo { get; }
    public EnergyStatus EnergyStatus { get; }

    /// <summary>How far the player has come in the main levels.</summary>
    public LevelStatus LevelStatus { get; }
    public PlayerRateStatus RateStatus { get; } = new();
    public LoadingTipsSkinStatus loadingTipsStatus { get; } = new();

    /// <summary>The log of a level that was left by quitting the game.</summary>
    public LevelLog? OfflinelevelLog { get; set; }

    /// <summary>The picture of the player, from 1 to <see cref="GameConfig.AVATAR_COUNT"/>.</summary>
    public int avataId { get; set; }

    /// <summary>The version of the tables that the record was made with.</summary>
    public int ConfigVersion { get; private set; }
    public int InstallTime { get; set; }
    public double TodayOnlineTime { get; private set; }
    public double LastLoginTime { get; private set; }
    public double LastDailyRewardTime { get; set; }
    public double LastAutoShowFacebookConnnectBoxTime { get; set; }
    public double LastAutoShowSendFriendEnergyBoxTime { get; set; }

    /// <summary>A new task waits to be noticed.</summary>
    public bool NewTaskAvailable { get; set; }

    /// <summary>The versions whose news the player has seen.</summary>
    public List<string> VersionRewardsList { get; } = [];

    /// <summary>The highest level that the player has passed.</summary>
    public int CurrMaxLevel => LevelStatus.Level - (LevelStatus.IsPass ? 0 : 1);

    public int treasurePoint { get; set; }
    public int winLevelCount { get; set; }
    public int loseLevelCount { get; set; }
    public int earnedGemCount { get; set; }
    public int freeGemAdsCounter { get; set; }
    public int monthlyPackPurchaseNo { get; set; }
    public int weeklyPackPurchaseNo { get; set; }
    public int Ad_viewCount { get; set; }
    public float spentIAP { get; set; }

    public bool noAds { get; set; }
    public bool adsPaid { get; set; }
    public bool adsPaid1 { get; set; }
    public bool rated { get; set; }
    public bool purchasedStarterPack { get; set; }
    public bool pushEvent_GetLv44 { get; set; }
    public bool pushEvent_GetLastLv { get; set; }
    public bool pushEvent_EarnedGem { get; set; }
    public bool pushEvent_FreeGems7th { get; set; }
    public bool pushEvent_SpentIAP { get; set; }
    public bool pushEvent_D3RW { get; set; }
    public bool pushEvent_D5RW { get; set; }
    public bool pushEvent_D7RW { get; set; }

    /// <summary>These four are date texts.</summary>
    public string lastSpinTime { get; set; } = "";
    public string nextFreeSpinAdsTime { get; set; } = "";
    public string starterPackExpiredTime { get; set; } = "";
    public string nextFreeGemAdTime { get; set; } = "";

    /// <summary>Turns of the wheel that were won. The record counts those that were used: a won one makes up for one of them.</summary>
    public int freeSpinCount
    {
        get => Purse is { } player ? Math.Max(-player.freeSpinCount, 0) : freeSpins;
        set
        {
            if (Purse is { } player) player.freeSpinCount -= value - freeSpinCount;
            else freeSpins = value;
            HasChangedRecord = true;
        }
    }

    /// <summary>The last map other than the beach party.</summary>
    public MapType LastMap { get; private set; }

    public MapType CurrentMap
    {
        get => currentMap;
        set
        {
            currentMap = value;
            if (value != MapType.BeachParty) LastMap = value;
            ModelBinder.OnPropChanged(nameof(ModelPropKey.CurrentMap), value);
        }
    }

    /// <summary>The player's preference. Setting it only makes the model look there again, and tell of a change.</summary>
    public bool MusicEnabled
    {
        get => IsOn("music_enabled");
        set
        {
            if (value != toldMusic) Tell(ModelPropKey.UserMusic, toldMusic = MusicEnabled);
        }
    }

    public bool SoundEnabled
    {
        get => IsOn("sfx_enabled");
        set
        {
            if (value != toldSound) Tell(ModelPropKey.UserSound, toldSound = SoundEnabled);
        }
    }

    /// <summary>A new player, or the one of a record.</summary>
    public static UserModel Create(bool currUser, JxJSONObject? curJson, UserDataDeserializeType type)
    {
        var user = new UserModel(currUser);
        user.Reset();
        if (curJson is { isNull: false }) user.DeserializeFromJson(curJson, type);
        if (user.InstallTime == 0) user.InstallTime = (int)TimeUtil.GetUTCTimestamp();
        return user;
    }

    /// <summary>Makes this a new player.</summary>
    public void Reset()
    {
        ConfigVersion = GameConfig.Instance?.confVersion ?? 0;
        ResetAccount();
        LevelStatus.Reset(1);
        EnergyStatus.Reset();
        loadingTipsStatus.Reset();
        RateStatus.Reset();
        ResetCounters();
        skins.Clear();
        skinGroups.Clear();
        objNames.Clear();
        foreach (var part in Parts) part.Begin?.Invoke(this);
        if (CurrUser) avataId = AnyAvatar();
        VersionRewardsList.Clear();
        StarInfo.Reset();
        StarInfo.Base = CommonConfig.initStar;
        cash = CommonConfig.initCash;
        MusicEnabled = SoundEnabled = true;
        ResetProps();
        OfflinelevelLog = null;
        ResetDataModels();
        EventManager.ExecuteEvent(USER_MODEL_RESET_EVENT, this);
    }

    /// <summary>Players from before adverts count as paying ones, and so do those who have not come far.</summary>
    public bool userPaid() => adsPaid |= CurrMaxLevel + 1 < 50;
    public bool userPaid1() => adsPaid1 |= CurrMaxLevel + 1 < 114;

    /// <summary>The time of a day counts from its first start. Who only comes back to the window was there all the time.</summary>
    public void OnUserLogin(bool launch)
    {
        if (!launch) return;
        var now = TimeUtil.GetNow();
        if (LastLoginTime < TimeUtil.GetUTCTimestamp(TimeUtil.GetDayStart(now))) TodayOnlineTime = 0;
        LastLoginTime = TimeUtil.GetUTCTimestamp(now);
    }

    /// <summary>Notes what is under way, and counts the time that the player was there; at the end of a day that begins again.</summary>
    public void OnUserLogout(bool throughDay)
    {
        foreach (var part in Parts) part.Leave?.Invoke(this);
        var now = TimeUtil.GetNow();
        var moment = TimeUtil.GetUTCTimestamp(throughDay ? TimeUtil.GetDayStart(now).AddDays(1) : now);
        var passed = moment - LastLoginTime;
        if (passed <= 0) return;
        (TodayOnlineTime, LastLoginTime) = (throughDay ? 0 : TodayOnlineTime + passed, moment);
    }

    internal void MarkChanged()
    {
        if (!CurrUser || Current is not { } player) return;
        player.SyncIsDirty = true;
        Changed?.Invoke();
    }

    internal static void Sound(PlayerMoment moment) => Heard?.Invoke(moment);

    private static int AnyAvatar() => JxRandom.GetRandomInt(1, GameConfig.AVATAR_COUNT);

    private void ResetCounters()
    {
        Ad_viewCount = earnedGemCount = freeSpins = winLevelCount = loseLevelCount = 0;
        monthlyPackPurchaseNo = weeklyPackPurchaseNo = freeGemAdsCounter = treasurePoint = 0;
        spentIAP = 0;
        pushEvent_GetLv44 = pushEvent_GetLastLv = pushEvent_EarnedGem = pushEvent_FreeGems7th = false;
        pushEvent_SpentIAP = pushEvent_D3RW = pushEvent_D5RW = pushEvent_D7RW = false;
        rated = purchasedStarterPack = noAds = adsPaid = adsPaid1 = NewTaskAvailable = false;
        lastSpinTime = nextFreeSpinAdsTime = starterPackExpiredTime = nextFreeGemAdTime = "";
        TodayOnlineTime = LastLoginTime = LastDailyRewardTime = 0;
        LastAutoShowFacebookConnnectBoxTime = LastAutoShowSendFriendEnergyBoxTime = 0;
    }

    private static bool IsOn(string preference) => Preferences.GetInt(preference, 1) == 1;

    private void Tell(ModelPropKey key, bool isOn)
    {
        if (CurrUser) ModelBinder.OnPropChanged(key.ToString(), isOn);
    }
}
