using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Somebody who lives on the map: a drawing from the front and one from behind, of which the one is shown that fits the way.</summary>
public sealed class MapPerson : Component, IClickHandler
{
    private const float ShadowAlpha = 0.3f, FadeTime = 0.35f;
    private const float GrownUpHeight = 1.36f, CatHeight = 0.6f;

    /// <summary>People are touched before the things around them.</summary>
    private const float TouchHeight = 8.5f;

    private static readonly Color ShadowColor = Color.Hex("4A1B52");

    [Names<Animation>] private string doing = "idle", gait = "walk";
    private float nextBlink;

    public required MapCast Who { get; init; }
    public required CharacterMovement Movement { get; init; }
    public required BehaviourManager Plans { get; init; }
    public required CharactorComponent Look { get; init; }
    public required MySkeletonAnimation Front { get; init; }
    public required MySkeletonAnimation Back { get; init; }
    public required SpriteRenderer Shadow { get; init; }

    /// <summary>Bubbles point at it.</summary>
    public required SceneObject Head { get; init; }

    /// <summary>The place on the map that is kept for it.</summary>
    [Fresh] public MapSpot? Spot { get; set; }
    [Fresh] public Action<MapPerson>? Touched { get; set; }

    public static SceneObject New(MapCast who)
    {
        var height = who.IsCat ? CatHeight : GrownUpHeight;
        var drawing = CharactorConfig.Current.GetItem(who.Figure)?.abName ?? "";
        var (front, back) = (MapFigure.New(drawing + "-front", "idle"), MapFigure.New(drawing + "-back", "idle"));
        var shadow = new SpriteRenderer { Sprite = Resources.Picture("effects/glow"), Color = ShadowColor with { A = 0 } };
        var agent = new Walker();
        var companions = who.Id == "C8" ? Companion.NewFigures() : [];
        var (movement, plans, look) = (
            new CharacterMovement { Agent = agent },
            new BehaviourManager(),
            new CharactorComponent { target = shadow, FullAlpha = ShadowAlpha, Figures = [front, back, .. companions] });
        var head = new SceneObject("Head", new Transform { LocalPosition = new(0, height, 0) });
        var person = new MapPerson { Who = who, Movement = movement, Plans = plans, Look = look, Front = front, Back = back, Shadow = shadow, Head = head };
        var item = new SceneObject(who.Figure)
        {
            agent, movement, plans, look, person,
            new SceneObject("Shadow", new Transform { LocalScale = new(0.3f, 0.1f, 1) }) { shadow },
            MapFigure.Place(front, "Front", 0),
            MapFigure.Place(back, "Back", 0),
            head,
            new SceneObject("Touch", new Transform { LocalPosition = new(0, 0, -TouchHeight) })
            {
                new BoxCollider { Size = new(0.6f, height), Offset = new(0, height / 2) },
            },
        };
        if (who.Portrait == "nerys")
        {
            front.Owner.Add(WalkingHeroine.New(front, isAway: false));
            back.Owner.Add(WalkingHeroine.New(back, isAway: true));
        }
        if (companions is [var hers, var behind])
            item.Add(new SceneObject("Companion")
            {
                new Companion { Master = person, Front = hers, Back = behind },
                MapFigure.Place(hers, "Front", 0),
                MapFigure.Place(behind, "Back", 0),
            });
        return item;
    }

    /// <summary>Plays a movement on the spot; who cannot do it stands.</summary>
    public void Do([Names<Animation>] string movement) => doing = Can(movement) ? movement : "idle";

    /// <summary>Whether this figure has such a movement.</summary>
    public bool Can([Names<Animation>] string movement) => Front.Skeleton?.data.FindAnimation(movement) is not null;

    /// <summary>How it gets about from now on: "walk", "run", or "carry".</summary>
    public void Go([Names<Animation>] string movement)
    {
        gait = CharactorMoveAnimConfig.Current.IsMove(Who.Id, movement) ? movement : "walk";
        Movement.Agent.Speed = CharactorMoveAnimConfig.Current.GetAnimItem(Who.Id, gait)?.GetSpeed(gait) ?? 1;
    }

    /// <summary>Fades in at a place.</summary>
    public void Appear(IMapWays ways, Vector2 place)
    {
        Movement.Ways = ways;
        Transform.LocalPosition = place;
        Movement.MoveTo(Transform);
        Head.Active = true;
        Tween.Fade(Shadow, ShadowAlpha, FadeTime);
    }

    /// <summary>Fades away. Bubbles wait until it appears again, or they would jump to the next room.</summary>
    public void Vanish()
    {
        Head.Active = false;
        Tween.Fade(Shadow, 0, FadeTime);
    }

    public void Turn(float x)
    {
        if (Front.Skeleton is { } front) front.flipX = x > 0;
    }

    public void OnClick(PointerEvent e) => Touched?.Invoke(this);

    protected override void OnCreate() => Go("walk");

    protected override void OnFrame()
    {
        var walks = !Movement.IsDone();
        var direction = walks ? Movement.Direction : Vector2.Zero;
        var isAway = direction.Y > 0.05f;
        (Front.Owner.Active, Back.Owner.Active) = (!isAway, isAway);
        var shown = isAway ? Back : Front;
        if (walks && direction.X != 0 && shown.Skeleton is { } skeleton) skeleton.flipX = isAway ? direction.X < 0 : direction.X > 0;
        shown.AnimationName = walks ? gait : doing;
        Blink();
    }

    /// <summary>Blinks now and then, over whatever else is played.</summary>
    private void Blink()
    {
        // Eyes that are shut cannot blink.
        if (Clock.Now < nextBlink || doing == "sleep") return;
        nextBlink = Clock.Now + RandomSource.Range(1.5f, 5f);
        if (Front.state?.SetAnimation(1, "blink", false) is { } blink) blink.TrackEnd = 0.13f;
    }
}
