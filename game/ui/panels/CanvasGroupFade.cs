using System;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Fades what stands on its object in and out.</summary>
public sealed class CanvasGroupFade : Component
{
    private Tween fade;
    private float target;
    private Action? _actionCallBack;

    public float fadeInTime { get; set; } = 0.3f;
    public float fadeOutTime { get; set; } = 0.1f;

    /// <summary>What it fades in to.</summary>
    public float AlpValue { get; private set; }

    private FadeGroup Group => Owner.GetOrAdd<FadeGroup>();

    public void FadeInAnim(Action? callback)
    {
        if (!fade.IsDone && target > 0) return;
        Group.Alpha = 0;
        Fade(AlpValue, fadeInTime, callback);
    }

    public void FadeOutAnim(Action? callback)
    {
        if (fade.IsDone || target > 0) Fade(0, fadeOutTime, callback);
    }

    /// <summary>Ends it where it is; who waits for its end hears of it now.</summary>
    public void StopActionAnim()
    {
        fade.Kill();
        Finish();
    }

    public void ResetAlpha() => Group.Alpha = AlpValue;

    protected override void OnCreate() => AlpValue = Group.Alpha;

    private void Fade(float to, float seconds, Action? callback)
    {
        StopActionAnim();
        (target, _actionCallBack) = (to, callback);
        if (Group.Alpha == to) Finish();
        else fade = Tween.Fade(Group, to, seconds).Ease(Ease.Linear).Then(Finish);
    }

    private void Finish()
    {
        var waiting = _actionCallBack;
        _actionCallBack = null;
        waiting?.Invoke();
    }
}
