namespace VelvetEngine;

/// <summary>
/// Who goes on tapping means what was there before: a button that has come to lie under the pointer answers only once it could be seen, and tapping on puts
/// that off as far as its <see cref="ButtonMeaning"/> says. At once answer what lay there at the last touch that was heard, what the player has scrolled there, and
/// everything once the pointer was elsewhere, unless it has just come by itself. Boards, people and lines of talk hear every touch.
/// </summary>
internal static class Unread
{
    /// <summary>Pixels between the points that are looked at around a touch. No button is so narrow that it lies between them.</summary>
    private const float Grid = 56;

    /// <summary>Pixels after which a touch is a swipe.</summary>
    private const float Swipe = 40;

    /// <summary>Steps between two looks, which take more time than most of a step. A touch is met by a fresh one.</summary>
    private const int Interval = 6;

    /// <summary>Seconds in which somebody sees what has come. Without a touch they are a pause.</summary>
    internal const float Look = 1.2f;

    /// <summary>Seconds for which a pointer is still on its way to what was there before something came by itself.</summary>
    private const float Aim = 0.8f;

    private static readonly List<SeenButton> Seen = [];

    /// <summary>The last touch; none once the pointer was elsewhere.</summary>
    private static Vector2? place;

    /// <summary>When something was last touched, when by somebody who had seen all that had come, and when a touch was last heard.</summary>
    private static float touched = float.NegativeInfinity, aware = float.NegativeInfinity, heard = float.NegativeInfinity;

    /// <summary>When the pointer came to where it is, unless that was meant for what was there before.</summary>
    private static float arrived = float.NegativeInfinity;

    static Unread() => World.OnReset(static () =>
    {
        Seen.Clear();
        (place, touched, aware, heard, arrived) = (null, float.NegativeInfinity, float.NegativeInfinity, float.NegativeInfinity, float.NegativeInfinity);
    });

    /// <summary>A touch of that object would be too soon.</summary>
    internal static bool WaitsAt(SceneObject? item, Vector2 point)
    {
        if (ButtonOf(item) is not { } button || Control.MeaningOf(button) is ButtonMeaning.LeadsOn) return false;
        if (!IsThere(point)) return Clock.UnscaledNow < AnswerOf(button);
        LookAt(place!.Value);
        // What lies between the points has come with the others.
        return Find(button)?.Waits ?? Seen.Exists(static other => other.Waits);
    }

    /// <summary>Notes a touch before anybody hears of it; false when it comes too soon.</summary>
    internal static bool Hears(SceneObject? item, Vector2 point)
    {
        var waits = WaitsAt(item, point);
        Touch(point);
        if (!waits && IsHeard(item)) Hear(ButtonOf(item));
        else foreach (var button in Seen) button.PutOff(heard);
        if (waits) Find(ButtonOf(item)!)?.Refuse();
        // Nothing that came by itself lies over a board that hears him.
        if (item is { Transform: not RectTransform }) aware = Clock.UnscaledNow;
        return !waits;
    }

    /// <summary>Notes a touch that reaches nothing. It is no pause, for which a price waits.</summary>
    internal static void Miss(Vector2 point)
    {
        Touch(point);
        arrived = float.NegativeInfinity;
        foreach (var button in Seen)
        {
            button.Doubt();
            button.PutOff(float.NegativeInfinity);
        }
    }

    /// <summary>Notes where a touch ends, before it leads to anything.</summary>
    internal static void End(PointerEvent e)
    {
        if (Vector2.Distance(e.Position, e.PressPosition) > Swipe) foreach (var button in Seen) button.Doubt();
        Touch(e.Position);
    }

    /// <summary>Notes where a touch begins or ends, and what lies there.</summary>
    private static void Touch(Vector2 point)
    {
        var hasCome = !IsThere(point);
        if (hasCome)
        {
            Seen.Clear();
            arrived = Clock.UnscaledNow;
        }
        place = point;
        LookAt(point, hasCome);
        if (Clock.UnscaledNow >= touched + Look) aware = Clock.UnscaledNow;
        touched = Clock.UnscaledNow;
    }

    /// <summary>Sees what comes to lie there when the player does.</summary>
    internal static void Watch()
    {
        if (!IsThere(Pointer.Position)) place = null;
        else if (Clock.Step % Interval == 0) LookAt(place!.Value);
    }

    /// <summary>How much is seen of a control. What fills the screen never pales.</summary>
    internal static float PresenceOf(Control control) =>
        Find(control.Owner) is { } button && control.Rect.Height < Screen.Height / 2 ? button.Presence : 1;

    private static bool IsThere(Vector2 point) => place is { } last && Vector2.Distance(point, last) <= HastyTouches.SamePlace;

    /// <summary>What lies there is meant by the next touch, too. What leads on leads back to what was there before it.</summary>
    private static void Hear(SceneObject? touched)
    {
        heard = Clock.UnscaledNow;
        if (touched is null || Control.MeaningOf(touched) is not ButtonMeaning.LeadsOn) Seen.RemoveAll(static button => !button.LiesThere);
        foreach (var button in Seen)
            // A price beside what he touched was not meant by that.
            if (button.Costs && !ReferenceEquals(button.Item, touched)) button.PutOff(heard);
            else button.Keep();
    }

    /// <param name="point">The middle of what is looked at.</param>
    /// <param name="hasCome">The pointer has come to what lies there, not the other way round.</param>
    private static void LookAt(Vector2 point, bool hasCome = false)
    {
        for (var x = -1; x <= 1; x++)
            for (var y = -1; y <= 1; y++)
                if (ButtonOf(PointerTarget.At(point + new Vector2(x, y) * Grid)?.Object) is { } button) Meet(button, hasCome);
        Seen.RemoveAll(static button => button.HasLeft);
    }

    private static void Meet(SceneObject item, bool hasCome)
    {
        if (Find(item) is { } seen)
        {
            if (seen.Meet()) return;
            Seen.Remove(seen);
        }
        var isScrolled = item.GetAbove<IScrolled>() is { IsScrolled: true };
        // He may have come to it while it was still on its way.
        var isSought = hasCome || arrived >= HastyTouches.LastSurprise && Clock.UnscaledNow < HastyTouches.LastSurprise + Aim;
        Seen.Add(new(item, hasCome ? AnswerOf(item) : isScrolled ? 0 : Clock.UnscaledNow + Look, isSought));
    }

    /// <summary>When a button answers that the pointer has come to. Whoever plays on without a pause, wherever that is, has seen no price that came by itself.</summary>
    private static float AnswerOf(SceneObject button)
    {
        var seen = HastyTouches.LastSurprise + Aim;
        return aware < seen && Control.MeaningOf(button) is ButtonMeaning.Costs ? MathF.Max(seen, touched + Look) : seen;
    }

    private static SeenButton? Find(SceneObject item)
    {
        foreach (var button in Seen) if (ReferenceEquals(button.Item, item)) return button;
        return null;
    }

    /// <summary>The control or the veil that would hear a touch.</summary>
    private static SceneObject? ButtonOf(SceneObject? item) => item?.GetAbove<Control>()?.Owner ?? item?.GetAbove<Blocker>()?.Owner;

    /// <summary>A card that only lies there hears nothing. Of the world, whoever looks at the pointer does.</summary>
    private static bool IsHeard(SceneObject? item) =>
        item is not { Transform: RectTransform } || (PointerDispatch.Handler<IPressHandler>(item) ?? PointerDispatch.Handler<IClickHandler>(item)) is not null;
}
