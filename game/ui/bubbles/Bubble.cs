namespace Velvet.Ui;

/// <summary>
/// A bubble over the screen that follows something in the world: <c>BubbleExtension.Bubble&lt;SpeechBubble&gt;(head)</c>.
/// It goes with what it belongs to.
/// </summary>
public abstract class Bubble<T> : Component, IBubble where T : Bubble<T>
{
    /// <summary>A time that does not count.</summary>
    protected const float Never = -1;

    /// <summary>How fast a bubble steps aside: the share of what is left of its way that it covers in a second.</summary>
    private const float StepSpeed = 10;

    private RectTransform background = null!;

    /// <summary>Where the background stands beside the target, unless that is too near to the edge of the screen.</summary>
    private Vector2 usualPlace;
    private bool isActive;
    private bool isPaused;

    /// <summary>How far it has gone out of the way; none before it is seen.</summary>
    private Vector2? step;

    /// <summary>What is seen; its background is the child "BackgroundImage".</summary>
    public required SceneObject content { get; init; }

    /// <summary>A hidden bubble stays for the next time.</summary>
    public bool isCache { get; set; } = true;
    public SceneObject? target { get; set; }
    public Vector2 offset { get; set; }

    /// <summary>Shown, or about to be. Each change forgets all times.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (value == isActive) return;
            (isActive, isPaused, _delayTime, _showTime, step) = (value, false, Never, Never, null);
            Owner.Active = value;
            if (!value && !isCache) World.Destroy(Owner);
        }
    }

    /// <summary>Seconds until it comes.</summary>
    protected float _delayTime { get; set; } = Never;

    /// <summary>Seconds until it goes by itself.</summary>
    protected float _showTime { get; set; } = Never;

    /// <summary>Keeps it away from the edges of the screen.</summary>
    protected bool _usePadding { get; set; }

    /// <summary>A paused bubble is not seen, and its times stand still.</summary>
    public virtual void PauseOrResume(bool pause)
    {
        if (!isActive || pause == isPaused) return;
        isPaused = pause;
        if (_delayTime > 0) content.Active = false;
        else if (pause) content.FadeOut();
        else content.FadeIn();
    }

    public virtual void Stop() => HideAnim();

    protected virtual void ShowAnim() { }
    protected virtual void HideAnim() => IsActive = false;

    /// <summary>Where the target is seen on the screen.</summary>
    public Vector2 TargetScreenPosition => Camera.Main is { } view ? view.WorldToScreen(target!.Transform.Position).XY : Vector2.Zero;

    /// <summary>The way from the middle of the background to the target.</summary>
    public Vector2 DirectionToTarget => TargetScreenPosition - Rect.AnchoredPosition - background.AnchoredPosition - background.Size / 2;

    public bool IsBackgroundImageOnLeftOfTarget => DirectionToTarget.X > 0;

    private RectTransform Rect => (RectTransform)Transform;

    /// <summary>Follows the target.</summary>
    protected virtual void UpdateViews()
    {
        UpdatePosition();
        UpdateBackgroundImagePosition();
    }

    private void UpdatePosition() => Rect.AnchoredPosition = TargetScreenPosition + offset;

    private void UpdateBackgroundImagePosition()
    {
        var (place, padding, screen) = (Rect.AnchoredPosition + usualPlace, BubbleExtension.padding, BubbleExtension.ScreenSize);
        if (_usePadding)
        {
            place = new(
                MathF.Max(padding.Left, MathF.Min(place.X, screen.X - padding.Right - background.Width)),
                MathF.Max(padding.Bottom, MathF.Min(place.Y, screen.Y - padding.Top - background.Height)));
            var whole = (BubbleExtension.KeptClear?.PlaceFor(place, background.Size, TargetScreenPosition) ?? place) - place;
            step = step is { } now ? now + (whole - now) * MathF.Min(StepSpeed * Clock.Delta, 1) : whole;
            place += step.Value;
        }
        background.AnchoredPosition = place - Rect.AnchoredPosition;
    }

    protected override void OnCreate()
    {
        background = (RectTransform)content.Find("BackgroundImage")!.Transform;
        usualPlace = background.AnchoredPosition;
    }

    protected override void OnFrame() => Step(Clock.Delta);

    /// <summary>Lets its times run and shows what is to be seen now.</summary>
    protected void Step(float seconds)
    {
        if (target == null) IsActive = false;
        if (!isActive) return;
        if (!isPaused) content.Active = !IsWaiting(seconds);
        if (!content.Active) return;
        UpdateViews();
        if (isPaused || _showTime <= 0) return;
        _showTime -= seconds;
        if (_showTime > 0) return;
        _showTime = Never;
        HideAnim();
    }

    private bool IsWaiting(float seconds)
    {
        if (_delayTime <= 0) return false;
        _delayTime -= seconds;
        if (_delayTime > 0) return true;
        ShowAnim();
        return false;
    }
}
