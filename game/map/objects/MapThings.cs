namespace Velvet.HomeMap;

/// <summary>Makes the things of the map. Most only stand there; lamps can be switched, the boat bears its name, and the sand castle gets its flags.</summary>
public static class MapThings
{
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
    }

    private static MapSign NewSign(MapPlace place) => new()
    {
        NameKey = "C9",
        signText = new()
        {
            Font = Fonts.Title,
            Size = 0.2f,
            MaxWidth = 1.2f,
            Color = Color.White,
            ShadowColor = Palette.Berry,
            ShadowOffset = new(0, -0.015f),
            SortingOrder = place.Order + 1,
        },
    };

    private static void Light(MapSwitchObject lamp, bool isOn)
    {
        if (lamp.CurrSkin?.GetBelow<LivingSprite>() is { } shown) shown.IsLit = isOn;
    }

    /// <summary>What can be touched of a thing that grows: the same area at each of its levels.</summary>
    internal static (SceneObject Item, VariableLevelCollider Areas) NewLevels(Rect hit)
    {
        var areas = new VariableLevelCollider();
        return (new("Levels", new Transform { LocalPosition = new(0, 0, -1) })
        {
            areas,
            new SceneObject("collider_0")
            {
                new SceneObject("Area") { new BoxCollider { Size = hit.Size, Offset = hit.Center } },
            },
        }, areas);
    }
}
