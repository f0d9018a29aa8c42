namespace Velvet.HomeMap;

/// <summary>How something was sorted before a lesson lifted it.</summary>
/// <param name="sorted">The canvas, or the group, by which it is lifted.</param>
/// <param name="isAdded">It had none of its own.</param>
/// <param name="touches">What lets touches reach it; none when that was added.</param>
internal sealed class CachedTargetInfo(Renderer sorted, bool isAdded, CanvasTouches? touches)
{
    private readonly (int Layer, int Order, bool IsOn, bool Overrides) before =
        (sorted.SortingLayer, sorted.SortingOrder, sorted.Enabled, sorted is Canvas { OverridesSorting: true });

    public CanvasTouches? Touches => touches;
    public CanvasTouches? AddedTouches { get; set; }

    public void Lift(int layer)
    {
        (sorted.SortingLayer, sorted.SortingOrder, sorted.Enabled) = (layer, 0, true);
        if (sorted is Canvas canvas) canvas.OverridesSorting = true;
    }

    public void PutBack()
    {
        if (AddedTouches is { } added) World.Destroy(added);
        if (isAdded)
        {
            World.Destroy(sorted);
            return;
        }
        (sorted.SortingLayer, sorted.SortingOrder, sorted.Enabled) = (before.Layer, before.Order, before.IsOn);
        if (sorted is Canvas canvas) canvas.OverridesSorting = before.Overrides;
    }
}
