using Velvet.Tutorials;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The ways in which players are taught: by a button to press, by two pieces to swap, by all that belongs together, and by a line that holds nobody up.</summary>
[GalleryPage(PageGroup.Parts, "Lessons", "icons/light-bulb")]
internal static class LessonsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var view = new TutorialView("Lesson") { showSkipButton = true };
        view.skipButton.Clicked.Add(view.Hide);
        view.triggerButton.Clicked.Add(() =>
        {
            view.Hide();
            stage.Say("Understood");
        });
        stage.Front.Add(view);
        var (moves, heart, drop, bread) = (
            new Icon("Moves", "popups/moves-3", At(-330, 420, 180, 180)),
            NewPiece("board/jelly-red", -70),
            NewPiece("board/jelly-blue", 70),
            new Icon("Bread", "board/bread-1", At(330, 420, 160, 160)));
        return new("Lessons", new RectTransform().Fill())
        {
            moves,
            heart,
            drop,
            bread,
            NewButton("Press", -390, () => view.Show(moves.Rect, moves.Rect, "headstar_10_1")),
            NewButton(
                "Swap",
                -130,
                () =>
                    view.Show(
                        Rect.Around(ScreenPlace.Of(heart.Rect), ScreenPlace.Of(drop.Rect)),
                        ScreenPlace.PointOf(heart.Rect),
                        "board-1",
                        ScreenPlace.PointOf(drop.Rect))),
            NewButton("All", 130, () =>
            {
                view.ClearMasks();
                view.PlaceCircleMask(ScreenPlace.PointOf(moves.Rect), 230);
                view.PlaceSlotCombinedMask(ScreenPlace.Of(heart.Rect), ScreenPlace.Of(drop.Rect));
                view.PlaceImageMask(bread.Image);
                view.ShowLit(Rect.Around(ScreenPlace.Of(moves.Rect), ScreenPlace.Of(bread.Rect)), ScreenPlace.PointOf(heart.Rect), "board-1");
            }),
            NewButton("Look", 390, () => view.Tell(ScreenPlace.Of(bread.Rect), "sight.beside")),
        };
    }

    private static Icon NewPiece([Names<Sprite>] string picture, float x) => new("Piece", picture, At(x, 420, 130, 130));

    private static PushButton NewButton(string text, float x, System.Action teach) =>
        new(text, ButtonLook.Small(Tint.Purple), At(x, -620, 240, 112)) { Text = text, Clicked = { teach } };
}
