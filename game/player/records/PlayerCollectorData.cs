namespace Velvet.Players;

/// <summary>What the player has gathered in the collector event.</summary>
public sealed partial class PlayerCollectorData
{
    public int itemCount;

    /// <summary>Gathered in the running level, and lost with it.</summary>
    public int itemCountTmp;

    /// <summary>What the popup has shown last.</summary>
    public int claimedItemCount;
    public int claimedPackIndex = -1;

    /// <summary>The checkpoints whose reward was taken.</summary>
    public int[] claimedPacks = [];
    public bool sliderCanMove;

    /// <summary>In universal time.</summary>
    public string collectorExpiredTime = "";
    public OwnTime time = new();
}
