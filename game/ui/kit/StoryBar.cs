using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>Lies along the upper or the lower edge of the screen while something is told, with a golden trim towards the middle.</summary>
public sealed class StoryBar : Part
{
    private static readonly Color Dark = Color.Hex("1A0626"), Light = Color.Hex("32114A");

    public StoryBar(string name, bool isUpper, float height) : base(name, PlaceAt(isUpper ? 1 : 0, height))
    {
        Add(new Image { Sprite = Resources.Picture("kit/pixel"), TakesTouches = false });
        Add(new Gradient { StartColor = isUpper ? Light : Dark, EndColor = isUpper ? Dark : Light });
        Add(new Panel("Trim", "kit/pixel", Pinned(isUpper ? Alignment.LowerCenter : Alignment.UpperCenter, 0, 0, Screen.Width, 12))
        {
            new Gradient { StartColor = Color.Hex("B9661C"), EndColor = Color.Hex("FFE9A0") },
        });
    }

    /// <summary>The button in the upper right corner that leaves what is told.</summary>
    public static PushButton NewSkip() => new("Skip", ButtonLook.Quiet, Pinned(Alignment.UpperRight, -40, -44, 270, 86)) { Icon = "kit/glyph-skip", Key = "home.skip" };

    private static RectTransform PlaceAt(float edge, float height) =>
        new() { AnchorMin = new(0, edge), AnchorMax = new(1, edge), Pivot = new(0.5f, edge), SizeDelta = new(0, height) };
}
