using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Stages that belong together. What they remember is read when somebody first asks for it.</summary>
public sealed class Chapter
{
    private ChapterSD? data;

    /// <summary>Where its data stands in the sealed preferences.</summary>
    public required string sd_Key { get; init; }

    public List<Stage> m_ListStage { get; } = [];

    public ChapterSD m_SD => data ??= DataManager.LoadFromPlayerPrefs<ChapterSD>(sd_Key) ?? new();

    public void SaveData() => DataManager.SaveToPlayerPrefs(sd_Key, m_SD);
}
