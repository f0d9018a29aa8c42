/*
 * Stacks a title from back to front: tails if asked for, then the plate, then the letters, so the
 * order of the Add calls decides what covers what.
 */
namespace Velvet.Ui;

/// <summary>The title across the upper edge of a card.</summary>
public sealed class Ribbon : Part
{
    public const float Height = 160;

    /// <param name="hasTails">Its folded ends look out behind it.</param>
    public Ribbon(string name, RectTransform place, string text = "", Tint tint = Tint.Pink, bool hasTails = false) : base(name, place)
    {
        if (hasTails)
        {
            Add(new Icon("Left tail", "kit/ribbon-tail", new() { Anchor = new(0, 0.5f), AnchoredPosition = new(-16, -12), Size = new(84, 124) }));
            // The left tail's picture again, mirrored by the scale of -1 across.
            Add(new Icon(
                "Right tail",
                "kit/ribbon-tail",
                new() { Anchor = new(1, 0.5f), AnchoredPosition = new(16, -12), Size = new(84, 124), LocalScale = new(-1, 1, 1) }));
        }
        // The letters take whatever tint is given, but the plate has two pictures: Purple gets its
        // own, and other tints share kit/ribbon.
        Label = TextLook.Title.On(tint).NewLabel(text);
        Add(new SceneObject("Plate", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture(tint is Tint.Purple ? "kit/ribbon-purple" : "kit/ribbon") },
        });
        Add(new SceneObject("Text", new RectTransform().Fill(40, 10, 40, 10)) { Label });
    }

    public Label Label { get; }
    public TextKey Key { set => Label.Show(value); }
}
