namespace Velvet.Extras;

/// <summary>A button that lights all its pictures while it is pressed, and turns grey, words included, while it cannot be used.</summary>
public sealed class HighLightButtonBak : Button
{
    /// <summary>Seconds to turn grey, or back.</summary>
    private const float TransitionTimeGrayScale = 0.1f;

    private readonly Material light = new("highlight", "highlight");
    private readonly Material grey = new("grey", "grey");
    private Image[] targetImgs = [];
    private Label? text;
    private (Color Text, Color Outline, Color Shadow) initColors;

    /// <summary>From 0 to 1, how lit and how grey it is.</summary>
    public float Highlight { get; private set; }
    public float GrayScale { get; private set; }

    /// <summary>The same brightness without the colour, by a share.</summary>
    public static Color GrayScaleColor(Color color, float percentage)
    {
        var luminance = 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
        return Color.Lerp(color, new(luminance, luminance, luminance, color.A), Numbers.Clamp01(percentage));
    }

    protected override void OnCreate()
    {
        targetImgs = [.. Owner.GetAllBelow<Image>()];
        text = Owner.GetBelow<Label>();
        if (text is { } label) initColors = (label.Color, label.OutlineColor, label.ShadowColor);
        // A button that cannot be used is grey from the beginning.
        if (!CanBeUsed) Show(0, 1);
    }

    protected override void OnFrame()
    {
        var highlight = HighLightButton.Approach(Highlight, State == ControlState.Pressed, HighLightButton.TransitionTime);
        var grayScale = HighLightButton.Approach(GrayScale, State == ControlState.Disabled, TransitionTimeGrayScale);
        if (highlight != Highlight || grayScale != GrayScale) Show(highlight, grayScale);
    }

    private void Show(float highlight, float grayScale)
    {
        (Highlight, GrayScale) = (highlight, grayScale);
        light.Set(HighLightButton.AdjustPercentage, highlight);
        grey.Set(HighLightButton.AdjustPercentage, grayScale);
        SetMat(grayScale > 0 ? grey : highlight > 0 ? light : null);
        if (text is not { } label) return;
        label.Color = GrayScaleColor(initColors.Text, grayScale);
        label.OutlineColor = GrayScaleColor(initColors.Outline, grayScale);
        label.ShadowColor = GrayScaleColor(initColors.Shadow, grayScale);
    }

    private void SetMat(Material? material)
    {
        foreach (var image in targetImgs) image.Material = material;
    }
}
