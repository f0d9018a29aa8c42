using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>An animal that flies about the map in arcs. It is drawn looking to the left.</summary>
public abstract class MapFlyer : MapSortingOrderItem
{
    /// <summary>Over the house and everybody in it.</summary>
    public const int InAir = 7200;

    public required MySkeletonAnimation Figure { get; init; }

    public override Vector3 CheckPositon() => Transform.Position;
    public override void SetOrder(int order) => Figure.Get<MeshRenderer>()!.SortingOrder = order;

    /// <summary>Flies somewhere, so fast and so high on the way.</summary>
    protected Tween Fly(Vector3 to, float speed, float height)
    {
        Figure.AnimationName = "fly";
        SetOrder(InAir);
        var (from, way) = (Transform.Position, to - Transform.Position);
        LookTo(way.X);
        return Tween.Run(
            MathF.Max(0.4f, way.Length / speed), t => Transform.Position = from + way * t + new Vector3(0, 0, height * MathF.Sin(t * MathF.PI) + Flutter(t)))
            .Ease(Ease.InOutSine).On(this);
    }

    /// <summary>How it strays from its arc.</summary>
    protected virtual float Flutter(float way) => 0;

    protected void LookTo(float x)
    {
        if (Figure.Skeleton is { } skeleton) skeleton.flipX = x > 0;
    }
}
