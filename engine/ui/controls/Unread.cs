namespace VelvetEngine;

/// <summary>
/// A touch means what the player has seen. New to him is what has come to lie under his finger while he touches one place (<see cref="TouchRow"/>), and all that has
/// come by itself, wherever he touches it. Such a button hears him once it could be seen, and what costs only after a pause: who plays on does not look.
/// Boards, people and lines of talk hear every touch.
/// </summary>
public static class Unread
{
    /// <summary>Seconds without a touch, in which somebody sees what has come.</summary>
    internal const float Pause = 1.2f;

    /// <summary>Seconds for which a pointer is still on its way to what was there before something came by itself.</summary>
    internal const float Aim = 0.8f;

    /// <summary>Pixels after which a touch is a swipe.</summary>
    private const float Swipe = 40;

    /// <summary>Steps between two looks, which take more time than most of a step. A touch is met by a fresh one.</summary>
    private const int Interval = 6;

    /// <summary>Seconds after which a touch no longer tells where he plays.</summary>
    private const float Memory = 3;

    /// <summary>Where he has touched lately, and when.</summary>
    private static readonly List<(Vector2 Place, float Time)> Touched = [];

    /// <summary>None once the pointer was elsewhere.</summary>
    private static TouchRow? row;

    /// <summary>When the player was last known to have seen all that had come by itself.</summary>
    private static float aware;

    static Unread()
    {
        Reset();
        World.OnReset(Reset);
    }

    /// <summary>When something was last touched, even if it was too soon.</summary>
    internal static float LastTouch { get; private set; }

    /// <summary>When a touch was last heard.</summary>
    internal static float LastHeard { get; private set; }

    /// <summary>The player has looked long enough at all that came by itself. A key that costs something asks for this, as a button does.</summary>
    public static bool HasPaused => Clock.UnscaledNow >= MathF.Max(LastTouch, HastyTouches.LastSurprise) + Pause;

    /// <summary>Something has come by itself, perhaps in the very step of his last touch, and is new to him.</summary>
    internal static bool IsSurprised => HastyTouches.LastSurprise >= aware;

    /// <summary>What had come by itself was closed, or looked at: all that is left was there before.</summary>
    public static void BeAware()
    {
        // What is still coming cannot be seen yet.
        if (Clock.UnscaledNow < HastyTouches.LastSurprise + Aim) return;
        aware = Clock.UnscaledNow;
        Touched.RemoveAll(static touch => touch.Time < aware - Memory);
    }

    /// <summary>A touch of that object would be too soon.</summary>
    internal static bool WaitsAt(SceneObject? item, Vector2 point) => RowAt(point).Find(ButtonOf(item)) is { Waits: true };

    /// <summary>Notes a touch before anybody hears of it; false when it comes too soon.</summary>
    internal static bool Hears(SceneObject? item, Vector2 point)
    {
        var (touched, button) = (RowAt(point), ButtonOf(item));
        var seen = touched.Find(button);
        var waits = seen is { Waits: true };
        Note(touched, point);
        if (!TapsAbout(touched, point)) touched.Touches++;
        if (waits) seen!.Refuse();
        else if (IsHeard(item))
        {
            LastHeard = Clock.UnscaledNow;
            touched.Hear(button);
            // He has closed what came, or sees the board, which is heard only where nothing lies over it.
            if (button is null ? item is { Transform: not RectTransform } : Control.MeaningOf(button) is ButtonMeaning.Closes) BeAware();
        }
        return !waits;
    }

    /// <summary>Notes a touch that reaches nothing.</summary>
    internal static void Miss(Vector2 point) => Note(RowAt(point), point).IsPlay = true;

    /// <summary>Notes where a touch ends, before it leads to anything; false when it leads to nothing, since nobody pays by a swipe.</summary>
    internal static bool End(PointerEvent e)
    {
        var touched = Note(RowAt(e.Position), e.Position);
        if (Vector2.Distance(e.Position, e.PressPosition) <= Swipe) return true;
        touched.IsPlay = true;
        return ButtonOf(e.Under) is not { } button || Control.MeaningOf(button) is not ButtonMeaning.Costs;
    }

    /// <summary>Sees what comes to lie there when the player does.</summary>
    internal static void Watch()
    {
        if (row?.Includes(Pointer.Position) is not true) row = null;
        else if (Clock.Step % Interval == 0) row.Look();
    }

    /// <summary>How much is seen of a control. What fills the screen never pales.</summary>
    internal static float PresenceOf(Control control) =>
        row?.Find(control.Owner) is { } button && control.Rect.Height < Screen.Height / 2 ? button.Presence : 1;

    /// <summary>The control or the veil that would hear a touch.</summary>
    internal static SceneObject? ButtonOf(SceneObject? item) => item?.GetAbove<Control>()?.Owner ?? item?.GetAbove<Blocker>()?.Owner;

    /// <summary>The row to which a touch there belongs, with what lies there now.</summary>
    private static TouchRow RowAt(Vector2 point)
    {
        if (row?.Includes(point) is not true) return new(point);
        row.Follow(point);
        return row;
    }

    /// <summary>A touch of that row begins or ends.</summary>
    private static TouchRow Note(TouchRow touched, Vector2 point)
    {
        row = touched;
        if (HasPaused) row.BeAware();
        if (HasPaused || !IsSurprised) BeAware();
        LastTouch = Clock.UnscaledNow;
        Touched.Add((point, LastTouch));
        return row;
    }

    /// <summary>He has touched that place before this row, and was elsewhere since then: he taps about there.</summary>
    private static bool TapsAbout(TouchRow touched, Vector2 point) =>
        Touched.Exists(touch => touch.Time < touched.Began && Vector2.Distance(touch.Place, point) <= HastyTouches.SamePlace);

    /// <summary>A card that only lies there hears nothing. Of the world, whoever looks at the pointer does.</summary>
    private static bool IsHeard(SceneObject? item) =>
        item is not { Transform: RectTransform } || (PointerDispatch.Handler<IPressHandler>(item) ?? PointerDispatch.Handler<IClickHandler>(item)) is not null;

    private static void Reset()
    {
        Touched.Clear();
        (row, aware, LastTouch, LastHeard) = (null, float.NegativeInfinity, float.NegativeInfinity, float.NegativeInfinity);
    }
}
