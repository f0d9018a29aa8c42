/*
 * Lays out equal cells in a grid, row by row, and writes them as one PNG. The same crop is taken
 * from each picture and one scale serves them all, so the shots stay comparable. It needs at least
 * one column and a crop with a width above zero.
 */
using System.IO;
using SkiaSharp;

namespace Velvet.Tools.Pictures;

/// <summary>Pictures side by side with their names below.</summary>
internal static class ContactSheet
{
    private const int MostWidth = 2000;
    private const int Gap = 8;
    private const int NameHeight = 30;

    /// <summary>Draws a part of each picture; small sheets keep their size.</summary>
    public static void Draw((string Name, SKBitmap Shot)[] pictures, SKRectI crop, int columns, string file)
    {
        // The limit counts the pictures without their gaps: 8 columns of a crop 1000 wide give a
        // scale of 0.25 and cells of 250, on a sheet of 8 * 258 + 8 = 2072 pixels.
        var scale = Math.Min(1f, (float)MostWidth / columns / crop.Width);
        var (width, height) = ((int)(crop.Width * scale), (int)(crop.Height * scale));
        // Adding columns - 1 rounds the rows up: 10 pictures in 8 columns need 17 / 8 = 2 rows.
        using var sheet = new SKBitmap(columns * (width + Gap) + Gap, (pictures.Length + columns - 1) / columns * (height + NameHeight) + Gap);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(Repository.Content, "fonts", "Fredoka-SemiBold.ttf")), NameHeight * 0.75f);
        using var ink = new SKPaint { IsAntialias = true };
        canvas.Clear(SKColors.White);
        foreach (var (i, (name, shot)) in pictures.Index())
        {
            var (left, top) = (Gap + i % columns * (width + Gap), Gap + i / columns * (height + NameHeight));
            using var image = SKImage.FromBitmap(shot);
            canvas.DrawImage(image, crop, SKRect.Create(left, top, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(name, left + width / 2f, top + height + NameHeight * 0.75f, SKTextAlign.Center, font, ink);
        }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
