namespace Velvet.GridCore;

/// <summary>Bulbs round a sign. Every other one is lit, and the light runs on.</summary>
public sealed class MarqueeLights : Component
{
    private const float StepTime = 0.22f;
    private const float BulbSize = 64;

    private float untilStep;
    private int step;

    public required List<Icon> Bulbs { get; init; }

    /// <summary>Shares them out evenly along the rim of a sign with round corners.</summary>
    public static MarqueeLights New(RectTransform place, float radius, int count)
    {
        var lights = new MarqueeLights { Bulbs = [] };
        _ = new SceneObject("Lights", place) { lights };
        for (var i = 0; i < count; i++)
        {
            var bulb = new Icon("Bulb", "grid/light-off", RectTransform.At(0, 0, BulbSize, BulbSize));
            bulb.Rect.AnchoredPosition = PlaceOf((float)i / count, place.Size / 2, radius);
            lights.Bulbs.Add(bulb);
            lights.Owner.Add(bulb);
        }
        return lights;
    }

    protected override void OnFrame()
    {
        if ((untilStep -= Clock.Delta) > 0) return;
        untilStep = StepTime;
        step++;
        for (var i = 0; i < Bulbs.Count; i++) Bulbs[i].Image.Sprite = Resources.Picture((i + step) % 2 == 0 ? "grid/light-on" : "grid/light-off");
    }

    /// <summary>A point of the rim, from the upper left corner on.</summary>
    private static Vector2 PlaceOf(float share, Vector2 half, float radius)
    {
        var (across, down, corner) = (2 * (half.X - radius), 2 * (half.Y - radius), MathF.PI / 2 * radius);
        var way = share * 2 * (across + down + 2 * corner);
        foreach (var (i, length) in new[] { across, down, across, down }.Index())
        {
            // Each side ends with its corner; a quarter turn leads to the next one.
            var (reach, depth) = i % 2 == 0 ? (half.X, half.Y) : (half.Y, half.X);
            if (way <= length) return Turned(new(radius - reach + way, depth), i);
            way -= length;
            var angle = MathF.PI / 2 - way / radius;
            if (way <= corner) return Turned(new(reach - radius + radius * MathF.Cos(angle), depth - radius + radius * MathF.Sin(angle)), i);
            way -= corner;
        }
        return new(radius - half.X, half.Y);
    }

    private static Vector2 Turned(Vector2 point, int quarters) => quarters switch
    {
        0 => point,
        1 => new(point.Y, -point.X),
        2 => -point,
        _ => new(-point.Y, point.X),
    };
}
