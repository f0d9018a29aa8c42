namespace Velvet.Developer;

/// <summary>A level of the first design: its place on the way, its board and what ends it.</summary>
public sealed partial class Level
{
    public string key { get; init; } = "";
    public LEVEL_TYPE Type { get; init; }

    /// <summary>Its place within its theme, and among all levels.</summary>
    public int Index { get; init; }
    public int GlobalIndex { get; init; }

    public int theme { get; init; }
    public int episodeIdx { get; init; }
    public Level? Next { get; init; }
    public bool Opened { get; set; }

    /// <summary>How often it was lost since it was last won.</summary>
    public int StraightFailCount { get; set; }

    public int allowedMoves { get; init; }

    /// <summary>Seconds, when it is played against the clock.</summary>
    public float givenTime { get; init; }

    /// <summary>What is kept of it for a player.</summary>
    public sealed class Record
    {
        public bool Cleared { get; set; }
        public int Grade { get; set; }
        public int Score { get; set; }
        public int StraightFailCount { get; set; }
    }
}
