namespace Velvet.Ui;

/// <summary>A green check mark on a white disc: done, or chosen.</summary>
public sealed class CheckMark : Part
{
    private const float Margin = 0.19f;

    public CheckMark(string name, RectTransform place) : base(name, place.ByMiddle())
    {
        var margin = place.Size.Y * Margin;
        Add(new Image { Sprite = Resources.Picture("kit/mark-on"), TakesTouches = false });
        Add(new Icon("Sign", "kit/glyph-check", new RectTransform().Fill(margin, margin, margin, margin)) { Image = { Color = Color.Hex("35B34A") } });
    }
}
