using System.Collections;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Flutters from flower to flower, and rests there.</summary>
public sealed class MapButterfly : Component
{
    private const float Speed = 0.8f, Swing = 0.35f;

    public required MySkeletonAnimation Figure { get; init; }
    public required IReadOnlyList<MapButterflyPoint> Points { get; init; }

    protected override void OnFirstFrame() => StartRoutine(Flutter());

    private IEnumerator Flutter()
    {
        while (true)
        {
            yield return Fly(Points[RandomSource.Range(0, Points.Count)].GetRandomPosition());
            Figure.AnimationName = "rest";
            yield return Wait.Seconds(RandomSource.Range(1.5f, 5));
        }
    }

    private Tween Fly(Vector3 to)
    {
        Figure.AnimationName = "fly";
        var (from, way) = (Transform.Position, to - Transform.Position);
        if (Figure.Skeleton is { } skeleton) skeleton.flipX = way.X > 0;
        return Tween.Run(MathF.Max(1, way.Length / Speed), t =>
            Transform.Position = from + way * t + new Vector3(0, 0, Swing * MathF.Sin(t * MathF.PI) + 0.06f * MathF.Sin(t * 9 * MathF.PI))).Ease(Ease.InOutSine).On(this);
    }
}
