/*
 * Lets AlphaFade work on the opacity of a FadeGroup, which is added to the object on first use.
 */
namespace Velvet.Ui;

/// <summary>Fades all that stands on its object.</summary>
public sealed class CanvasGroupFade : AlphaFade
{
    protected override float Alpha { get => Group.Alpha; set => Group.Alpha = value; }

    private FadeGroup Group => Owner.GetOrAdd<FadeGroup>();

    public void FadeInAnim(Action? callback = null)
    {
        // A running fade in goes on, and the new callback is dropped uncalled.
        if (IsFadingIn) return;
        Alpha = 0;
        FadeIn(callback);
    }

    public void ResetAlpha() => Alpha = AlpValue;
}
