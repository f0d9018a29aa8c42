namespace VelvetEngine;

/// <summary>
/// Who goes on tapping means what was there before: a button that has come to lie under the pointer answers only after a pause without touches there.
/// At once answer what lay there at the last touch that was heard, what the player has scrolled there, what <see cref="LeadsOn"/>, and everything
/// once the pointer was elsewhere. Boards, people and lines of talk hear every touch.
/// </summary>
internal static class Unread
{
    /// <summary>Pixels between the points that are looked at around a touch. No button is so narrow that it lies between them.</summary>
    private const float Grid = 56;

    /// <summary>Steps between two looks, which take more time than most of a step. A touch is met by a fresh one.</summary>
    private const int Interval = 6;

    private static readonly List<SeenButton> Seen = [];

    /// <summary>The last touch.</summary>
    private static Vector2? place;

    /// <summary>The pointer has come to what lies there, not the other way round.</summary>
    private static bool wasElsewhere;

    /// <summary>Nothing was heard yet, or last what leads on.</summary>
    private static bool isLedOn = true;

    static Unread()
    {
        World.OnReset(static () =>
        {
            Seen.Clear();
            (place, wasElsewhere, isLedOn) = (null, false, true);
        });
        HastyTouches.KeptBack += static point =>
        {
            if (IsThere(point)) PutOff();
        };
    }

    /// <summary>A touch of that object would be too soon.</summary>
    internal static bool WaitsAt(SceneObject? item, Vector2 point)
    {
        if (place is not { } last || wasElsewhere || !IsThere(point) || ButtonOf(item) is not { } button || LeadsOn(button)) return false;
        Look(last);
        // What lies between the points has come with the others.
        return Find(button)?.Waits ?? Seen.Exists(static other => other.Waits);
    }

    /// <summary>Notes a touch before anybody hears of it; false when it comes too soon.</summary>
    internal static bool Hears(SceneObject? item, Vector2 point)
    {
        var waits = WaitsAt(item, point);
        Touch(point);
        if (waits || !IsHeard(item)) return !waits;
        isLedOn = WayAt(ButtonOf(item)) is not null;
        Seen.RemoveAll(static button => !button.LiesThere);
        foreach (var button in Seen) button.Keep();
        return true;
    }

    /// <summary>Notes where a touch begins or ends, and what lies there before it leads to anything.</summary>
    internal static void Touch(Vector2 point)
    {
        if (!IsThere(point)) Leave();
        place = point;
        Look(point);
        PutOff();
    }

    /// <summary>Sees what comes to lie there when the player does.</summary>
    internal static void Watch()
    {
        if (place is not { } last) return;
        if (!IsThere(Pointer.Position)) Leave();
        else if (Clock.Step % Interval == 0) Look(last);
        foreach (var button in Seen) button.Fade(isPale: !LeadsOn(button.Item));
    }

    /// <summary>
    /// How much is seen of a control: it is pale until it answers. What was pressed last has just answered, and what fills the screen is touched anywhere:
    /// both stay as they are.
    /// </summary>
    internal static float PresenceOf(Control control)
    {
        foreach (var button in Seen)
            if (ReferenceEquals(button.Item, control.Owner)) return control is { IsUsable: true, IsSelected: false } && control.Rect.Height < Screen.Height / 2 ? button.Presence : 1;
        return 1;
    }

    private static bool IsThere(Vector2 point) => place is { } last && Vector2.Distance(point, last) <= HastyTouches.SamePlace;

    /// <summary>Lets the pause begin anew. Who is led to "Play", and still taps there once it could be seen, means it.</summary>
    private static void PutOff()
    {
        foreach (var button in Seen)
            if (!isLedOn || WayAt(button.Item) is not { IsFirst: true }) button.PutOff();
    }

    private static void Leave()
    {
        Seen.Clear();
        wasElsewhere = true;
    }

    private static void Look(Vector2 last)
    {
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
        else Seen.Add(new(item, isNew: !wasElsewhere && item.GetAbove<IScrolled>() is not { IsScrolled: true }));
    }

    private static SeenButton? Find(SceneObject item)
    {
        foreach (var button in Seen) if (button.Is(item)) return button;
        return null;
    }

    /// <summary>The control or the veil that would hear a touch.</summary>
    private static SceneObject? ButtonOf(SceneObject? item) => item?.GetAbove<Control>()?.Owner ?? item?.GetAbove<Blocker>()?.Owner;

    private static bool LeadsOn(SceneObject button) => WayAt(button) is { IsFirst: false } way && (isLedOn || !way.IsNext);

    private static LeadsOn? WayAt(SceneObject? button) => button?.Get<LeadsOn>() is { IsOn: true } way ? way : null;

    /// <summary>A card that only lies there hears nothing. Of the world, whoever looks at the pointer does.</summary>
    private static bool IsHeard(SceneObject? item) =>
        item is not { Transform: RectTransform } || (PointerDispatch.Handler<IPressHandler>(item) ?? PointerDispatch.Handler<IClickHandler>(item)) is not null;
}
