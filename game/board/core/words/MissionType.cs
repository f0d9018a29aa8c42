namespace Velvet.BoardCore;

/// <summary>How a goal is judged.</summary>
public enum MissionType
{
    /// <summary>Ordered pieces and panels.</summary>
    OrderN,

    /// <summary>Ordered specials.</summary>
    OrderS,
    Wafer,
    Food,
    Bear,
    IceCream,
    Jam,
    Stele,
    Score,
}
