namespace Velvet.Ui;

/// <summary>A speech bubble whose tip points at something: from above it, or from below.</summary>
public sealed class Tooltip : Part
{
    private const float TipOverlap = 6;

    /// <summary>The place is that of the bubble; the tip reaches beyond it.</summary>
    public Tooltip(string name, RectTransform place, string text = "", bool isBelow = false, float seconds = 0) : base(name, place)
    {
        Label = TextLook.Words.NewLabel(text);
        var edge = isBelow ? 1 : 0;
        var tip = new RectTransform
        {
            Anchor = new(0.5f, edge),
            Pivot = new(0.5f, 1 - edge),
            SizeDelta = new(76, 52),
            AnchoredPosition = new(0, isBelow ? -TipOverlap : TipOverlap),
        };
        Add(new Image { Sprite = Resources.Picture("kit/tooltip") });
        Add(new Jump { Stay = seconds });
        Add(new SceneObject("Tip", tip) { new Image { Sprite = Resources.Picture(isBelow ? "kit/tooltip-tip-up" : "kit/tooltip-tip"), TakesTouches = false } });
        Add(new SceneObject("Text", new RectTransform().Fill(34, 22, 34, 22)) { Label });
    }

    public Label Label { get; }
    public TextKey Key { set => Label.Show(value); }
}
