namespace Velvet.Ui;

/// <summary>Lets whatever can be touched answer the finger: a sound and a squeeze when it is pressed, a small bounce when it is let go.</summary>
public sealed class TouchFeel : Component, IPressHandler, IReleaseHandler
{
    private const float Squeezed = 0.96f;
    private const float BounceTime = 0.3f;

    private Tween bounce;
    private Transform? pressed;
    private Vector3 full;

    /// <summary>The name of the sound; empty when whoever handles the click plays one.</summary>
    [Names<SoundClip>] public string Sound { get; set; } = "button_press";

    /// <summary>What gives way in place of the object itself.</summary>
    public Transform? Target { get; set; }

    public void OnPress(PointerEvent e)
    {
        if (Get<Control>() is { IsUsable: false }) return;
        if (Sound.Length > 0) Sounds.PlayLimited(Sound);
        bounce.Kill(toEnd: true);
        pressed = Target ?? Transform;
        full = pressed.LocalScale;
        pressed.LocalScale = full * Squeezed;
    }

    public void OnRelease(PointerEvent e)
    {
        if (pressed == null) return;
        bounce = Tween.Scale(pressed, full, BounceTime).Ease(Ease.OutBack);
        pressed = null;
    }

    protected override void OnDisabled()
    {
        bounce.Kill(toEnd: true);
        if (pressed != null) pressed.LocalScale = full;
        pressed = null;
    }
}
