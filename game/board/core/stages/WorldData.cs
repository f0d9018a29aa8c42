namespace Velvet.BoardCore;

/// <summary>The main kind of goal of each stage, by its number in decimal.</summary>
public sealed class WorldData
{
    public Dictionary<string, MissionType> m_DicMissionType = [];
}
