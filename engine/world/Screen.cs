namespace VelvetEngine;

/// <summary>The one virtual screen, scaled into the window. Touches, cameras and canvases mean it, never the window.</summary>
public static class Screen
{
    public const int ShortSide = 1080;
    public const int LongSide = 1920;

    static Screen() => World.OnReset(static () => LiesDown = false);

    /// <summary>
    /// It stands upright for players, and lies on its long side for tools with a mouse. A scene that wants that lays it down and sets it up again.
    /// </summary>
    public static bool LiesDown { get; set; }

    public static int Width => LiesDown ? LongSide : ShortSide;
    public static int Height => LiesDown ? ShortSide : LongSide;
    public static float Aspect => (float)Width / Height;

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
