namespace Velvet.HomeMap;

/// <summary>
/// Looks at the map: whole at rest, up to 1.8 times nearer. Dragging moves it, wheel and two fingers bring it nearer at the place where they are.
/// It never looks beyond the drawings.
/// </summary>
public sealed class MapCamera : Component, IDragBeginHandler, IDragHandler, IDragEndHandler
{
    public const float Nearest = 1.8f;

    /// <summary>Half the height of the whole map.</summary>
    private const float WholeSize = MapPlaces.Height / 2 / MapPlaces.PixelsPerUnit;
    private const float Distance = 60;

    /// <summary>What a turn of the wheel brings, and what is left of a push after a second.</summary>
    private const float WheelStep = 1.12f;
    private const float Gliding = 0.02f;

    /// <summary>How soon a push follows the hand: one that rests before it lets go leaves the map where it is.</summary>
    private const float PushPace = 20;

    private Tween glide;
    private Vector2 push, drawn;
    private bool isDragged;
    private (Vector2 Middle, float Width)? pinch;

    public required Camera View { get; init; }

    /// <summary>Shows of the story hold it: then fingers and wheel do not move it.</summary>
    public bool IsHeld { get; set; }

    /// <summary>1 shows the whole map.</summary>
    public float Zoom
    {
        get => WholeSize / View.Size;
        private set => View.Size = WholeSize / Math.Clamp(value, 1, Nearest);
    }

    /// <summary>The middle of the view on the ground.</summary>
    public Vector2 Place
    {
        get => View.Transform.LocalPosition.XY;
        private set
        {
            var room = new Vector2(MapPlaces.Width, MapPlaces.Height) / (2 * MapPlaces.PixelsPerUnit) - new Vector2(View.Size * View.Aspect, View.Size);
            var (x, y) = (MathF.Max(room.X, 0), MathF.Max(room.Y, 0));
            View.Transform.LocalPosition = new(Math.Clamp(value.X, -x, x), Math.Clamp(value.Y, -y, y), -Distance);
        }
    }

    /// <summary>Where a place of the ground is on the screen while the whole map is seen.</summary>
    public static Vector2 AtRest(Vector2 place) => new Vector2(Screen.Width, Screen.Height) / 2 + place * (Screen.Height / 2f / WholeSize);

    /// <summary>Glides to a place of the ground.</summary>
    public Tween LookAt(Vector2 place, float zoom, float seconds)
    {
        glide.Kill();
        push = Vector2.Zero;
        var (from, near) = (Place, Zoom);
        return glide = Tween.Run(seconds, t =>
        {
            Zoom = Numbers.Lerp(near, zoom, t);
            Place = from + (place - from) * t;
        }).Ease(Ease.InOutSine).On(this);
    }

    /// <summary>Shows the whole map again.</summary>
    public Tween LookAtAll(float seconds) => LookAt(Vector2.Zero, 1, seconds);

    public void OnDragBegin(PointerEvent e)
    {
        if (IsHeld) return;
        glide.Kill();
        isDragged = true;
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsHeld || !isDragged || Pointer.Touches.Count > 1) return;
        drawn = e.Delta * (-2 * View.Size / Screen.Height);
        Place += drawn;
    }

    public void OnDragEnd(PointerEvent e) => isDragged = false;

    protected override void OnCreate() => (Zoom, Place) = (1, Vector2.Zero);

    protected override void OnFrame()
    {
        if (IsHeld) return;
        if (Pointer.Wheel.Y != 0 && !EventSystem.IsPointerOverUI) Near(Pointer.Position, Zoom * MathF.Pow(WheelStep, Pointer.Wheel.Y));
        Pinch();
        if (Pointer.WentDown) push = Vector2.Zero;
        if (isDragged) (push, drawn) = (push == Vector2.Zero ? drawn : Vector2.Lerp(push, drawn, PushPace * Clock.Delta), Vector2.Zero);
        if (isDragged || push == Vector2.Zero) return;
        push *= MathF.Pow(Gliding, Clock.Delta);
        if (push.Length < 0.001f) push = Vector2.Zero;
        Place += push;
    }

    private void Pinch()
    {
        if (Pointer.Touches.Count != 2)
        {
            pinch = null;
            return;
        }
        var (a, b) = (Pointer.Touches[0].Position, Pointer.Touches[1].Position);
        var now = (Middle: (a + b) / 2, Width: MathF.Max((a - b).Length, 1));
        if (pinch is { } last)
        {
            Near(now.Middle, Zoom * now.Width / last.Width);
            Place -= (now.Middle - last.Middle) * (2 * View.Size / Screen.Height);
        }
        pinch = now;
    }

    /// <summary>Sets the zoom so that what lies under a point of the screen stays there.</summary>
    private void Near(Vector2 screenPoint, float zoom)
    {
        glide.Kill();
        var away = (screenPoint - new Vector2(Screen.Width, Screen.Height) / 2) / (Screen.Height / 2f);
        var fixedPlace = Place + away * View.Size;
        Zoom = zoom;
        Place = fixedPlace - away * View.Size;
    }
}
