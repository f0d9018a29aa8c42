namespace VelvetEngine;

/// <summary>
/// Moves its content below the pointer, goes on with the speed of the hand and springs back from the ends.
/// With a <see cref="ClipArea"/> on the same object the content is cut off at its edges.
/// </summary>
public sealed class ScrollView : Component, IDragBeginHandler, IDragHandler, IDragEndHandler, IPressHandler
{
    /// <summary>The share of the speed that is left after a second.</summary>
    private const float Slowing = 0.135f;

    /// <summary>Speed below which the content rests, in units a second.</summary>
    private const float Rest = 4;

    private const float SpringTime = 0.1f;
    private const float WheelStep = 120;

    private Vector2 velocity;
    private Vector2 lastPlace;
    private Vector2 grabbed;
    private Vector2 contentAtGrab;

    public RectTransform? Content { get; set; }
    public bool Across { get; set; }
    public bool Down { get; set; } = true;

    /// <summary>Goes on after the pointer has let go.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>Can be pulled beyond its ends and springs back.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Stops at the ends of its content. Without them it goes on for ever, unless whoever hears of its moves holds it.</summary>
    public bool HasEnds { get; set; } = true;

    /// <summary>Shows place and share of what is seen; it lies in the track of the scroll bar, which is hidden while everything is seen.</summary>
    public RectTransform? Bar { get; set; }

    /// <summary>Told in the after-frame phase when the content has moved, by the pointer, by itself or by code.</summary>
    public Handlers<Vector2> Moved { get; } = [];

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The pointer holds the content.</summary>
    public bool IsDragged { get; private set; }

    /// <summary>Units a second.</summary>
    [Fresh] public Vector2 Velocity { get => velocity; set => velocity = value; }

    /// <summary>What is seen of the content: 0 to 1 from the left and from below, so 1 is the top. Values beyond are taken as they are.</summary>
    [Fresh]
    public Vector2 Position
    {
        get
        {
            if (Content == null) return Vector2.Zero;
            var (view, content) = (Rect.Rect, ContentArea);
            return new(Share(view.X, view.Width, content.X, content.Width), Share(view.Y, view.Height, content.Y, content.Height));
        }
        set
        {
            if (Content == null) return;
            var (view, content) = (Rect.Rect, ContentArea);
            velocity = Vector2.Zero;
            Content.AnchoredPosition += new Vector2(
                view.X - value.X * (content.Width - view.Width) - content.X,
                view.Y - value.Y * (content.Height - view.Height) - content.Y);
        }
    }

    /// <summary>Moves the content at once so far that a part of it is seen.</summary>
    public void Reveal(RectTransform part)
    {
        if (Content == null) return;
        Layouts.Update();
        Span<Vector3> corners = stackalloc Vector3[4];
        part.GetWorldCorners(corners);
        var (low, high) = (Rect.PointToLocal(corners[0]).XY, Rect.PointToLocal(corners[2]).XY);
        var view = Rect.Rect;
        velocity = Vector2.Zero;
        Content.AnchoredPosition += Allowed(new(Missing(low.X, high.X, view.X, view.Right), Missing(low.Y, high.Y, view.Y, view.Top)));
    }

    public void OnPress(PointerEvent e) => velocity = Vector2.Zero;

    public void OnDragBegin(PointerEvent e)
    {
        if (Content == null) return;
        IsDragged = true;
        grabbed = Rect.PointToLocal(e.PointOn(Rect, e.Position - e.Delta)).XY;
        contentAtGrab = Content!.AnchoredPosition;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsDragged || Content == null) return;
        var way = Allowed(Rect.PointToLocal(e.PointOn(Rect)).XY - grabbed);
        Content!.AnchoredPosition = contentAtGrab + way;
        var beyond = Beyond;
        var size = Rect.Size;
        var back = IsElastic ? beyond - new Vector2(Stretch(beyond.X, size.X), Stretch(beyond.Y, size.Y)) : beyond;
        Content.AnchoredPosition -= back;
    }

    public void OnDragEnd(PointerEvent e) => IsDragged = false;

    protected internal override void OnDisabled()
    {
        IsDragged = false;
        velocity = Vector2.Zero;
    }

    protected internal override void OnFirstFrame() => lastPlace = Content == null ? Vector2.Zero : Content!.AnchoredPosition;

    protected internal override void OnAfterFrame()
    {
        if (Content == null) return;
        TurnWheel();
        var wasMoved = !Content!.AnchoredPosition.Equals(lastPlace);
        if (IsDragged) velocity = Vector2.Lerp(velocity, (Content.AnchoredPosition - lastPlace) / Clock.StepLength, Clock.StepLength * 10);
        else if (!wasMoved) Glide();
        ShowBar();
        if (Content.AnchoredPosition.Equals(lastPlace)) return;
        lastPlace = Content.AnchoredPosition;
        Moved.Call(Position);
    }

    private void TurnWheel()
    {
        if (Pointer.Wheel == Vector2.Zero || PointerTarget.At(Pointer.Position) is not { IsGraphic: true } target
            || !target.Object.Transform.IsWithin(Transform)) return;
        var turn = Down ? new Vector2(0, -Pointer.Wheel.Y) : new(Pointer.Wheel.Y, 0);
        velocity = Vector2.Zero;
        Content!.AnchoredPosition += Allowed(turn * WheelStep);
        Content.AnchoredPosition -= Beyond;
    }

    /// <summary>Inertia inside the ends, a spring outside of them.</summary>
    private void Glide()
    {
        var beyond = Beyond;
        if (velocity == Vector2.Zero && beyond == Vector2.Zero) return;
        var slowed = HasInertia ? velocity * MathF.Pow(Slowing, Clock.StepLength) : Vector2.Zero;
        velocity = new(Side(beyond.X, slowed.X), Side(beyond.Y, slowed.Y));
        if (velocity.Length < Rest && beyond.Length < 0.5f)
        {
            velocity = Vector2.Zero;
            Content!.AnchoredPosition -= beyond;
            return;
        }
        Content!.AnchoredPosition += velocity * Clock.StepLength;
        if (!IsElastic) Content.AnchoredPosition -= Beyond;
    }

    /// <summary>A spring that just does not swing pulls what is beyond an end back to it.</summary>
    private float Side(float beyond, float slowed)
    {
        if (beyond == 0 || !IsElastic) return slowed;
        const float Stiffness = 2 / SpringTime;
        return slowed + (-beyond * Stiffness * Stiffness / 4 - slowed * Stiffness) * Clock.StepLength;
    }

    /// <summary>How far the content has left its place, towards the right and upwards positive.</summary>
    private Vector2 Beyond
    {
        get
        {
            if (!HasEnds) return Vector2.Zero;
            var (view, content) = (Rect.Rect, ContentArea);
            return Allowed(new(
                Gap(content.X, content.Right, view.X, view.Right, atStart: true),
                Gap(content.Y, content.Top, view.Y, view.Top, atStart: false)));
        }
    }

    /// <summary>The content in the units of the view.</summary>
    private Rect ContentArea
    {
        get
        {
            var (area, place, scale) = (Content!.Rect, Content.LocalPosition, Content.LocalScale);
            // Each object between the two counts from its own pivot.
            for (var around = Content.Parent; around != null && !ReferenceEquals(around, Rect); around = around.Parent) place += around.LocalPosition;
            return new(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    private Vector2 Allowed(Vector2 way) => new(Across ? way.X : 0, Down ? way.Y : 0);

    private void ShowBar()
    {
        if (Bar == null) return;
        var (view, content) = (Rect.Size, ContentArea);
        var (shown, from) = Down
            ? (MathF.Min(1, view.Y / MathF.Max(content.Height, 1)), Numbers.Clamp01(Position.Y))
            : (MathF.Min(1, view.X / MathF.Max(content.Width, 1)), Numbers.Clamp01(Position.X));
        Bar!.Parent!.Owner.Active = shown < 1;
        var start = from * (1 - shown);
        Bar.AnchorMin = Down ? Bar.AnchorMin.WithY(start) : Bar.AnchorMin.WithX(start);
        Bar.AnchorMax = Down ? Bar.AnchorMax.WithY(start + shown) : Bar.AnchorMax.WithX(start + shown);
    }

    private static float Share(float view, float viewLength, float content, float contentLength) =>
        contentLength <= viewLength ? content < view ? 1 : 0 : (view - content) / (contentLength - viewLength);

    /// <summary>Content that is shorter than the view rests at its start: at the left, at the top.</summary>
    private static float Gap(float low, float high, float viewLow, float viewHigh, bool atStart)
    {
        if (high - low <= viewHigh - viewLow) return atStart ? low - viewLow : high - viewHigh;
        if (low > viewLow) return low - viewLow;
        return high < viewHigh ? high - viewHigh : 0;
    }

    private static float Missing(float low, float high, float viewLow, float viewHigh) =>
        low < viewLow ? viewLow - low : high > viewHigh ? viewHigh - high : 0;

    /// <summary>The farther it is pulled, the less it gives way.</summary>
    private static float Stretch(float beyond, float length) =>
        length <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * 0.55f / length + 1)) * length * MathF.Sign(beyond);
}
