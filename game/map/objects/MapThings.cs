namespace Velvet.HomeMap;

/// <summary>Makes the things of the map. Most only stand there; lamps can be switched, the boat bears its name, and the sand castle grows.</summary>
public static class MapThings
{
    private const int CastleLevels = 3;

    private static readonly HashSet<string> Lamps = ["BedroomNightLamp", "AtticStarLamp", "LivingRoomFloorLamp"];

    public static MapEnviromentObject New(MapPlace place) => place.Id switch
    {
        "IMEntranceBoat" => NewSign(place),
        var id when Lamps.Contains(id) => new MapSwitchObject { isDefaultOff = false },
        _ => new MapEnviromentObject(),
    };

    /// <summary>What belongs to a thing besides its looks.</summary>
    public static void Complete(SceneObject thing)
    {
        if (thing.Get<MapSign>() is { } sign) thing.Add(new SceneObject("Name", new Transform { LocalPosition = new(-0.3f, 0.2f, -0.01f) }) { sign.signText });
        else if (thing.Get<MapSwitchObject>() is { } lamp)
        {
            lamp.Switched = isOn => Light(lamp, isOn);
            // Small as they are, lamps are touched before the large things around them.
            thing.Find("Collider")!.Transform.LocalPosition += new Vector3(0, 0, -1);
        }
        else if (thing.Name == "IMEntranceSandCastle") thing.Add(NewCastle(thing));
    }

    private static MapSign NewSign(MapPlace place) => new()
    {
        NameKey = "C9",
        signText = new() { Font = Fonts.Title, Size = 0.2f, MaxWidth = 1.2f, Color = Color.White, ShadowColor = Palette.Berry, ShadowOffset = new(0, -0.015f), SortingOrder = place.Order + 1 },
    };

    private static void Light(MapSwitchObject lamp, bool isOn)
    {
        if (lamp.CurrSkin?.GetBelow<LivingSprite>() is { } shown) shown.IsLit = isOn;
    }

    /// <summary>The higher it is, the more of it can be touched.</summary>
    private static SceneObject NewCastle(SceneObject thing)
    {
        var hit = MapPlaces.Of(thing.Name)!.Hit;
        var levels = new VariableLevelCollider { currentLevel = CastleLevels - 1 };
        var castle = new SceneObject("Levels", new Transform { LocalPosition = new(0, 0, -1) }) { levels };
        for (var i = 0; i < CastleLevels; i++)
        {
            var height = hit.Height * (i + 1) / CastleLevels;
            var area = new SceneObject("Area") { new BoxCollider { Size = new(hit.Width, height), Offset = new(hit.X + hit.Width / 2, hit.Y + height / 2) } };
            // The castle itself answers too.
            EventTriggerListener.Get(area).onClick += _ => thing.Get<EventTriggerListener>()?.onClick?.Invoke(thing);
            castle.Add(new SceneObject($"collider_{i}") { area });
        }
        return castle;
    }
}
