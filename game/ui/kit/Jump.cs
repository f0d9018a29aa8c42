namespace Velvet.Ui;

/// <summary>
/// Lets an object jump in with a small overshoot when it is switched on, and shrink away when it is asked to leave.
/// But for a blink at both ends it is solid, so that nothing shines through it. What keeps its size fades instead.
/// </summary>
public sealed class Jump : Component
{
    private const float BlinkTime = 0.05f;

    private Tween motion;
    private Vector3 full;

    /// <summary>The size that it begins with, as a share of the full one.</summary>
    public float From { get; set; } = 0.25f;

    /// <summary>The size that it shrinks to.</summary>
    public float To { get; set; } = 0.8f;

    /// <summary>Seconds until it begins to come.</summary>
    public float Delay { get; set; }

    public float InTime { get; set; } = 0.25f;
    public float OutTime { get; set; } = 0.1f;

    /// <summary>Seconds after which it leaves by itself; 0 waits until it is asked to.</summary>
    public float Stay { get; set; }

    [Names<SoundClip>] public string Sound { get; set; } = "";

    private FadeGroup Group => Owner.GetOrAdd<FadeGroup>();

    /// <summary>Jumps in, also out of the middle of leaving.</summary>
    public void Come(Action? arrived = null)
    {
        Transform.LocalScale = full * From;
        (Group.Alpha, Group.BlocksTouches) = (0, true);
        motion.Kill();
        motion = Tween.Sequence()
            .Pause(Delay)
            .Append(Tween.Scale(Transform, full, InTime).Ease(Ease.OutBack))
            .Join(Tween.Fade(Group, 1, From == 1 ? InTime : BlinkTime));
        if (arrived is not null) motion.Then(arrived);
    }

    /// <summary>Shrinks away; at the end the object is destroyed, unless the caller has other plans for it.</summary>
    public void Leave(Action? left = null)
    {
        Group.BlocksTouches = false;
        var fadeTime = To == 1 ? OutTime : BlinkTime;
        motion.Kill();
        motion = Tween.Sequence()
            .Append(Tween.Scale(Transform, full * To, OutTime).Ease(Ease.OutQuart))
            .Insert(MathF.Max(0, OutTime - fadeTime), Tween.Fade(Group, 0, fadeTime))
            .Then(left ?? (() => World.Destroy(Owner)));
    }

    protected override void OnCreate() => full = Transform.LocalScale;

    protected override void OnEnabled()
    {
        if (Sound.Length > 0) Sounds.Play(Sound);
        Come();
        if (Stay > 0) CallLater(() => Leave(), Stay);
    }

    protected override void OnDisabled()
    {
        motion.Kill();
        CancelCalls();
        Transform.LocalScale = full;
        Group.Alpha = 1;
    }
}
