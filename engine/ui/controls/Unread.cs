namespace VelvetEngine;

/// <summary>
/// A button that has come to lie under a finger answers only after a pause without touches: who goes on tapping means what was there before.
/// At once answer what was there at the last touch, what the pointer went to, and what <see cref="LeadsOn"/>.
/// </summary>
internal static class Unread
{
    /// <summary>Seconds in which somebody sees that something else lies there; longer than from tap to tap.</summary>
    private const float Pause = 1.2f;

    /// <summary>What hears a touch of the place that was touched last.</summary>
    private static SceneObject? under;
    private static Vector2 place;

    /// <summary>When it came there, or was touched too soon.</summary>
    private static float since;

    static Unread() => World.OnReset(Forget);

    /// <summary>Notes what comes to lie there, before anybody hears of this step's touches.</summary>
    internal static void Watch()
    {
        if (HastyTouches.LastPoint is not { } last) return;
        var now = HearerOf(PointerTarget.At(last)?.Object);
        if (HastyTouches.HasComeNow) Forget();
        // A touch close to the last one may find a neighbour, which has lain there as long.
        else if (!ReferenceEquals(now, under) && last.Equals(place)) since = Clock.UnscaledNow;
        (under, place) = (now, last);
    }

    /// <summary>A touch of that object would be too soon.</summary>
    internal static bool WaitsAt(SceneObject? item, Vector2 point) =>
        Clock.UnscaledNow - since < Pause && HastyTouches.IsBesideLast(point) && HearerOf(item) is { } hearer && hearer.GetAbove<LeadsOn>() is null;

    /// <summary>It was touched all the same.</summary>
    internal static void Renew() => since = Clock.UnscaledNow;

    private static void Forget() => (under, since) = (null, float.NegativeInfinity);

    /// <summary>Boards, people and lines of talk hear every touch.</summary>
    private static SceneObject? HearerOf(SceneObject? item) => item?.GetAbove<Control>()?.Owner ?? item?.GetAbove<Blocker>()?.Owner;
}

/// <summary>Stands on what somebody wants who taps on: "Continue", "Collect", "Skip". It spends nothing, and answers at once wherever it comes.</summary>
public sealed class LeadsOn : Component;
