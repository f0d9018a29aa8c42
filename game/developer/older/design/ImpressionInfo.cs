namespace Velvet.Developer;

/// <summary>How often something appears while a level is played.</summary>
public sealed class ImpressionInfo
{
    public bool enable { get; init; }

    /// <summary>Moves between two times.</summary>
    public int interval { get; init; }

    public int minCount { get; init; }
    public int maxCount { get; init; }

    /// <summary>How many come at a time.</summary>
    public int spawnCount { get; init; }
}
