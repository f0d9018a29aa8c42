namespace VelvetEngine;

/// <summary>
/// Keeps back touches and keys that come too soon to be meant for what they would reach. Whoever lets something come or go says so here;
/// for a moment, a second touch of the same place still means what was there before. This holds for all that can be touched, and for keys:
/// boards and people hear at once otherwise, and even what leads on has to be seen first. Buttons wait longer (<see cref="Unread"/>).
/// </summary>
public static class HastyTouches
{
    /// <summary>Seconds in which nobody answers to what he sees.</summary>
    private const float Glance = 0.4f;

    /// <summary>Pixels of the virtual screen between two touches of the same thing.</summary>
    internal const float SamePlace = 80;

    private static readonly (Vector2? Point, Key? Key, long Step) Nothing = (null, null, -1);

    /// <summary>What the player did last, and in which step.</summary>
    private static (Vector2? Point, Key? Key, long Step) last = Nothing;

    /// <summary>Until then the same is not done again.</summary>
    private static float noneAgainUntil;

    /// <summary>Until then nothing is done.</summary>
    private static float noneUntil;

    static HastyTouches() => World.OnReset(static () => (last, noneAgainUntil, noneUntil, LastSurprise) = (Nothing, 0, 0, float.NegativeInfinity));

    /// <summary>When something last came by itself. Whoever was on his way to a button then means what was there before.</summary>
    internal static float LastSurprise { get; private set; } = float.NegativeInfinity;

    /// <summary>
    /// Something begins to come or to go. When the player has asked for it, only the same touch or key is kept back; what comes by itself surprises every finger.
    /// </summary>
    public static void HoldBack()
    {
        if (IsAnswer) noneAgainUntil = Clock.UnscaledNow + Glance;
        else HoldBackAll(Glance);
    }

    /// <summary>The same for what comes with buttons: when it does so by itself, they have to be seen first, wherever the pointer is.</summary>
    public static void HoldBackFromNew()
    {
        if (!IsAnswer) Surprise();
        HoldBack();
    }

    /// <summary>Nobody has asked for what comes, even if he touches something in this very step.</summary>
    public static void Surprise() => LastSurprise = Clock.UnscaledNow;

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
}
