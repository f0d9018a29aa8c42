/*
 * Repeats one routine without end: fly to a random point, then rest there for 1.5 to 5 seconds.
 * Points must not be empty.
 */
using System.Collections;

namespace Velvet.HomeMap;

/// <summary>Flutters from flower to flower, and rests there.</summary>
public sealed class MapButterfly : MapFlyer
{
    private const float Speed = 0.8f, Swing = 0.35f;

    public required IReadOnlyList<MapButterflyPoint> Points { get; init; }

    protected override void OnFirstFrame() => StartRoutine(Live());
    /// <summary>
    /// Four and a half waves in a flight, zero at its start and end, so landing stays exact.
    /// </summary>
    protected override float Flutter(float way) => 0.06f * MathF.Sin(way * 9 * MathF.PI);

    private IEnumerator Live()
    {
        while (true)
        {
            yield return Fly(Points[RandomSource.Range(0, Points.Count)].GetRandomPosition(), Speed, Swing);
            Figure.AnimationName = "rest";
            yield return Wait.Seconds(RandomSource.Range(1.5f, 5));
        }
    }
}
