/*
 * Makes the things on the maps loadable by path, with a template and icons for each look listed in
 * All. Register walks that table once and hands over lambdas, which later call Build or IconOf for
 * one thing and one look. Build puts the picture at the thing's MapPlace and, for new looks only,
 * adds its parts, its wall switch and what it sheds. IsHidden reads the same entries through ById.
 * An entry therefore needs a place of the same area and name in MapPlaces.
 */
using System.Runtime.CompilerServices;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>How everything on the maps looks: a template for each look, and an icon of it for lists.</summary>
public static class MapLooks
{
    /// <summary>
    /// Higher than the room edges, which end at 5040, and lower than the sun beams at 7300.
    /// </summary>
    private const int AboveThings = 7250;

    /// <summary>Switches hang behind everything else that stands in the room.</summary>
    private const int OnWall = 200;
    private const float SwitchSize = 0.6f;

    /// <summary>Seconds from one part of a thing to the next.</summary>
    private const float PartInterval = 0.25f;

    /// <summary>
    /// Entries scale these to set their own strength, as in Lamp * 0.3f. They must stay above All,
    /// because static fields are filled in the order of the text and All reads them.
    /// </summary>
    private static readonly Color Lamp = Color.Hex("FFC46A"), Flame = Color.Hex("FF9A3C");

    /// <summary>
    /// Area and name together must be unique. Looks counts only the new looks: the usual 1 gives
    /// the looks -1 and 0, while 4 gives -1 to 3.
    /// </summary>
    private static readonly MapLook[] All =
    [
        new("Entrance", "Bench"),
        new("Entrance", "CoatStand", 4) { Sways = [new(80, 150, 180, 260, 4, 0, 5.2f)] },
        new("Entrance", "Door", 4),
        new("Entrance", "Doormat"),
        new("Entrance", "FlowerBoxes") { Sways = [new(130, 110, 300, 230, 4, 1, 3.9f), new(300, 190, 300, 230, 4, 1, 4.6f)] },
        new("Entrance", "Lantern") { Shines = [new(128, 130, 250, Lamp * 0.3f, 4.2f, 0.3f)] },
        new("Entrance", "Mirror"),
        new("Entrance", "ShoeRack", 4),

        new("Kitchen", "Clock"),
        new("Kitchen", "Curtain") { Sways = [new(180, 100, 110, 210, 5, 0, 4.8f), new(36, 200, 110, 190, 5, 0, 5.5f)] },
        new("Kitchen", "Fridge"),
        new("Kitchen", "Lamp", 4) { Sways = [new(158, 210, 330, 360, 5, 0, 3.7f)], Shines = [new(158, 225, 330, Lamp * 0.2f, 5.1f, 0.4f)] },
        new("Kitchen", "Shelf"),
        new("Kitchen", "Sink"),
        new("Kitchen", "Stove", 4) { Sways = [new(182, 50, 120, 170, 7, 4, 2.6f)] },
        new("Kitchen", "Table", 4),

        new("LivingRoom", "Armchair", 4),
        new("LivingRoom", "Bookshelf") { Parts = ("Map/Life/books", 4) },
        new("LivingRoom", "CatBasket"),
        new("LivingRoom", "FloorLamp") { Switch = (28, -64), Shines = [new(170, 140, 340, Lamp * 0.2f, 5.7f, 0.4f)] },
        new("LivingRoom", "Piano"),
        new("LivingRoom", "Rug", 4),
        new("LivingRoom", "Sofa", 4),
        new("LivingRoom", "Window") { Sways = [new(30, 110, 90, 200, 5, 0, 5.9f), new(212, 210, 90, 190, 5, 0, 5.1f)] },

        new("Bedroom", "Balcony") { IsOutside = true, Sways = [new(250, 240, 320, 220, 3, 1, 4.2f)] },
        new("Bedroom", "Bed", 4),
        new("Bedroom", "BedCurtain", 4) { Sways = [new(150, 270, 330, 430, 7, 0, 6.1f)] },
        new("Bedroom", "BedRug"),
        new("Bedroom", "DressingTable", 4),
        new("Bedroom", "NightLamp") { Switch = (-78, -16), Shines = [new(190, 160, 380, Lamp * 0.2f, 6.3f, 0.4f)] },
        new("Bedroom", "Wardrobe"),
        new("Bedroom", "Wishtree")
        {
            IsOutside = true,
            IsAlive = true,
            Sheds = "blossoms",
            Sways = [new(263, 180, 640, 560, 8, 3, 4.7f), new(120, 230, 260, 260, 4, 3, 3.1f), new(410, 200, 260, 260, 4, 3, 3.6f)],
        },

        new("Attic", "FabricShelf"),
        new("Attic", "Ladder") { Sways = [new(80, 150, 200, 260, 2, 0, 4.4f)] },
        new("Attic", "Mannequin", 4) { Sways = [new(107, 210, 230, 200, 4, 0, 5.4f)] },
        new("Attic", "ModelBoat") { Sways = [new(120, 100, 230, 200, 5, 1, 4.5f)] },
        new("Attic", "SewingMachine") { Sways = [new(140, 240, 120, 170, 4, 0, 5)] },
        new("Attic", "Skylight"),
        new("Attic", "StarLamp") { Switch = (122, -36), Sways = [new(154, 180, 300, 280, 6, 0, 3.9f)], Shines = [new(154, 190, 300, Lamp * 0.2f, 4.4f, 0.3f)] },
        new("Attic", "Trunk", 4),

        new("IMEntrance", "Boat") { IsAlive = true, Sways = [new(302, 330, 1300, 1300, 4, 7, 3.8f), new(300, 240, 560, 480, 9, 0, 5.2f)] },
        new("IMEntrance", "Bonfire")
        {
            Sways = [new(446, 350, 190, 260, 8, 9, 0.9f), new(446, 300, 130, 170, -7, 6, 0.57f)],
            Shines = [new(446, 400, 760, Flame * 0.4f, 0.8f, 0.7f)],
        },
        new("IMEntrance", "Hammock", 4) { Sways = [new(290, 180, 440, 220, 9, 3, 4.4f)] },
        new("IMEntrance", "Hut", 4) { Sways = [new(140, 410, 60, 90, 4, 0, 3.3f), new(628, 410, 60, 90, 4, 0, 3.6f)] },
        new("IMEntrance", "Lighthouse") { Shines = [new(296, 330, 560, Lamp * 0.6f, 3.2f)] },
        new("IMEntrance", "PalmSwing") { IsAlive = true, Sways = [new(250, 130, 520, 330, 10, 3, 5.3f), new(320, 420, 240, 400, 14, 0, 3.6f)] },
        new("IMEntrance", "Parasol", 4) { Sways = [new(215, 180, 430, 340, 5, 1, 5)] },
        new("IMEntrance", "Pier") { Shines = [new(20, 220, 170, Lamp * 0.6f, 3.4f, 0.3f), new(145, 300, 170, Lamp * 0.6f, 4.1f, 0.3f)] },
        new("IMEntrance", "SandCastle") { Sways = [new(215, 25, 110, 80, 6, 3, 1.7f), new(50, 120, 100, 80, 6, 3, 1.9f), new(300, 130, 110, 80, 6, 3, 1.5f)] },
        new("IMEntrance", "Signpost"),
    ];

    /// <summary>
    /// Must stay below All, which it reads while the class is set up. ToDictionary throws when two
    /// entries share an id.
    /// </summary>
    private static readonly Dictionary<string, MapLook> ById = All.ToDictionary(static look => look.Id);

    /// <summary>Nobody sees it: its room is being built, and it waits under a sheet.</summary>
    public static bool IsHidden(string objectId) =>
        ById.GetValueOrDefault(objectId) is { IsOutside: false } look && BuildingSite.IsRoom(look.Area) && RoomStates.Of(look.Area) == RoomState.Site
        && MapObjectConfig.Current.GetItem(objectId)?.Skin(UserModel.Current) < 0;

    /// <summary>
    /// The runtime calls this when the module is loaded, so the paths are known before other code
    /// of the module can ask for them.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var thing in All)
        {
            // Starts at -1, the old look, and stops before Looks: a thing with 4 gets five rounds.
            for (var look = MapLook.Old; look < thing.Looks; look++)
            {
                // A for loop has a single variable that all its lambdas would share. Without this
                // copy each template would be built with the value left after the last round.
                var (shown, picture) = (look, thing.PictureOf(look));
                // Both folders get the same builder. The old bench ends in
                // EntrancePrefab/EntranceBench_-1 here, although its picture is called bench-old.
                foreach (var folder in new[] { "Areas", "Areas_s" })
                    Templates.Register($"Assets/Art/AbResources/ZelEnv/{folder}/{thing.Area}Prefab/{thing.Id}_{look}", () => Build(thing, shown));
                // Icons carry the name without the area, as in Entrance/Bench_-1, since the folder
                // already tells the area.
                foreach (var icons in new[] { "SkinIcons", "TaskIcons" })
                    Resources.Add($"Assets/Art/AbResources/ZelUI/{icons}/{thing.Area}/{thing.Name}_{look}", () => IconOf(thing, picture));
            }
        }
    }

    private static SceneObject Build(MapLook thing, int look)
    {
        // Throws when MapPlaces has no object of this name in the area.
        var place = thing.Place;
        // An old thing keeps still unless it is marked as alive. Its lights stay off even then,
        // because Shines asks for a new look itself.
        var lives = look > MapLook.Old || thing.IsAlive;
        // The old look never gets parts, so it keeps its full picture.
        var parts = look > MapLook.Old ? thing.Parts : null;
        var item = new SceneObject($"{thing.Id}_{look}")
        {
            new LivingSprite
            {
                // With parts, the picture is the one without them: look 0 of the bookshelf takes
                // bookshelf-0-empty, and the skeletons fill it.
                Sprite = Resources.Picture(thing.PictureOf(look) + (parts is null ? "" : "-empty")) with { Pivot = place.Pivot, PixelsPerUnit = MapPlaces.PicturePixelsPerUnit },
                SortingOrder = place.Order,
                Sways = lives ? thing.Sways : [],
                Shines = look > MapLook.Old ? thing.Shines : [],
            },
        };
        // The pattern also tests for null, so nothing is added when there are no parts.
        if (parts is var (skeleton, count)) item.Add(NewParts(skeleton, count, place.Order));
        // The y is turned round because the table counts it downwards: (28, -64) of the floor lamp
        // becomes (28, 64), above its foot.
        if (thing.Switch is { } wall && look > MapLook.Old) item.Add(NewSwitch(new(wall.X, -wall.Y), place.Order - OnWall));
        if (thing.Sheds.Length > 0 && look > MapLook.Old) item.Add(NewFall(thing.Sheds));
        return item;
    }

    /// <summary>
    /// Makes one skeleton for each part, all in the order of the thing's own picture, under a
    /// common object that plays them in turn.
    /// </summary>
    private static SceneObject NewParts([Names<SkeletonDataAsset>] string skeleton, int count, int order)
    {
        // With 0.25 seconds between parts, the fourth of four comes 0.75 seconds after the first.
        var parts = new SceneObject("Parts") { new SkelAnimOneByOne { animName = "fill", deltaTime = PartInterval } };
        // Counts from 1 up to and including count, because the number is also the name of the
        // skin.
        for (var i = 1; i <= count; i++)
        {
            // Without a loop, a part that has been filled in stays as it is.
            var part = MapFigure.New(skeleton, loop: false);
            part.initialSkinName = $"{i}";
            parts.Add(MapFigure.Place(part, $"Part {i}", order));
        }
        return parts;
    }

    /// <summary>
    /// The offset is in pixels of the map, so it is divided by PixelsPerUnit and not by the
    /// PicturePixelsPerUnit that pictures use.
    /// </summary>
    private static SceneObject NewSwitch(Vector2 pixels, int order) =>
        MapFigure.Place(MapFigure.New("Map/Life/switch", "OnStill"), "Switch", order, pixels / MapPlaces.PixelsPerUnit, SwitchSize);

    /// <summary>What falls off a thing drifts over everything else.</summary>
    private static SceneObject NewFall([Names<ParticleEffect>] string effect)
    {
        var fall = ParticleEffect.Build(effect);
        // The built effect must have a ParticleSystem that Get can find; its own order is replaced
        // here.
        fall.Get<ParticleSystem>()!.SortingOrder = AboveThings;
        return fall;
    }

    /// <summary>An icon is placed by the thing alone: its shadow and its light reach beyond.</summary>
    private static Sprite IconOf(MapLook thing, [Names<Sprite>] string picture)
    {
        var (place, sprite) = (thing.Place, Resources.Picture(picture));
        // The way from the corner of the picture to the corner of the hit area, in units. With a
        // pivot of (0.5, 0), a size of (4, 3) and a hit area at (-1, 0) it is (1, 0).
        var corner = place.Pivot * place.Size + place.Hit.Position;
        // The frame becomes as large as the hit area in pixels, and the negative Trim lets the
        // picture begin before it, by one unit to the left in that example.
        return sprite with { FullSize = place.Hit.Size * MapPlaces.PicturePixelsPerUnit, Trim = -corner * MapPlaces.PicturePixelsPerUnit };
    }
}
