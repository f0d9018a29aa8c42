namespace VelvetEngine;

/// <summary>Stands on what somebody wants who taps on: "Continue", "Collect", "Skip". It spends nothing, and answers at once wherever it comes.</summary>
public sealed class LeadsOn : Component
{
    /// <summary>It waits until it could be seen, and lets the next one lead on: "Play" at home.</summary>
    public bool IsFirst { get; init; }

    /// <summary>It leads on only for those who were led to it: "Play" before a level may also come by itself, or after a talk.</summary>
    public bool IsNext { get; init; }
}
