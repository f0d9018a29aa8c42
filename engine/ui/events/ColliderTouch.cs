namespace VelvetEngine;

/// <summary>
/// Follows a finger on the flat collider of the same object, as long as no other thing lies over it there. The newest finger counts.
/// Places are told in the object's own units.
/// </summary>
public class ColliderTouch : Component
{
    private const float LongPressTime = 0.6f;

    /// <summary>How far a resting finger trembles, in pixels of the virtual screen.</summary>
    private const float Tremble = 12;

    private int? finger;
    private Vector2 restsAt;
    private float heldFor;

    /// <summary>A finger that went down on something that floats over the object: it may still begin to swipe.</summary>
    private (int Finger, Vector2 Point)? veiled;

    public Handlers<Vector2> Began { get; } = [];
    public Handlers<Vector2> Moved { get; } = [];

    /// <summary>The finger was lifted or slid off: comes with the last place on the object.</summary>
    public Handlers<Vector2> Ended { get; } = [];

    /// <summary>Comes once each time the finger has rested for 0.6 s.</summary>
    public Handlers<Vector2> LongPressed { get; } = [];

    public bool IsTouched => finger is not null;

    /// <summary>Where it was touched last.</summary>
    protected Vector2 Place { get; set; }

    /// <summary>Ends the touch at its last place; tells so even when there is none.</summary>
    public void Cancel()
    {
        finger = null;
        Ended.Call(Place);
    }

    protected internal override void OnDisabled()
    {
        if (IsTouched && !Gone) Cancel();
        (finger, veiled) = (null, null);
    }

    protected internal override void OnFrame()
    {
        var touches = Pointer.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase != TouchPhase.Began || PlaceAt(touches[i].Position) is not { } start) continue;
            if (TapButton.LiesAt(touches[i].Position))
            {
                veiled = (touches[i].Finger, touches[i].Position);
                continue;
            }
            Begin(touches[i], start);
            return;
        }
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Finger == veiled?.Finger) Unveil(touches[i]);
            if (touches[i].Finger != finger) continue;
            Follow(touches[i]);
            return;
        }
    }

    private void Unveil(in Touch touch)
    {
        if (!touch.IsOver && !TapButton.IsSwipe(veiled!.Value.Point, touch.Position)) return;
        if (!touch.IsOver && PlaceAt(veiled!.Value.Point) is { } start) Begin(touch, start);
        veiled = null;
    }

    private void Begin(in Touch touch, Vector2 start)
    {
        if (IsTouched) Cancel();
        (finger, Place, restsAt, heldFor) = (touch.Finger, start, touch.Position, 0);
        Began.Call(Place);
    }

    private void Follow(in Touch touch)
    {
        var now = PlaceAt(touch.Position);
        Place = now ?? Place;
        if (now is null || touch.IsOver)
        {
            Cancel();
        }
        else if (touch.Phase == TouchPhase.Moved)
        {
            if ((touch.Position - restsAt).Length > Tremble) (restsAt, heldFor) = (touch.Position, 0);
            Moved.Call(Place);
        }
        else if (heldFor < LongPressTime)
        {
            heldFor += Clock.StepLength;
            if (heldFor >= LongPressTime) LongPressed.Call(Place);
        }
    }

    /// <summary>Where a point of the screen touches the object; none when it does not, or something lies between.</summary>
    protected Vector2? PlaceAt(Vector2 point)
    {
        if (PointerTarget.Below<TapButton>(point) is not { Camera: { } viewer } target || target.Object != Owner) return null;
        var ray = Ray.Through(viewer, point);
        return Transform.PointToLocal(ray.At(ray.DistanceTo(Transform) ?? 0)).XY;
    }
}
