using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The title across the upper edge of a card.</summary>
public sealed class Ribbon : Part
{
    public const float Height = 160;

    public Ribbon(string name, RectTransform place, string text = "", Tint tint = Tint.Pink) : base(name, place)
    {
        Label = TextLook.Title.On(tint).NewLabel(text);
        Add(new Image { Sprite = Resources.Picture(tint is Tint.Purple ? "kit/ribbon-purple" : "kit/ribbon") });
        Add(new SceneObject("Text", new RectTransform().Fill(40, 10, 40, 10)) { Label });
    }

    public Label Label { get; }
    public TextKey Key { set => Label.Show(value); }
}
