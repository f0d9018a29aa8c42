namespace VelvetEngine;

/// <summary>What stands in the place of a missing or damaged picture: a chequer that nobody takes for part of the game.</summary>
public static class MissingMark
{
    private const int Side = 64;
    private const int Square = 16;
    private static readonly Color32 Dark = new(60, 20, 60);
    private static readonly Color32 Bright = new(255, 0, 200);

    public static Sprite Sprite { get; } = new("missing", Texture.FromPixels("missing", Side, Side, Colors(Side, Side)), new(0, 0, Side, Side));

    internal static Pixels Pixels(int width, int height) => VelvetEngine.Pixels.FromColors(width, height, Colors(width, height), mipmaps: false);

    private static Color32[] Colors(int width, int height)
    {
        var colors = new Color32[width * height];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = (i % width / Square + i / width / Square) % 2 == 0 ? Dark : Bright;
        return colors;
    }
}
