using JxCore;

namespace Velvet.HomeMap;

/// <summary>Dust over what is built, and the way in which new things come.</summary>
public static class MapEffects
{
    /// <summary>The sorting order over all that stands on a map.</summary>
    public const int AboveThings = 8500;

    private const float DustTime = 1.4f;

    /// <summary>How much wider dust is than what it hides.</summary>
    private const float DustSize = 1.4f;

    /// <summary>How high above its place a new thing begins to fall.</summary>
    private const float FallHeight = 0.6f;
    private const float FallTime = 0.18f;

    /// <summary>A cloud grows over a thing, and clears. It stays where it is while the thing falls into it.</summary>
    public static void Dust(MapEnviromentObject thing)
    {
        var place = MapPlaces.Of(thing.id);
        var size = place is null ? 1 : MathF.Max(place.Hit.Width, place.Hit.Height);
        var middle = thing.Transform.LocalPosition + new Vector3(0, (place?.Hit.Height ?? 0) / 2, -1);
        thing.Transform.Parent!.Owner.Add(DustCloud.New(middle, size * DustSize, AboveThings, DustTime));
    }

    /// <summary>Falls from above, squashes and throws sparks.</summary>
    public static void FallIn(MapEnviromentObject thing)
    {
        var (transform, rest) = (thing.Transform, thing.Transform.LocalPosition);
        thing.TakeApart();
        transform.LocalPosition = rest + new Vector3(0, FallHeight, 0);
        Tween.MoveLocal(transform, rest, FallTime).Ease(Ease.InQuad).Then(() =>
        {
            thing.PlayChangeSkinAnim(true);
            Sounds.Play("thing_placed");
            Sparks(thing);
        });
    }

    public static void Sparks(MapEnviromentObject thing) =>
        Throw(thing.Owner, "sparkle", new(0, (MapPlaces.Of(thing.id)?.Hit.Height ?? 1) / 2), AboveThings);

    /// <summary>Lets particles fly at a place of the ground or of a thing. They leave by themselves.</summary>
    public static void Throw(SceneObject home, [Names<ParticleEffect>] string effect, Vector2 place, int order, float size = 1)
    {
        var thrown = ParticleEffect.Build(effect, size: size);
        thrown.Transform.LocalPosition = new(place.X, place.Y, -1);
        foreach (var layer in thrown.GetAllBelow<ParticleSystem>()) layer.SortingOrder = order;
        thrown.Add(new ParticleDestroyer());
        home.Add(thrown);
    }
}
