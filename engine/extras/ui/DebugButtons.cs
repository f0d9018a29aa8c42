/*
 * Keeps a pool of buttons on one canvas and matches them to callers by the order of calls within a
 * step. Show hands out the next button and returns the click stored in it; HideRest hides those
 * that were not asked for. Callers must keep their order from step to step to receive their own
 * clicks.
 */
namespace VelvetEngine;

/// <summary>Buttons for developers. They are there only while code asks for them in each step.</summary>
public static class DebugButtons
{
    private static readonly List<Item> Items = [];
    private static SceneObject? screen;
    private static int asked;
    private static long askedAt;

    static DebugButtons()
    {
        World.OnReset(() => (screen, asked, askedAt) = (null, 0, 0));
        World.OnStep(Phase.Layout, HideRest);
    }

    /// <summary>Shows a button in pixels of the virtual screen, counted from the upper left; true when it has been clicked since the last step.</summary>
    public static bool Show(Rect area, string text)
    {
        if (screen == null)
        {
            // Buttons made before a reset belong to the former screen, so the pool starts again.
            Items.Clear();
            screen = new SceneObject("Debug buttons", new RectTransform()) { new Canvas { SortingOrder = short.MaxValue }, new CanvasTouches() };
        }
        if (askedAt != Clock.Step) (askedAt, asked) = (Clock.Step, 0);
        if (asked == Items.Count) Items.Add(new(screen));
        return Items[asked++].Show(area, text);
    }

    private static void HideRest()
    {
        if (screen == null) return;
        // With three buttons and two calls in this step, the one at index 2 is hidden; without a
        // call, hiding begins at 0.
        for (var i = askedAt == Clock.Step ? asked : 0; i < Items.Count; i++) Items[i].Hide();
    }

    private sealed class Item
    {
        private readonly RectTransform place = RectTransform.Pinned(Alignment.UpperLeft, 0, 0, 0, 0);
        private readonly Label label = new() { Size = 28, LeastSize = 8 };
        private bool wasClicked;

        public Item(SceneObject parent) => parent.Add(new SceneObject("Button", place)
        {
            new Image { Color = new(0.3f, 0.15f, 0.5f, 0.9f) },
            new Button { Clicked = { () => wasClicked = true } },
            new SceneObject("Text", new RectTransform().Fill(6, 3, 6, 3)) { label },
        });

        public bool Show(Rect area, string text)
        {
            place.Owner.Active = true;
            // The area counts downwards, the anchored position upwards: 40 pixels below the top
            // becomes -40.
            place.AnchoredPosition = new(area.X, -area.Y);
            place.Size = area.Size;
            label.Text = text;
            var clicked = wasClicked;
            wasClicked = false;
            return clicked;
        }

        /// <summary>
        /// Drops a click that nobody has fetched, or it would be reported when the button is next
        /// shown.
        /// </summary>
        public void Hide() => place.Owner.Active = wasClicked = false;
    }
}
