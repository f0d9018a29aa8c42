namespace Velvet.HomeMap;

/// <summary>Leaps out of the sea beside the island now and then, and is gone again with a splash.</summary>
public sealed class MapDolphin : Component
{
    private const float Pause = 12, LeapTime = 1.3f;

    /// <summary>Units of the map: how far and how high a leap goes.</summary>
    private const float Length = 1.7f, Height = 0.95f;

    /// <summary>Degrees that it looks up when it comes out, and down when it dives.</summary>
    private const float Tilt = 38;

    /// <summary>The shares of a leap in which water hides it.</summary>
    private const float Wet = 0.12f;

    /// <summary>Over the sea, and below all that stands on the ground.</summary>
    private const int Order = 40;

    private const float SplashSize = 0.5f;

    private readonly SpriteRenderer picture = new()
    {
        Sprite = Resources.Picture("map-island/dolphin") with { PixelsPerUnit = MapPlaces.PicturePixelsPerUnit },
        SortingOrder = Order,
        Color = Color.White.WithA(0),
    };

    public static SceneObject New(Vector2 place)
    {
        var dolphin = new MapDolphin();
        return new("Dolphin", new Transform { LocalPosition = place }) { dolphin, new SceneObject("Picture") { dolphin.picture } };
    }

    protected override void OnFirstFrame() => CallRepeatedly(Leap, Pause);

    private void Leap()
    {
        Splash(-Length / 2);
        Tween.Run(LeapTime, Show).On(this);
        CallLater(() => Splash(Length / 2), LeapTime * (1 - Wet));
    }

    private void Show(float way)
    {
        picture.Transform.LocalPosition = new((way - 0.5f) * Length, 4 * Height * way * (1 - way));
        picture.Transform.LocalAngles = new(0, 0, Tilt * (1 - 2 * way));
        picture.Color = Color.White.WithA(Numbers.Clamp01(MathF.Min(way, 1 - way) / Wet));
    }

    private void Splash(float x) => MapEffects.Throw(Owner, "splash", new(x, 0), Order + 1, SplashSize);
}
