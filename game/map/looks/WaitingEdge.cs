/*
 * Draws four glowing lines along the front of the first listed room that is not new yet. Refresh
 * finds that room at the start and after each task event, and redraws only when it has changed.
 * AddLine stretches one trail picture between two corners.
 */
namespace Velvet.HomeMap;

/// <summary>A golden edge along the two front sides of the room that waits for the player. It breathes.</summary>
public sealed class WaitingEdge : TaskWatcher
{
    private const float Width = 0.07f, GlowWidth = 0.42f, Time = 1.2f;

    private static readonly Color Gold = Color.Hex("FFF6C8"), Glow = Color.Hex("FFE27A");

    /// <summary>The right, the front and the left corner of each room, and the order of its edge.</summary>
    private static readonly Dictionary<string, (Vector2 Right, Vector2 Front, Vector2 Left, int Order)> Rooms = new()
    {
        ["Attic"] = (MapPlaces.Local(796, 488), MapPlaces.Local(540, 659), MapPlaces.Local(284, 488), 1040),
        ["Kitchen"] = (MapPlaces.Local(546, 768), MapPlaces.Local(290, 940), MapPlaces.Local(34, 768), 2040),
        ["Bedroom"] = (MapPlaces.Local(1046, 768), MapPlaces.Local(790, 940), MapPlaces.Local(534, 768), 3040),
        ["LivingRoom"] = (MapPlaces.Local(796, 1049), MapPlaces.Local(540, 1220), MapPlaces.Local(284, 1049), 4040),
        ["Entrance"] = (MapPlaces.Local(546, 1329), MapPlaces.Local(290, 1500), MapPlaces.Local(34, 1329), 5040),
    };

    /// <summary>
    /// The lines now on the map, kept so that the next Refresh can take them away.
    /// </summary>
    private readonly List<LivingSprite> lines = [];
    private string room = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        Refresh();
    }

    protected override void Refresh()
    {
        // A room being built still counts as waiting. Areas without corners in Rooms are skipped.
        var waiting = AreaConfig.Current.items.Find(static area => Rooms.ContainsKey(area.id) && RoomStates.Of(area.id) != RoomState.New)?.id ?? "";
        if (waiting == room) return;
        room = waiting;
        // Destroys the whole object, so the BreathingLight goes with the sprite.
        foreach (var line in lines) World.Destroy(line.Owner);
        lines.Clear();
        // When no room waits, the old edge is gone and no new one comes.
        if (!Rooms.TryGetValue(room, out var place)) return;
        // Each side gets a wide glow of 0.42 and a narrow gold line of 0.14.
        foreach (var (width, color) in new[] { (GlowWidth, Glow), (Width * 2, Gold) })
        {
            AddLine(place.Right, place.Front, width, color, place.Order);
            AddLine(place.Front, place.Left, width, color, place.Order);
        }
    }

    private void AddLine(Vector2 from, Vector2 to, float width, Color color, int order)
    {
        var (way, sprite) = (to - from, Resources.Picture("effects/trail"));
        // Sits halfway between the corners and is scaled to reach both: a way of (3, 4) is 5 long,
        // so a sprite 2 units wide gets a scale of 2.5.
        var place = new Transform { LocalPosition = (from + to) / 2, LocalScale = new(way.Length / sprite.Size.X, width / sprite.Size.Y, 1) };
        // Atan2 gives radians and the transform takes degrees; (3, 4) turns the line by about 53.
        place.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        var line = new LivingSprite { Sprite = sprite, Color = color, SortingOrder = order };
        Owner.Add(new SceneObject("Line", place) { line, new BreathingLight { Least = 0.45f, Time = 2 * Time } });
        lines.Add(line);
    }
}
