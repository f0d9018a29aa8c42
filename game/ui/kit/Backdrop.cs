namespace Velvet.Ui;

/// <summary>Blurs the screen behind all popups of a canvas while there are any.</summary>
public sealed class Backdrop : Part
{
    private const float FadeTime = 0.25f;

    private readonly BlurredView view = new() { Color = Color.White.WithA(0), TakesTouches = false };

    private Backdrop() : base("Backdrop", new RectTransform().Fill()) => Add(view);

    /// <summary>Lays one below everything that an object holds.</summary>
    public static Backdrop In(SceneObject popups)
    {
        var backdrop = new Backdrop();
        popups.Add(backdrop);
        backdrop.Rect.MoveFirst();
        Tween.Fade(backdrop.view, 1, FadeTime);
        return backdrop;
    }

    public void Leave() => Tween.Fade(view, 0, FadeTime).Then(() => World.Destroy(Item));
}
