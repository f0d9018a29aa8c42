namespace VelvetEngine;

/// <summary>
/// Keeps back touches and keys that come too soon to be meant for what they would reach. Whoever lets something come or go says so here;
/// for a moment, a second touch of the same place still means what was there before.
/// </summary>
public static class HastyTouches
{
    /// <summary>Seconds in which nobody answers to what he sees.</summary>
    private const float Glance = 0.4f;

    /// <summary>Pixels of the virtual screen between two touches of the same thing.</summary>
    private const float SamePlace = 80;

    private static readonly (Vector2? Point, Key? Key, long Step) Nothing = (null, null, -1);

    /// <summary>What the player did last, and in which step.</summary>
    private static (Vector2? Point, Key? Key, long Step) last = Nothing;

    /// <summary>Until then the same is not done again.</summary>
    private static float noneAgainUntil;

    /// <summary>Until then nothing is done.</summary>
    private static float noneUntil;

    private static (Rect Place, float Until) kept;

    /// <summary>When the pointer was farther away from the last touch for the last time.</summary>
    private static float restsSince;

    static HastyTouches() => World.OnReset(static () => (last, noneAgainUntil, noneUntil, kept, restsSince) = (Nothing, 0, 0, default, 0));

    /// <summary>The point that was touched last; none after a key.</summary>
    internal static Vector2? LastPoint => last.Point;

    /// <summary>The pointer has come to where it is in this step, and sees anew what lies there.</summary>
    internal static bool HasComeNow => restsSince >= Clock.UnscaledNow;

    /// <summary>
    /// Something begins to come or to go. When the player has asked for it, only the same touch or key is kept back; what comes by itself surprises every finger.
    /// </summary>
    public static void HoldBack()
    {
        var isAnswer = last.Step == Clock.Step || Clock.UnscaledNow < noneAgainUntil;
        if (isAnswer) noneAgainUntil = Clock.UnscaledNow + Glance;
        else HoldBackAll(Glance);
    }

    /// <summary>Nothing is touched for some seconds.</summary>
    public static void HoldBackAll(float seconds) => noneUntil = MathF.Max(noneUntil, Clock.UnscaledNow + seconds);

    /// <summary>One place of the screen, in pixels of the virtual one, is not touched for some seconds.</summary>
    public static void HoldBackFrom(Rect place, float seconds) => kept = (place, Clock.UnscaledNow + seconds);

    /// <summary>A touch of this point would reach nothing now.</summary>
    public static bool Includes(Vector2 point) =>
        Clock.UnscaledNow < noneUntil
        || Clock.UnscaledNow < noneAgainUntil && IsBesideLast(point)
        || Clock.UnscaledNow < kept.Until && kept.Place.Contains(point);

    /// <summary>The same for a key.</summary>
    public static bool Includes(Key key) => Clock.UnscaledNow < noneUntil || Clock.UnscaledNow < noneAgainUntil && last.Key == key;

    /// <summary>A touch there would mean the same place as the last one.</summary>
    internal static bool IsBesideLast(Vector2 point) => last.Point is { } before && Vector2.Distance(point, before) <= SamePlace;

    internal static void Note(Vector2 point)
    {
        Follow(point);
        last = (point, null, Clock.Step);
    }

    /// <summary>Where the pointer is, pressed or not.</summary>
    internal static void Follow(Vector2 point)
    {
        if (!IsBesideLast(point)) restsSince = Clock.UnscaledNow;
    }

    internal static void Note(Key key) => last = (null, key, Clock.Step);
}
