namespace VelvetEngine;

/// <summary>The one virtual screen, portrait, scaled into the window. Touches, cameras and canvases mean it, never the window.</summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 1920;
    public const float Aspect = (float)Width / Height;

    public static bool Contains(Vector2 point) => new Rect(0, 0, Width, Height).Contains(point);

    /// <summary>The most pictures a second. The world steps sixty times whatever stands here.</summary>
    public static int MostPictures { get; set; } = 60;

    /// <summary>Shows pictures in time with the monitor.</summary>
    public static bool IsInTimeWithMonitor { get; set; } = true;

    /// <summary>Pictures shown in the last full second.</summary>
    public static int PicturesASecond { get; internal set; }

    /// <summary>All pictures since the start, and the seconds between the latest two.</summary>
    public static long PicturesShown { get; internal set; }
    public static float PictureTime { get; internal set; }
}
