namespace Velvet.Developer;

/// <summary>Some levels in a row that open and pay together.</summary>
public sealed class Episode
{
    public string key { get; init; } = "";
    public int Index { get; init; }

    /// <summary>How many levels it has, as it is written on the map.</summary>
    public string count { get; init; } = "";

    public List<Level> levels { get; init; } = [];
    public int requireStarCount { get; init; }
    public int rewardCoin { get; init; }

    /// <summary>What is kept of it for a player.</summary>
    public sealed class Record
    {
        public bool IsOpened { get; set; }
        public bool GainedReward { get; set; }
    }
}
