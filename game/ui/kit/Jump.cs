using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Lets an object jump in with a small overshoot when it is switched on, and out again when it is asked to leave.</summary>
public sealed class Jump : Component
{
    private const float InTime = 0.34f;
    private const float OutTime = 0.2f;

    private Tween motion;
    private Vector3 full;

    /// <summary>The size that it begins with and shrinks to, as a share of the full one; 1 only fades.</summary>
    public float From { get; set; } = 0.6f;

    /// <summary>Seconds after which it leaves by itself; 0 waits until it is asked to.</summary>
    public float Stay { get; set; }

    [Names<SoundClip>] public string Sound { get; set; } = "";
    [Names<SoundClip>] public string LeaveSound { get; set; } = "";

    /// <summary>Called when it has left, before its object is destroyed.</summary>
    public Handlers Left { get; } = [];

    private FadeGroup Group => Owner.GetOrAdd<FadeGroup>();

    /// <summary>Jumps out; at the end the object is destroyed.</summary>
    public void Leave()
    {
        if (!IsOn || !Group.BlocksTouches) return;
        Group.BlocksTouches = false;
        if (LeaveSound.Length > 0) Sounds.Play(LeaveSound);
        motion.Kill();
        motion = Tween.Sequence()
            .Append(Tween.Scale(Transform, full * From, OutTime).Ease(Ease.InBack))
            .Join(Tween.Fade(Group, 0, OutTime).Ease(Ease.InQuad))
            .Call(Finish);
    }

    protected override void OnEnabled()
    {
        full = Transform.LocalScale;
        Transform.LocalScale = full * From;
        (Group.Alpha, Group.BlocksTouches) = (0, true);
        if (Sound.Length > 0) Sounds.Play(Sound);
        motion = Tween.Sequence()
            .Append(Tween.Scale(Transform, full, InTime).Ease(Ease.OutBack))
            .Join(Tween.Fade(Group, 1, InTime / 2));
        if (Stay > 0) CallLater(Leave, Stay);
    }

    protected override void OnDisabled()
    {
        motion.Kill();
        CancelCalls();
        Transform.LocalScale = full;
        Group.Alpha = 1;
    }

    private void Finish()
    {
        Left.Call();
        World.Destroy(Owner);
    }
}
