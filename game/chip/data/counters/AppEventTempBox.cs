/*
 * Gathers the values that describe the running game and the level in play, as plain public fields
 * that other code sets and reads. AppEventManager owns the current box and overwrites some fields
 * with stored values on the first frame. InitGamePlay clears only the counters of a single level
 * and restarts its clock; every other field keeps its value from level to level until it is set or
 * the box is replaced.
 */
namespace Velvet.ChipCore;

/// <summary>What is counted of a run of the game and of the level in play.</summary>
public sealed class AppEventTempBox
{
    public AppEventManager.AdAccessedBy adAccessedBy = AppEventManager.AdAccessedBy.Etc;
    public AppEventManager.LifeAccessedBy askLifeAccessedBy = AppEventManager.LifeAccessedBy.Etc;
    public AppEventManager.StageClearPopupClosedAction stageClearedPopupClosedAction;
    public bool AutoDailyRewardPopup;
    public bool AutoStepSpinPopup;
    public AppEventManager.CoinCategory coinCategory;
    public AppEventManager.CoinPurchasedProductType coinProductType;
    /// <summary>
    /// Loaded from the preferences and left alone by InitGamePlay, so that a streak can run across
    /// levels.
    /// </summary>
    public int countFailStreak;
    /// <summary>
    /// The clock fields begin with the time the box was made. Only this one is taken anew when a
    /// level begins.
    /// </summary>
    public DateTime dateTimeGameStart = WallClock.Now;
    public DateTime dateTimeLoadGame = WallClock.Now;
    public DateTime dateTimeSpendStart = WallClock.Now;
    public int didAreaTutorialPlay;
    /// <summary>
    /// Starts at -1, so a box in which nothing was recorded differs from one that holds 0.
    /// </summary>
    public int didClearLastPlayedLevel = -1;

    /// <summary>-1 when the player left the level, 1 when it was begun again.</summary>
    public int didPlayerQuit;

    public AppEventManager.FacebookLoginFromWhere fbLoginWhere = AppEventManager.FacebookLoginFromWhere.ETC;
    public bool forceUpdate;
    public int gameContinueCount;

    /// <summary>Swaps that matched nothing.</summary>
    public int GameUnMatchedMoveBlockCount;

    /// <summary>Power-ups made in the level, by the shape of their match.</summary>
    public int howManyMakeBlock2x2;

    public int howManyMakeBlock3x3;
    public int howManyMakeBlock4x1;
    public int howManyMakeBlock5x1;
    public int inviteActionType;
    public int isExistFacebookAcount;
    public int isExistPlayerAccount;
    public bool IsFirstLevelFail;
    public bool IsFirstLifeZero;
    public bool isOpenedUpdatePopup;
    public bool isPurchaseInGameOver;
    public bool isRewaredFacebookLoginReward;
    public bool isThisLevelClearedBefore;
    public int isUseDeviceIDForADID;
    public int lastRewardCount;
    public int lastRewardItemIndex;
    public int loggedInType;
    public AppEventManager.MetaGameAccessedBy metaGameAccessedBy;
    public int NumOfItemsAlreadyUsedInLevel;
    public AppEventManager.GetPermissionAccessedBy permissionAccessedBy = AppEventManager.GetPermissionAccessedBy.ETC;
    public bool permissionPublishActions;
    public bool permissionUserFriends;
    public int prevBonusGameBestScore;
    public int prevBonusGameClearedCount;
    public int prevBonusGameFailCount;
    public int prevBonusGamePlayCount;
    public int prevBonusGameStar;
    public int prevGameBestScore;
    public int prevGameClearCount;
    public int prevGameFailCount;
    public int prevGamePlayCount;
    public int prevGameStar;
    public int levelRankWithFriends;
    public AppEventManager.SessionStartedAs remotePushAs = AppEventManager.SessionStartedAs.Relaunched;
    /// <summary>
    /// Holds a point in time, not a span: subtract it from the current time to get what has
    /// elapsed.
    /// </summary>
    public DateTime PurchaseFunnelStepElapsedTime = WallClock.Now;
    public AppEventManager.LifeAccessedBy sendLifeAccessedBy = AppEventManager.LifeAccessedBy.Etc;
    /// <summary>
    /// The session counts are not cleared between levels; they start again from 0 only with a new
    /// box.
    /// </summary>
    public int sessionGameClearCount;
    public int sessionGameFailCount;
    public int sessionGamePlayCount;

    /// <summary>All that the level's goals ask for.</summary>
    public int totalCollectCount;

    public int TotalSpendInGameItemsCount;
    public int TotalSpentCoin;
    public int UsedMoveCount;
    public int GetTokenCountInLevel;
    public bool CompleteToGetToken;
    public int DungeonOpenCount;
    public int FirstGetTokenTime;
    public bool TokenCountSwitch;
    /// <summary>
    /// It is 0 in a new box and becomes the stored number, or 1 without one, when AppEventManager
    /// loads the counters.
    /// </summary>
    public int LevelCountForTokenTime;
    public int DungeonLevelPlayCount;
    public int DungeonLevelFailCount;
    public bool IsUsedRetryChance;
    public int MidRewardCountInDungeon;
    public int MidRewardCountInEvent;
    public int MidRewardFailedCount;
    /// <summary>
    /// Starts as true and is not set again by InitGamePlay, so once cleared it stays so for the
    /// life of the box.
    /// </summary>
    public bool firstSessionFailCheck = true;

    /// <summary>A level begins.</summary>
    public void InitGamePlay()
    {
        // A new counter that belongs to one level has to be cleared in this method, or it would
        // carry the sum of earlier levels into the next.
        UsedMoveCount = GetTokenCountInLevel = totalCollectCount = NumOfItemsAlreadyUsedInLevel = 0;
        howManyMakeBlock2x2 = howManyMakeBlock3x3 = howManyMakeBlock4x1 = howManyMakeBlock5x1 = 0;
        gameContinueCount = GameUnMatchedMoveBlockCount = 0;
        CompleteToGetToken = false;
        dateTimeGameStart = WallClock.Now;
    }

    /// <summary>
    /// Replaces the total and does not add to it: goals of 20 and 15 give 35, no goals give 0. Call
    /// it after InitGamePlay, which sets the total back to 0. A sum beyond the range of int throws
    /// an OverflowException.
    /// </summary>
    public void SetTotalCollectCount(IEnumerable<int> counts) => totalCollectCount = counts.Sum();
}
