namespace Velvet.Players;

/// <summary>What the player has gathered in the collector event.</summary>
public sealed partial class PlayerCollectorData
{
    /// <summary>The colours that all boards have: orange never comes on jellies, and purple hardly ever on chips.</summary>
    private const ColorType First = ColorType.RED, Last = ColorType.BLUE;

    public ColorType colorType = First;
    public ItemType itemType = ItemType.Normal;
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

    /// <summary>Older games asked for other colours, too. What was gathered stays.</summary>
    internal void Repair()
    {
        if (colorType is < First or > Last) DrawColor();
    }

    private void DrawColor() => colorType = (ColorType)JxRandom.GetRandomInt((int)First, (int)Last);
}
