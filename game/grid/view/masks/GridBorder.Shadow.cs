namespace Velvet.GridCore;

/// <summary>The soft shadow that the board throws on its backdrop.</summary>
public sealed partial class GridBorder
{
    /// <summary>Dots a cell: a blur needs few.</summary>
    private const int Dots = 12;

    /// <summary>How far the shadow reaches, in cells.</summary>
    private const int Margin = 1;

    /// <summary>The width of the frame, and how far the shadow lies below it.</summary>
    private const float Rim = 0.3f;
    private const float Drop = 0.33f;

    /// <summary>Three passes of it are a soft blur.</summary>
    private const int BlurRadius = 1;

    private static readonly Color32 Ink = Color.Hex("2A1038");

    private readonly SpriteRenderer shadow = new();
    private float[] light = [], blurred = [];
    private Color32[] pixels = [];
    private Texture? texture;

    private void DrawShadow(GridViewport view)
    {
        var (width, height) = ((view.size.colSpan + 1 + 2 * Margin) * Dots, (view.size.rowSpan + 1 + 2 * Margin) * Dots);
        if (pixels.Length != width * height) Begin(width, height);
        var (left, bottom) = (view.offsetX - 0.5f - Margin, view.offsetY - 0.5f - Margin);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                light[y * width + x] = IsBoard(view, left + (x + 0.5f) / Dots, bottom + (y + 0.5f) / Dots) ? 1 : 0;
        for (var pass = 0; pass < 3; pass++)
        {
            Blur(light, blurred, width, height, 1, width);
            Blur(blurred, light, height, width, width, 1);
        }
        for (var i = 0; i < pixels.Length; i++) pixels[i] = Ink with { A = (byte)(light[i] * 170) };
        texture!.SetPixels(pixels);
        shadow.Transform.LocalPosition = new(left + width / 2f / Dots, bottom + height / 2f / Dots - Drop, 0.5f);
    }

    private void Begin(int width, int height)
    {
        (light, blurred, pixels) = (new float[width * height], new float[width * height], new Color32[width * height]);
        texture = Texture.FromPixels("board shadow", width, height, pixels);
        shadow.Sprite = new("board shadow", texture, new(0, 0, width, height)) { PixelsPerUnit = Dots };
        if (shadow.Owner is null) new SceneObject("Shadow") { shadow }.Transform.SetParent(Transform, keepWorld: false);
    }

    /// <summary>Whether the place is a cell, or the frame around one.</summary>
    private static bool IsBoard(GridViewport view, float x, float y)
    {
        for (var row = (int)MathF.Round(y - Rim); row <= (int)MathF.Round(y + Rim); row++)
            for (var col = (int)MathF.Round(x - Rim); col <= (int)MathF.Round(x + Rim); col++)
            {
                if (!view.IsCellValid(row, col)) continue;
                var beyond = new Vector2(Beyond(x, col, view.offsetX, view.size.colSpan), Beyond(y, row, view.offsetY, view.size.rowSpan));
                if (beyond.Length <= Rim) return true;
            }
        return false;
    }

    /// <summary>How far a place lies from the part of a cell that the window shows, along one side.</summary>
    private static float Beyond(float place, int cell, float window, int size)
    {
        var (from, to) = (MathF.Max(cell, window) - 0.5f, MathF.Min(cell + 1, window + size) - 0.5f);
        return from < to ? MathF.Max(0, MathF.Max(from - place, place - to)) : float.MaxValue;
    }

    /// <summary>Averages along lines: <paramref name="step"/> leads from one dot to the next, <paramref name="line"/> to the next line.</summary>
    private static void Blur(float[] from, float[] to, int length, int lines, int step, int line)
    {
        for (var i = 0; i < lines; i++)
            for (var at = 0; at < length; at++)
            {
                var sum = 0f;
                for (var near = Math.Max(0, at - BlurRadius); near <= Math.Min(length - 1, at + BlurRadius); near++) sum += from[i * line + near * step];
                to[i * line + at * step] = sum / (2 * BlurRadius + 1);
            }
    }
}
