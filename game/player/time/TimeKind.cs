namespace Velvet.Players;

/// <summary>How something keeps to its time, which is the player's own for days and the universal one for all else.</summary>
public enum TimeKind
{
    /// <summary>An event, or a wait for something that was given. Where one has been, no other begins.</summary>
    Event,

    /// <summary>The same for a day, or a visit. It ends by the clock alone, and a clock that stands before it comes to another one, if an earlier one is known.</summary>
    Day,

    /// <summary>Whatever is given for so long, or takes so long. After it comes what a clock has begun that was ahead.</summary>
    Duration,
}
