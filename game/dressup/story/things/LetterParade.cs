/*
 * Plays the opening of a letter in a story. Register puts Build among the templates, and Build
 * lays out the parts in the poses from which Animate moves them, so a new position in one may need
 * a new target in the other. The inherited Play runs the sequence from Animate and, when it ends,
 * shows the card and writes the words; the answers come after those.
 */
using System.Runtime.CompilerServices;
using Dressup;
using static VelvetEngine.RectTransform;

namespace Story;

/// <summary>A letter on the counter of the bakery: its seal springs open, and out come an invitation, confetti and a crumb.</summary>
public sealed class LetterParade : AnimatorItemHandler
{
    private const string Name = "letter-parade";
    private const float Hinge = 196;

    public required SceneObject letter { get; init; }
    public required Icon sheet { get; init; }
    public required Icon seal { get; init; }
    public required Icon crumb { get; init; }

    /// <summary>The flap hangs over the envelope until it is open, and stands behind the sheet then.</summary>
    public required Icon closed { get; init; }
    public required Icon open { get; init; }

    /// <summary>There is nothing to see below the counter.</summary>
    public override (float Size, float Below) View => (26, 6.2f);

    [ModuleInitializer]
    internal static void Register() => Templates.Register(Name, Build);

    /// <summary>
    /// The closed flap is flat at 1.25 + 0.16 = 1.41, just when the open one begins to grow, so the
    /// two look like one flap that turns over. The sheet waits until 1.6, when the flap is almost
    /// up, and the crumb lands last, at 2.7 + 0.5 = 3.2.
    /// </summary>
    protected override Tween Animate() =>
        Tween.Sequence()
            .Insert(0, Tween.Scale(letter.Transform, 1.06f, 0.25f).Ease(Ease.InOutSine).Loop(2, backAndForth: true))
            .Insert(0.6f, Tween.Scale(seal.Rect, 1.2f, 0.2f).Ease(Ease.InOutSine).Loop(2, backAndForth: true))
            .Insert(1.1f, Tween.MoveAnchored(seal.Rect, new(210, 330), 0.5f).Ease(Ease.OutQuad).OnStart(static () => Sounds.Play("gift_open")))
            .Insert(1.1f, Tween.RotateLocal(seal.Rect, -200, 0.5f))
            .Insert(1.3f, Tween.Fade(seal.Image, 0, 0.3f))
            .Insert(1.25f, Tween.ScaleY(closed.Rect, 0, 0.16f).Ease(Ease.InSine))
            .Insert(1.41f, Tween.ScaleY(open.Rect, -1, 0.2f).Ease(Ease.OutBack))
            .Insert(1.6f, Tween.MoveAnchoredY(sheet.Rect, 250, 0.6f).Ease(Ease.OutBack).OnStart(static () => Sounds.Play("page_turn")))
            .Insert(1.9f, Tween.Sequence().Call(ThrowConfetti))
            .Insert(2.7f, Tween.MoveAnchoredY(crumb.Rect, -150, 0.5f).Ease(Ease.OutBounce).OnStart(() => crumb.Item.Active = true));

    private static SceneObject Build()
    {
        var (card, text) = ThingTemplate.NewCard();
        var parade = new LetterParade
        {
            Scene = ThingTemplate.NewScene(),
            Card = card,
            contentText = text,
            buttonHolder = StoryStage.NewAnswers(),
            letter = new("Letter", At(0, 22, 640, 420)),
            sheet = new("Sheet", "story/letter-sheet", At(0, 10, 520, 360)),
            seal = new("Seal", "story/letter-seal", At(0, -40, 170, 170)),
            crumb = new("Crumb", "story/crumb", At(150, 620, 52, 44)),
            closed = NewFlap("Closed flap", 1),
            open = NewFlap("Open flap", 0),
        };
        // Later parts lie over earlier ones: the sheet is between back and front and so rises out
        // of the envelope, while the open flap stays behind it.
        foreach (var part in new SceneObject[]
        {
            new Icon("Back", "story/letter-back", At(0, 0, 640, 420)),
            parade.open,
            parade.sheet,
            new Icon("Front", "story/letter-front", At(0, 0, 640, 420)),
            parade.closed,
            parade.seal,
        }) parade.letter.Add(part);
        parade.Scene.Add(new Icon("Counter", "story/counter", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 800)));
        parade.Scene.Add(new Icon("Left bun", "story/bun", At(-390, -96, 300, 208)));
        parade.Scene.Add(new Icon("Right bun", "story/bun", At(392, -92, 300, 208)));
        parade.Scene.Add(parade.letter);
        parade.Scene.Add(parade.crumb);
        // Hidden until its fall begins, as it waits high above the letter and would be seen there
        // too early.
        parade.crumb.Item.Active = false;
        return ThingTemplate.Join(Name, parade);
    }

    /// <summary>
    /// The pivot is on the upper edge, so a flap folds about Hinge: being 266 high, the closed one
    /// hangs from 196 down to -70, and the open one at scale -1 stands from 196 up to 462.
    /// </summary>
    private static Icon NewFlap(string name, float scale) =>
        new(
            name,
            "story/letter-flap",
            new() { Pivot = new(0.5f, 1), AnchoredPosition = new(0, Hinge), SizeDelta = new(632, 266), LocalScale = new(1, scale, 1) });

    /// <summary>
    /// The confetti is built only when it is thrown, and joins the scene after the letter and the
    /// crumb, so it flies in front of them.
    /// </summary>
    private void ThrowConfetti()
    {
        var confetti = ParticleEffect.Build("confetti", size: ParticleEffect.OnCanvas);
        confetti.Transform.LocalPosition = new(0, 260);
        Scene.Add(confetti);
    }
}
