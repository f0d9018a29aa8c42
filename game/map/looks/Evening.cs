using JxCore;

namespace Velvet.HomeMap;

/// <summary>
/// The sky over the house, and the light that comes from it. Once the whole house is lovely, it has evenings: its windows and lamps shine.
/// Before that nobody would see them for the boards.
/// </summary>
public sealed class Evening(IReadOnlyDictionary<string, MapLayer> layers) : Component
{
    private const int FromHour = 17, ToHour = 7;
    private const float LowCloudsTime = 26;

    private static readonly Material night = new("night") { Blend = Blend.Multiply }, lights = new("lights") { Blend = Blend.Screen };
    private static readonly Color bulb = Color.Hex("FFE9B0");

    /// <summary>The ends of the strings of lamps, in pixels of the picture with the lights.</summary>
    private static readonly (float FromX, float FromY, float ToX, float ToY, int Count)[] strings =
    [
        (25, 369, 249, 233, 14), (763, 233, 991, 378, 14), (348, 1133, 519, 1050, 10), (519, 1050, 677, 1120, 9), (677, 1120, 842, 1109, 9),
    ];

    private bool isDusk;

    public static bool IsNow => AreaConfig.Current.items.TrueForAll(static area => area.MapType != nameof(MapType.House) || RoomStates.Of(area.id) == RoomState.New)
        && TimeUtil.GetNow().Hour is >= FromHour or < ToHour;

    protected override void OnCreate()
    {
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, Refresh);
        Show(IsNow);
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<string>(TaskInfo.FinishTaskEvent, Refresh);

    private void Refresh(string task)
    {
        if (IsNow == isDusk) return;
        foreach (var child in Owner.Transform.Children) World.Destroy(child.Owner);
        Show(!isDusk);
    }

    private void Show(bool dusk)
    {
        isDusk = dusk;
        var ending = dusk ? "-dusk" : "";
        Add("sky" + ending);
        Add("clouds-low" + ending).Owner.Add(new Drifting { Way = new(0.3f, 0.08f), Time = LowCloudsTime });
        if (!dusk) return;
        Add("night").SharedMaterial = night;
        var lamps = Add("lights");
        lamps.SharedMaterial = lights;
        lamps.Shines = [.. strings.SelectMany(Bulbs)];
    }

    private LivingSprite Add(string layer) => MapScenery.Add(Owner, layers[layer], "map-shell");

    /// <summary>They twinkle one after another.</summary>
    private static IEnumerable<Shine> Bulbs((float FromX, float FromY, float ToX, float ToY, int Count) line) => Enumerable.Range(0, line.Count).Select(i =>
    {
        var share = (i + 0.5f) / line.Count;
        return new Shine(Numbers.Lerp(line.FromX, line.ToX, share), Numbers.Lerp(line.FromY, line.ToY, share), 34, bulb, 2.2f + i % 3 * 0.6f);
    });
}
