namespace Velvet.Developer;

/// <summary>A stage of the map that was won, from 0, and how.</summary>
public readonly record struct PlayedStage(int Stage, int Stars, int Score);
