namespace VelvetEngine;

/// <summary>A text in its rectangle.</summary>
public sealed class Label : Graphic, ISized
{
    private TextBlock? block;
    private string text = "";
    private Font? font;
    private float size = 40;
    private TextStyle style;
    private float lineSpacing = 1;
    private bool wraps = true;
    private bool isRich;
    private float leastSize;

    public Label() => TakesTouches = false;

    /// <summary>A new text is shown whole.</summary>
    public string Text
    {
        get => text;
        set
        {
            Change(ref text, value ?? "");
            LettersShown = int.MaxValue;
        }
    }

    /// <summary>Letters behind these are not drawn yet, and have their place already: a text that is written before the player's eyes never moves.</summary>
    public int LettersShown { get; set; } = int.MaxValue;

    /// <summary>All letters, without tags.</summary>
    public int LetterCount => text.Length == 0 ? 0 : Laid.Shown.Length;

    /// <summary>The font; none means the one for words.</summary>
    public Font? Font { get => font; set => Change(ref font, value); }

    public float Size { get => size; set => Change(ref size, value); }
    public TextStyle Style { get => style; set => Change(ref style, value); }

    /// <summary>The distance of two lines, as a factor of the font's own.</summary>
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    /// <summary>Breaks lines that are wider than the rectangle.</summary>
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>Follows colour tags: &lt;color=#rrggbb&gt;, &lt;color=yellow&gt;, &lt;/color&gt;.</summary>
    public bool IsRich { get => isRich; set => Change(ref isRich, value); }

    /// <summary>Above 0 the text shrinks, down to this size, until it fits the rectangle.</summary>
    public float LeastSize { get => leastSize; set => Change(ref leastSize, value); }

    public Alignment Align { get; set; } = Alignment.Center;

    /// <summary>Lines that begin on the left begin on the right when they are read from there.</summary>
    public bool FollowsReading { get; set; }

    [RestoredByPools]
    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>How far the outline reaches beyond the letters; 0 switches it off.</summary>
    public float OutlineWidth { get; set; }

    public Color ShadowColor { get; set; } = new(0, 0, 0, 0.5f);

    /// <summary>Where the shadow falls; straight down it looks like a lip. Zero switches it off.</summary>
    public Vector2 ShadowOffset { get; set; }

    /// <summary>The width of the widest line as it was written.</summary>
    public float PreferredWidth => WidthOf(text);

    /// <summary>The height at the rectangle's present width.</summary>
    public float PreferredHeight => Measure(text).Y;

    public Vector2 PreferredSize => new(PreferredWidth, PreferredHeight);

    /// <summary>The size at which the text is shown after shrinking.</summary>
    public float ShownSize => Laid.Size;

    /// <summary>A word was wider than the rectangle and goes on in the next line.</summary>
    public bool HasSplitWords => Laid.Lines.HasSplitWords;

    /// <summary>The room that the text takes, in the coordinates of the rectangle. It can reach beyond it.</summary>
    public Rect Written
    {
        get
        {
            var (area, lines) = (Rect.Rect, Laid.Lines);
            var size = new Vector2(lines.Width * Block.Size, Block.HeightOf(lines.Lines.Count, Block.Size));
            var corner = area.Position + (area.Size - size) * Side.Share();
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>The number of lines in the rectangle.</summary>
    public int LineCount => Laid.Lines.Lines.Count;

    /// <summary>The room that a text would take with this label's settings and width.</summary>
    public Vector2 Measure(string other) => Block.Measure(Settings(other), Rect.Width);

    /// <summary>The width of a text on one line, gaps at its end included.</summary>
    public float WidthOf(string other) => Block.Measure(Settings(other) with { Wraps = false }, 0).X;

    /// <summary>What is seen of one line, without tags.</summary>
    public string GetLine(int index)
    {
        var lines = Laid.Lines.Lines;
        var end = index + 1 < lines.Count ? lines[index + 1].FirstLetter : Block.Shown.Length;
        return Block.Shown[lines[index].FirstLetter..end].Trim().ToString();
    }

    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        if (text.Length == 0) return;
        var settings = Settings(text);
        Block.Fit(settings, Rect.Size);
        Block.Writer.Draw(
            batch,
            Block,
            settings,
            new(OutlineColor, OutlineWidth, ShadowColor, ShadowOffset),
            new(Rect.ToWorld, Rect.Rect, Side, tint, material, LettersShown));
    }

    /// <summary>The side on which it stands now.</summary>
    internal Alignment Side => FollowsReading && TextDirection.HasRightToLeft(text) ? Align.Mirrored() : Align;

    /// <summary>Made when the text is first measured or drawn: copies of templates stay light.</summary>
    private TextBlock Block => block ??= new();

    private TextBlock Laid
    {
        get
        {
            Block.Fit(Settings(text), Rect.Size);
            return Block;
        }
    }

    private TextSettings Settings(string shown) => new(shown, font ?? Fonts.Text, size)
    {
        Style = style,
        LineSpacing = lineSpacing,
        IsRich = isRich,
        Wraps = wraps,
        HasEvenLines = Align.Share().X == 0.5f,
        LeastSize = leastSize,
    };

    private static void Change<T>(ref T field, T value)
    {
        field = value;
        Layouts.MarkStale();
    }
}
