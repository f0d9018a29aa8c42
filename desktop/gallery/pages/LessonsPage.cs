/*
 * Demonstrates lessons over four pictures, with buttons that each start another way of teaching.
 * Most of them drive one shared TutorialView, which lies in the stage's front layer and not in the
 * returned page, and which either hides itself through its own buttons or is hidden by
 * EndsWithTouch. The Room button goes through a TutorialController instead, and the Steps button
 * queues two tasks that wait for real touches. Places are measured when a button is pressed, not
 * when the page is built.
 */
using Decor;
using Match3;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// The ways in which players are taught: by a button to press, by two pieces to swap, by several lit things at once, and by a line that holds nobody up.
/// </summary>
[GalleryPage(PageGroup.Parts, "Lessons", "icons/light-bulb")]
internal static class LessonsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var view = new TutorialView("Lesson") { showSkipButton = true };
        // Skipping only hides the view, while the trigger button also reports that the lesson was
        // understood, so the two ways out can be told apart.
        view.skipButton.Clicked.Add(() => view.Hide());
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
        // Starts disabled, as it would otherwise hide the view at the first touch, whichever
        // lesson was open. Only the Look button turns it on.
        var end = new EndsWithTouch { View = view, Enabled = false };
        var play = new PushButton("Play", ButtonLook.Small(Tint.Green), At(0, 640, 320, 112)) { Key = "button.play", Clicked = { () => stage.Say("And off") } };
        // Gets the same picture and button that stand on the page, so its lessons point at things
        // that can be seen. The Room button lists OnDialogFinish twice, and one click therefore
        // calls it twice in a row.
        var room = new TutorialController { coinIconImage = moves, playButton = play };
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
                // The masks of an earlier lesson go first, because the three placed below are
                // meant to be lit together and nothing else.
                view.ClearMasks();
                view.PlaceCircleMask(ScreenPlace.InPixels(moves.Rect).Center, 1.8f);
                view.PlaceSlotCombinedMask(ScreenPlace.Of(heart.Rect), ScreenPlace.Of(drop.Rect));
                view.PlaceImageMask(bread.Image);
                // The rectangle spans from the moves to the bread, so it takes in all that is lit,
                // while the hand points at the red jelly between them.
                view.ShowLit(Rect.Around(ScreenPlace.Of(moves.Rect), ScreenPlace.Of(bread.Rect)), ScreenPlace.PointOf(heart.Rect), "board-1");
            }),
            NewButton("Look", 390, () =>
            {
                // Tell shows a line without a button to press, so the component enabled next is
                // what takes it away.
                view.Tell([ScreenPlace.Of(bread.Rect)], "sight.beside");
                end.Enabled = true;
            }),
            end,
            play,
            room,
            new PushButton("Room", ButtonLook.Small(Tint.Orange), At(260, -340, 500, 112)) { Text = "In a first room", Clicked = { room.OnDialogFinish, room.OnDialogFinish } },
            new PushButton("Points", ButtonLook.Small(Tint.Orange), At(-260, -340, 500, 112))
            {
                Text = "By points",
                Clicked =
                {
                    () =>
                    {
                        // Builds a lesson piece by piece from points on the screen instead of
                        // rectangles: mask, trigger, hand and words are all set on the red jelly,
                        // and Show comes last to bring up what has been set.
                        view.SetInvisibleActive();
                        view.ClearMasks();
                        view.PlaceSlotMask(ScreenPlace.InPixels(heart.Rect).Center);
                        view.SetTriggerInvisible(ScreenPlace.InPixels(heart.Rect).Center, heart.Image);
                        view.SetHand(ScreenPlace.InPixels(heart.Rect).Center);
                        view.SetText("headstar_10_1");
                        view.Show();
                    },
                },
            },
            new PushButton("Steps", ButtonLook.Small(Tint.Green), At(0, -480, 500, 112))
            {
                Text = "One after another",
                Clicked = { () => QueueSteps(stage, heart.Image, bread.Image) },
            },
        };
    }

    /// <summary>Each step begins when the one before has been done.</summary>
    private static void QueueSteps(GalleryStage stage, Image touched, Image dragged)
    {
        // Both pictures must take touches before the tasks are made, as each task watches one of
        // them as its touchedPanel.
        touched.TakesTouches = dragged.TakesTouches = true;
        // The new objects are not kept here; making them is all that is needed to queue them, and
        // the order of making is the order of the steps.
        _ = new DUTouchTask { touchedPanel = touched, OnStart = () => stage.Say("Touch the red jelly") };
        // The start is the bread's place on the screen at the moment of the press, since the task
        // compares touches in screen points and not in world units.
        _ = new DUMoveTask
        {
            touchedPanel = dragged,
            startLocation = Camera.Main!.WorldToScreen(dragged.Transform.Position).XY,
            maxBeginTouchDistance = 120,
            mininumDragMagnitude = 60,
            side = MoveTask.Side.Bottom,
            OnStart = () => stage.Say("Drag the bread down"),
            OnTrigger = () => stage.Say("Both are done"),
        };
    }

    private static Icon NewPiece([Names<Sprite>] string picture, float x) => new("Piece", picture, At(x, 420, 130, 130));

    private static PushButton NewButton(string text, float x, System.Action teach) =>
        new(text, ButtonLook.Small(Tint.Purple), At(x, -620, 240, 112)) { Text = text, Clicked = { teach } };

    /// <summary>A line that holds nobody up goes with the next touch, wherever that is.</summary>
    private sealed class EndsWithTouch : Component
    {
        public required TutorialView View { get; init; }

        protected override void OnFrame()
        {
            // Asks about the pointer itself and not about a click on some object, which is why a
            // touch anywhere counts.
            if (!Pointer.WentDown) return;
            View.Hide();
            // Turns itself off after one touch, so that lessons opened later by other buttons stay
            // up.
            Enabled = false;
        }
    }
}
