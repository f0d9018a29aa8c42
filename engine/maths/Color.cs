using System.Globalization;

namespace VelvetEngine;

/// <summary>Red, green, blue and opacity from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => default;

    public Color WithA(float a) => this with { A = a };

    /// <summary>In four bytes, the channels multiplied by the opacity: as corners of triangles hold it.</summary>
    public Color32 Premultiplied => new Color(R * A, G * A, B * A, A);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without '#'.</summary>
    public static Color Hex(string text)
    {
        var digits = text.AsSpan().TrimStart('#');
        var value = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        if (digits.Length == 6) value = value << 8 | 0xFF;
        else if (digits.Length != 8) throw new FormatException($"A colour has 6 or 8 hex digits: \"{text}\"");
        return new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color operator *(Color a, float s) => new(a.R * s, a.G * s, a.B * s, a.A * s);
    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);
    public static Color Lerp(Color a, Color b, float t) => a * (1 - Numbers.Clamp01(t)) + b * Numbers.Clamp01(t);
    public static implicit operator Color(Color32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);
}

/// <summary>A colour in four bytes, as vertices and pixels hold it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static Color32 White => new(255, 255, 255);

    /// <summary>The same colour with its channels multiplied by its opacity.</summary>
    public Color32 Premultiplied => new((byte)(R * A / 255), (byte)(G * A / 255), (byte)(B * A / 255), A);

    /// <summary>The colour behind a premultiplied one, as exactly as its opacity allows.</summary>
    public Color32 Unmultiplied => A is 0 or 255 ? this : new(Divided(R), Divided(G), Divided(B), A);

    /// <summary>A premultiplied colour at a share of its strength.</summary>
    public Color32 Faded(float share) => new((byte)(R * share), (byte)(G * share), (byte)(B * share), (byte)(A * share));

    /// <summary>As <see cref="Color.Hex"/> reads it.</summary>
    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    public static implicit operator Color32(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    private byte Divided(byte channel) => (byte)Math.Min(255, (channel * 255 + A - 1) / A);

    private static byte Byte(float channel) => (byte)(Numbers.Clamp01(channel) * 255f + 0.5f);
}
