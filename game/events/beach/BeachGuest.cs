/*
 * Gives a figure on the beach a life of its own and lets a show borrow it. While isBusy is false,
 * OnFrame counts rests down and then picks a stroll or a gesture; a touch starts a gesture too.
 * Take(true) stops that, and Take(false) sets it going again. FleeTo and ComeBack are a pair built
 * on Take and HopTo: the first claims the guest and leaves it waiting, the second brings it home
 * and frees it. The current movement is kept in way, so that it can be killed before another
 * begins.
 */
using MySkel;
using Velvet.HomeMap;
using Velvet.Skeletons;

namespace Velvet.Activities;

/// <summary>Somebody on the beach: waves or is glad every few seconds, strolls a little, and likes to be touched.</summary>
public sealed class BeachGuest : Component, IClickHandler
{
    private const float WalkSpeed = 0.9f, HopHeight = 0.5f, HopTime = 0.34f;
    private const float LeastStay = 3.4f, LongestStay = 4.6f, Range = 0.4f;

    /// <summary>People are touched before the things around them.</summary>
    private const float TouchHeight = 3;

    [Names<Animation>] private static readonly string[] Gestures = ["wave", "happy"];

    private Vector2 home;
    private float rests;
    private bool isBusy;
    private Tween way;

    public required MySkeletonAnimation Figure { get; init; }
    public required MeshRenderer Picture { get; init; }
    public required SpriteRenderer Shadow { get; init; }
    public required SceneObject Head { get; init; }

    public static BeachGuest AddTo(SceneObject ground, [Names<SkeletonDataAsset>("Map/People/", "-front")] string who, float x, float y, float size)
    {
        var figure = MapFigure.New($"Map/People/{who}-front", "idle");
        var item = MapFigure.Place(figure, "Figure", 0, default, size);
        if (who == "nerys") item.Add(WalkingHeroine.New(figure, isAway: false));
        var shadow = new SpriteRenderer { Sprite = Resources.Picture("effects/circle"), Color = Color.Hex("6E3F2A73") };
        var head = new SceneObject("Head", new Transform { LocalPosition = new(0, 1.4f * size, 0) });
        var guest = new BeachGuest { Figure = figure, Picture = item.Get<MeshRenderer>()!, Shadow = shadow, Head = head };
        // The position given here becomes home when OnCreate runs, and strolls and ComeBack are
        // measured from that.
        ground.Add(new SceneObject(who, new Transform { LocalPosition = MapPlaces.Local(x, y) })
        {
            guest, item, head,
            new SceneObject("Shadow", new Transform { LocalScale = new(0.59f * size, 0.2f * size, 1) }) { shadow },
            new SceneObject("Touch", new Transform { LocalPosition = new(0, 0, -TouchHeight) })
            {
                // The offset is half the height, so the box reaches from the feet up to 1.3 times
                // size, just below the head at 1.4.
                new BoxCollider { Size = new(0.55f * size, 1.3f * size), Offset = new(0, 0.65f * size) },
            },
        });
        return guest;
    }

    /// <summary>Whatever stands lower on the beach is nearer.</summary>
    public static int OrderAt(float y) => 227 - (int)((y - MapPlaces.Local(0, 706).Y) * MapPlaces.PixelsPerUnit * 0.597f);

    /// <summary>Is needed for a show, or free again.</summary>
    public void Take(bool isTaken)
    {
        // A stroll or run still under way would go on moving the guest during the show.
        way.Kill();
        isBusy = isTaken;
        rests = LeastStay;
        Do("idle");
    }

    /// <summary>
    /// A movement the skeleton lacks, or a skeleton that is missing, falls back to "idle".
    /// </summary>
    public void Do([Names<Animation>] string movement) => Figure.AnimationName = Figure.Skeleton?.data.FindAnimation(movement) is null ? "idle" : movement;

    public void Turn(bool toRight)
    {
        if (Figure.Skeleton is { } skeleton) skeleton.flipX = toRight;
    }

    /// <summary>In hops, as people go who can't wait.</summary>
    public Tween HopTo(Vector2 place)
    {
        var from = Transform.LocalPosition.XY;
        // One hop for about 1.6 units, from 1 to 4: a way of 5 gives 3 hops and 1.02 seconds, a
        // way of 10 stops at 4 hops and 1.36 seconds.
        var hops = Math.Clamp((int)MathF.Round((place - from).Length / 1.6f), 1, 4);
        Turn(place.X > from.X);
        Do("run");
        // The guest moves in a straight line and just the picture is lifted, so the shadow stays
        // on the ground and the drawing order ignores the hops. HopTo neither sets isBusy nor ends
        // "run"; its callers do both.
        return way = Tween.Run(hops * HopTime, t =>
        {
            Transform.LocalPosition = from + (place - from) * t;
            Picture.Transform.LocalPosition = new(0, HopHeight * MathF.Abs(MathF.Sin(t * hops * MathF.PI)), 0);
        }).Ease(Ease.Linear).On(this);
    }

    /// <summary>Runs from the sea to a dry place, and waits there.</summary>
    public Tween FleeTo(Vector2 place)
    {
        // Has to come before HopTo: Take kills way and sets "idle", which would stop a run already
        // begun.
        Take(true);
        return HopTo(place).Then(() => Do("idle"));
    }

    public void ComeBack() => HopTo(home).Then(() => Take(false));

    public void OnClick(PointerEvent e)
    {
        if (isBusy) return;
        way.Kill();
        rests = LeastStay;
        Gesture("happy");
        FloatingEmoji.Over(Head.Transform, FloatEmojiType.Happy);
        Sounds.Play("pluck");
    }

    protected override void OnCreate()
    {
        home = Transform.LocalPosition.XY;
        // A random first wait of 1 to 3.4 seconds keeps the guests from all starting at once.
        rests = RandomSource.Range(1, LeastStay);
    }

    protected override void OnFrame()
    {
        // Done before the test for isBusy, so that guests moved by a show are sorted too. A guest
        // level with 706 gets 227; if its height above that times PixelsPerUnit is 100, it gets
        // 227 - 59 = 168 and is drawn further back.
        var order = OrderAt(Transform.LocalPosition.Y);
        (Picture.SortingOrder, Shadow.SortingOrder) = (order, order - 1);
        if (isBusy) return;
        rests -= Clock.Delta;
        if (rests > 0) return;
        rests = RandomSource.Range(LeastStay, LongestStay);
        if (RandomSource.Range(0, 4) == 0) Stroll();
        else Gesture(Gestures[RandomSource.Range(0, Gestures.Length)]);
    }

    /// <summary>Does something once, and stands still again.</summary>
    private void Gesture([Names<Animation>] string movement)
    {
        // Leaves the guest idle if the movement is missing. The test below is needed because
        // SetAnimation goes past the fallback in Do.
        Do("idle");
        if (Figure.Skeleton?.data.FindAnimation(movement) is null || Figure.AnimationState is not { } state) return;
        state.SetAnimation(0, movement, false);
        state.AddAnimation(0, "idle", true, 0);
    }

    private void Stroll()
    {
        // The goal is measured from home and not from the present place, so strolls never add up
        // to a long way. Corner to corner is about 0.89 units, or one second, which ends well
        // before the next choice after at least 3.4.
        var (from, to) = (Transform.LocalPosition.XY, home + new Vector2(RandomSource.Range(-Range, Range), RandomSource.Range(-Range, Range) / 2));
        Turn(to.X > from.X);
        Do("walk");
        way = Tween.Run((to - from).Length / WalkSpeed, t => Transform.LocalPosition = from + (to - from) * t)
            .Ease(Ease.Linear).On(this).Then(() => Do("idle"));
    }
}
