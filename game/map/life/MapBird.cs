/*
 * Drives a bird through a cycle of waiting out of sight, flying to a random point meant for its
 * type, pecking and hopping there, and leaving again. Live holds the cycle and uses Sit and Leave;
 * a click breaks it off, and Flee begins it anew after the flight.
 */
using System.Collections;

namespace Velvet.HomeMap;

/// <summary>Comes from somewhere beyond the map, pecks and hops about for a while, and leaves. A touch scares it away.</summary>
public sealed class MapBird : MapFlyer, IClickHandler
{
    private const float Speed = 2.4f, Height = 0.5f, HopTime = 0.22f, HopHeight = 0.12f;

    /// <summary>Beyond the left and the right edge, and how far up.</summary>
    private const float Beyond = 6.6f, Up = 4;

    public required BirdType Type { get; init; }
    public required IReadOnlyList<MapBirdPoint> Points { get; init; }

    /// <summary>
    /// Each read draws a new side and height. Leave replaces the zero Y with the bird's own.
    /// </summary>
    private static Vector3 Away => new(RandomSource.Range(0, 2) == 0 ? -Beyond : Beyond, 0, RandomSource.Range(0, Up));

    public void OnClick(PointerEvent e)
    {
        // Touches count only while it sits or hops, as the name stays "fly" from take-off until
        // Sit changes it.
        if (Figure.AnimationName == "fly") return;
        Sounds.Play("flap");
        StopAllRoutines();
        // A hop is a tween of its own; left running, it would write the position against the
        // flight.
        Tween.KillOf(this);
        StartRoutine(Flee());
    }

    protected override void OnFirstFrame() => StartRoutine(Live());

    private IEnumerator Flee()
    {
        yield return Leave();
        yield return Live();
    }

    private IEnumerator Live()
    {
        while (true)
        {
            yield return Wait.Seconds(RandomSource.Range(3f, 12));
            var places = Points.Where(point => point.targetBirdTypes.Contains(Type)).ToList();
            // Without a fitting point the routine ends and the bird stays where it is.
            if (places.Count == 0) yield break;
            yield return Sit(places[RandomSource.Range(0, places.Count)]);
            yield return Leave();
        }
    }

    private IEnumerator Sit(MapBirdPoint place)
    {
        yield return Fly(place.GetRandomPosition(), Speed, Height);
        // Fly left the order at InAir, so it is set anew after landing.
        UpdateOrder();
        for (var i = RandomSource.Range(3, 8); i > 0; i--)
        {
            Figure.AnimationName = RandomSource.Range(0, 2) == 0 ? "peck" : "idle";
            yield return Wait.Seconds(RandomSource.Range(0.8f, 2.6f));
            if (place.Jumpable()) yield return Hop(place.GetRandomPosition());
        }
    }

    private Tween Leave() => Fly(Away.WithY(Transform.Position.Y), Speed, Height);

    private Tween Hop(Vector3 to)
    {
        var (from, way) = (Transform.Position, to - Transform.Position);
        LookTo(way.X);
        // Never farther than a sparrow hops.
        if (way.Length > 0.4f) way = way.Normalized * 0.4f;
        return Tween.Run(HopTime, t => Transform.Position = from + way * t + new Vector3(0, 0, HopHeight * MathF.Sin(t * MathF.PI))).On(this).Then(UpdateOrder);
    }
}
