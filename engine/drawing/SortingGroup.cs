namespace VelvetEngine;

/// <summary>
/// Sorts all renderers of its subtree as one: outwards its own layer, order and place count, theirs only among themselves.
/// Groups can stand in groups.
/// </summary>
public sealed class SortingGroup : Renderer
{
    private static int groupsOn;

    /// <summary>Another number whenever a group is switched on or off.</summary>
    private static int changes;

    static SortingGroup() => World.OnReset(static () => groupsOn = 0);

    /// <summary>What the camera that is drawing sees of the subtree.</summary>
    internal DrawOrder Members { get; } = new();

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Transform.Position, Vector3.Zero);
            foreach (var renderer in Owner.GetAllBelow<Renderer>())
                if (!ReferenceEquals(renderer, this)) bounds = Bounds.Around(bounds, renderer.Bounds);
            return bounds;
        }
    }

    /// <summary>The nearest group around a renderer that is on; none for most.</summary>
    internal static SortingGroup? Of(Renderer renderer)
    {
        if (groupsOn == 0) return null;
        var now = (World.TreeVersion, changes);
        if (renderer.GroupFoundAt == now) return renderer.Group;
        renderer.GroupFoundAt = now;
        return renderer.Group = Find(renderer is SortingGroup ? renderer.Transform.Parent : renderer.Transform);
    }

    /// <summary>Its members say which cameras draw them, whatever layer the group is on.</summary>
    protected internal override bool IsSeenBy(Camera viewer) => true;

    protected internal override void Draw(DrawBatch batch)
    {
        Members.Sort();
        for (var i = 0; i < Members.Count; i++) Members[i].DrawSafely(batch);
        Members.Clear();
    }

    protected internal override void OnEnabled() => Count(1);
    protected internal override void OnDisabled() => Count(-1);

    private static void Count(int more)
    {
        groupsOn += more;
        changes++;
    }

    private static SortingGroup? Find(Transform? from)
    {
        for (var at = from; at is not null; at = at.Parent)
            if (at.Owner.Get<SortingGroup>() is { IsOn: true } group) return group;
        return null;
    }
}
