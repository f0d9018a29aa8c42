namespace Velvet.GoodsCore;

/// <summary>The boosters that are chosen before a level, and lie on the house's board when it begins.</summary>
public enum StartPropType
{
    None,
    Stripe,
    Square,
    ColorBomb,
    Count,
}
