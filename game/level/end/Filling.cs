using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>Lets the colour come back into a pale button from its left, for as long as nobody can press it.</summary>
public sealed class Filling : Part
{
    /// <summary>The lip reaches so far beyond the button.</summary>
    private const float Around = 16;

    private readonly float fullWidth;

    public Filling(ButtonLook look, float width, float height) : base("Filling", Pinned(Alignment.MiddleLeft, -Around, 0, 0, height + 2 * Around))
    {
        fullWidth = width + Around;
        Add(new ClipArea());
        Add(new Panel("Colour", look.Picture, Pinned(Alignment.MiddleLeft, Around, 0, width, height)));
    }

    /// <summary>The colour reaches the right edge when the time is over, not earlier: a full button can be pressed.</summary>
    public void Begin(float seconds)
    {
        Tween.KillOf(Rect);
        Rect.Width = Around;
        Tween.To(() => Rect.Width, width => Rect.Width = width, fullWidth, seconds).Ease(Ease.Linear).On(Rect);
    }
}
