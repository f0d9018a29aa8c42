/*
 * Shows the goals of the level on a hanging sign and starts the level once the sign is gone.
 * OnShowEffectStart launches the routine Play, which adds the goals at zero size, waits for the
 * loading screen to clear, lets the sign down, pops the goals up one by one and closes the panel.
 * The end of hiding then calls LevelDoStart, so play depends on this panel closing. A touch sets
 * isBgTouched, which cuts short just the last wait.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A sign with the goals is let down over the board, and play begins when it has gone.</summary>
public sealed class LevelRequirePreview : HangingPanel, IClickHandler
{
    public const float DEFAULT_WAIT_DELAY = 0.8f;

    private const float DropDelay = 1.4f;
    private const float PopTime = 0.5f, PopInterval = 0.05f;

    /// <summary>Degrees of its first swing, and seconds from side to side.</summary>
    private const float Swing = 2, SwingTime = 0.35f;
    private const int Swings = 4;

    /// <summary>How large a goal is, and how large each of four or more.</summary>
    private const float GoalSize = 224, SmallSize = 170;

    /// <summary>The moves of an advert before the level.</summary>
    private const int ExtraMoves = 3;

    private bool isBgTouched;
    private bool extraMovesStart;

    /// <summary>Hangs from its upper end.</summary>
    public required RectTransform Sign { get; init; }
    public required SceneObject Goals { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<LevelRequirePreview>("Popup/LevelRequirePreview", PopupPanelType.LevelRequirePreview, Build);

    /// <summary>Nobody leaves before the level has begun.</summary>
    public override bool CanEscape() => false;

    /// <summary>A touch of the sign itself; those beside it reach the veil.</summary>
    public void OnClick(PointerEvent e) => isBgTouched = true;

    protected override void BoxOverlayClick() => isBgTouched = true;

    /// <summary>
    /// Both effect sounds are silenced, because Play sounds "roll" itself at the moment the sign
    /// comes down, well after the show effect has started.
    /// </summary>
    protected override void PlayShowEffectSound() { }
    protected override void PlayHideEffectSound() { }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Extra moves are granted when the data is a boxed true; null, false or another type means
        // none.
        extraMovesStart = Info.data is true;
        StartRoutine(Play());
    }

    protected override void OnHideEffectDone()
    {
        // Fetched before the base call and used after it, so the level that starts is the one
        // current when hiding ended. Without a controller nothing is started.
        var controller = LevelController.current;
        base.OnHideEffectDone();
        if (controller == null) return;
        controller!.LevelDoStart();
        // The three moves are added after LevelDoStart, to a level that has already been told to
        // begin.
        if (extraMovesStart) controller.OnExtraMoveStart(ExtraMoves);
    }

    private IEnumerator Play()
    {
        // Made before any waiting, at scale zero, so the sign comes down looking empty and each
        // goal can grow later.
        var goals = AddGoals();
        yield return Wait.Seconds(DropDelay);
        // What is let down behind the curtain is not seen.
        yield return Wait.Until(static () => !LoadingScreenController.HidesScene);
        ComeDown();
        Sounds.Play("roll");
        yield return Wait.Seconds(DropTime);
        // Not yielded, so the sign swings while the goals pop up.
        StartRoutine(SwingOut());
        for (var i = 0; i < goals.Count; i++)
        {
            Tween.Scale(goals[i], 1, PopTime).Ease(Ease.OutBack);
            Sounds.Play("pluck");
            yield return Wait.Seconds(PopInterval);
        }
        // Each goal starts 0.05 seconds after the one before, and the loop has already waited 0.05
        // for the last. Three goals start at 0, 0.05 and 0.1; the loop ends at 0.15, and 0.45 more
        // reaches 0.6, when the last is full size.
        yield return Wait.Seconds(PopTime - PopInterval);
        // The flag is never reset, so a touch during the drop or the popping already skips this
        // wait entirely; the animations before it still run in full.
        for (var waited = 0f; waited < DEFAULT_WAIT_DELAY && !isBgTouched; waited += Clock.Delta) yield return null;
        LevelController.current?.OnLevelPreviewMoveOut();
        Close();
    }

    private IEnumerator SwingOut()
    {
        // Each turn goes to the other side and is smaller: -1.5, 1, -0.5 and finally 0 degrees, so
        // the sign ends upright. A change to Swings keeps that ending, since the last factor is
        // zero.
        for (var i = 0; i < Swings; i++)
            yield return Tween.RotateLocal(Sign, (i % 2 == 0 ? -Swing : Swing) * (Swings - 1 - i) / Swings, SwingTime).Ease(Ease.InOutSine);
    }

    private List<RectTransform> AddGoals()
    {
        var goals = LevelController.current?.Goals ?? [];
        var size = goals.Count > 3 ? SmallSize : GoalSize;
        // The width is shared equally among the goals; Math.Max avoids a division by zero when
        // there are none.
        var step = ((RectTransform)Goals.Transform).Width / Math.Max(1, goals.Count);
        // The spread runs the lambda at once, which both adds each goal to the sign and collects
        // its transform in the order Play pops them.
        return [.. goals.Select((goal, i) =>
        {
            // Centres the row about zero: with four goals and a step of 200 the offsets are -300,
            // -100, 100 and 300; a single goal sits at 0.
            var place = At((i - (goals.Count - 1) / 2f) * step, 0, step, 430);
            place.LocalScale = Vector3.Zero;
            Goals.Add(new SceneObject("Goal", place)
            {
                new Icon("Picture", goal.Picture, At(0, 70, size, size)),
                new Caption("Number", TextLook.Number with { Size = 0.57f * size, Color = Palette.Berry }, At(0, -128, step, 0.6f * size), $"{goal.All}"),
            });
            return place;
        })];
    }

    private static SceneObject Build()
    {
        // One transform serves as Sign, as mainContent and as the parent of ropes, frame and
        // goals, so SwingOut turns them all together about the upper end.
        var sign = new RectTransform().Fill();
        sign.Pivot = new(0.5f, 1);
        var goals = new SceneObject("Goals", new RectTransform().Fill(20, 20, 20, 60));
        var place = At(0, 52, 984, 624);
        return new("LevelRequirePreview", new RectTransform().Fill())
        {
            new LevelRequirePreview { Sign = sign, Goals = goals, mainContent = sign },
            new SceneObject("Sign", sign)
            {
                NewRope(-304, 1300),
                NewRope(296, 1300),
                new Panel("Frame", "kit/sign", place),
                MarqueeLights.New(At(0, 52, 928, 568), 64, 42).Owner,
                new Panel("Card", "kit/card", At(0, 52, 872, 512)) { goals },
                new Ribbon("Title", At(0, 364, 560, Ribbon.Height), hasTails: true) { Key = "level.collect" },
            },
        };
    }
}
