using System.Globalization;

namespace Velvet.HomeMap;

/// <summary>
/// Something that moves about the map, and is drawn behind what stands in front of it. Unseen boxes above the ground, the tags, tell the drawing order
/// of each place: it is the number at the end of their names.
/// </summary>
public abstract class MapSortingOrderItem : Component
{
    private const float HighestTag = 9;

    private readonly List<RayHit> hits = [];
    private Collider? lastTag;

    public int orderOffset;

    public int currentOrder { get; private set; }

    public virtual void SetOrder(int order) { }

    /// <summary>Where it stands, in the world.</summary>
    public virtual Vector3 CheckPositon() => Vector3.Zero;

    public void UpdateOrder() => SetOrder(CurrOrder());

    public int CurrOrder()
    {
        hits.Clear();
        Colliders.Cast(new(CheckPositon().WithY(MapPlaces.GroundHeight), Vector3.Up), HighestTag, hits);
        var tag = hits is [var hit, ..] ? hit.Collider : null;
        if (!ReferenceEquals(tag, lastTag)) currentOrder = OrderOf(tag);
        lastTag = tag;
        return currentOrder + orderOffset;
    }

    private static int OrderOf(Collider? tag)
    {
        if (tag is null) return 0;
        var name = tag.Owner.Name;
        return int.TryParse(name.AsSpan(name.LastIndexOf('_') + 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out var order) ? order : 0;
    }
}
