using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Draws a character where it stands among the things of the map, and as faintly as its shadow.</summary>
public sealed class CharactorComponent : MapSortingOrderItem
{
    /// <summary>The shadow. Without one, or while it is switched off, the character cannot be seen.</summary>
    public SpriteRenderer? target;

    /// <summary>How dark the shadow is while the character is not faded.</summary>
    public float FullAlpha { get; set; } = 1;

    /// <summary>The drawing order of the seat while the character sits: it is drawn just in front of that.</summary>
    [Fresh] public int? SeatOrder { get; set; }

    public required MySkeletonAnimation[] Figures { get; init; }

    public override Vector3 CheckPositon() => Transform.Position;

    public override void SetOrder(int order)
    {
        foreach (var figure in Figures) figure.Get<MeshRenderer>()!.SortingOrder = order;
        if (target != null) target!.SortingOrder = order - 1;
    }

    protected override void OnAfterFrame()
    {
        var alpha = target != null && target!.Owner.ActiveInScene ? target.Color.A / FullAlpha : 0;
        foreach (var figure in Figures)
            if (figure.skeleton is { } skeleton && skeleton.a != alpha) figure.Skeleton!.a = alpha;
        if (SeatOrder is { } seat) SetOrder(seat + 1);
        else UpdateOrder();
    }
}
