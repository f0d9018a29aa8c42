namespace Velvet.GridCore;

/// <summary>Which cells a shuffle takes.</summary>
public enum ShuffleType
{
    Normal,
    ContainCellsUnderCurtains,
}
