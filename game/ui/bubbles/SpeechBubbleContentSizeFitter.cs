namespace Velvet.Ui;

/// <summary>Makes the background of a bubble as large as what is said. A longer text is broken, so that it covers little of the map.</summary>
public sealed class SpeechBubbleContentSizeFitter : Component
{
    private const float LargestWidth = 440;

    /// <summary>What is left around the text, both sides together.</summary>
    private const float Room = 56;

    public enum FitMode
    {
        Unconstrained,
        MinSize,
        PreferredSize,
    }

    public required Label Text { get; init; }

    public FitMode horizontalFit { get; set; } = FitMode.PreferredSize;
    public FitMode verticalFit { get; set; } = FitMode.PreferredSize;
    public RectTransform rectTransform => (RectTransform)Transform;

    /// <summary>The text has changed.</summary>
    public void SetDirty()
    {
        SetLayoutHorizontal();
        SetLayoutVertical();
    }

    public void SetLayoutHorizontal()
    {
        if (horizontalFit == FitMode.Unconstrained) return;
        Text.Rect.SizeDelta = new(LargestWidth, 0);
        Text.Rect.SizeDelta = new(horizontalFit == FitMode.MinSize ? 0 : MathF.Min(LargestWidth, Text.PreferredWidth), 0);
        rectTransform.SizeDelta = rectTransform.SizeDelta.WithX(Text.Rect.SizeDelta.X + Room);
    }

    public void SetLayoutVertical()
    {
        if (verticalFit == FitMode.Unconstrained) return;
        Text.Rect.SizeDelta = Text.Rect.SizeDelta.WithY(verticalFit == FitMode.MinSize ? 0 : Text.PreferredHeight);
        rectTransform.SizeDelta = rectTransform.SizeDelta.WithY(Text.Rect.SizeDelta.Y + Room);
    }
}
