/*
 * Ties fields of the record to their keys in the store, so that loading and saving are two loops
 * over one table, Stored. LoadData_PlayerPrefs calls Load on each entry and SaveData_PlayerPrefs
 * calls Save, then writes the preferences out. An entry knows its key, its default and how to
 * reach the field, but holds no GameData itself: the record is passed in at each call. A field
 * without an entry is neither loaded nor saved by these loops.
 */
namespace Velvet.BoardCore;

public sealed partial class GameData
{
    /// <summary>
    /// Returns the field itself and not its value. One lambda therefore serves both ways: Load
    /// assigns through it and Save reads from it, and the two cannot end up at different fields.
    /// </summary>
    private delegate ref T Place<T>(GameData data);

    /// <summary>
    /// The common face of the entries, which lets numbers and switches stand in one array.
    /// </summary>
    private abstract record StoredField(string Key)
    {
        /// <summary>
        /// Overwrites what the field holds. CurrentPart and CurrentStage must be loaded before
        /// LoadData_PlayerPrefs can carry surplus stages over into the next part.
        /// </summary>
        public abstract void Load(GameData data);
        /// <summary>
        /// Hands over the value only; Preferences.Save follows once, after the last entry.
        /// </summary>
        public abstract void Save(GameData data);
    }

    /// <summary>
    /// A whole number under its key. Default matters in loading alone: RatePopupStage passes 24 and
    /// Notification 1, the others 0.
    /// </summary>
    private sealed record Number(string Key, Place<int> Field, int Default = 0) : StoredField(Key)
    {
        /// <summary>
        /// The call stands on the left of the assignment: it yields a reference, and the loaded
        /// value goes straight into the field of this record.
        /// </summary>
        public override void Load(GameData data) => Field(data) = SecurityPlayerPrefs.GetInt(Key, Default);
        /// <summary>
        /// Writes without comparing, so a field that still has its default is stored as well.
        /// </summary>
        public override void Save(GameData data) => SecurityPlayerPrefs.SetInt(Key, Field(data));
    }

    /// <summary>
    /// The same for yes and no. It needs a type of its own, since a reference to an int cannot
    /// point to a bool. Sound, music and GamePlayFirst pass true as their default.
    /// </summary>
    private sealed record Switch(string Key, Place<bool> Field, bool Default = false) : StoredField(Key)
    {
        public override void Load(GameData data) => Field(data) = SecurityPlayerPrefs.GetBool(Key, Default);
        /// <summary>
        /// Uses the same key as Load; a changed key would leave the value stored under the former
        /// one unread.
        /// </summary>
        public override void Save(GameData data) => SecurityPlayerPrefs.SetBool(Key, Field(data));
    }

    /// <summary>Each field with its name in the store. Some names differ; records of players rely on them.</summary>
    private static readonly StoredField[] Stored =
    [
        new Number("MyGold", static data => ref data.MyGold),
        new Number("MyStar", static data => ref data.MyStar),
        new Number("CurrenPart", static data => ref data.CurrentPart),
        new Number("CurrentStage", static data => ref data.CurrentStage),
        new Number("nowmissionlevel", static data => ref data.NowMissionLevel),
        new Switch("GamePalyFirst", static data => ref data.GamePlayFirst, true),
        new Switch("Login", static data => ref data.LoginChk),
        new Switch("addfreechk", static data => ref data.AdsFreeChk),
        new Number("Addfreepopupcnt", static data => ref data.AdsFreeDisplayCnt),
        new Number("FreeRewardnowindex", static data => ref data.FreeRewardnowindex),
        new Switch("raterecodechk", static data => ref data.RateRecodeChk),
        new Number("RatePopupStage", static data => ref data.RatePopupStage, 24),
        new Switch("sharechk", static data => ref data.sharechk),
        new Number("AcvStageIndex", static data => ref data.AcvStageIndex),
        new Number("AcvStarIndex", static data => ref data.AcvStarIndex),
        new Number("AcvComboIndex", static data => ref data.AcvComboIndex),
        new Number("AcvScoreIndex", static data => ref data.AcvScoreIndex),
        new Number("GPGSmybestscore", static data => ref data.MyBestScore),
        new Switch("isBGM", static data => ref data.Bg_Snd, true),
        new Switch("isEffect", static data => ref data.Effect_Snd, true),
        new Number("notification", static data => ref data.Notification, 1),
        new Switch("Packageitem1buychk", static data => ref data.Packageitem1buychk),
        new Switch("Packageitem2buychk", static data => ref data.Packageitem2buychk),
        new Switch("Packageitem3buychk", static data => ref data.Packageitem3buychk),
        new Switch("Packageitem4buychk", static data => ref data.Packageitem4buychk),
        new Switch("Packageitem5buychk", static data => ref data.Packageitem5buychk),
        new Switch("Packageitem6buychk", static data => ref data.Packageitem6buychk),
        new Switch("Packageitem7buychk", static data => ref data.Packageitem7buychk),
        new Switch("Packageitem8buychk", static data => ref data.Packageitem8buychk),
        new Number("HotTimeDay", static data => ref data.HotTimeDay),
        new Switch("HotTimeHour1", static data => ref data.HotTimeHour1),
        new Switch("HotTimeHour2", static data => ref data.HotTimeHour2),
        new Switch("HotTimeHour3", static data => ref data.HotTimeHour3),
        new Switch("ItemTutorial1", static data => ref data.ItemTutorial1),
        new Switch("ItemTutorial2", static data => ref data.ItemTutorial2),
        new Switch("ItemTutorial3", static data => ref data.ItemTutorial3),
        new Switch("isUsedFacebookCoupon", static data => ref data.isUsedFacebookCoupon),
    ];
}
