namespace Velvet.GoodsCore;

/// <summary>What a reward consists of.</summary>
public enum SysteItemType
{
    /// <summary>A booster chosen before a level.</summary>
    StartProp = 1,

    /// <summary>A booster used inside a level.</summary>
    Prop = 2,
    Energy = 3,

    /// <summary>Seconds of unlimited lives.</summary>
    UnlimitEnergy = 4,
    Diamond = 5,
    Star = 6,

    /// <summary>Another look of something on the map.</summary>
    Skin = 7,
    AutoStartProp = 8,
    BeachActivityEnergy = 9,
    SpinCard = 10,
}
