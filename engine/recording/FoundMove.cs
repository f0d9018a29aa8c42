namespace VelvetEngine;

/// <summary>A drag between two places of the screen, none when they are the same, or what it has to wait for.</summary>
public readonly record struct FoundMove(Vector2 From, Vector2 To, string? Obstacle = null)
{
    /// <summary>No drag, but so many touches of one place.</summary>
    public int Taps { get; init; }
}
