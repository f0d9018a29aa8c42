using System.Collections;
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>What happens on the beach by itself: somebody digs, the sea comes, the castle gets a flag.</summary>
public sealed class BeachShows : Component
{
    private const int Strokes = 3;
    private const float StrokeTime = 0.34f;

    /// <summary>Where the digger stands beside a cross, and where the shovel goes in.</summary>
    private static readonly Vector2 Beside = new(1.15f, -0.12f), Hole = new(0.18f, 0.1f);

    private const float FindTime = 0.75f, FindHeight = 1.5f, FindSize = 1.35f;

    /// <summary>The pictures of chests are stored larger than those of all other finds.</summary>
    private const float HighestFind = 1.2f;

    private const int Lights = 6;
    private const float LightStep = 0.07f;

    /// <summary>The sea needs so long up the beach, and as long back.</summary>
    private const float WaveTime = 0.8f, WavePause = 0.15f;

    /// <summary>Where it stays dry, beside the stand.</summary>
    private static readonly Vector2[] Dry = [MapPlaces.Local(730, 836), MapPlaces.Local(640, 850)];

    private const float LineTime = 4.5f;

    private SpeechBubble? said;

    public required SceneObject Ground { get; init; }
    public required MapCamera Camera { get; init; }
    public required IReadOnlyList<BeachSpot> Trail { get; init; }
    public required BeachGuest Digger { get; init; }

    /// <summary>They stand where the sea comes.</summary>
    public required BeachGuest[] Bathers { get; init; }
    public required BeachCastle Castle { get; init; }

    /// <summary>The bubbles of the host point here.</summary>
    public required SceneObject Host { get; init; }

    /// <summary>The host says something.</summary>
    public void Say([NamesText] string key) => SayOver(Host, key);

    /// <summary>The host explains, and the crosses appear.</summary>
    public IEnumerator Welcome()
    {
        foreach (var spot in Trail) spot.Owner.Active = false;
        Say("beach.host-1");
        yield return Camera.LookAt(Host.Transform.LocalPosition.XY - new Vector2(0, 1), 1.5f, 0.8f);
        yield return Wait.Seconds(2.6f);
        yield return Camera.LookAtAll(0.7f);
        foreach (var (i, spot) in Trail.Index())
        {
            spot.Owner.Active = true;
            spot.Hop();
            Sounds.Play($"match_{i + 1}");
            yield return Wait.Seconds(0.13f);
        }
        yield return Wait.Seconds(0.4f);
    }

    /// <summary>Nerys hops to the cross, digs, and something jumps out; then the trail lights up to the next one.</summary>
    public IEnumerator Dig(int place)
    {
        var spot = Trail[place];
        var middle = spot.Transform.LocalPosition.XY;
        var side = middle.X > 2.6f ? -1 : 1;
        Digger.Take(true);
        yield return Digger.HopTo(middle + new Vector2(Beside.X * side, Beside.Y));
        Digger.Turn(side < 0);
        Digger.Do("carry-still");
        yield return Shovel(middle);
        Digger.Do("happy");
        spot.Show(BeachSpot.Look.Dug);
        spot.Hop();
        yield return JumpOut(spot, place);
        SayOver(Digger.Head, "beach.find." + spot.Find);
        if (place + 1 < Trail.Count) yield return LightUp(middle, Trail[place + 1]);
        yield return Wait.Seconds(0.5f);
        Digger.Take(false);
    }

    /// <summary>The sea takes what the stage had found.</summary>
    public IEnumerator Wash()
    {
        yield return Wait.Seconds(0.3f);
        yield return Flood(() =>
        {
            foreach (var (i, spot) in Trail.Index()) spot.Show(i == 0 ? BeachSpot.Look.Next : BeachSpot.Look.Untouched);
        });
        Say("beach.host-5");
        yield return Wait.Seconds(1);
    }

    /// <summary>A flag for the stage, and smooth sand for the next one.</summary>
    public IEnumerator RaiseFlag(int won)
    {
        var castle = Castle.Picture.Transform;
        yield return Camera.LookAt(castle.LocalPosition.XY + new Vector2(0, 0.8f), 1.5f, 0.6f);
        Castle.Show(won + 1);
        Sounds.Play("thing_placed");
        Sparks(castle.LocalPosition.XY + new Vector2(0, 1.6f));
        yield return Squash(castle);
        yield return Wait.Seconds(0.5f);
        yield return Camera.LookAtAll(0.6f);
        if (won + 1 < BeachActivityController.PERIOD_AMOUNT)
        {
            yield return Flood(() =>
            {
                foreach (var (i, spot) in Trail.Index()) spot.Show(i == 0 ? BeachSpot.Look.Next : BeachSpot.Look.Untouched);
            });
            Say("beach.host-4");
        }
        else Say("beach.host-6");
        yield return Wait.Seconds(0.8f);
    }

    /// <summary>One line at a time, for as long as it takes to read.</summary>
    private void SayOver(SceneObject head, [NamesText] string key)
    {
        Hush();
        said = BubbleExtension.Bubble<SpeechBubble>(head);
        said?.Speak(0, Texts.Of(key), autoStop: true, usePadding: true);
        CallLater(Hush, LineTime);
    }

    private void Hush()
    {
        CancelCalls();
        if (said is { IsActive: true } bubble) bubble.Stop();
        said = null;
    }

    private IEnumerator Shovel(Vector2 place)
    {
        var shovel = NewPicture("Shovel", "beach/shovel-full", place + Hole, new(0.5f, 0.06f));
        for (var i = 0; i < Strokes; i++)
        {
            yield return Tween.Run(StrokeTime, t =>
            {
                // In, under the sand, and out again with some of it.
                shovel.Transform.LocalAngles = new(0, 0, -16 + 34 * MathF.Sin(t * MathF.PI));
                shovel.Transform.LocalPosition = place + Hole + new Vector2(0, 0.32f - 0.42f * MathF.Sin(t * MathF.PI));
            }).On(this);
            Sounds.Play($"crunch_{i + 1}");
            Throw("dust", place);
        }
        World.Destroy(shovel);
    }

    /// <summary>The find jumps out of the sand. Each one of a stage sounds a note higher than the one before.</summary>
    private IEnumerator JumpOut(BeachSpot spot, int number)
    {
        var from = spot.Transform.LocalPosition.XY;
        var find = NewPicture("Find", spot.FindPicture, from, new(0.5f, 0.5f));
        var picture = find.Get<SpriteRenderer>()!;
        picture.Height = Math.Min(picture.Sprite!.Size.Y, HighestFind);
        Sounds.Play($"match_{number + 1}");
        Sparks(from);
        yield return Tween.Run(FindTime, t =>
        {
            find.Transform.LocalPosition = from + new Vector2(0, FindHeight * MathF.Sin(t * MathF.PI));
            var squash = 0.16f * MathF.Sin(t * 3 * MathF.PI);
            find.Transform.LocalScale = new(FindSize * (1 - squash), FindSize * (1 + squash), 1);
        }).On(this);
        World.Destroy(find);
        spot.Hop();
    }

    private IEnumerator LightUp(Vector2 from, BeachSpot next)
    {
        var to = next.Transform.LocalPosition.XY;
        for (var i = 1; i <= Lights; i++)
        {
            var light = NewPicture("Light", "effects/glow", from + (to - from) * i / (Lights + 1), new(0.5f, 0.5f));
            light.Transform.LocalScale = new(0.25f, 0.25f, 1);
            light.Get<SpriteRenderer>()!.Color = Color.Hex("FFE265");
            Tween.Fade(light.Get<SpriteRenderer>()!, 0, 0.6f).Then(() => World.Destroy(light));
            yield return Wait.Seconds(LightStep);
        }
        next.Show(BeachSpot.Look.Next);
        next.Hop();
        Sounds.Play("ting");
    }

    /// <summary>The sand changes while it is under water. Before that, whoever bathes runs to a dry place.</summary>
    private IEnumerator Flood(Action change)
    {
        var (low, high) = (MapPlaces.Local(0, 1700).Y, MapPlaces.Local(0, 820).Y);
        Tween[] ways = [.. Bathers.Zip(Dry, static (bather, place) => bather.FleeTo(place))];
        foreach (var way in ways) yield return way;
        var wave = NewPicture("Wave", "beach/wave", new(0, low), new(0.5f, 1));
        Sounds.Play("water");
        yield return Move(low, high, Ease.OutSine);
        change();
        yield return Wait.Seconds(WavePause);
        yield return Move(high, low - 0.6f, Ease.InSine);
        World.Destroy(wave);
        foreach (var bather in Bathers) bather.ComeBack();

        Tween Move(float begin, float end, Ease ease) =>
            Tween.Run(WaveTime, t => wave.Transform.LocalPosition = new(0.2f * MathF.Sin(t * 6), begin + (end - begin) * t)).Ease(ease).On(this);
    }

    private Tween Squash(Transform thing) => Tween.Run(0.5f, t =>
    {
        var squash = 0.14f * MathF.Sin(t * 3 * MathF.PI) * (1 - t);
        thing.LocalScale = new(1 + squash, 1 - squash, 1);
    }).On(this);

    private void Sparks(Vector2 place) => Throw("sparkle", place);

    private void Throw([Names<ParticleEffect>] string effect, Vector2 place) => MapEffects.Throw(Ground, effect, place, MapEffects.AboveThings + 2);

    private SceneObject NewPicture(string name, [Names<Sprite>] string picture, Vector2 place, Vector2 pivot)
    {
        var item = new SceneObject(name, new Transform { LocalPosition = place })
        {
            new SpriteRenderer
            {
                Sprite = Resources.Picture(picture) with { PixelsPerUnit = MapPlaces.PixelsPerUnit, Pivot = pivot },
                SortingOrder = MapEffects.AboveThings,
            },
        };
        Ground.Add(item);
        return item;
    }
}
