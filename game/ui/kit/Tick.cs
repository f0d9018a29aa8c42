namespace Velvet.Ui;

/// <summary>A green disc with a check mark: done, or chosen.</summary>
public sealed class Tick : Part
{
    private const float Margin = 0.22f;

    public Tick(string name, RectTransform place) : base(name, place.ByMiddle())
    {
        var margin = place.Size.Y * Margin;
        Add(new Image { Sprite = Resources.Picture("kit/round-green"), TakesTouches = false });
        Add(new Icon("Sign", "kit/glyph-check", new RectTransform().Fill(margin, margin, margin, margin)));
    }
}
