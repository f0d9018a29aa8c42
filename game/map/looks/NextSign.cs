/*
 * Keeps at most one signpost on the map, at the first room that is still old, once the first room
 * of all is new. Refresh runs at the start and on each task event, and replaces the sign only when
 * that room changes.
 */
namespace Velvet.HomeMap;

/// <summary>The signpost in the room that comes next. It pops up when the one before is under way, and nods now and then.</summary>
public sealed class NextSign : TaskWatcher
{
    private const float NodInterval = 2, NodTime = 0.5f, NodAngle = 6, PopTime = 0.35f;

    private string room = "";
    private SceneObject? sign;

    protected override void OnCreate()
    {
        base.OnCreate();
        CallRepeatedly(Nod, NodInterval);
        Refresh();
    }

    protected override void Refresh()
    {
        // Nobody needs a sign for the first room.
        var next = AreaConfig.Current.items.Skip(1).FirstOrDefault(static area => RoomStates.Of(area.id) == RoomState.Old);
        // With no areas, or a first room that is not new yet, there is no sign. Rooms under
        // construction are passed over, as they are no longer Old.
        if (AreaConfig.Current.items is not [var first, ..] || RoomStates.Of(first.id) != RoomState.New) next = null;
        if (next?.id == room) return;
        room = next?.id ?? "";
        if (sign != null) World.Destroy(sign);
        sign = null;
        if (MapPlaces.In("Site").FirstOrDefault(place => place.Object == "Sign" + room) is { } found) PutUp(found);
    }

    private void PutUp(MapPlace place)
    {
        var sprite = Resources.Picture("map-site/" + place.Object.ToLowerInvariant()) with { Pivot = place.Pivot, PixelsPerUnit = MapPlaces.PicturePixelsPerUnit };
        // Starts at a scale of zero so that the tween below can let it grow.
        sign = new(place.Object, new Transform { LocalPosition = place.Foot, LocalScale = Vector3.Zero })
        {
            new LivingSprite { Sprite = sprite, SortingOrder = place.Order },
        };
        Owner.Add(sign);
        Tween.Scale(sign.Transform, 1, PopTime).Ease(Ease.OutBack);
    }

    private void Nod()
    {
        if (sign is not { } shown) return;
        // Two full swings that fade out: at t = 1/8 the angle is 6 * 0.875 = 5.25 degrees, and at
        // the end it is 0, so the sign stands straight again.
        Tween.Run(NodTime, t => shown.Transform.LocalAngles = new(0, 0, NodAngle * (1 - t) * MathF.Sin(t * 4 * MathF.PI))).On(shown);
    }
}
