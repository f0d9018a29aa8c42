using System.Globalization;

namespace Velvet.Ui;

/// <summary>A small disc at the corner of something: a count, or a sign such as "+".</summary>
public sealed class Badge : Part
{
    public Badge(string name, Tint tint, RectTransform place, string text = "") : base(name, place)
    {
        Label = (TextLook.WhiteNumber with { Size = place.Size.Y * 0.58f }).NewLabel(text);
        Add(new Image { Sprite = Resources.Picture(tint.Of("kit/badge")), TakesTouches = false });
        Add(new SceneObject("Text", new RectTransform().Fill()) { Label });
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
