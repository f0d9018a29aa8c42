using System.Globalization;

namespace Velvet.Extras;

/// <summary>
/// Gives all renderers of an object the drawing order of the map's zone in which it stands. Zones are colliders
/// above the map whose names end in "_" and a number.
/// </summary>
public sealed class SetSortingOrder : Component
{
    private const float ZoneHeight = 398;
    private const float ZoneDepth = 9;

    private static readonly List<RayHit> Hits = [];
    private readonly List<Renderer> rendererList = [];
    private Collider? currentOrderTag;

    /// <summary>Added to the order of each zone.</summary>
    public int orderOffset;

    /// <summary>What each renderer had when it was found; none before.</summary>
    public int[]? primitiveSortingOrder { get; private set; }

    /// <summary>Finds the renderers anew.</summary>
    public void InitRender()
    {
        rendererList.Clear();
        Owner.GetAllBelow(rendererList, inactiveToo: true);
        primitiveSortingOrder = [.. rendererList.Select(static renderer => renderer.SortingOrder)];
    }

    public void UpdateSortingOrder()
    {
        Hits.Clear();
        Colliders.Cast(new(Transform.Position.WithY(ZoneHeight), Vector3.Up), ZoneDepth, Hits);
        if (Hits.Count == 0 || Hits[0].Collider == currentOrderTag) return;
        currentOrderTag = Hits[0].Collider;
        var name = currentOrderTag.Owner.Name;
        if (!int.TryParse(name[(name.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out var order)) return;
        foreach (var renderer in rendererList) renderer.SortingOrder = orderOffset + order;
    }

    protected override void OnEnabled()
    {
        if (rendererList.Count == 0) InitRender();
        // A pool may have put back the orders of the template.
        currentOrderTag = null;
        UpdateSortingOrder();
    }

    protected override void OnFirstFrame() => InitRender();
    protected override void OnFrame() => UpdateSortingOrder();
}
