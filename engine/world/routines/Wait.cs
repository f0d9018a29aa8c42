namespace VelvetEngine;

/// <summary>
/// What a routine hands out to be resumed later; null or any plain value waits one step. A wait holds no state of its own and can be used again.
/// Another started <see cref="Routine"/>, a body (IEnumerator) or an <see cref="IWaitable"/> can be handed out too.
/// </summary>
public sealed class Wait
{
    internal enum Kind { Seconds, RealSeconds, EndOfFrame, FixedInterval, Until }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    /// <summary>Until the end of this step, after everything else.</summary>
    public static Wait EndOfFrame { get; } = new() { What = Kind.EndOfFrame };

    public static Wait FixedInterval { get; } = new() { What = Kind.FixedInterval };

    /// <summary>Scaled seconds; 0 or less means the next step.</summary>
    public static Wait Seconds(float seconds) => new() { What = Kind.Seconds, Time = seconds };

    /// <summary>Seconds whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new() { What = Kind.RealSeconds, Time = seconds };

    /// <summary>Tests a condition once a step.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };
}

/// <summary>Work under way that a routine can wait for.</summary>
public interface IWaitable
{
    /// <summary>Tested once a step; true lets the routine go on.</summary>
    bool IsDone { get; }
}
