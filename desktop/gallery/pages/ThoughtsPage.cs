/*
 * Shows a figure that walks from side to side, buttons that make it think of something, and a bar
 * that fills beside a sign. The bubbles get a layer of their own in front of the stage, and that
 * layer has to be set as their parent before Think asks for one. A click on a bubble comes back
 * through EventManager to the Listener, which passes it on to the stage.
 */
using Velvet.Extras;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What those on the map think of, and signs over parts of the map that are still to come.</summary>
[GalleryPage(PageGroup.Parts, "Thoughts", "icons/sparkling-heart")]
internal static class ThoughtsPage
{
    private static readonly string[] Thoughts = ["heart", "dress", "crown"];

    public static SceneObject Build(GalleryStage stage)
    {
        PanelsPage.AddPanelsTo(stage);
        var bubbles = new SceneObject("Bubbles", new RectTransform().Fill());
        stage.Front.Add(bubbles);
        // The parent is set through a static call, so each build has to point it at the layer it
        // has just made and not leave it at that of an earlier page.
        BubbleExtension.SetBubbleParent(bubbles.Transform);
        stage.Things.Add(new Listener { Stage = stage });
        // The Walk button aims at -200 minus the present x, which swaps two places: from -260 the
        // figure goes to 60, and from 60 back to -260.
        var cat = new StoryPerson("Button", At(-260, 250, 420, 560)) { Mood = "happy" };
        var page = new SceneObject("Thoughts", new RectTransform().Fill())
        {
            cat,
            new PushButton("Move", ButtonLook.Small(Tint.Purple), At(0, -330, 400, 112))
            {
                Text = "Walk",
                Clicked = { () => Tween.MoveAnchored(cat.Rect, new(-200 - cat.Rect.AnchoredPosition.X, 250), 1) },
            },
            Bar(),
        };
        for (var i = 0; i < Thoughts.Length; i++)
        {
            // Each button needs a variable of its own here. The loop has one i for all rounds, and
            // a click that read Thoughts[i] later would find i at 3, past the end.
            var thought = Thoughts[i];
            page.Add(new PushButton(thought, ButtonLook.Tile("sky"), At(i * 240 - 240, -160, 180, 180))
            {
                Icon = "icons/" + thought,
                Clicked = { () => Think(cat, thought) },
            });
        }
        return page;
    }

    private static void Think(StoryPerson cat, string thought)
    {
        // Without a bubble there is nothing to place or fill, and the press does nothing.
        if (BubbleExtension.Bubble<ImaginationBubble>(cat.Item) is not { } bubble) return;
        bubble.offset = new(80, 120);
        bubble.Image(0, thought, autoStop: false, usePadding: false, thought);
    }

    /// <summary>A bar that tells its percentage, beside the sign that turns until it is full.</summary>
    private static Panel Bar()
    {
        var bar = new ProgressBar("Progress", At(-120, 0, 560, 64), color: "green");
        var percent = new Caption("Percent", TextLook.WhiteNumber with { Size = 38 }, new RectTransform().Fill());
        // The steps work on the bar's own fill and on the caption laid over it, so both must exist
        // before this.
        var steps = new ProgressSteps { fillImage = bar.Fill, progressText = percent.Label, progressSpeed = 0.6f };
        var wheel = new Icon("Loading", "kit/glyph-retry", At(300, 0, 90, 90)) { Image = { Color = Palette.Berry } };
        var door = new Icon("Ready", "icons/key", At(300, 0, 110, 110));
        // Wheel and door have the same place, 300 to the right, so that one can stand in for the
        // other.
        var sign = new UIRotateLoading { loadingView = wheel, finishedView = door };
        bar.Add(percent);
        bar.Add(steps);
        // The sign's area is set up only from the callback of the bar's tween to 1.
        steps.SetValueTween(1, () => sign.InitAreaItem("Attic"));
        return new("Area", "kit/card", At(0, -560, 860, 220)) { sign, bar, wheel, door };
    }

    /// <summary>Tells which thought was touched.</summary>
    private sealed class Listener : Component
    {
        public required GalleryStage Stage { get; init; }

        /// <summary>
        /// Event and method must be the same here and in OnDestroyed, or the manager would go on
        /// calling a listener whose page is gone.
        /// </summary>
        protected override void OnCreate() => EventManager.RegisterEvent<string>(ImaginationBubble.OnClickEvent, Tell);
        protected override void OnDestroyed() => EventManager.UnregisterEvent<string>(ImaginationBubble.OnClickEvent, Tell);

        private void Tell(string thought) => Stage.Say($"Thinks of: {thought}");
    }
}
