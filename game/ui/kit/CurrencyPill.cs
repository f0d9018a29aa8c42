using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A currency in the bar at the top: its picture, a number that counts to its value, and a button to get more.</summary>
public sealed class CurrencyPill : Part
{
    private readonly CountingNumber number = new();
    private readonly PushButton more = new("More", ButtonLook.Round(Tint.Green), RectTransform.Pinned(Alignment.MiddleRight, -13, 0, 70, 70)) { Icon = "kit/glyph-plus" };

    public CurrencyPill(string name, [Names<Sprite>] string icon, RectTransform place, int value = 0) : base(name, place)
    {
        Add(new Image { Sprite = Resources.Picture("kit/pill") });
        Add(new SceneObject("Number", new RectTransform().Fill(109, 0, 88, 0)) { TextLook.WhiteNumber.NewLabel(align: Alignment.MiddleLeft), number });
        Add(new Icon("Icon", icon, RectTransform.Pinned(Alignment.MiddleLeft, -7, 1, 112, 112)));
        Add(more);
        number.Value = value;
    }

    public int Value
    {
        get => number.Value;
        set
        {
            if (value != number.Value) number.Value = value;
        }
    }

    /// <summary>Called by the button at its end.</summary>
    public Handlers MoreClicked => more.Clicked;
}
