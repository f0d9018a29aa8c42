using MySkel;
using static VelvetEngine.RectTransform;

namespace Velvet.People;

/// <summary>
/// The heroine looks over the upper edge of a card, with light turning behind her: <c>window.Above.Add(new Hostess("wave", rest: "think"))</c>.
/// </summary>
public sealed class Hostess : Part
{
    private const float Rise = 0.1f, RiseTime = 0.45f;

    private readonly Heroine heroine;
    [Names<Animation>] private readonly string gesture;

    private const float Standing = -790;

    /// <param name="gesture">What she does as she comes.</param>
    /// <param name="rest">What she does from then on.</param>
    /// <param name="x">From the middle of the card.</param>
    public Hostess([Names<Animation>] string gesture, [Names<Animation>] string rest = "idle", float x = 0)
        : base("Hostess", new() { Pivot = new(0.5f, 0), SizeDelta = new(1080, 620) })
    {
        this.gesture = gesture;
        heroine = new("Nerys", Pinned(Alignment.LowerCenter, x, Standing, 880, 1320)) { Figure = { IsFromHome = true }, Rests = rest };
        Add(new Aura("Light", x, -60));
        Add(new SceneObject("Window", new RectTransform().Fill()) { new ClipArea(), heroine });
    }

    /// <summary>She comes up a moment after the card.</summary>
    public void Greet()
    {
        heroine.Rect.AnchoredPosition = new(heroine.Rect.AnchoredPosition.X, Standing - 500);
        Tween.MoveAnchoredY(heroine.Rect, Standing, RiseTime).Ease(Ease.OutBack).Delay(Rise);
        heroine.Play(gesture);
    }
}
