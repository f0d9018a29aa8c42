namespace Velvet.BoardCore;

/// <summary>A goal and how much of it is left.</summary>
public sealed class MissionInfo
{
    public MissionType type;
    public MissionKind kind;
    public int count;

    /// <summary>What most of its panels begin with, as a <see cref="PanelData.defence"/>; 0 when no look stands for them.</summary>
    public int Defence { get; set; }

    public void Copy(MissionInfo info) => (type, kind, count, Defence) = (info.type, info.kind, info.count, info.Defence);
}
