namespace Velvet.BoardCore;

/// <summary>What a touch on the board means now.</summary>
public enum TouchState
{
    /// <summary>A drag swaps two pieces.</summary>
    Switching,

    /// <summary>The touched cell receives the booster that is being aimed.</summary>
    CashItemUse,

    /// <summary>The touched cell receives the selected jelly monster.</summary>
    JellyMonDrop,
}
