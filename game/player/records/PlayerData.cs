using System.Text.Json;

namespace Velvet.Players;

/// <summary>
/// The player's record of the dress-up side: its public fields are the file, in this order and under these names.
/// Times are texts, in universal time unless the field says that it is local.
/// </summary>
public sealed partial class PlayerData
{
    public string userDataVersion = "";
    public string localFirstActiveTime = "";
    public string localLastActiveTime = "";

    /// <summary>The latest moment at which it was saved. A clock that stands before it is behind, or was ahead then.</summary>
    public string latestSaveTime = "";

    /// <summary>How often the game was started.</summary>
    public int enterGameTimeCount;
    public int cointCount;
    public int gemCount;
    public int freeGemAdCounter;
    public string nextFreeGemAdTime = "";
    public bool purchasedStartPack;
    public string starterPackExpiredTime = "";
    public int weeklyPackPurchaseNo;
    public int monthlyPackPurchaseNo;
    public int halloweenPackPurchaseNo;
    public string christmasPackPurchaseTime = "";
    public string lastReceiveDailyBonusTime = "";
    public string ReceiveRewardOnline = "";
    public int currentDailyBonusDay;
    public int currentReward_Pack;
    public string nextFreeSpinAdsTime = "";
    public string next3DaysGiftTime = "";
    public string subSeniorMemberTime = "";

    /// <summary>Which purchase the membership goes back to. Never a token that could be used again.</summary>
    public string subReceipt = "";
    public bool isSeniorMember;

    /// <summary>When the paid time of the membership is over.</summary>
    public string seniorMemberExpiredTime = "";
    public string nextFreeSeniorGiftTime = "";
    public string nextDiscountOutOfMoveTime = "";
    public bool isUserCancelSub;
    public string lastSpinTime = "";
    public int freeSpinCount;
    public int PlaySlotsNumber;
    public int WinStreakCount;
    public bool WinStreakAnim;

    /// <summary>What the Christmas tree at home has shown of the wins in a row.</summary>
    public int WinStreakSeen;
    public bool WinStreakPopupShowed;
    public bool isMigrateToNewM3Core;
    public bool alreadyNoAds;
    public bool noAds;
    public int countgameover;
    public bool appRated;
    public bool fbLiked;
    public bool ytSub;
    public bool watchAdsBooster;
    public bool Startgame;
    public LanguageType language;
    public int removeAds1dCount;
    public string removeAds1dExpiredTime = "";
    public int giam_limitmove;
    public int m3LevelCounter;
    public float start;
    public float total;
    public bool pack;
    public bool pack1;
    public bool pack2;
    public bool pack3;
    public bool pack4;
    public bool pack5;

    /// <summary>The day that the time online and its presents belong to. Local.</summary>
    public string onlineDay = "";

    /// <summary>Local.</summary>
    public string startSessionTime = "";

    /// <summary>Seconds played since the start of the game, and in all.</summary>
    public float sessionDurationPlay;
    public float durationPlay;
    public string localLastActivePopupTime = "";
    public bool dailyShowMonthly;
    public bool dailyShowWeekly;
    public bool dailyShowStarter;
    public int mainLevel = 1;

    /// <summary>Older games noted here what the latest win had still to pay, and all stars that were ever won: the house knew how many of these it had.</summary>
    public int owedCoins, owedGems, owedStars, starsWon;
    public Stamina stamina = new();
    public PiggyBankData piggyBankData = new();
    public PlayerMatch3Data match3Data = new();
    public PlayerDressupData dressupData = new();
    public QuestData questData = new();
    public TempData tempData = new();

    /// <summary>The store's numbers of all purchases that have been credited: it delivers one again until it knows that.</summary>
    public string[] creditedPurchases = [];
    public PlayerCollectorData collectorData = new();

    /// <summary>Noted by older games: what was paid for the map and may not stand in its file yet.</summary>
    public string[] mapDues = [];

    /// <summary>What has begun and is not over: see <see cref="Deals"/>.</summary>
    public Deal[] deals = [];

    /// <summary>The egg hunt whose eggs were paid last, how many of them, and where all of them were hidden.</summary>
    public int eggHunt;
    public int paidEggs;
    public string eggPlaces = "";

    /// <summary>What the clock has ended, and the player has not been told of.</summary>
    public EndingNote[] endings = [];

    /// <summary>Where each part of the record that lasts for a time stands in that time: see <see cref="TimedPart{T}"/>.</summary>
    public OwnTime dayTime = new(), visitTime = new(), freeGemTime = new(), spinAdvertTime = new(), withoutAdvertsTime = new(), memberTime = new(), eggTime = new();

    /// <summary>What a newer game has noted.</summary>
    [KeepsMore] public Dictionary<string, JsonElement>? more;
}
