namespace Velvet.HomeMap;

/// <summary>What a thing does when it has been touched often enough: it throws something up, or its light goes off and on.</summary>
public sealed record Knock([property: Names<SoundClip>] string Sound, [property: Names<Sprite>] params string[] Thrown)
{
    private const float FlightTime = 1.1f, Step = 0.14f;
    private const float Size = 0.42f;
    private const int AboveThings = 8500;

    private static readonly Color Dark = Color.Hex("8A7BA8");

    /// <summary>By the ids of the table.</summary>
    public static IReadOnlyDictionary<string, Knock> All { get; } = new Dictionary<string, Knock>
    {
        ["CF01"] = new("door_open", "icons/star-eyes"),
        ["CF02"] = new("door_bell", "icons/bell"),
        ["CF03"] = new("mirror", "icons/heart"),
        ["CF04"] = new("lamp_on", "icons/light-bulb"),
        ["CF05"] = new("clock_tick", "icons/alarm-clock"),
        ["CF06"] = new("kettle", "icons/tear", "icons/heart"),
        ["CF07"] = new("piano_1", "icons/note"),
        ["CF08"] = new("piano_3", "icons/note", "icons/notes", "icons/note"),
        ["CF09"] = new("boing", "icons/pencil", "icons/bell", "icons/key"),
        ["CF10"] = new("purr", "icons/sleeping"),
        ["CF11"] = new("boing", "icons/partying"),
        ["CF12"] = new("door_open", "icons/dress"),
        ["CF13"] = new("lamp_on") { Flickers = true },
        ["CF14"] = new("petals", "icons/heart", "icons/sparkles"),
        ["CF15"] = new("zip", "icons/sparkles"),
        ["CF16"] = new("flap", "icons/crown"),
        ["CF17"] = new("splat", "icons/tear", "icons/tear"),
        ["CF18"] = new("munch", "icons/flag"),
        ["CF19"] = new("lamp_on", "icons/star-eyes") { Flickers = true },
        ["CF20"] = new("purr", "icons/cat"),
        ["CF21"] = new("beach", "icons/flag", "icons/sparkling-heart"),
    };

    public bool Flickers { get; init; }

    public void Play(MapEnviromentObject thing)
    {
        Sounds.Play(Sound);
        foreach (var (i, picture) in Thrown.Index()) Throw(thing, picture, i);
        if (Flickers && thing.CurrSkin?.GetBelow<LivingSprite>() is { } light) Flicker(light);
    }

    private static void Throw(MapEnviromentObject thing, [Names<Sprite>] string picture, int number)
    {
        var sprite = Resources.Picture(picture);
        var shown = new SpriteRenderer { Sprite = sprite with { PixelsPerUnit = sprite.Area.Width / Size }, SortingOrder = AboveThings };
        var from = new Vector3(0, (MapPlaces.Of(thing.id)?.Hit.Top ?? 1) * 0.7f, -1);
        var item = new SceneObject("Thrown", new Transform { LocalPosition = from, LocalScale = Vector3.Zero }) { shown };
        thing.Owner.Add(item);
        var side = number % 2 == 0 ? 0.5f : -0.5f;
        Tween.Run(FlightTime, t =>
        {
            item.Transform.LocalPosition = from + new Vector3(side * t, 2.6f * t - 2.2f * t * t, 0);
            item.Transform.LocalScale = Vector3.One * MathF.Min(1, t * 6);
            item.Transform.LocalAngles = new(0, 0, -side * 60 * t);
            shown.Color = Color.White with { A = MathF.Min(1, (1 - t) * 4) };
        }).Delay(number * Step).On(item).Then(() => World.Destroy(item));
    }

    private static void Flicker(LivingSprite light)
    {
        var usual = light.Color;
        Tween.Run(1, t => light.Color = (int)(t * 4) % 2 == 0 && t < 1 ? usual * Dark : usual).On(light);
    }
}
