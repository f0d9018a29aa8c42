/*
 * Builds the sky layers under its own object, in a day or a dusk version, and swaps them when
 * IsNow changes. OnCreate shows the first version; Refresh compares IsNow with isDusk and, if they
 * differ, clears the children and calls Show for the other one. Layers come from the dictionary by
 * name, so it has to hold each name that Show asks for.
 */
namespace Velvet.HomeMap;

/// <summary>
/// The sky over the house, and the light that comes from it. Once the whole house is lovely, it has evenings: its windows and lamps shine.
/// Before that, the boards on its windows would hide them.
/// </summary>
public sealed class Evening(IReadOnlyDictionary<string, MapLayer> layers) : TaskWatcher
{
    private const int FromHour = 17, ToHour = 7;
    private const float LowCloudsTime = 26;

    /// <summary>
    /// Multiply can only darken what lies below, and Screen can only brighten it.
    /// </summary>
    private static readonly Material Night = new("night") { Blend = Blend.Multiply }, Lights = new("lights") { Blend = Blend.Screen };
    private static readonly Color Bulb = Color.Hex("FFE9B0");

    /// <summary>The lamps along the roofs and over the garden, and the fireflies, in pixels of the picture with the lights.</summary>
    private static readonly (float X, float Y)[] Lamps =
    [
        (22, 379), (41, 368), (63, 357), (83, 345), (105, 330), (128, 316), (147, 301), (171, 286), (194, 270), (212, 256), (233, 237),
        (779, 238), (797, 254), (817, 271), (843, 286), (864, 301), (884, 316), (904, 330), (928, 344), (946, 355), (968, 367), (987, 380),
        (328, 1160), (348, 1157), (370, 1148), (388, 1139), (415, 1128), (433, 1112), (455, 1096), (476, 1079), (497, 1061), (515, 1042),
        (541, 1053), (565, 1063), (585, 1073), (606, 1082), (631, 1091), (652, 1097), (674, 1105), (693, 1112), (713, 1112), (736, 1115), (759, 1115), (780, 1115), (800, 1115), (823, 1112), (839, 1108),
    ];

    private static readonly (float X, float Y)[] Fireflies =
    [
        (445, 988), (500, 1171), (520, 1236), (592, 1168), (617, 1019), (632, 974), (701, 1216), (710, 1041), (739, 1137), (793, 850), (866, 900), (905, 964), (1001, 982), (1031, 916), (1074, 805),
    ];

    /// <summary>
    /// The version that is on show now, not what the clock says; only Show sets it.
    /// </summary>
    private bool isDusk;

    /// <summary>
    /// Areas of other maps do not count, but each area of the house must be in the state New. The
    /// hours run over midnight: 17 to 23 and 0 to 6 pass, 7 to 16 do not.
    /// </summary>
    public static bool IsNow => AreaConfig.Current.items.TrueForAll(static area => area.MapType != nameof(MapType.House) || RoomStates.Of(area.id) == RoomState.New)
        && TimeUtil.GetNow().Hour is >= FromHour or < ToHour;

    protected override void OnCreate()
    {
        base.OnCreate();
        Show(IsNow);
    }

    protected override void Refresh()
    {
        if (IsNow == isDusk) return;
        // This takes away all children, so nothing that should last may be put under this object.
        foreach (var child in Owner.Transform.Children) World.Destroy(child.Owner);
        Show(!isDusk);
    }

    private void Show(bool dusk)
    {
        isDusk = dusk;
        // Dusk thus needs layers named "sky-dusk" and "clouds-low-dusk".
        var ending = dusk ? "-dusk" : "";
        Add("sky" + ending);
        Add("clouds-low" + ending).Owner.Add(new Drifting { Way = new(0.3f, 0.08f), Time = LowCloudsTime });
        // The day gets two drifting clouds and sunbeams, and ends here without night or lights.
        if (!dusk)
        {
            AddCloud(Vector2.Zero, 1, 20);
            SunBeams.AddTo(Owner);
            AddCloud(new(-6.45f, -0.18f), 0.66f, 26);
            return;
        }
        Add("night").SharedMaterial = Night;
        var shining = Add("lights");
        shining.SharedMaterial = Lights;
        shining.Shines =
        [
            .. Lamps.Select(static (lamp, i) => new Shine(lamp.X, lamp.Y, 30, Bulb, 2.2f + i % 3 * 0.6f)),
            .. Fireflies.Select(static (fly, i) => new Shine(fly.X, fly.Y, 44, Bulb, 3.1f + i % 4 * 0.7f)),
        ];
    }

    private void AddCloud(Vector2 away, float size, float seconds)
    {
        var layer = layers["cloud"];
        // The copy made by "with" leaves the shared layer as it was, so both clouds start from the
        // same one.
        var cloud = MapScenery.Add(Owner, layer with { Middle = layer.Middle + away, Size = layer.Size * size }, "map-shell");
        cloud.Owner.Add(new Drifting { Way = new(0.4f, 0), Time = seconds });
    }

    private LivingSprite Add(string layer) => MapScenery.Add(Owner, layers[layer], "map-shell");
}
