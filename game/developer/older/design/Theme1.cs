namespace Velvet.Developer;

/// <summary>A part of the way: its levels in episodes, what opens it and what it pays.</summary>
public sealed class Theme1
{
    public int id { get; init; }
    public string key { get; init; } = "";
    public string name { get; init; } = "";
    public int Index { get; init; }
    public Theme? Next { get; init; }

    /// <summary>The number of its first level.</summary>
    public int baseIndex { get; init; }

    public Level[] levels { get; init; } = [];
    public Episode[] episodes { get; init; } = [];
    public int LevelCount { get; init; }
    public bool isHardcore { get; init; }
    public int requireCoinCount { get; init; }
    public int requireStarCount { get; init; }
    public int rewardCoin { get; init; }

    public bool Cleared { get; set; }
    public int ClearedLevelCount { get; set; }
    public int StarCount { get; set; }
    public int TotalScore { get; set; }

    /// <summary>What is kept of it for a player.</summary>
    public sealed class Record
    {
        public bool IsOpened { get; set; }
        public bool GainedReward { get; set; }
    }
}
