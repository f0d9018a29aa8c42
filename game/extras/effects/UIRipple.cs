namespace Velvet.Extras;

/// <summary>Lets a ring spread from where the pointer touches its rectangle.</summary>
public sealed class UIRipple : Component
{
    public Sprite? ShapeSprite;
    public float Speed = 1;

    /// <summary>Rings grow beyond the farthest corner, whatever <see cref="MaxSize"/> says.</summary>
    public bool AutomaticMaxSize = true;
    public float MaxSize = 4;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Touches beside the rectangle make none.</summary>
    public bool OnUIOnly = true;

    /// <summary>Rings lie over what else stands in the rectangle.</summary>
    public bool RenderOnTop;
    public bool StartAtCenter;

    private RectTransform Rect => (RectTransform)Transform;

    /// <summary>Makes one ring at a place in pixels of the virtual screen.</summary>
    public void CreateRipple(Vector2 point)
    {
        var ring = new SceneObject("Ripple", new RectTransform())
        {
            new Image { Sprite = ShapeSprite, TakesTouches = false },
            new Ripple { Speed = Speed, MaxSize = MaxSize, StartColor = StartColor, EndColor = EndColor },
        };
        ring.Transform.HangIn(Transform, StartAtCenter ? Vector3.Zero : PlaceOf(point));
        if (!RenderOnTop) ring.Transform.SiblingIndex = 0;
    }

    protected override void OnCreate()
    {
        if (AutomaticMaxSize) MaxSize = 4 * MathF.Max(Rect.Width / Rect.Height, Rect.Height / Rect.Width);
        if (!float.IsFinite(MaxSize)) MaxSize = 4 * MathF.Max(Transform.LocalScale.X, Transform.LocalScale.Y);
        MaxSize = Math.Clamp(MaxSize, 0.5f, 1000);
    }

    protected override void OnFrame()
    {
        if (Pointer.WentDown && (!OnUIOnly || Rect.Rect.Contains(PlaceOf(Pointer.Position).XY))) CreateRipple(Pointer.Position);
    }

    private Vector3 PlaceOf(Vector2 point) =>
        Owner.GetAbove<Canvas>()?.Viewer is { } view ? Transform.PointToLocal(view.ScreenToWorld(point)).WithZ(0) : Vector3.Zero;
}
