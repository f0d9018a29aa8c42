namespace VelvetEngine;

/// <summary>
/// Touches and keys that come too soon to be meant for what they would reach. Whoever lets something come or go says so here: for a moment, a second touch of
/// the same place still means what was there before, and reaches nothing. What comes by itself surprises the player for longer: whatever costs him something
/// waits for the end of that.
/// </summary>
public static class HastyTouches
{
    /// <summary>Seconds after a change in which a touch cannot be an answer to it yet.</summary>
    private const float Glance = 0.4f;

    /// <summary>Seconds without a touch in which somebody sees what has come by itself.</summary>
    private const float Look = 0.8f;

    /// <summary>Pixels of the virtual screen between two touches of the same thing, and after which a touch is a swipe.</summary>
    internal const float SamePlace = 80;

    private static readonly (Vector2? Point, Key? Key, long Step) Nothing = (null, null, -1);

    /// <summary>What the player did last, and in which step.</summary>
    private static (Vector2? Point, Key? Key, long Step) last = Nothing;

    /// <summary>Until then the same touch or key is held back.</summary>
    private static float sameHeldBackUntil;

    /// <summary>Until then every touch and every key is held back.</summary>
    private static float allHeldBackUntil;

    /// <summary>Until then a touch may still mean what was there before something came by itself.</summary>
    private static float surprisedUntil;

    /// <summary>When the player last touched anything, heard or not.</summary>
    private static float lastTouch = float.NegativeInfinity;

    static HastyTouches() => World.OnReset(static () => (last, sameHeldBackUntil, allHeldBackUntil, surprisedUntil, lastTouch, TapsOn) =
        (Nothing, 0, 0, 0, float.NegativeInfinity, false));

    /// <summary>Something has come by itself, and the player has not seen it yet, or still plays on. What costs something comes after that.</summary>
    public static bool IsSurprise => Clock.UnscaledNow < surprisedUntil;

    /// <summary>The latest touch followed soon on another, and means the same.</summary>
    internal static bool TapsOn { get; private set; }

    private static bool IsAnswer => last.Step == Clock.Step || Clock.UnscaledNow < sameHeldBackUntil;

    /// <summary>Something begins to come or to go. When the player has asked for it, only the same touch or key is held back, otherwise all are.</summary>
    public static void HoldBack()
    {
        if (IsAnswer) sameHeldBackUntil = Clock.UnscaledNow + Glance;
        else HoldBackAll(Glance);
    }

    /// <summary>Holds back all touches for some seconds.</summary>
    public static void HoldBackAll(float seconds) => allHeldBackUntil = MathF.Max(allHeldBackUntil, Clock.UnscaledNow + seconds);

    /// <summary>A touch of this point would reach nothing now.</summary>
    public static bool Includes(Vector2 point) =>
        Clock.UnscaledNow < allHeldBackUntil
        || Clock.UnscaledNow < sameHeldBackUntil && last.Point is { } before && Vector2.Distance(point, before) <= SamePlace;

    /// <summary>The same for a key.</summary>
    public static bool Includes(Key key) => Clock.UnscaledNow < allHeldBackUntil || Clock.UnscaledNow < sameHeldBackUntil && last.Key == key;

    /// <summary>Tells that something comes by itself, even if the player touches something in this very step.</summary>
    public static void Surprise() => surprisedUntil = Clock.UnscaledNow + Look;

    /// <summary>The same for what can also be the answer to a touch, and is no surprise then.</summary>
    public static void SurpriseUnlessAsked()
    {
        if (!IsAnswer) Surprise();
    }

    /// <summary>Tells that what had come by itself is closed again: all that is left was there before.</summary>
    public static void EndSurprise() => surprisedUntil = 0;

    internal static void Note(Vector2 point) => last = (point, null, Clock.Step);

    internal static void Note(Key key) => last = (null, key, Clock.Step);

    /// <summary>The player touches something, heard or not: he may not have looked up yet.</summary>
    internal static void PlayOn()
    {
        (TapsOn, lastTouch) = (Clock.UnscaledNow < lastTouch + Look, Clock.UnscaledNow);
        PressOn();
    }

    /// <summary>The same for a key.</summary>
    internal static void PressOn()
    {
        if (IsSurprise) Surprise();
    }
}
