/*
 * Compares the object's own flat box with the registered ones in each fixed interval and remembers
 * which of them it touches. Partings are reported first, so what is still in the list afterwards
 * has stayed in touch, and a newcomer gets Began now and Stayed from the next interval on.
 */
namespace VelvetEngine;

/// <summary>Tells when the flat collider on its object begins to touch another one, stays in touch, and parts from it.</summary>
public sealed class ContactSensor : Component
{
    private readonly List<BoxCollider> touching = [];

    public Handlers<BoxCollider> Began { get; } = [];

    /// <summary>Called in each later fixed interval.</summary>
    public Handlers<BoxCollider> Stayed { get; } = [];

    public Handlers<BoxCollider> Ended { get; } = [];

    protected internal override void OnFixedInterval()
    {
        var own = Get<BoxCollider>();
        // Runs backwards because RemoveAt shifts the later entries. With the own box missing or
        // switched off, every contact ends here.
        for (var i = touching.Count - 1; i >= 0; i--)
        {
            var other = touching[i];
            if (own is { IsOn: true } && other.IsOn && Overlap(own, other)) continue;
            touching.RemoveAt(i);
            Ended.Call(other);
        }
        if (own is not { IsOn: true }) return;
        // Goes by index: a handler that switches a collider on or off changes this list, which
        // would make a foreach throw.
        for (var i = 0; i < Colliders.All.Count; i++)
        {
            if (Colliders.All[i] is not BoxCollider other || ReferenceEquals(other, own) || !Overlap(own, other)) continue;
            if (touching.Contains(other))
            {
                Stayed.Call(other);
                continue;
            }
            touching.Add(other);
            Began.Call(other);
        }
    }

    /// <summary>Two turned boxes overlap unless a side of one of them parts them.</summary>
    private static bool Overlap(BoxCollider a, BoxCollider b) => !IsParted(a, b) && !IsParted(b, a);

    private static bool IsParted(BoxCollider a, BoxCollider b)
    {
        Span<Vector2> own = stackalloc Vector2[4], other = stackalloc Vector2[4];
        a.GetCorners(own);
        b.GetCorners(other);
        // Opposite sides are parallel, so two directions do; corners 1 and 3 must be the
        // neighbours of corner 0.
        return IsParted(own, other, own[1] - own[0]) || IsParted(own, other, own[3] - own[0]);
    }

    private static bool IsParted(ReadOnlySpan<Vector2> a, ReadOnlySpan<Vector2> b, Vector2 axis)
    {
        var (lowA, highA) = Extent(a, axis);
        var (lowB, highB) = Extent(b, axis);
        // Boxes that just meet count as touching: 0 to 2 and 2 to 5 are not parted, as 2 < 2 is
        // false.
        return highA < lowB || highB < lowA;
    }

    private static (float Low, float High) Extent(ReadOnlySpan<Vector2> corners, Vector2 axis)
    {
        var (low, high) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var corner in corners)
        {
            // The axis need not have length 1, since it stretches both boxes' extents alike.
            var at = Vector2.Dot(corner, axis);
            (low, high) = (MathF.Min(low, at), MathF.Max(high, at));
        }
        return (low, high);
    }
}
