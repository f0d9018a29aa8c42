using System.Runtime.CompilerServices;
using Dressup;
using static VelvetEngine.RectTransform;

namespace Story;

/// <summary>The painter writes a name over the shop, letter by letter, and wonders for a moment in its middle.</summary>
public sealed class SignPainter : AnimatorItemHandler
{
    private const string Name = "sign-painter";

    /// <summary>Where the letters stand in their picture, and after how many of them he wonders.</summary>
    private const float FirstLetter = 283, LetterWidth = 86;
    private const int Letters = 6, Doubt = 3;

    /// <summary>From a letter to the place of the painter who has his brush on it.</summary>
    private const float Reach = -966, Higher = 96;

    private const float Stroke = 0.32f, Move = 0.16f, Wonder = 0.7f;

    /// <summary>As much of the name as he has written.</summary>
    public required RectTransform written { get; init; }
    public required Icon painter { get; init; }

    [ModuleInitializer]
    internal static void Register() => Templates.Register(Name, Build);

    protected override Tween Animate()
    {
        var work = Tween.Sequence();
        var time = 0.4f;
        for (var i = 0; i < Letters; i++)
        {
            if (i == Doubt)
            {
                work.Insert(
                    time,
                    Tween.RotateLocal(painter.Rect, 2.5f, Wonder / 4)
                        .Ease(Ease.InOutSine).Loop(4, backAndForth: true).OnStart(static () => Sounds.Play("hmm")));
                time += Wonder;
            }
            var left = FirstLetter + i * LetterWidth;
            work.Insert(time, Tween.MoveAnchored(painter.Rect, new(left + Reach, Higher), Move).Ease(Ease.OutSine));
            work.Insert(time + Move, Tween.MoveAnchoredX(painter.Rect, left + LetterWidth + Reach, Stroke).OnStart(static () => Sounds.Play("letter")));
            work.Insert(time + Move, Tween.To(() => written.SizeDelta.X, x => written.SizeDelta = new(x, 0), left + LetterWidth, Stroke));
            time += Move + Stroke;
        }
        return work.Insert(time, Tween.MoveAnchored(painter.Rect, Vector2.Zero, 0.6f).Ease(Ease.OutBack).OnStart(static () => Sounds.Play("ting")));
    }

    private static SceneObject Build()
    {
        var (card, text) = ThingTemplate.NewCard();
        var work = new SignPainter
        {
            Scene = ThingTemplate.NewScene(),
            Card = card,
            contentText = text,
            buttonHolder = StoryStage.NewAnswers(),
            written = new() { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = new(FirstLetter, 0) },
            painter = new("Painter", "cutscenes/k1-nerves-3", At(0, 0, Screen.Width, Screen.Height)),
        };
        work.Scene.Add(new SceneObject("Written", work.written)
        {
            new ClipArea(),
            new Icon("Name", "cutscenes/k1-nerves-2", new() { Anchor = new(0, 0.5f), Pivot = new(0, 0.5f), SizeDelta = new(Screen.Width, Screen.Height) }),
        });
        work.Scene.Add(work.painter);
        return ThingTemplate.Join(Name, work);
    }
}
