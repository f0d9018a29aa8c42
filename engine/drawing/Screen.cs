namespace VelvetEngine;

/// <summary>The one virtual screen, portrait, scaled into the window. Touches, cameras and canvases mean it, never the window.</summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 1920;
    public const float Aspect = (float)Width / Height;

    public static bool Contains(Vector2 point) => new Rect(0, 0, Width, Height).Contains(point);
}
