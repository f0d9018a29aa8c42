using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A helper to play with: how many the player has, or a "+" when there are none. A chosen one glows.</summary>
public sealed class BoosterCard : Part
{
    private readonly Badge badge;
    private readonly PictureLook face;
    private bool isChosen;

    public BoosterCard(string name, string picture, RectTransform place, int count = 0) : base(name, place)
    {
        var image = new Image { Sprite = Resources.Picture("kit/booster") };
        var icon = new Icon("Icon", picture, RectTransform.At(0, 2, 150, 150));
        face = new() { Target = image };
        Button = new() { Looks = { face, new SinkLook { Target = icon.Rect, Depth = 7, FadeTime = 0 } } };
        Add(image);
        Add(Button);
        Add(new TouchFeel { Sound = "select" });
        Add(icon);
        Add(badge = new("Badge", count > 0 ? Tint.Green : Tint.Orange, RectTransform.Pinned(Alignment.UpperRight, 4, 8, 74, 74)));
        badge.Label.Text = count > 0 ? $"{count}" : "+";
        IsChosen = false;
    }

    public Button Button { get; }
    public Handlers Clicked => Button.Clicked;

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            isChosen = value;
            var picture = value ? "kit/booster-on" : "kit/booster";
            (face.Normal, face.Pressed) = (Resources.Picture(picture), Resources.Picture(picture + "-pressed"));
            face.Target!.Sprite = face.Normal;
        }
    }
}
