namespace Velvet.Ui;

/// <summary>A plum plate as wide as the name on it. A touch on it is one on the button to which it belongs.</summary>
public sealed class NamePlate : Part
{
    private readonly Caption caption;

    /// <param name="name">What it is called in the tree.</param>
    /// <param name="place">Its middle and height.</param>
    public NamePlate(string name, RectTransform place) : base(name, place)
    {
        var end = place.Height * 0.4f;
        caption = new("Name", TextLook.WhiteWords with { Size = place.Height * 0.66f }, new());
        Add(new Image { Sprite = Resources.Picture("kit/label") });
        Add(new FitContent { Height = false });
        Add(new Row { SizesCells = true, Stretches = true, Padding = new(end, 0, end, 4) });
        Add(caption);
    }

    public TextKey Key { set => caption.Key = value; }
}
