namespace Velvet.BoardCore;

/// <summary>How a goal is judged.</summary>
public enum MissionType
{
    /// <summary>Pieces and panels that are counted one by one.</summary>
    OrderN,

    /// <summary>Specials, pairs of them, and time bombs.</summary>
    OrderS,
    Wafer,
    Food,
    Bear,
    IceCream,
    Jam,
    Stele,
    Score,
}
