using System.Globalization;
using System.Text.RegularExpressions;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// The tones of hair or skin from its depth to its shine, and the hues that belong to it in a drawing: they can be dyed,
/// and flowers, ribbons and combs in other hues stay as they are.
/// </summary>
public sealed partial record Pigment(float FromHue, float ToHue, string Dark, string Base, string Light)
{
    public static readonly Pigment Copper = new(-15, 33, "5a1c26", "a8452f", "f8b57a");
    public static readonly Pigment Honey = new(20, 52, "7a4416", "e0a443", "fff0b0");
    public static readonly Pigment Violet = new(265, 318, "1c0a22", "5a2a58", "c07ab0");

    /// <summary>Feet that are drawn with open shoes.</summary>
    public static readonly Pigment Fair = new(5, 22, "cf6a58", "fbc5af", "ffe8da");
    public static readonly Pigment Brown = new(5, 22, "a9462c", "cd8358", "d09a6d");

    /// <summary>The text of a drawing with this hair or skin in another colour.</summary>
    public string Dye(string drawing, Pigment colour) => Tone().Replace(drawing, found => Dye(Rgb(found.Value), colour) ?? found.Value);

    private string? Dye(float[] rgb, Pigment colour)
    {
        if (!Holds(rgb)) return null;
        var (light, tones, others) = (Lightness(rgb), Tones, colour.Tones);
        var upper = light > Lightness(tones[1]) ? 1 : 0;
        var (low, high) = (Lightness(tones[upper]), Lightness(tones[upper + 1]));
        var share = Math.Clamp((light - low) / (high - low), -0.6f, 1.2f);
        return Convert.ToHexString([.. others[upper].Zip(others[upper + 1], (a, b) => (byte)Math.Clamp(a + (b - a) * share, 0, 255))]).ToLowerInvariant();
    }

    private float[][] Tones => [Rgb(Dark), Rgb(Base), Rgb(Light)];

    private bool Holds(float[] rgb)
    {
        // The deepest shadows have hardly any hue.
        if (Lightness(rgb) < 30) return true;
        var (high, low) = (rgb.Max(), rgb.Min());
        if (high - low < 0.2f * high) return false;
        var hue = 60 * (rgb[0] == high ? (rgb[1] - rgb[2]) / (high - low) : rgb[1] == high ? 2 + (rgb[2] - rgb[0]) / (high - low) : 4 + (rgb[0] - rgb[1]) / (high - low));
        return hue >= FromHue && hue <= ToHue || hue - 360 >= FromHue && hue - 360 <= ToHue || hue + 360 >= FromHue && hue + 360 <= ToHue;
    }

    private static float Lightness(float[] rgb) => 0.3f * rgb[0] + 0.59f * rgb[1] + 0.11f * rgb[2];

    private static float[] Rgb(string hex) => [.. hex.Chunk(2).Select(pair => (float)int.Parse(pair, NumberStyles.HexNumber, CultureInfo.InvariantCulture))];

    /// <summary>Colours stand after "#", in quotes, or in the name of a filter.</summary>
    [GeneratedRegex("""(?<=[#"-])[0-9a-f]{6}(?=["-])""")]
    private static partial Regex Tone();
}
