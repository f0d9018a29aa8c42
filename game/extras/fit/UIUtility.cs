namespace Velvet.Extras;

/// <summary>How large a canvas is.</summary>
public static class UIUtility
{
    /// <summary>The size in canvas units.</summary>
    public static Vector2 GetCanvasSize(Canvas canvas) => new Vector2(Screen.Width, Screen.Height) / GetCanvasScale(canvas);

    /// <summary>Pixels of the virtual screen for a canvas unit.</summary>
    public static float GetCanvasScale(Canvas canvas) => canvas.ScaleFactor;
}
