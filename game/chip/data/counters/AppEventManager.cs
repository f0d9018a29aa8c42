/*
 * Holds one static box of counters and fills it from the preferences on the first frame. Until
 * OnFirstFrame has run, the box has only the defaults of its fields. Values are only read from the
 * preferences here, so whoever changes a counter must store it as well if it is to outlast the
 * run.
 */
namespace Velvet.ChipCore;

/// <summary>Keeps the counters of a run. They begin with what earlier runs stored.</summary>
public sealed partial class AppEventManager : StagehandSingleton<AppEventManager>
{
    /// <summary>
    /// A reset puts another object here, so read it through this field each time; a kept reference
    /// would go on counting in the old box.
    /// </summary>
    public static AppEventTempBox m_TempBox = new();

    static AppEventManager() => World.OnReset(static () => m_TempBox = new());

    protected override void OnFirstFrame()
    {
        // Flags are stored as whole numbers, and only exactly 1 counts as true.
        m_TempBox.IsFirstLevelFail = Preferences.GetInt("FirstLevelFail") == 1;
        m_TempBox.IsFirstLifeZero = Preferences.GetInt("FirstLifeZero") == 1;
        m_TempBox.countFailStreak = Preferences.GetInt("CountFailStreak");
        m_TempBox.DungeonOpenCount = Stored(StringIndex.OCCDungeonOpenCount);
        m_TempBox.FirstGetTokenTime = Stored(StringIndex.OCCFirstGetTokenTime);
        m_TempBox.TokenCountSwitch = Stored(StringIndex.OCCTokenCountSwitch) == 1;
        // Begins at 1 when nothing is stored, unlike the other counters read through Stored, which
        // begin at 0.
        m_TempBox.LevelCountForTokenTime = Stored(StringIndex.OCCLevelCountForTokenTime, 1);
        m_TempBox.DungeonLevelPlayCount = Stored(StringIndex.OCCDungeonLevelPlayCount);
        m_TempBox.DungeonLevelFailCount = Stored(StringIndex.OCCDungeonLevelFailCount);
        m_TempBox.MidRewardCountInDungeon = Stored(StringIndex.OCCMidRewardCountInDungeon);
        m_TempBox.MidRewardCountInEvent = Stored(StringIndex.OCCMidRewardCountInEvent);
        m_TempBox.MidRewardFailedCount = Stored(StringIndex.OCCMidRewardFailedCount);
    }

    /// <summary>
    /// Turns the index into its stored key first; "missing" is handed on as the value for a key
    /// that is absent.
    /// </summary>
    private static int Stored(StringIndex index, int missing = 0) => Preferences.GetInt(LocalDataString.GetString(index), missing);
}
