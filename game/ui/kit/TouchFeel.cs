using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Lets a control answer the finger: a sound when it is pressed, a small bounce when it is let go.</summary>
public sealed class TouchFeel : Component, IPressHandler, IReleaseHandler
{
    private const float Squeezed = 0.96f;
    private const float SqueezeTime = 0.06f;
    private const float BounceTime = 0.3f;

    private Tween motion;
    private Vector3 full;

    /// <summary>The name of the sound; empty when whoever handles the click plays one.</summary>
    [Names<SoundClip>] public string Sound { get; set; } = "button_press";

    public void OnPress(PointerEvent e)
    {
        if (Get<Control>() is not { IsUsable: true }) return;
        if (Sound.Length > 0) Sounds.PlayLimited(Sound);
        motion.Kill(toEnd: true);
        full = Transform.LocalScale;
        motion = Tween.Scale(Transform, full * Squeezed, SqueezeTime);
    }

    public void OnRelease(PointerEvent e)
    {
        if (full == Vector3.Zero) return;
        motion.Kill();
        motion = Tween.Scale(Transform, full, BounceTime).Ease(Ease.OutBack);
        full = Vector3.Zero;
    }

    protected override void OnDisabled()
    {
        motion.Kill(toEnd: true);
        if (full != Vector3.Zero) Transform.LocalScale = full;
        full = Vector3.Zero;
    }
}
