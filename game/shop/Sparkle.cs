using System.Collections;

namespace Velvet.Shop;

/// <summary>A star that wanders over the shelves and shines up on one heap after the other.</summary>
internal sealed class Sparkle : Component
{
    private const float Interval = 0.8f, Turn = 90;

    /// <summary>So many pieces at the top of a heap are seen whole.</summary>
    private const int Seen = 5;

    public required List<Wares> Wares { get; init; }

    protected override void OnEnabled() => StartRoutine(Wander());
    protected override void OnDisabled() => Tween.KillOf(Transform);

    private IEnumerator Wander()
    {
        for (var i = 0; ; i++)
        {
            Transform.LocalScale = Vector3.Zero;
            yield return Wait.Seconds(Interval / 4);
            var heap = Wares[i % Wares.Count].Heap;
            var piece = heap[i % int.Min(Seen, heap.Count)];
            Transform.Position = piece.PointToWorld(new(piece.Width * 0.22f, piece.Height * 0.74f));
            Transform.LocalAngles = Vector3.Zero;
            Tween.RotateLocal(Transform, Turn, Interval * 3 / 4);
            yield return Tween.Scale(Transform, 1, Interval / 4).Ease(Ease.OutBack);
            yield return Tween.Scale(Transform, 0, Interval / 2).Ease(Ease.InQuad);
        }
    }
}
