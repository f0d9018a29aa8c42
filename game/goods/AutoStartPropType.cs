namespace Velvet.GoodsCore;

/// <summary>The bombs that a lucky streak puts on the first board.</summary>
public enum AutoStartPropType
{
    None,
    Line,
    Square,
    ColorBomb,
    Count,
}
