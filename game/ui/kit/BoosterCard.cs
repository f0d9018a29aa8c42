using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A helper to play with: how many the player has, or a "+" when there are none. A chosen one glows.</summary>
public sealed class BoosterCard : Part
{
    private readonly PushButton button;
    private bool isChosen;

    public BoosterCard(string name, [Names<Sprite>] string picture, RectTransform place, int count = 0) : base(name, place)
    {
        button = new("Button", ButtonLook.Booster(isChosen), new RectTransform().Fill())
        {
            Sound = "select",
            Inside = { new Icon("Icon", picture, RectTransform.At(0, 2, 150, 150)) },
        };
        Add(button);
        Add(new Badge("Badge", count > 0 ? Tint.Green : Tint.Orange, RectTransform.Pinned(Alignment.UpperRight, 4, 8, 74, 74), count > 0 ? $"{count}" : "+"));
    }

    public Button Button => button.Button;
    public Handlers Clicked => button.Clicked;

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            isChosen = value;
            button.Look = ButtonLook.Booster(value);
        }
    }
}
