using System.Globalization;

namespace Velvet.Ui;

/// <summary>A small disc at the corner of something: a count, or a sign such as "+".</summary>
public sealed class Badge : Part
{
    /// <summary>The height of its picture: a larger badge is as round.</summary>
    private const float PictureHeight = 74;
    private const float Margin = 0.1f;

    public Badge(string name, Tint tint, RectTransform place, string text = "") : base(name, place.ByMiddle())
    {
        Label = (TextLook.WhiteNumber with { Size = place.Size.Y * 0.58f }).NewLabel(text);
        Add(new Image { Sprite = Resources.Picture(tint.Of("kit/badge")), PixelsPerUnit = MathF.Min(1, PictureHeight / place.Size.Y), TakesTouches = false });
        var margin = place.Size.Y * Margin;
        Add(new SceneObject("Text", new RectTransform().Fill(left: margin, right: margin)) { Label });
    }

    public Label Label { get; }

    /// <summary>A count; 0 hides the badge.</summary>
    public int Count
    {
        set
        {
            Label.Text = value.ToString(CultureInfo.InvariantCulture);
            Item.Active = value > 0;
        }
    }
}
