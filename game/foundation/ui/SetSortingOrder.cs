using System.Globalization;

namespace Velvet.Foundation;

/// <summary>
/// Gives all renderers of an object the drawing order of the map's zone in which it stands. Zones are colliders
/// above the map whose names end in "_" and a number.
/// </summary>
public sealed class SetSortingOrder : Component
{
    private const float ZoneHeight = 398;
    private const float ZoneDepth = 9;

    private static readonly List<RayHit> hits = [];
    private readonly List<Renderer> RendererList = [];
    private Collider? CurrentOrderTag;

    /// <summary>Added to the order of each zone.</summary>
    public int orderOffset;

    /// <summary>Finds the renderers anew.</summary>
    public void InitRender()
    {
        RendererList.Clear();
        Owner.GetAllBelow(RendererList, inactiveToo: true);
    }

    public void UpdateSortingOrder()
    {
        hits.Clear();
        Colliders.Cast(new(Transform.Position.WithY(ZoneHeight), Vector3.Up), ZoneDepth, hits);
        if (hits.Count == 0 || hits[0].Collider == CurrentOrderTag) return;
        CurrentOrderTag = hits[0].Collider;
        var name = CurrentOrderTag.Owner.Name;
        if (!int.TryParse(name[(name.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out var order)) return;
        foreach (var renderer in RendererList) renderer.SortingOrder = orderOffset + order;
    }

    protected override void OnEnabled()
    {
        if (RendererList.Count == 0) InitRender();
        // A pool may have put back the orders of the template.
        CurrentOrderTag = null;
        UpdateSortingOrder();
    }

    protected override void OnFirstFrame() => InitRender();
    protected override void OnFrame() => UpdateSortingOrder();
}
