namespace Velvet.GoodsCore;

/// <summary>The bombs that a lucky streak puts onto the house's board when a level begins.</summary>
public enum AutoStartPropType
{
    None,
    Line,
    Square,
    ColorBomb,
    Count,
}
