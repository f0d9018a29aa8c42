namespace VelvetEngine;

/// <summary>A text laid out in a room. It is laid out anew only when its settings or the room have changed.</summary>
internal sealed class TextBlock
{
    /// <summary>Halvings after which lines are as even as anybody sees.</summary>
    private const int EvenSteps = 6;

    private static readonly TextLines Trial = new();

    private readonly ShapedText shaped = new();
    private readonly TextLines lines = new();
    private TextSettings settings;
    private Vector2 room;
    private int fontsVersion = -1;
    private bool isBroken;

    /// <summary>The size at which the text is shown: smaller than asked for when it had to fit.</summary>
    public float Size { get; private set; }

    public TextLines Lines => lines;
    public TextWriter Writer { get; } = new();
    public ReadOnlySpan<char> Shown => shaped.Text;

    /// <summary>The room that the text takes when lines may be as wide as told.</summary>
    public Vector2 Measure(in TextSettings with, float width)
    {
        Shape(with);
        if (with.Drawer is null) return Vector2.Zero;
        Trial.Break(shaped, with.Wraps ? width / with.Size : float.PositiveInfinity);
        return new(Trial.Width * with.Size, HeightOf(Trial.Lines.Count, with.Size));
    }

    public void Fit(in TextSettings with, Vector2 room)
    {
        Shape(with);
        if (with.Drawer is null || isBroken && this.room.Equals(room)) return;
        this.room = room;
        isBroken = true;
        Size = with.LeastSize > 0 ? LargestFitting() : with.Size;
        lines.Break(shaped, with.Wraps ? room.X / Size : float.PositiveInfinity);
        if (with is { Wraps: true, HasEvenLines: true } && lines.Lines.Count > 1 && !lines.HasSplitWords)
            lines.Break(shaped, NarrowestFor(lines.Lines.Count, room.X / Size));
    }

    /// <summary>The least width in which the text takes no more lines than in a larger one.</summary>
    private float NarrowestFor(int count, float width)
    {
        var (low, high) = (width / count, width);
        for (var i = 0; i < EvenSteps; i++)
        {
            var middle = (low + high) / 2;
            Trial.Break(shaped, middle);
            if (Trial.Lines.Count > count || Trial.HasSplitWords) low = middle;
            else high = middle;
        }
        return high;
    }

    /// <summary>Height of a number of lines at a size.</summary>
    public float HeightOf(int count, float size) => size * (settings.Drawer!.Ascent + settings.Drawer.Descent) + LineStep(size) * (count - 1);

    public float LineStep(float size) => size * settings.LineSpacing * (settings.Drawer!.Ascent + settings.Drawer.Descent + settings.Drawer.Gap);

    private void Shape(in TextSettings with)
    {
        if (with == settings && fontsVersion == Fonts.Version) return;
        var isSameText = with.Text == settings.Text && with.IsRich == settings.IsRich && with.Drawer == settings.Drawer && fontsVersion == Fonts.Version;
        settings = with;
        fontsVersion = Fonts.Version;
        isBroken = false;
        if (!isSameText && with.Drawer is { } font) shaped.Shape(with.Text, with.IsRich, font);
    }

    private float LargestFitting()
    {
        var (low, high) = ((int)MathF.Ceiling(settings.LeastSize), (int)settings.Size);
        while (low < high)
        {
            var size = (low + high + 1) / 2;
            Trial.Break(shaped, settings.Wraps ? room.X / size : float.PositiveInfinity);
            var fits = !Trial.HasSplitWords && Trial.Width * size <= room.X + 0.01f && HeightOf(Trial.Lines.Count, size) <= room.Y + 0.01f;
            if (fits) low = size;
            else high = size - 1;
        }
        return low;
    }
}
