using Velvet.Foundation;

namespace Velvet.BoardCore;

/// <summary>What the board remembers of each stage.</summary>
public sealed class GameData
{
    private const string sd_key = "SSD_";

    /// <summary>Trials above it leave no traces.</summary>
    private const int LastSavedStage = 10000;

    /// <summary>The record of a stage; an empty one when there is none.</summary>
    public SSD SSD_GetData(int stage)
    {
        if (stage > LastSavedStage) JxDebug.LogError("GetData : 미션스테이지는 세이브데이타에 접근하지 않도록 해주세요!");
        return DataManager.LoadFromPlayerPrefs<SSD>(sd_key + stage) ?? new();
    }

    public void SSD_Save(int stage, SSD sd)
    {
        if (stage > LastSavedStage) JxDebug.LogError("Save : 미션스테이지는 세이브데이타에 접근하지 않도록 해주세요!");
        DataManager.SaveToPlayerPrefs(sd_key + stage, sd);
    }
}
