namespace VelvetEngine;

/// <summary>A way from one state to another. From "" it starts in any state, in the one that it leads to only by a trigger.</summary>
[Shared]
public sealed class AnimatorChange(string from, string to)
{
    public string From { get; } = from;
    public string To { get; } = to;

    /// <summary>The trigger or flag that it waits for.</summary>
    public string? When { get; init; }

    /// <summary>Waits until the flag is off.</summary>
    public bool WhenOff { get; init; }

    /// <summary>Waits for the end of the state's clip.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Seconds in which the new state takes over.</summary>
    public float Fade { get; init; }
}
