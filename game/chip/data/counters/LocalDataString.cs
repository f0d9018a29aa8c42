/*
 * Maps each StringIndex to the text under which its counter is kept in the preferences. Callers
 * name a counter by its enum member and get the key from GetString, as AppEventManager does when
 * it loads its box. The texts tie the game to data already on a device: with a changed text, the
 * value stored under the old one is no longer found.
 */
namespace Velvet.ChipCore;

/// <summary>The keys of stored counters.</summary>
public static class LocalDataString
{
    /// <summary>
    /// Indexed by the number of the enum member, hence the casts. The key is not simply the
    /// member's name: those beginning with OCC get an underscore after it, so OCCID becomes
    /// "OCC_ID", while the others are spelt alike. Give each new StringIndex member an entry here
    /// as well.
    /// </summary>
    public static readonly DictEnumKeyGenericVal<string> dicString = new()
    {
        [(int)StringIndex.OCCTokenCount] = "OCC_TokenCount",
        [(int)StringIndex.OCCEnterDungeon] = "OCC_EnterDungeon",
        [(int)StringIndex.OCCLastDungeonOpenTime] = "OCC_LastDungeonOpenTime",
        [(int)StringIndex.OCCID] = "OCC_ID",
        [(int)StringIndex.OCCDidAnyBoosterUse] = "OCC_DidAnyBoosterUse",
        [(int)StringIndex.OCCDidUseRetryChance] = "OCC_DidUseRetryChance",
        [(int)StringIndex.OCCIsClearOneCoinChallenge] = "OCC_IsClearOneCoinChallenge",
        [(int)StringIndex.OCCIsOpeningDungeon] = "OCC_IsOpeningDungeon",
        [(int)StringIndex.OCCCurrentLevel] = "OCC_CurrentLevel",
        [(int)StringIndex.OCCDungeonOpenCount] = "OCC_DungeonOpenCount",
        [(int)StringIndex.OCCFirstGetTokenTime] = "OCC_FirstGetTokenTime",
        [(int)StringIndex.OCCTokenCountSwitch] = "OCC_TokenCountSwitch",
        [(int)StringIndex.OCCLevelCountForTokenTime] = "OCC_LevelCountForTokenTime",
        [(int)StringIndex.OCCDungeonLevelFailCount] = "OCC_DungeonLevelFailCount",
        [(int)StringIndex.OCCDungeonLevelPlayCount] = "OCC_DungeonLevelPlayCount",
        [(int)StringIndex.OCCClearCountPerDungeonLevel] = "OCC_ClearCountPerDungeonLevel",
        [(int)StringIndex.OCCFailCountPerDungeonLevel] = "OCC_FailCountPerDungeonLevel",
        [(int)StringIndex.OCCMidRewardCountInDungeon] = "OCC_MidRewardCountInDungeon",
        [(int)StringIndex.OCCMidRewardCountInEvent] = "OCC_MidRewardCountInEvent",
        [(int)StringIndex.OCCMidRewardFailedCount] = "OCC_MidRewardFailedCount",
        [(int)StringIndex.AbnormalTermination] = "AbnormalTermination",
        [(int)StringIndex.IsDecreasingLife] = "IsDecreasingLife",
        [(int)StringIndex.IsResetOneCoinChallenge] = "IsResetOneCoinChallenge",
        [(int)StringIndex.LastPlayedGid] = "LastPlayedGid",
        [(int)StringIndex.LastQuestResetTime] = "LastQuestResetTime",
        [(int)StringIndex.HowManyTimesInAWeekResetQuest] = "HowManyTimesInAWeekResetQuest",
        [(int)StringIndex.LastResetQuestCountTime] = "LastResetQuestCountTime",
    };

    /// <summary>
    /// Expects an index that has an entry in dicString; at present each member of StringIndex has
    /// one.
    /// </summary>
    public static string GetString(StringIndex index) => dicString[(int)index];
}
