namespace VelvetEngine;

/// <summary>How the window opens and runs.</summary>
public sealed record WindowSettings(string Title)
{
    /// <summary>Size in pixels; 0 means as large as fits the desktop.</summary>
    public int Width { get; init; }

    public int Height { get; init; }

    /// <summary>A square picture file for the window's title and the system's lists.</summary>
    public string Icon { get; init; } = "";

    /// <summary>Draws what the window shows around the portrait view: into its area, and around that of the view, in pixels from the lower left.</summary>
    public Action<DrawBatch, Rect, Rect> DrawAround { get; init; } = static (_, _, _) => { };

    /// <summary>How many times as fast as usual the world steps.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>False while a recording drives the world.</summary>
    public bool HearsPlayer { get; init; } = true;
}
