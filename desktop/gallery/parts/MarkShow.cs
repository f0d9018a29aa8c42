/*
 * Starts a tray of six rows, sets five marks in a line above it and plays the idle animation of
 * the one whose name is chosen. A further choice lays three fruit boxes on the board, which also
 * happens once at the start. All of it is done by the Player on its first frame, since the marks
 * are placed by the slots of the running board.
 */
using System.Collections;
using Velvet.ChipCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Sets up the marks of a tray in a row, each to be played by its name, and lays boxes of fruits on the board below.</summary>
internal sealed class MarkShow : Part
{
    private const string Boxes = "boxes";
    private const int Rows = 6;

    private static readonly (string Name, string Template)[] Marks =
    [
        ("way in", "BringDownStartInfo"),
        ("way out", "BringDownEndInfo"),
        ("portal", "EffPotalB"),
        ("milk", "MilkLayer"),
        ("glass", "LanternwayExit"),
    ];

    private readonly Choices names = new("Names", Pinned(Alignment.LowerCenter, 0, 128, 1000, 124));

    public MarkShow() : base("Show", new RectTransform().Fill())
    {
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)));
        Add(names);
        Add(new Player { Names = names });
    }

    private sealed class Player : Component
    {
        public required Choices Names { get; init; }

        protected override void OnFirstFrame()
        {
            // The tray has to start first: SetUp asks BoardManager for positions and for its slot
            // group.
            EndlessTray.Start(Rows);
            // Every other column is used, 0, 2, 4, 6 and 8, so that the marks stand apart. The
            // array keeps the order of Marks, and the handler below relies on the same index in
            // both.
            var marks = Marks.Select(static (mark, i) => SetUp(mark.Template, 2 * i)).ToArray();
            Names.Fill([Boxes, .. Marks.Select(static mark => mark.Name)]);
            Names.Changed.Add(name =>
            {
                if (name == Boxes) StartRoutine(LayBoxes());
                else marks[Array.FindIndex(Marks, mark => mark.Name == name)].PlayIdleAnimation(AnimationController.IdleAnimationType.None, new());
            });
            // The handler was added only after the names were filled, so the first boxes are laid
            // here explicitly.
            StartRoutine(LayBoxes());
        }

        private static AnimationObject SetUp([Names<SceneObject>(ContentAssistant.Folder)] string template, int column)
        {
            var mark = ContentAssistant.main.GetItem(template, BoardManager.main.GetSlotPosition(column, Rows + 1))!;
            // Moves the mark under the slots without shifting it from the place it was made at.
            mark.Transform.SetParent(BoardManager.main.slotGroup!.Transform, keepWorld: true);
            return mark.GetBelow<AnimationObject>()!;
        }

        /// <summary>Three boxes in the middle of the board, as soon as it is at rest.</summary>
        private static IEnumerator LayBoxes()
        {
            // Waits for the tray's turn, so that boxes are not laid while chips are still moving.
            yield return EndlessTray.AwaitTurn();
            for (var x = 3; x <= 5; x++) FruitsBox.LayOn(BoardManager.main.GetSlot(x, 2)!);
        }
    }
}
