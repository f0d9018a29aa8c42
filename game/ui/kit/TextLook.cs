namespace Velvet.Ui;

/// <summary>How a text looks: in the font for titles and numbers or in the one for words, with a lip below its letters where it stands on colour.</summary>
public readonly record struct TextLook(bool IsTitle, float Size, Color Color)
{
    public Color LipColor { get; init; }
    public float Lip { get; init; }

    /// <summary>How far an edge of the lip's colour reaches around the letters.</summary>
    public float Edge { get; init; }

    /// <summary>On ribbons.</summary>
    public static TextLook Title => new TextLook(true, 100, Color.White) { Lip = 6 }.On(Tint.Pink);

    /// <summary>Above a part of a card.</summary>
    public static TextLook Heading => new(false, 48, Palette.Mauve);

    public static TextLook Words => new(false, 38, Palette.Mauve);
    public static TextLook Small => new(false, 30, Palette.Dusk);
    public static TextLook Number => new(true, 56, Palette.Plum);

    /// <summary>A white number on plum, as on pills and badges.</summary>
    public static TextLook WhiteNumber => new(true, 46, Color.White);
    public static TextLook WhiteWords => new(false, 36, Color.White);

    /// <summary>A white number across a bar, to be read on its fill and beside it.</summary>
    public static TextLook OnBar => new(true, 38, Color.White) { LipColor = Color.Hex("5E1F52"), Lip = 3, Edge = 4 };

    /// <summary>White letters with a lip in the dark shade of a colour; plum ones on cream.</summary>
    public TextLook On(Tint tint) =>
        tint is Tint.Cream ? this with { Color = Palette.Plum, Lip = 0 } : this with { Color = Color.White, LipColor = tint.Lip() };

    /// <summary>A new label of this look, which shrinks down to half its size before it would leave its place.</summary>
    public Label NewLabel(string text = "", Alignment align = Alignment.Center)
    {
        var label = new Label { Text = text, Align = align };
        Dress(label);
        return label;
    }

    /// <summary>Gives a label this look.</summary>
    public void Dress(Label label)
    {
        label.Font = IsTitle ? Fonts.Title : Fonts.Text;
        (label.Size, label.LeastSize) = (Size, Size / 2);
        (label.Color, label.ShadowColor, label.ShadowOffset) = (Color, LipColor, new(0, -Lip));
        (label.OutlineColor, label.OutlineWidth) = (LipColor, Edge);
    }
}
