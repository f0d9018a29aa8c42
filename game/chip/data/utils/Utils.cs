using System.Collections;

namespace Velvet.ChipCore;

/// <summary>What the pieces, boards and turns of the Chip core share.</summary>
public static partial class Utils
{
    /// <summary>
    /// A body for a routine: ends when a condition held in every frame for longer than a delay, in real seconds. One frame without it
    /// starts the time anew.
    /// </summary>
    public static IEnumerator WaitFor(Func<bool> condition, float delay)
    {
        for (var held = 0f; held <= delay;)
        {
            held = condition() ? held + Clock.UnscaledDelta : 0;
            yield return null;
        }
    }

    /// <summary>A body for a routine: keeps an object facing where it flies.</summary>
    public static IEnumerator LookAtTarget(SceneObject flying, float flyingTime)
    {
        var before = flying.Transform.Position;
        for (var elapsed = 0f; elapsed < flyingTime; elapsed += Clock.Delta)
        {
            yield return null;
            if (flying == null) yield break;
            var now = flying.Transform.Position;
            if (now == before) continue;
            var ahead = flying.Transform.PointToLocal(now + (now - before) / Clock.Delta);
            flying.Transform.LocalRotation *= Quaternion.Euler(0, 0, -MathF.Atan2(ahead.X, ahead.Y) * 180 / MathF.PI);
            before = now;
        }
    }

    /// <summary>The point of a bent way from one place to another, at 0 to 1 of it.</summary>
    public static Vector3 Bezier(float t, Vector3 start, Vector3 control, Vector3 target) => Numbers.Bezier(start, control, target, Numbers.Clamp01(t));

    public static void Shuffle<T>(IList<T>? list)
    {
        if (list is { Count: > 1 }) tallowkit.Util.Shuffle(list);
    }
}
