namespace VelvetEngine;

/// <summary>
/// Follows a finger that touches the flat collider on the same object, and no other thing in front of it.
/// Places are told in the object's own units.
/// </summary>
public sealed class ColliderTouch : Component
{
    private const float LongPressTime = 0.6f;

    /// <summary>How far a resting finger trembles, in pixels of the virtual screen.</summary>
    private const float Tremble = 12;

    private int? finger;
    private Camera camera = null!;
    private Vector2 start;
    private Vector2 place;
    private float heldFor;
    private bool hasMoved;

    public Handlers<Vector2> Began { get; } = [];
    public Handlers<Vector2> Moved { get; } = [];
    public Handlers<Vector2> Ended { get; } = [];

    /// <summary>Comes once when the finger has rested for 0.6 s since it came down.</summary>
    public Handlers<Vector2> LongPressed { get; } = [];

    public bool IsTouched => finger is not null;

    /// <summary>Ends the touch at its last place.</summary>
    public void Cancel()
    {
        if (finger is null) return;
        finger = null;
        Ended.Call(place);
    }

    protected internal override void OnDisabled() => Cancel();

    protected internal override void OnFrame()
    {
        var touches = Pointer.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (finger is null && touches[i].Phase == TouchPhase.Began) Begin(touches[i]);
            else if (finger == touches[i].Finger) Follow(touches[i]);
        }
    }

    private void Begin(in Touch touch)
    {
        if (PointerTarget.At(touch.Position) is not { Camera: { } viewer } target || target.Object != Owner) return;
        camera = viewer;
        (finger, start, heldFor, hasMoved) = (touch.Finger, touch.Position, 0, false);
        place = ToLocal(touch.Position);
        Began.Call(place);
    }

    private void Follow(in Touch touch)
    {
        heldFor += Clock.StepLength;
        hasMoved |= (touch.Position - start).Length > Tremble;
        if (touch.Phase == TouchPhase.Moved)
        {
            place = ToLocal(touch.Position);
            Moved.Call(place);
        }
        if (touch.IsOver) Cancel();
        else if (!hasMoved && heldFor >= LongPressTime && heldFor - Clock.StepLength < LongPressTime) LongPressed.Call(place);
    }

    private Vector2 ToLocal(Vector2 screenPoint)
    {
        var ray = Ray.Through(camera, screenPoint);
        return Transform.PointToLocal(ray.At(ray.DistanceTo(Transform) ?? 0)).XY;
    }
}
