namespace Velvet.Extras;

/// <summary>Makes texts fit.</summary>
public static class TextUtil
{
    /// <summary>
    /// Sets a text and shrinks it when it needs more height, width or, with both, area than the label has.
    /// It starts from the default size when that is above 0.
    /// </summary>
    public static void SetContentWithAdjustFont(Label? text, string content, bool checkH, bool checkW, int defaultFontSize)
    {
        if (text == null) return;
        if (defaultFontSize > 0) text.Size = defaultFontSize;
        text.Text = content;
        var (room, need) = (text.Rect.Size, text.PreferredSize);
        var share = (checkH ? room.Y / need.Y : 1) * (checkW ? room.X / need.X : 1);
        if (share < 1) text.Size = Math.Max(1, MathF.Floor(text.Size * share));
    }
}
