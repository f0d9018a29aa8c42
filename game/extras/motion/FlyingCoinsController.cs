using System.Collections;

namespace Velvet.Extras;

/// <summary>A handful of coins or gems that swings through the world to a point and bursts there.</summary>
public sealed partial class FlyingCoinsController : Component
{
    private const float ContactTime = 0.5f;

    /// <summary>The way in the world that takes the longest time.</summary>
    private const float LongestWay = 40;

    private Vector2 startPoint, endPoint, normal;

    /// <summary>How far it swings aside, and to which side.</summary>
    private float outRange;

    public required Transform sourceTransform { get; init; }

    /// <summary>What is left of the way, by what is left of the time.</summary>
    public required Curve curveEvaluator { get; init; }
    public required ParticleSystem coinParticleSystem { get; init; }
    public required ParticleSystem contactParticleSystem { get; init; }

    /// <summary>Starts a flight and tells how long it takes; the call comes when the burst is over.</summary>
    public void StartWithTarget(Vector2 target, out float calculatedDuration, Action? onComplete)
    {
        (startPoint, endPoint) = (sourceTransform.Position.XY, target);
        var way = endPoint - startPoint;
        normal = way.Length > 0.00001f ? new Vector2(-way.Y, way.X) / way.Length : Vector2.Zero;
        var far = way.Length / LongestWay;
        calculatedDuration = MathF.Max(MathF.Min(far, 1) * 0.75f, 0.6f);
        outRange = Math.Clamp((far - 0.3f) * 12, 2, 8) * (way.X < 0 ? 1 : -1);
        Transform.LocalPosition = startPoint;
        coinParticleSystem.Play();
        StartRoutine(Fly(calculatedDuration, onComplete));
    }

    private IEnumerator Fly(float duration, Action? onComplete)
    {
        yield return null;
        for (var time = 0f; time < duration; time += Clock.Delta)
        {
            SetPosition(time / duration);
            yield return null;
        }
        SetPosition(1);
        contactParticleSystem.Play();
        yield return Wait.Seconds(ContactTime);
        onComplete?.Invoke();
    }

    /// <summary>The coins look away from where they started.</summary>
    private void SetPosition(float x)
    {
        var left = curveEvaluator.At(1 - x);
        var done = Numbers.Clamp01(1 - left * left);
        var side = 2 * done - 1;
        var position = startPoint + (endPoint - startPoint) * done + normal * (outRange * (1 - side * side));
        var way = position - startPoint;
        Transform.Position = position;
        Transform.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * Numbers.Degrees);
    }
}
