namespace VelvetEngine;

/// <summary>
/// Who goes on tapping means what was there before: a button that has come to lie under the pointer answers only once it could be seen. Who touches it sooner
/// waits until the last touch that was heard lies far enough behind him, and tapping on does not put that off. At once answer what lay there at that touch, what
/// the player has scrolled there, what <see cref="LeadsOn"/>, and everything once the pointer was elsewhere, unless it has just come by itself. Boards, people
/// and lines of talk hear every touch.
/// </summary>
internal static class Unread
{
    /// <summary>Pixels between the points that are looked at around a touch. No button is so narrow that it lies between them.</summary>
    private const float Grid = 56;

    /// <summary>Steps between two looks, which take more time than most of a step. A touch is met by a fresh one.</summary>
    private const int Interval = 6;

    /// <summary>Seconds in which somebody sees what has come.</summary>
    private const float Look = 1.2f;

    /// <summary>Seconds for which somebody may go on tapping at what has heard him: a second and a third time, one after the other.</summary>
    private const float Habit = 2.2f;

    /// <summary>Seconds for which a pointer is still on its way to what was there before something came by itself.</summary>
    private const float Aim = 0.8f;

    private static readonly List<SeenButton> Seen = [];

    /// <summary>The last touch.</summary>
    private static Vector2? place;

    /// <summary>When a touch was last heard.</summary>
    private static float heard = float.NegativeInfinity;

    /// <summary>The pointer has come to what lies there, not the other way round.</summary>
    private static bool wasElsewhere;

    static Unread() => World.OnReset(static () =>
    {
        Seen.Clear();
        (place, heard, wasElsewhere) = (null, float.NegativeInfinity, false);
    });

    /// <summary>A touch of that object would be too soon.</summary>
    internal static bool WaitsAt(SceneObject? item, Vector2 point)
    {
        if (ButtonOf(item) is not { } button || button.Get<LeadsOn>() is { IsOn: true }) return false;
        if (place is not { } last || wasElsewhere || !IsThere(point)) return Clock.UnscaledNow < HastyTouches.LastSurprise + Aim;
        LookAt(last);
        // What lies between the points has come with the others.
        return Find(button)?.Waits ?? Seen.Exists(static other => other.Waits);
    }

    /// <summary>Notes a touch before anybody hears of it; false when it comes too soon.</summary>
    internal static bool Hears(SceneObject? item, Vector2 point)
    {
        var waits = WaitsAt(item, point);
        Touch(point);
        if (waits) Refuse(ButtonOf(item)!);
        if (waits || !IsHeard(item)) return !waits;
        heard = Clock.UnscaledNow;
        Seen.RemoveAll(static button => !button.LiesThere);
        foreach (var button in Seen) button.Keep();
        return true;
    }

    /// <summary>Notes where a touch begins or ends, and what lies there before it leads to anything.</summary>
    internal static void Touch(Vector2 point)
    {
        if (!IsThere(point)) Leave();
        place = point;
        LookAt(point);
    }

    /// <summary>Sees what comes to lie there when the player does.</summary>
    internal static void Watch()
    {
        if (place is not { } last) return;
        if (!IsThere(Pointer.Position)) Leave();
        else if (Clock.Step % Interval == 0) LookAt(last);
    }

    /// <summary>How much is seen of a control: one that was touched too soon pales, and is back when it answers. What fills the screen stays as it is.</summary>
    internal static float PresenceOf(Control control)
    {
        foreach (var button in Seen)
            if (ReferenceEquals(button.Item, control.Owner)) return control.Rect.Height < Screen.Height / 2 ? button.Presence : 1;
        return 1;
    }

    private static bool IsThere(Vector2 point) => place is { } last && Vector2.Distance(point, last) <= HastyTouches.SamePlace;

    private static void Refuse(SceneObject touched)
    {
        foreach (var button in Seen) button.PutOff(heard + Habit);
        if (Find(touched) is { } seen) seen.IsRefused = true;
    }

    /// <summary>All that lies there answers from now on. What is still pale comes back in its own time.</summary>
    private static void Leave()
    {
        wasElsewhere = true;
        Seen.RemoveAll(static button => !button.Waits);
    }

    private static void LookAt(Vector2 last)
    {
        if (wasElsewhere) Seen.Clear();
        foreach (var button in Seen) button.LiesThere = false;
        for (var x = -1; x <= 1; x++)
            for (var y = -1; y <= 1; y++)
                if (ButtonOf(PointerTarget.At(last + new Vector2(x, y) * Grid)?.Object) is { } button) Meet(button);
        wasElsewhere = false;
        Seen.RemoveAll(static button => button.HasLeft);
    }

    private static void Meet(SceneObject item)
    {
        if (Find(item) is { } seen) seen.Meet(item);
        else Seen.Add(new(item, AnswerOf(item)));
    }

    /// <summary>When a button answers that nobody has met there.</summary>
    private static float AnswerOf(SceneObject item)
    {
        if (wasElsewhere) return HastyTouches.LastSurprise + Aim;
        return item.GetAbove<IScrolled>() is { IsScrolled: true } ? 0 : Clock.UnscaledNow + Look;
    }

    private static SeenButton? Find(SceneObject item)
    {
        foreach (var button in Seen) if (button.Is(item)) return button;
        return null;
    }

    /// <summary>The control or the veil that would hear a touch.</summary>
    private static SceneObject? ButtonOf(SceneObject? item) => item?.GetAbove<Control>()?.Owner ?? item?.GetAbove<Blocker>()?.Owner;

    /// <summary>A card that only lies there hears nothing. Of the world, whoever looks at the pointer does.</summary>
    private static bool IsHeard(SceneObject? item) =>
        item is not { Transform: RectTransform } || (PointerDispatch.Handler<IPressHandler>(item) ?? PointerDispatch.Handler<IClickHandler>(item)) is not null;
}
