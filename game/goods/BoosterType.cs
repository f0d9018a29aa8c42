namespace Velvet.GoodsCore;

/// <summary>The boosters of the dress-up side that are used inside a level.</summary>
public enum BoosterType
{
    Hammer,
    Bomb,
    Lighting,
}
