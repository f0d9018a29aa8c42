using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A little scene over a thing that has been touched often enough: the door opens a hand's breadth, and an eye looks out.</summary>
/// <param name="Figure">Is drawn around the foot of its thing; empty when only the thing itself moves.</param>
public sealed record Knock(
    [property: Names<SoundClip>] string Sound,
    [property: Names<SkeletonDataAsset>] string Figure = "",
    [property: Names<Animation>] string Movement = "animation")
{
    private const string Name = "Scene";
    private const float RockTime = 1.6f, RockAngle = 7, FlickerTime = 1;

    private static readonly Color Dark = Color.Hex("8A7BA8");

    /// <summary>By the ids of the table.</summary>
    public static IReadOnlyDictionary<string, Knock> All { get; } = new Dictionary<string, Knock>
    {
        ["CF01"] = new("door_open", "Map/Knocks/door-eye"),
        ["CF02"] = new("door_bell", "Map/Knocks/door-bell"),
        ["CF03"] = new("mirror", "Map/Knocks/mirror-heart"),
        ["CF04"] = new("lamp_on", "Map/Knocks/fridge-bun"),
        ["CF05"] = new("clock_tick", "Map/Knocks/clock-hands"),
        ["CF06"] = new("kettle", "Map/Knocks/stove-fish"),
        ["CF07"] = new("piano_1", "Map/Knocks/piano-note"),
        ["CF08"] = new("piano_3", "Map/Knocks/piano-run"),
        ["CF09"] = new("boing", "Map/Knocks/sofa-finds"),
        ["CF10"] = new("purr", "Map/Knocks/basket-cat", "eye"),
        ["CF11"] = new("boing", "Map/Knocks/bed-pillows"),
        ["CF12"] = new("door_open", "Map/Knocks/wardrobe-sleeve"),
        ["CF13"] = new("lamp_on") { Flickers = true },
        ["CF14"] = new("petals", "Map/Knocks/tree-petals") { IsInAir = true },
        ["CF15"] = new("zip", "Map/Knocks/machine-stitches"),
        ["CF16"] = new("flap", "Map/Knocks/trunk-moth") { IsInAir = true },
        ["CF17"] = new("splat", "Map/Knocks/ship-wave") { Rocks = true },
        ["CF18"] = new("munch", "Map/Knocks/castle-crab"),
        ["CF19"] = new("lamp_on", "Map/Knocks/lighthouse-eye") { Flickers = true },
        ["CF20"] = new("purr", "Map/Knocks/basket-cat", "ear"),
        ["CF21"] = new("beach", "Map/Knocks/boat-flag") { Rocks = true },
    };

    /// <summary>The light of the thing goes off and on.</summary>
    public bool Flickers { get; init; }

    /// <summary>The thing itself sways, as on waves.</summary>
    public bool Rocks { get; init; }

    /// <summary>It flies about, over everything that stands there.</summary>
    public bool IsInAir { get; init; }

    /// <summary>One scene at a time: whoever knocks on, waits for the end.</summary>
    public void Play(MapEnviromentObject thing)
    {
        if (thing.Owner.Find(Name) is not null) return;
        Sounds.Play(Sound);
        var (scene, seconds) = Figure.Length > 0 ? NewScene(thing) : (new(Name), FlickerTime);
        thing.Owner.Add(scene);
        World.Destroy(scene, seconds);
        if (Flickers && thing.CurrSkin?.GetBelow<LivingSprite>() is { } light) Flicker(light);
        if (Rocks && thing.CurrSkin is { } skin) Rock(skin.Transform);
    }

    private (SceneObject Scene, float Seconds) NewScene(MapEnviromentObject thing)
    {
        var figure = MapFigure.New(Figure, Movement, loop: false);
        var order = IsInAir ? MapEffects.AboveThings : (MapPlaces.Of(thing.id)?.Order ?? 0) + 1;
        return (MapFigure.Place(figure, Name, order), MiscUtils.SkelAnimationTime(figure, Movement));
    }

    private static void Flicker(LivingSprite light)
    {
        var usual = light.Color;
        Tween.Run(FlickerTime, t => light.Color = (int)(t * 4) % 2 == 0 && t < 1 ? usual * Dark : usual).On(light);
    }

    private static void Rock(Transform thing) =>
        Tween.Run(RockTime, t => thing.LocalAngles = new(0, 0, RockAngle * (1 - t) * MathF.Sin(t * 6 * MathF.PI))).On(thing.Owner);
}
