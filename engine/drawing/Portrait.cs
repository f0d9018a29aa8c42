namespace VelvetEngine;

/// <summary>Where the virtual screen lies in a window, in pixels from the window's upper left corner.</summary>
internal readonly record struct Portrait(int X, int Y, int Width, int Height)
{
    /// <summary>The largest place for the virtual screen in the middle of a window.</summary>
    public static Portrait In(int windowWidth, int windowHeight)
    {
        var scale = Math.Min((float)windowWidth / Screen.Width, (float)windowHeight / Screen.Height);
        var (width, height) = (Math.Max((int)MathF.Round(Screen.Width * scale), 1), Math.Max((int)MathF.Round(Screen.Height * scale), 1));
        return new((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    /// <summary>A place of the window in pixels of the virtual screen, outside of it too.</summary>
    public Vector2 ToScreen(int x, int y) =>
        new((x + 0.5f - X) * Screen.Width / Width, Screen.Height - (y + 0.5f - Y) * Screen.Height / Height);

    public bool Contains(int x, int y) => x >= X && x < X + Width && y >= Y && y < Y + Height;
}
