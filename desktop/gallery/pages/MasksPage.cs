using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Pictures seen through the shapes of others: as windows, as holes, one inside the other, and cut off at a rectangle.</summary>
[GalleryPage(PageGroup.Motion, "Masks", "icons/star")]
internal static class MasksPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var hole = new Mask { ShowsShape = false, IsInverted = true };
        return new SceneObject("Masks", new RectTransform().Fill())
        {
            Window("Heart", "effects/heart", -250, 470, new Mask { ShowsShape = false }, Scenery()),
            Window("Star", "effects/star", 250, 470, new Mask { ShowsShape = false }, Scenery()),
            new SceneObject("Behind", At(-250, 30, 340, 320)) { new ClipArea(), Scenery() },
            Window("Hole", "effects/heart", -250, 30, hole, new Panel("Card", "kit/card", At(0, 0, 420, 400))),
            Window("Both", "effects/circle", 250, 30, new Mask { ShowsShape = false }, Window("Inner", "effects/star", 0, 0, new Mask { ShowsShape = false }, Scenery())),
            new SceneObject("Cut", At(0, -390, 900, 260)) { new ClipArea(), Scenery(), new Caption("Text", TextLook.Title, At(-360, 100, 700, 130), "Cut off at the edge") },
            new PushButton("Turn", ButtonLook.Small(Tint.Purple), At(0, -620, 460, 112))
            {
                Text = "Hole or window",
                Clicked =
                {
                    () =>
                    {
                        hole.IsInverted = !hole.IsInverted;
                        stage.Say(hole.IsInverted ? "A hole" : "A window");
                    },
                },
            },
        };
    }

    private static SceneObject Window(string name, string shape, float x, float y, Mask mask, params SceneObject[] contents)
    {
        var window = new SceneObject(name, At(x, y, 400, 400)) { new Image { Sprite = Resources.Picture(shape), TakesTouches = false }, mask };
        foreach (var content in contents) window.Add(content);
        return window;
    }

    /// <summary>Hills that drift behind the window.</summary>
    private static SceneObject Scenery()
    {
        var hills = new SceneObject("Hills", At(-120, 440, 900, 1600)) { new Image { Sprite = Resources.Picture("backgrounds/hills"), TakesTouches = false }, new Drifts() };
        hills.Add(new Icon("Piece", "pieces/strawberry", At(120, -440, 180, 180)));
        return hills;
    }

    private sealed class Drifts : Component
    {
        protected override void OnFirstFrame() => Tween.MoveAnchoredX((RectTransform)Transform, 120, 3).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }
}
