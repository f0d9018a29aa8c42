namespace Velvet.Extras;

/// <summary>Gives its members orders that follow the tree: a later sibling lies above an earlier one with all that it holds.</summary>
public sealed class UISortingOrderGroup : Component
{
    private const int SortingMaxOrder = 32767;
    private const int FewestPlaces = 10;
    private const int SparePlaces = 5;

    /// <summary>How many orders each level of the tree is shared out into.</summary>
    private static int length = FewestPlaces;

    private List<UISortingOrder> members = [];
    private int lastSiblingIndex = -1;
    private Transform? lastParent;

    static UISortingOrderGroup() => World.OnReset(static () => length = FewestPlaces);

    public int Order { get; private set; }

    internal void Collect()
    {
        members = GetAllBelow<UISortingOrder>(inactiveToo: true);
        if (members.Count <= length) return;
        length = members.Count + SparePlaces;
        foreach (var group in World.All<UISortingOrderGroup>()) group.Refresh();
    }

    protected override void OnFirstFrame() => Collect();

    protected override void OnFrame()
    {
        if (Transform.SiblingIndex == lastSiblingIndex && ReferenceEquals(Transform.Parent, lastParent)) return;
        (lastSiblingIndex, lastParent) = (Transform.SiblingIndex, Transform.Parent);
        Refresh();
    }

    private void Refresh()
    {
        var order = OrderOf(Transform, out _);
        if (order == Order) return;
        Order = order;
        foreach (var member in members) member.UpdateOrder();
    }

    /// <summary>Each level has a share of what one place of the level above holds.</summary>
    private static int OrderOf(Transform at, out int step)
    {
        step = SortingMaxOrder;
        var above = at.Parent is { } parent ? OrderOf(parent, out step) : 0;
        step /= length;
        return above + Math.Min(at.SiblingIndex + 1, length) * step;
    }
}
