namespace VelvetEngine;

public enum TextStyle { Normal, Bold, Italic, BoldItalic }

/// <summary>All that decides where the letters of a text stand.</summary>
internal readonly record struct TextSettings(string Text, Font? Font, float Size)
{
    public TextStyle Style { get; init; }
    public float LineSpacing { get; init; } = 1;
    public bool IsRich { get; init; }
    public bool Wraps { get; init; }

    /// <summary>Lines are about equally long, so that no single word is left for the last one.</summary>
    public bool HasEvenLines { get; init; }

    /// <summary>The least size when the text is to fit its rectangle, else 0.</summary>
    public float LeastSize { get; init; }

    public bool IsBold => Style is TextStyle.Bold or TextStyle.BoldItalic;
    public bool IsItalic => Style is TextStyle.Italic or TextStyle.BoldItalic;

    /// <summary>The font that draws it, in bold if there is a bold one.</summary>
    public Font? Drawer => IsBold && Font?.Bold is { } bold ? bold : Font;
}

/// <summary>What is drawn behind the letters. Widths and offsets are in the units of the text's rectangle.</summary>
internal readonly record struct TextBack(Color Outline, float OutlineWidth, Color Shadow, Vector2 ShadowOffset);
