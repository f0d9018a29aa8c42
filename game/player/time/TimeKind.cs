namespace Velvet.Players;

/// <summary>How something keeps to its time, which is the player's own for days and the universal one for all else.</summary>
public enum TimeKind
{
    /// <summary>An event, or a wait. Before its time it runs from the first look, and one that a clock has begun which was ahead comes next.</summary>
    Event,

    /// <summary>A day, or a visit. It ends by the clock alone. Before its time it runs only where nothing earlier is known: each has its own.</summary>
    Day,

    /// <summary>Whatever is given for so long, or takes so long. It runs out wherever the clock stands, and nothing follows by itself.</summary>
    Duration,
}
