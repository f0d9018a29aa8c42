namespace Velvet.Players;

/// <summary>How something keeps to its time, which is the player's own for days and the universal one for all else.</summary>
public enum TimeKind
{
    /// <summary>An event, or the wait until something is given again. Within the time of an earlier one no other begins.</summary>
    Event,

    /// <summary>
    /// The same for a day or a visit, which ends by the clock alone. When the clock stands before it and an earlier one is known, another one begins.
    /// </summary>
    Day,

    /// <summary>What is given for so long, or takes so long. Once it is over, one goes on that began while the clock was ahead.</summary>
    Duration,
}
