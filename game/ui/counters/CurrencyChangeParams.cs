namespace Velvet.Ui;

/// <summary>Coins or gems that fly to their counter.</summary>
public sealed class CurrencyChangeParams
{
    public int rewardCount;

    /// <summary>The place in the world where they come from.</summary>
    public Vector3 sourcePosition;

    /// <summary>Called when the counter has counted up.</summary>
    public Action? callback;
}
