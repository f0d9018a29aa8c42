/*
 * Shows a message on a plate whose width is measured again whenever Text or Key is set.
 */
namespace Velvet.Ui;

/// <summary>The plate of a short message, as wide as its text.</summary>
public sealed class Toast : Part
{
    private const float LeastWidth = 380;
    private const float MostWidth = 960;
    private const float Margin = 56;

    private readonly Label label = TextLook.WhiteWords.NewLabel();

    public Toast(string name, float y) : base(name, RectTransform.At(0, y, LeastWidth, 104))
    {
        Add(new Image { Sprite = Resources.Picture("kit/toast"), TakesTouches = false });
        Add(new SceneObject("Text", new RectTransform().Fill(Margin, 8, Margin, 8)) { label });
    }

    public string Text
    {
        get => label.Text;
        set
        {
            // The label needs the new text first, since FitWidth measures what it holds.
            label.Text = value;
            FitWidth();
        }
    }

    public TextKey Key
    {
        set
        {
            label.Show(value);
            FitWidth();
        }
    }

    /// <summary>
    /// A text 500 wide makes the plate 612, one of 200 leaves it at 380, and beyond 848 it stays at
    /// 960.
    /// </summary>
    private void FitWidth() => Rect.Width = Math.Clamp(label.PreferredWidth + 2 * Margin, LeastWidth, MostWidth);
}
