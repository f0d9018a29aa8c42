/*
 * Drives the alpha of its object's Image through AlphaFade, from zero unless told otherwise.
 */
namespace Velvet.Extras;

/// <summary>Fades a picture, in whenever it is switched on.</summary>
public sealed class ImageFade : AlphaFade
{
    private Image Image => Get<Image>()!;

    protected override float Alpha { get => Image.Color.A; set => Image.Color = Image.Color.WithA(value); }

    public void FadeInAnim(Action? callback = null, bool reset = true)
    {
        // A call during a running fade is dropped, along with its callback.
        if (IsFadingIn) return;
        if (reset) Alpha = 0;
        FadeIn(callback);
    }

    protected override void OnEnabled() => FadeInAnim();
}
