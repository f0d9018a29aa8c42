namespace VelvetEngine;

/// <summary>How the window opens. A size of 0 means as large as fits the desktop.</summary>
public sealed record WindowSettings(string Title)
{
    public int Width { get; init; }
    public int Height { get; init; }
    public bool FullScreen { get; init; }
}
