namespace Velvet.Shop;

/// <summary>Remembers how things lie, for a popup that was hidden while they moved and comes back.</summary>
internal sealed class RestingPlaces(IEnumerable<RectTransform> things)
{
    private readonly (RectTransform Thing, Vector2 Place, Vector3 Scale, Vector3 Angles)[] places =
        [.. things.Select(static thing => (thing, thing.AnchoredPosition, thing.LocalScale, thing.LocalAngles))];

    /// <summary>Ends all movements, wherever they are.</summary>
    public void Restore()
    {
        foreach (var (thing, place, scale, angles) in places)
        {
            Tween.KillOf(thing);
            (thing.AnchoredPosition, thing.LocalScale, thing.LocalAngles) = (place, scale, angles);
        }
    }
}
