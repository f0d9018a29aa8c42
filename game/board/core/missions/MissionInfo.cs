namespace Velvet.BoardCore;

/// <summary>A goal and how much of it is left.</summary>
public sealed class MissionInfo
{
    public MissionType type;
    public MissionKind kind;
    public int count;

    public void Copy(MissionInfo info) => (type, kind, count) = (info.type, info.kind, info.count);
}
