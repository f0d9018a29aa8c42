namespace Velvet.BoardCore;

/// <summary>What the board remembers: a record for the player, whose fields are listed in <see cref="Stored"/>, and one for each stage.</summary>
public sealed partial class GameData
{
    private const string SdKey = "SSD_";
    private const string BestStarsKey = "BestStartData";

    /// <summary>How many stages each part of the way has.</summary>
    private static readonly int[] Parts = [50, 50, 100, 100, 50, 50, 100];

    private readonly Dictionary<int, int> bestStars = [];

    /// <summary>How many the player has of each booster.</summary>
    public List<int> MyItemCnt { get; } = [];

    public int MyGold, MyStar, CurrentPart, CurrentStage, NowMissionLevel, AdsFreeDisplayCnt, FreeRewardnowindex, RatePopupStage, MyBestScore, Notification, HotTimeDay;
    public int AcvStageIndex, AcvStarIndex, AcvComboIndex, AcvScoreIndex;
    public bool GamePlayFirst, LoginChk, AdsFreeChk, RateRecodeChk, sharechk, Bg_Snd, Effect_Snd, HotTimeHour1, HotTimeHour2, HotTimeHour3, isUsedFacebookCoupon;
    public bool Packageitem1buychk, Packageitem2buychk, Packageitem3buychk, Packageitem4buychk, Packageitem5buychk, Packageitem6buychk, Packageitem7buychk, Packageitem8buychk;
    public bool ItemTutorial1, ItemTutorial2, ItemTutorial3;

    public void LoadData_PlayerPrefs()
    {
        bestStars.Clear();
        TakeOverStars();
        foreach (var field in Stored) field.Load(this);
        MyItemCnt.Clear();
        for (var booster = BoosterType.Hammer; booster <= BoosterType.Lighting; booster++)
            MyItemCnt.Add(PlayerData.current?.match3Data.GetIngameBoosterCount(booster) ?? 0);
        for (; CurrentPart >= 0 && CurrentPart < Parts.Length && CurrentStage > Parts[CurrentPart]; CurrentPart++) CurrentStage -= Parts[CurrentPart];
    }

    public void SaveData_PlayerPrefs()
    {
        foreach (var field in Stored) field.Save(this);
        Preferences.Save();
    }

    public int GetBestStarCount(int stage)
    {
        if (!bestStars.TryGetValue(stage, out var count)) bestStars[stage] = count = SSD_GetData(stage).BestStartCnt;
        return count;
    }

    /// <summary>Keeps the count when it is the best one. The rest of the stage's record stays as it is.</summary>
    public void SetBestStarCount(int stage, int starCount)
    {
        if (starCount <= GetBestStarCount(stage)) return;
        bestStars[stage] = starCount;
        var record = SSD_GetData(stage);
        record.BestStartCnt = starCount;
        SSD_Save(stage, record);
    }

    /// <summary>The record of a stage; an empty one when there is none.</summary>
    public SSD SSD_GetData(int stage)
    {
        if (stage >= LevelRoad.FirstBeside) JxDebug.LogError("GetData : 미션스테이지는 세이브데이타에 접근하지 않도록 해주세요!");
        return DataManager.LoadFromPlayerPrefs<SSD>(SdKey + stage) ?? new();
    }

    public void SSD_Save(int stage, SSD sd)
    {
        if (stage >= LevelRoad.FirstBeside) JxDebug.LogError("Save : 미션스테이지는 세이브데이타에 접근하지 않도록 해주세요!");
        DataManager.SaveToPlayerPrefs(SdKey + stage, sd);
    }

    public int SSD_TotalPlayCnt_Plus(int stage) => Count(stage, static record => ++record.TotalPlayCnt);
    public int SSD_TotalClearCnt_Plus(int stage) => Count(stage, static record => ++record.TotalClearCnt);
    public int SSD_TotalFailCnt_Plus(int stage) => Count(stage, static record => ++record.TotalFailCnt);

    /// <summary>Older records have the best stars of all stages in one text, a digit each.</summary>
    private void TakeOverStars()
    {
        var stars = SecurityPlayerPrefs.GetString(BestStarsKey, "");
        for (var i = 0; i < stars.Length; i++) SetBestStarCount(i + 1, stars[i] - '0');
        SecurityPlayerPrefs.DeleteKey(BestStarsKey);
    }

    private int Count(int stage, Func<SSD, int> count)
    {
        var record = SSD_GetData(stage);
        var total = count(record);
        SSD_Save(stage, record);
        return total;
    }
}
