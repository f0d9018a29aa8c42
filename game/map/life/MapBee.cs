/*
 * Runs one endless routine that draws a random flower, flies to it in an arc and then makes one to
 * three slow, flat darts around it. MapFlyer does the flying. Points needs at least one entry.
 */
using System.Collections;

namespace Velvet.HomeMap;

/// <summary>Darts about a flower, sits down where it can, and goes on to the next.</summary>
public sealed class MapBee : MapFlyer
{
    private const float Speed = 1.6f, Darting = 0.7f, Height = 0.2f;

    public required IReadOnlyList<MapBeeFlyPoint> Points { get; init; }

    protected override void OnFirstFrame() => StartRoutine(Live());
    /// <summary>
    /// Seven full waves over a flight; the sine is zero at both ends, so the bee still lands on its
    /// target.
    /// </summary>
    protected override float Flutter(float way) => 0.04f * MathF.Sin(way * 14 * MathF.PI);

    private IEnumerator Live()
    {
        while (true)
        {
            var flower = Points[RandomSource.Range(0, Points.Count)];
            yield return Fly(flower.GetRandomPosition(), Speed, Height);
            for (var i = RandomSource.Range(1, 4); i > 0; i--) yield return Fly(flower.GetRandomPosition(), Darting, 0);
            // Flowers that are no idle point send it straight on.
            if (!flower.isIdlePoint) continue;
            Figure.AnimationName = "rest";
            yield return Wait.Seconds(RandomSource.Range(1f, 3));
        }
    }
}
