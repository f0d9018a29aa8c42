/*
 * Joins an input field to its parts: the field is given the label, hint, caret and mark, and the
 * same objects are then placed in the scene beneath it.
 */
namespace Velvet.Ui;

/// <summary>A line for the player to type.</summary>
public sealed class TextField : Part
{
    /// <summary>The hint is the key of what stands there as long as it is empty.</summary>
    public TextField(string name, RectTransform place, TextKey? hint = null, int maxLength = 0) : base(name, place)
    {
        // Made first because both are shared: the field holds the transform, and an object inside
        // "Text" is built on it. The mark has no width yet, so it covers nothing until it is
        // widened.
        var (caret, mark) = (new RectTransform { SizeDelta = new(5, 50) }, new RectTransform { SizeDelta = new(0, 60) });
        var label = (TextLook.Words with { Color = Palette.Plum }).NewLabel(align: Alignment.MiddleLeft);
        (label.Wraps, label.FollowsReading) = (false, true);
        var hintLabel = (TextLook.Words with { Color = Palette.Dusk }).NewLabel(align: Alignment.MiddleLeft);
        var hintItem = new SceneObject("Hint", new RectTransform().Fill(34, 0, 34, 0)) { hintLabel };
        if (hint is { } words) hintLabel.Show(words);
        Field = new() { Label = label, Hint = hintItem, Caret = caret, Mark = mark, MaxLength = maxLength };
        Add(new Image { Sprite = Resources.Picture("kit/input") });
        Add(Field);
        Add(new Arabic_Kanvui_InputField { Hint = hintLabel });
        Add(new TouchFeel());
        Add(hintItem);
        // The margins equal those of the hint, so typed words begin where the hint stood.
        Add(new SceneObject("Text", new RectTransform().Fill(34, 0, 34, 0))
        {
            label,
            new SceneObject("Mark", mark) { new Image { Color = Palette.Berry.WithA(0.22f), TakesTouches = false } },
            new SceneObject("Caret", caret) { new Image { Color = Palette.Berry, TakesTouches = false } },
        });
    }

    public InputField Field { get; }
}
