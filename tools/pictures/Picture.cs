using SkiaSharp;

namespace Velvet.Tools.Pictures;

/// <summary>A picture ready for an atlas, under the path by which the game asks for it.</summary>
public sealed record Picture(string Path, SKBitmap Pixels)
{
    /// <summary>The borders of the body that keep their size when the picture is stretched.</summary>
    public Insets? Split { get; init; }

    /// <summary>How far lip, rings and shadow reach beyond the body. The game gives a picture its place by its body.</summary>
    public Insets Pad { get; init; }

    /// <summary>An empty bitmap in the one format that the tools draw in.</summary>
    public static SKBitmap NewPixels(int width, int height) => new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
}
