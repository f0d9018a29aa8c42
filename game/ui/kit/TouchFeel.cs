namespace Velvet.Ui;

/// <summary>Lets whatever can be touched answer the finger: a sound and a squeeze when it is pressed, a small bounce when it is let go.</summary>
public sealed class TouchFeel : Component, IPressHandler, IReleaseHandler
{
    private const float Squeezed = 0.96f;
    private const float BounceTime = 0.3f;

    private Tween bounce;
    private bool isPressed;
    private Transform? squeezed;
    private Vector3 full, shown;

    /// <summary>The name of the sound; empty when whoever handles the click plays one.</summary>
    [Names<SoundClip>] public string Sound { get; set; } = "button_press";

    /// <summary>What is squeezed in place of the object itself.</summary>
    public Transform? Target { get; set; }

    public void OnPress(PointerEvent e)
    {
        if (Get<Control>() is { IsUsable: false }) return;
        if (Sound.Length > 0) Sounds.PlayLimited(Sound);
        bounce.Kill(toEnd: true);
        (isPressed, squeezed) = (true, Target ?? Transform);
        full = shown = squeezed.LocalScale;
        Squeeze(Squeezed);
    }

    public void OnRelease(PointerEvent e)
    {
        if (isPressed) bounce = Tween.Run(BounceTime, share => Squeeze(Numbers.LerpUnclamped(Squeezed, 1, share))).Ease(Ease.OutBack).On(this);
        isPressed = false;
    }

    protected override void OnDisabled()
    {
        bounce.Kill(toEnd: true);
        if (isPressed) Squeeze(1);
        isPressed = false;
    }

    /// <summary>Squeezes the target, or lets it go. What is still moved by something else has no full size yet, and is left alone.</summary>
    private void Squeeze(float share)
    {
        if (squeezed == null) return;
        var isFree = squeezed.LocalScale == shown;
        if (isFree) squeezed.LocalScale = shown = full * share;
        if (squeezed.Get<Graphic>() is { } face) face.Squeeze = isFree ? share : 1;
    }
}
