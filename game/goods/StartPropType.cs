namespace Velvet.GoodsCore;

/// <summary>The boosters that are chosen before a level, and lie on its first board.</summary>
public enum StartPropType
{
    None,
    Stripe,
    Square,
    ColorBomb,
    Count,
}
