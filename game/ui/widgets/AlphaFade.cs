namespace Velvet.Ui;

/// <summary>Fades something on its object in and out. A new fade ends the one before, and who waits for that hears of it.</summary>
public abstract class AlphaFade : Component
{
    private Tween fade;
    private float target;
    private Action? actionCallBack;

    public float fadeInTime { get; set; } = 0.3f;
    public float fadeOutTime { get; set; } = 0.1f;

    /// <summary>What it fades in to.</summary>
    public float AlpValue { get; set; }

    protected abstract float Alpha { get; set; }

    protected bool IsFadingIn => !fade.IsDone && target > 0;

    /// <summary>False when it is fading out already.</summary>
    public bool FadeOutAnim(Action? callback = null)
    {
        if (!fade.IsDone && target == 0) return false;
        Fade(0, fadeOutTime, callback);
        return true;
    }

    /// <summary>Ends it where it is.</summary>
    public void StopActionAnim()
    {
        fade.Kill();
        Finish();
    }

    protected override void OnCreate() => AlpValue = Alpha;

    protected void FadeIn(Action? callback) => Fade(AlpValue, fadeInTime, callback);

    private void Fade(float to, float seconds, Action? callback)
    {
        StopActionAnim();
        (target, actionCallBack) = (to, callback);
        if (Alpha == to) Finish();
        else fade = Tween.To(() => Alpha, now => Alpha = now, to, seconds).Ease(Ease.Linear).On(this).Then(Finish);
    }

    private void Finish()
    {
        var waiting = actionCallBack;
        actionCallBack = null;
        waiting?.Invoke();
    }
}
