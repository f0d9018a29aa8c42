namespace VelvetEngine;

/// <summary>
/// What lives in the world and can be destroyed. A destroyed item equals null from the destroy call on,
/// also through fields and lists that still hold it; as a dictionary key it keeps its identity.
/// </summary>
public abstract class WorldItem
{
    private static int lastId;

    /// <summary>A number no other item of this run has; it also tells which of two items is older.</summary>
    public int Id { get; } = ++lastId;

    /// <summary>Set by the destroy call, before any callback about it.</summary>
    internal bool Gone { get; set; }

    /// <summary>The item's counterpart while the tree around it is being copied.</summary>
    internal WorldItem? Twin { get; set; }

    public static bool operator ==(WorldItem? a, WorldItem? b)
    {
        var aIsNone = a is null || a.Gone;
        var bIsNone = b is null || b.Gone;
        return aIsNone || bIsNone ? aIsNone == bIsNone : ReferenceEquals(a, b);
    }

    public static bool operator !=(WorldItem? a, WorldItem? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => Id;

    static WorldItem() => World.OnReset(() => lastId = 0);
}
