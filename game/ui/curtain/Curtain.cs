using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>The curtain of a theatre before the whole screen: two halves that are drawn from the sides, and a valance that comes down over them.</summary>
public sealed class Curtain : Part
{
    /// <summary>Its halves lie over each other a little in the middle.</summary>
    private const float HalfWidth = 640;
    private const float HalfReach = 584;
    private const float ValanceHeight = 500;

    /// <summary>Their fringes lie below the screen, so that nothing is seen under them.</summary>
    private const float Lowered = 60;

    /// <summary>The width of a half that is gathered at its side, as a share of the full one.</summary>
    private const float Gathered = 0.2f;

    private readonly RectTransform left = NewHalf(0);
    private readonly RectTransform right = NewHalf(1);
    private readonly RectTransform valance = Pinned(Alignment.UpperCenter, 0, 0, Screen.Width, ValanceHeight);
    private float closed;

    public Curtain(string name) : base(name, new RectTransform().Fill())
    {
        Add(new SceneObject("Right", right) { new Image { Sprite = Resources.Picture("stage/curtain") } });
        Add(new SceneObject("Left", left) { new Image { Sprite = Resources.Picture("stage/curtain") } });
        Add(new SceneObject("Valance", valance) { new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false } });
        Closed = 1;
    }

    /// <summary>From 0, out of sight, to 1.</summary>
    public float Closed
    {
        get => closed;
        set
        {
            closed = Numbers.Clamp01(value);
            var drawn = Ease.InOutSine.At(closed);
            var width = Numbers.Lerp(Gathered, 1, drawn);
            var hidden = Numbers.Lerp(HalfWidth * Gathered, HalfWidth - HalfReach, drawn);
            left.LocalScale = new(width, 1, 1);
            right.LocalScale = new(-width, 1, 1);
            (left.AnchoredPosition, right.AnchoredPosition) = (new(-hidden, -Lowered), new(hidden, -Lowered));
            valance.AnchoredPosition = new(0, Numbers.Lerp(ValanceHeight, 0, Ease.OutCubic.At(closed)));
        }
    }

    /// <summary>The right half is the left one in a mirror, so both hang from the left edge of their picture.</summary>
    private static RectTransform NewHalf(float side) => new() { Anchor = new(side, 0.5f), Pivot = new(0, 0.5f), SizeDelta = new(HalfWidth, Screen.Height) };
}
