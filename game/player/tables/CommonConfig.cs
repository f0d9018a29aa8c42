/*
 * Holds the shared settings as static fields, which are read without an instance. Reset gives them
 * their defaults, once before their first use and again whenever the world is reset. Init then
 * overwrites those that the table names, so after a reset the defaults hold until Init runs again.
 */
namespace Velvet.Players;

/// <summary>Settings that many parts of the home map share, as they are until the table is read.</summary>
public sealed partial class CommonConfig : Singleton<CommonConfig>
{
    public static int energyMax;

    /// <summary>Seconds until a life is back.</summary>
    public static int recoverInterval;
    public static int initCash;
    public static int initStar;
    public static int diamondPriceOfFullEnergy;
    public static int facebookConnectBoxDiamondAward;
    public static int facebookConnectBoxAutoInterval;
    /// <summary>
    /// The limit below is worked out from this set only when the table is read: code that changes
    /// the levels must renew it as well.
    /// </summary>
    public static HashSet<int> facebookConnectBoxAutoLevels = [];

    /// <summary>The lowest of the levels above; -1 for none.</summary>
    public static int facebookConnectBoxAutoShowLevelLimit;
    /// <summary>
    /// Keeps the order and the repeats of its row, unlike the set of levels above.
    /// </summary>
    public static List<int> mapAutoBoxesOrder = [];

    /// <summary>Seconds.</summary>
    public static float cameraWaitTime;
    public static int dailyBonuesEnableLevel;
    public static int dailyBonusTimeFirstDayMinutes;
    public static int dailybonusTimeIntervalMinutes;

    /// <summary>The prices for finishing a build early, by the seconds left of it.</summary>
    public static List<int> buildTimeCost = [];
    /// <summary>
    /// Seconds, in rising order; each belongs to the price at the same place in the list above.
    /// </summary>
    public static List<int> buildTimeLength = [];
    public static int VisitingGeneratedRandomNameCount;
    public static int VisitingGeneratedRandomLockSkinMaxCount;
    public static int levelEndBonusGold;
    public static string GameVersion = "";
    public static int FirstPromotionComeOutLevel;
    public static int FirstPromotionComeOutDay;
    public static int FirstPromotionComeOutCoins;
    public static int OtherPromotionComeOutLevel;
    public static int OtherPromotionComeOutDay;
    public static int OtherPromotionComeOutCoins;
    public static List<int> VideoAdsNewPlayerGroups = [];

    /// <summary>
    /// Runs before any static member is first used, so nobody sees a setting without its default.
    /// </summary>
    static CommonConfig()
    {
        Reset();
        World.OnReset(Reset);
    }

    /// <summary>
    /// Sets all the settings, and a new one must be added here, or its value from the table would
    /// outlast a reset. The lists are replaced, not cleared, so one that a caller still holds does
    /// not change.
    /// </summary>
    private static void Reset()
    {
        (energyMax, recoverInterval) = (5, 1800);
        (initCash, initStar, diamondPriceOfFullEnergy) = (0, 0, 0);
        (facebookConnectBoxDiamondAward, facebookConnectBoxAutoInterval) = (90, 7200);
        (facebookConnectBoxAutoLevels, facebookConnectBoxAutoShowLevelLimit) = ([], -1);
        mapAutoBoxesOrder = [];
        cameraWaitTime = 0;
        (dailyBonuesEnableLevel, dailyBonusTimeFirstDayMinutes, dailybonusTimeIntervalMinutes) = (0, 0, 0);
        (buildTimeCost, buildTimeLength) = ([], []);
        (VisitingGeneratedRandomNameCount, VisitingGeneratedRandomLockSkinMaxCount) = (10, 2);
        levelEndBonusGold = 0;
        GameVersion = "";
        (FirstPromotionComeOutLevel, FirstPromotionComeOutDay, FirstPromotionComeOutCoins) = (0, 0, 0);
        (OtherPromotionComeOutLevel, OtherPromotionComeOutDay, OtherPromotionComeOutCoins) = (0, 0, 0);
        VideoAdsNewPlayerGroups = [];
    }
}
