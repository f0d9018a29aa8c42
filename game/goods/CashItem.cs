namespace Velvet.GoodsCore;

/// <summary>Boosters that are used inside a level.</summary>
public enum CashItem
{
    None = -1,
    Hammer,
    Bomb,
    Lightning,
    ExtraMove,
}
