/*
 * Walks one canvas with a black cover through a list of changes and checks after each whether it
 * still hides what lies behind. The steps share the same objects and must run in order, because
 * one step often undoes the break made by the step before it. Both FullCover.Fills for the overlay
 * and FullCover.IsIn for the canvas have to give the listed answer.
 */
namespace Velvet.Tests;

public sealed class FullCoverTests : UiTest
{
    /// <summary>What is left out of the picture must not shine through anywhere.</summary>
    [Fact]
    public void OnlyACoverWithoutAnyHoleHidesWhatLiesBehindItsCanvas()
    {
        var (blocker, group) = (new Blocker { Color = Color.Black }, new FadeGroup());
        var canvas = new Canvas { Place = CanvasPlace.OverAll };
        var all = new SceneObject("Over all", new RectTransform()) { canvas, group, new SceneObject("Cover", new RectTransform()) { blocker } };
        (Action Change, bool Hides)[] steps =
        [
            (static () => { }, true),
            (() => blocker.Color = Color.Black.WithA(0.9f), false),
            (() => (blocker.Color, group.Alpha) = (Color.Black, 0.9f), false),
            (() => group.Alpha = 1, true),
            (static () => Scenes.AreHidden = true, false),
            (static () => Scenes.AreHidden = false, true),
            (() => all.Active = false, false),
            (() => all.Active = true, true),
            (() => canvas.Enabled = false, false),
            (() => canvas.Enabled = true, true),
            (() => all.Add(new ClipArea()), false),
        ];
        foreach (var (step, (change, hides)) in steps.Index())
        {
            change();
            // The step number stands on both sides so that a failure shows which step it was.
            Assert.Equal((step, hides, hides), (step, FullCover.Fills(Camera.Overlay), FullCover.IsIn(canvas)));
        }
    }
}
