namespace VelvetEngine;

/// <summary>
/// Touches and keys that come too soon to be meant for what they would reach. Whoever lets something come or go says so here: for a moment, a second touch of
/// the same place still means what was there before, and reaches nothing. What comes by itself surprises the player for longer: whatever costs him something
/// waits for the end of that.
/// </summary>
public static class HastyTouches
{
    /// <summary>Seconds in which nobody answers to what he sees.</summary>
    private const float Glance = 0.4f;

    /// <summary>Seconds without a touch in which somebody sees what has come by itself.</summary>
    private const float Look = 0.8f;

    /// <summary>Pixels of the virtual screen between two touches of the same thing, and after which a touch is a swipe.</summary>
    internal const float SamePlace = 80;

    private static readonly (Vector2? Point, Key? Key, long Step) Nothing = (null, null, -1);

    /// <summary>What the player did last, and in which step.</summary>
    private static (Vector2? Point, Key? Key, long Step) last = Nothing;

    /// <summary>Until then the same is not done again.</summary>
    private static float noneAgainUntil;

    /// <summary>Until then nothing is done.</summary>
    private static float noneUntil;

    /// <summary>Until then a touch may still mean what was there before something came by itself.</summary>
    private static float surprisedUntil;

    private static float lastTouch = float.NegativeInfinity;

    static HastyTouches() => World.OnReset(static () => (last, noneAgainUntil, noneUntil, surprisedUntil, lastTouch, TapsOn) =
        (Nothing, 0, 0, 0, float.NegativeInfinity, false));

    /// <summary>Something has come by itself, and the player has not seen it yet, or still plays on. What costs something comes after that.</summary>
    public static bool IsSurprise => Clock.UnscaledNow < surprisedUntil;

    /// <summary>The latest touch followed soon on another, and means the same.</summary>
    internal static bool TapsOn { get; private set; }

    /// <summary>
    /// Something begins to come or to go. When the player has asked for it, only the same touch or key is kept back; what comes by itself surprises every finger.
    /// </summary>
    public static void HoldBack()
    {
        if (IsAnswer) noneAgainUntil = Clock.UnscaledNow + Glance;
        else HoldBackAll(Glance);
    }

    /// <summary>The same for a window that opens. When nobody has asked for it, its buttons have to be seen first.</summary>
    public static void HoldBackFromWindow()
    {
        if (!IsAnswer) Surprise();
        HoldBack();
    }

    /// <summary>Nobody has asked for what comes, even if he touches something in this very step.</summary>
    public static void Surprise() => surprisedUntil = Clock.UnscaledNow + Look;

    /// <summary>What had come by itself is closed: all that is left was there before.</summary>
    public static void EndSurprise() => surprisedUntil = 0;

    /// <summary>Nothing is touched for some seconds.</summary>
    public static void HoldBackAll(float seconds) => noneUntil = MathF.Max(noneUntil, Clock.UnscaledNow + seconds);

    /// <summary>A touch of this point would reach nothing now.</summary>
    public static bool Includes(Vector2 point) =>
        Clock.UnscaledNow < noneUntil
        || Clock.UnscaledNow < noneAgainUntil && last.Point is { } before && Vector2.Distance(point, before) <= SamePlace;

    /// <summary>The same for a key.</summary>
    public static bool Includes(Key key) => Clock.UnscaledNow < noneUntil || Clock.UnscaledNow < noneAgainUntil && last.Key == key;

    private static bool IsAnswer => last.Step == Clock.Step || Clock.UnscaledNow < noneAgainUntil;

    internal static void Note(Vector2 point) => last = (point, null, Clock.Step);

    internal static void Note(Key key) => last = (null, key, Clock.Step);

    /// <summary>The player touches something, heard or not: he may not have looked up yet.</summary>
    internal static void PlayOn()
    {
        (TapsOn, lastTouch) = (Clock.UnscaledNow < lastTouch + Look, Clock.UnscaledNow);
        if (IsSurprise) Surprise();
    }
}
