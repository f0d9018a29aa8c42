using System.Collections;
using System.Runtime.CompilerServices;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>What flies from the board to the goals, and the scores that rise from it.</summary>
public sealed partial class UI_ThreeMatch
{
    private const float FlightDepth = -12;

    /// <summary>The sorting order of scores: over all that bursts.</summary>
    private const int ScoreOrder = 5;

    /// <summary>In shares of the way per frame: the first speed, that of a stele, less for each picture before it, and gained per second.</summary>
    private const float FirstSpeed = 0.025f;
    private const float SteleSpeed = 0.02f;
    private const float SlowerEach = 0.003f;
    private const float Acceleration = 0.01f;

    private const float Bend = 0.9f;
    private const float PieceSize = 0.66f;

    /// <summary>Seconds between the starts of a wave, so that its pictures fly as a string and not as a plank.</summary>
    private const float StartGap = 0.06f;

    /// <summary>The share of its size that a picture has on its way, and the part of the way on which it shrinks.</summary>
    private const float FlyingSize = 0.55f;
    private const float ShrinkingWay = 0.3f;

    private const string FlightPath = "Board/Flight";
    private const string ScorePath = "Board/Score";

    /// <summary>Flies a goal's picture to its place; later ones of a wave start later and slower.</summary>
    public IEnumerator GetMissionItemAnim(SceneObject target, int index, MissionKind kind, int sequence, bool scale, Action action)
    {
        var from = target.Transform.Position;
        if (sequence > 0) yield return Wait.Seconds(StartGap * sequence);
        var picture = TakeFlight(kind, from, PieceSize);
        picture.Sprite = Resources.Picture(GoalItem.PictureOf(MissionManager.Instance.List_MsInfo_UI[index]));
        if (scale)
        {
            Tween.Scale(picture.Transform, 1.3f, 0.2f).Loop(2, backAndForth: true);
            yield return Wait.Seconds(0.4f);
        }
        yield return Fly(picture, goals[index], FirstSpeed - SlowerEach * sequence);
        action();
    }

    /// <summary>A stele shakes itself free of the ground first.</summary>
    public IEnumerator GetMissionItemAnim_Stele(SceneObject target, int index, MissionKind kind, int sequence, bool scale, int steletype, Action action)
    {
        var (columns, rows) = StelePanel.SizeOf((SteleType)steletype);
        var middle = target.Transform.Position + new Vector3((columns - 1) * MatchDefine.BoardWidth / 2, -(rows - 1) * MatchDefine.BoardHeight / 2, 0);
        var picture = TakeFlight(kind, middle, rows * MatchDefine.BoardHeight);
        picture.Sprite = Resources.Picture(GoalItem.PictureOf((SteleType)steletype));
        EffectManager.Instance.SteleHideEffect(middle, 0);
        yield return Tween.Sequence()
            .Append(Tween.RotateLocal(picture.Transform, -10, 0.1f).Ease(Ease.Linear))
            .Append(Tween.RotateLocal(picture.Transform, 10, 0.1f).Ease(Ease.Linear).Loop(6, backAndForth: true))
            .Append(Tween.RotateLocal(picture.Transform, 0, 0.1f).Ease(Ease.Linear));
        if (scale) yield return Tween.Scale(picture.Transform, 1.3f, 0.2f);
        SoundManager.PlayEffect("object_down", false, 1);
        yield return Fly(picture, goals[index], SteleSpeed - SlowerEach * sequence);
        action();
    }

    /// <summary>Lets a number rise from its place.</summary>
    public void ScoreText(int Score, Vector3 pos, ColorType type)
    {
        if (Score <= 0) return;
        var text = ObjectPool.Instance.GetObject<WorldLabel>(Templates.Find(ScorePath)!, MatchManager.Instance.GameField.Transform);
        (text.Text, text.Color) = ($"{Score}", type is ColorType.None or ColorType.Rnd ? Palette.Plum : BoardPictures.ColorOf(type));
        var place = text.Transform;
        (place.Position, place.LocalScale) = (pos, Vector3.Zero);
        Tween.Sequence()
            .Append(Tween.Scale(place, 1.5f, 0.2f).Ease(Ease.OutCubic)).Append(Tween.Scale(place, 1, 0.2f).Ease(Ease.OutBack))
            .Insert(0.5f, Tween.MoveY(place, pos.Y + 0.3f, 0.5f).Ease(Ease.OutQuad)).Insert(0.7f, Tween.Fade(text, 0, 0.3f))
            .On(place).Then(() => ObjectPool.Instance.Restore(text.Owner));
    }

    /// <summary>A star flies from the moves to a cell.</summary>
    public IEnumerator Co_BonusTimeEffect(Board board, bool truckbonus)
    {
        var star = TakeFlight(MissionKind.Score, Moves.Transform.Position, PieceSize);
        yield return Tween.Move(star.Transform, board.GetBoardPos().WithZ(FlightDepth), 0.4f).Ease(Ease.InQuad);
        ObjectPool.Instance.Restore(star.Owner);
    }

    [ModuleInitializer]
    internal static void RegisterFlights()
    {
        Templates.Register(FlightPath, static () => new("Flight")
        {
            new SpriteRenderer { SortingOrder = EffectManager.BeforeScreen },
            new SceneObject("Trail", new Transform { LocalPosition = new(0, 0, 0.1f) })
            {
                new TrailRenderer
                {
                    SortingOrder = EffectManager.BeforeScreen,
                    Time = 0.25f,
                    StartWidth = 0.4f,
                    StartColor = Color.Hex("FFE27ACC"),
                    EndColor = Color.Hex("FF8FBF00"),
                },
            },
        });
        Templates.Register(
            ScorePath,
            static () =>
                new("Score")
                {
                    new WorldLabel { SortingOrder = ScoreOrder, Font = Fonts.Title, Size = 0.23f, OutlineColor = Color.White, OutlineWidth = 0.028f },
                });
    }

    private static SpriteRenderer TakeFlight(MissionKind kind, Vector3 from, float size)
    {
        var picture = ObjectPool.Instance.GetObject<SpriteRenderer>(Templates.Find(FlightPath)!, MatchManager.Instance.GameField.Transform);
        (picture.Sprite, picture.Height) = (Resources.Picture(GoalItem.PictureOf(kind)), size);
        (picture.Transform.Position, picture.Transform.LocalScale, picture.Transform.LocalAngles) = (from.WithZ(FlightDepth), Vector3.One, Vector3.Zero);
        return picture;
    }

    /// <summary>In a bend, turning once on the way.</summary>
    private static IEnumerator Fly(SpriteRenderer picture, CollectBlockPlayView goal, float speed)
    {
        var (from, to) = (picture.Transform.Position, goal.Target.Position.WithZ(FlightDepth));
        var bend = new Vector3(Bend, (from.Y + to.Y) / 2, FlightDepth);
        speed = float.Max(speed, 0);
        for (var way = 0f; way <= 1; way += speed += Acceleration * Clock.Delta)
        {
            picture.Transform.Position = Bezier.Bezier2(from, bend, to, way);
            picture.Transform.LocalAngles = new(0, 0, 360 * way);
            var size = Numbers.Lerp(1, FlyingSize, way / ShrinkingWay);
            picture.Transform.LocalScale = new(size, size, 1);
            yield return null;
        }
        ObjectPool.Instance.Restore(picture.Owner);
    }
}
