using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>A theme of stages and what it wants of the player. What it remembers is read when somebody first asks for it.</summary>
public sealed class Theme
{
    private ThemeData? data;

    /// <summary>Where its data stands in the sealed preferences.</summary>
    public required string sd_Key { get; init; }

    public List<MissionType> listMissionType { get; } = [];

    public ThemeData m_SD
    {
        get => data ??= DataManager.LoadFromPlayerPrefs<ThemeData>(sd_Key) ?? new();
        set => data = value;
    }

    public void SaveData() => DataManager.SaveToPlayerPrefs(sd_Key, m_SD);
}
