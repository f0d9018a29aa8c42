/*
 * Rolls from one digit to the next with two captions on a clipped strip: the new digit waits one
 * height below, the strip slides up, then Rest copies it into the upper caption and puts the strip
 * back.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>One digit of a counter. It rolls up to the next.</summary>
public sealed class RollingDigit : Part
{
    private static readonly TextLook Look = TextLook.Number with { Size = 112, Color = Palette.Berry };

    private readonly RectTransform strip = new RectTransform().Fill();
    private readonly Caption above, below;

    public RollingDigit(string name, RectTransform place) : base(name, place)
    {
        var size = place.Size;
        (above, below) = (new("Digit", Look, At(0, 0, size.X, size.Y)), new("Next", Look, At(0, -size.Y, size.X, size.Y)));
        Add(new ClipArea());
        Add(new SceneObject("Strip", strip) { above, below });
        below.Item.Active = false;
    }

    public void Show(int digit) => Show(digit, seconds: 0);

    /// <summary>Brings a digit in from below; the same one stays.</summary>
    public void Show(int digit, float seconds)
    {
        // Ends a running roll first: if 3 is rolling to 4 and 5 comes, the upper caption becomes 4
        // and 5 rolls in from there.
        Rest();
        if (above.Label.Text == $"{digit}") return;
        below.Label.Text = $"{digit}";
        if (seconds <= 0)
        {
            Rest();
            return;
        }
        below.Item.Active = true;
        Tween.MoveAnchoredY(strip, Rect.Height, seconds).Ease(Ease.OutQuad).On(this.Item).Then(Rest);
    }

    private void Rest()
    {
        Tween.KillOf(strip);
        // While the lower caption is still empty, the upper one keeps its text.
        if (below.Label.Text.Length > 0) above.Label.Text = below.Label.Text;
        strip.AnchoredPosition = Vector2.Zero;
        below.Item.Active = false;
    }
}
