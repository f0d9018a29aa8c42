/*
 * Shows pictures through masks and clipping rectangles. Window puts a shape and its mask on one
 * object and the contents below it, so windows can be nested; Scenery supplies a room picture that
 * Drifts keeps moving. Build keeps hold of a single mask, which the button switches between hole
 * and window.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Pictures seen through the shapes of others: as windows, as holes, one inside the other, and cut off at a rectangle.</summary>
[GalleryPage(PageGroup.Motion, "Masks", "icons/star")]
internal static class MasksPage
{
    /// <summary>How far the room drifts to each side.</summary>
    private const float Way = 80;

    public static SceneObject Build(GalleryStage stage)
    {
        // Kept in a local because the button changes this very mask after the page is built.
        var hole = new Mask { ShowsShape = false, IsInverted = true };
        return new SceneObject("Masks", new RectTransform().Fill())
        {
            Window("Heart", "effects/heart", -250, 470, new Mask { ShowsShape = false }, Scenery()),
            Window("Star", "effects/star", 250, 470, new Mask { ShowsShape = false }, Scenery()),
            new SceneObject("Behind", At(-250, 30, 340, 320)) { new ClipArea(), Scenery() },
            Window("Hole", "effects/heart", -250, 30, hole, new Panel("Card", "kit/card", At(0, 0, 420, 400))),
            Window(
                "Both",
                "effects/circle",
                250,
                30,
                new Mask { ShowsShape = false },
                Window("Inner", "effects/star", 0, 0, new Mask { ShowsShape = false }, Scenery())),
            new SceneObject("Cut", At(0, -390, 900, 260)) { new ClipArea(), Scenery(1080) },
            new PushButton("Turn", ButtonLook.Small(Tint.Purple), At(0, -620, 460, 112))
            {
                Text = "Hole or window",
                Clicked =
                {
                    () =>
                    {
                        // Turned before the message, so the words name the new state.
                        hole.IsInverted = !hole.IsInverted;
                        stage.Say(hole.IsInverted ? "A hole" : "A window");
                    },
                },
            },
        };
    }

    /// <summary>
    /// Contents become children of the masked object. A Window passed as content is cut by both
    /// masks, so the room in "Both" shows only where circle and star overlap.
    /// </summary>
    private static SceneObject Window(string name, string shape, float x, float y, Mask mask, params SceneObject[] contents)
    {
        var window = new SceneObject(name, At(x, y, 400, 400)) { new Image { Sprite = Resources.Picture(shape), TakesTouches = false }, mask };
        foreach (var content in contents) window.Add(content);
        return window;
    }

    /// <summary>A room that drifts behind the window.</summary>
    private static SceneObject Scenery(float width = 560) =>
        new("Room", At(-Way, 0, width, width * 16 / 9)) { new Image { Sprite = Resources.Picture("backgrounds/evening"), TakesTouches = false }, new Drifts() };

    /// <summary>
    /// Goes from Scenery's start at -80 to 80 in three seconds, and back, without end. A room 560
    /// wide reaches 280 to each side, so at full drift its nearer edge is at 200, just the edge of
    /// a window 400 wide. A longer way needs a wider room.
    /// </summary>
    private sealed class Drifts : Component
    {
        protected override void OnFirstFrame() => Tween.MoveAnchoredX((RectTransform)Transform, Way, 3).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }
}
