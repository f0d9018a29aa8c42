/*
 * Adds its own Order to that of the group above and writes the sum to the renderers. The group is
 * looked up in the first frame and on a change of parent; it calls UpdateOrder when its own order
 * changes.
 */
namespace Velvet.Extras;

/// <summary>Keeps the canvases and renderers here and below at an order within their <see cref="UISortingOrderGroup"/>.</summary>
public sealed class UISortingOrder : Component
{
    private UISortingOrderGroup? group;

    /// <summary>
    /// A new value shows only after the next UpdateOrder.
    /// </summary>
    public int Order { get; set; }

    public void UpdateOrder() => Apply(Transform, Order + (group?.Order ?? 0));

    protected override void OnFirstFrame() => FindGroup();
    protected override void OnParentChanged() => FindGroup();

    private void FindGroup()
    {
        group = GetAbove<UISortingOrderGroup>();
        group?.Collect();
        UpdateOrder();
    }

    private static void Apply(Transform at, int order)
    {
        foreach (var renderer in at.Owner.GetAll<Renderer>())
        {
            if (renderer is Canvas { OverridesSorting: false } canvas) (canvas.SortingLayer, canvas.OverridesSorting) = (canvas.Root.SortingLayer, true);
            renderer.SortingOrder = order;
        }
        // A child with its own UISortingOrder is left out with all below it.
        foreach (var child in at.Children)
            if (child.Owner.Get<UISortingOrder>() is null) Apply(child, order);
    }
}
