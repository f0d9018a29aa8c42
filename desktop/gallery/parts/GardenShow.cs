/*
 * Plays bombs, a shuffle or the finale on a garden board, picked by name from a row at the lower
 * edge. It builds no board itself and needs a current level and an engine by the time a choice is
 * played. The nested Player fills the names on its first frame and then starts a routine for each
 * choice. Play waits for rest and calls the level directly for the two special names; any other
 * name goes through Shows to Explode.
 */
using System.Collections;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Puts bombs into the middle of a board of the garden and sets them off: one alone is tapped, two are swapped.</summary>
internal sealed class GardenShow : Part
{
    /// <summary>
    /// Both the label in the row and the key that Play compares, as is the finale's name, so
    /// neither may occur in Shows.
    /// </summary>
    private const string Shuffle = "shuffle";
    private const string Finale = "finale";
    private const int Middle = 4;

    /// <summary>
    /// None as the second bomb means that the first is used alone.
    /// </summary>
    private static readonly (string Name, BombType First, BombType Second)[] Shows =
    [
        ("row", BombType.Horizontal, BombType.None),
        ("column", BombType.Vertical, BombType.None),
        ("square", BombType.Square, BombType.None),
        ("cross", BombType.Cross, BombType.None),
        ("colour, jelly", BombType.Color, BombType.None),
        ("row, column", BombType.Horizontal, BombType.Vertical),
        ("row, square", BombType.Horizontal, BombType.Square),
        ("row, cross", BombType.Horizontal, BombType.Cross),
        ("two squares", BombType.Square, BombType.Square),
        ("square, cross", BombType.Square, BombType.Cross),
        ("two crosses", BombType.Cross, BombType.Cross),
        ("colour, row", BombType.Color, BombType.Horizontal),
        ("colour, square", BombType.Color, BombType.Square),
        ("colour, cross", BombType.Color, BombType.Cross),
        ("two colours", BombType.Color, BombType.Color),
    ];

    private readonly Choices names = new("Names", Pinned(Alignment.LowerCenter, 0, 66, 1000, 124));

    public GardenShow() : base("Show", new RectTransform().Fill())
    {
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 10, 1060, 240)));
        Add(names);
        Add(new Player { Names = names });
    }

    /// <summary>Plays what was chosen as soon as the board is at rest.</summary>
    private sealed class Player : Component
    {
        /// <summary>Seconds that the bombs are seen before they go off.</summary>
        private const float LookTime = 0.9f;

        public required Choices Names { get; init; }

        private static Engine Engine => Engine.Instance!;

        /// <summary>
        /// A missing level or engine counts as not at rest, so an early choice waits instead of
        /// failing.
        /// </summary>
        private static bool IsAtRest => LevelController.current is { PlayStep: LevelPlayStep.Playing } && Engine is { isRoundEnded: true, isStable: true };

        protected override void OnFirstFrame()
        {
            // Fill chooses the first name, the shuffle, and reports it. The handler is added
            // afterwards, so the board is not shuffled until someone asks.
            Names.Fill([Shuffle, Finale, .. Shows.Select(static show => show.Name)]);
            Names.Changed.Add(name => StartRoutine(Play(name)));
        }

        private static IEnumerator Play(string name)
        {
            yield return Wait.Until(static () => IsAtRest);
            if (name == Shuffle) LevelController.current!.CheatShuffle();
            else if (name == Finale) LevelController.current!.CheatShowJammingWin();
            else yield return Explode(Array.Find(Shows, show => show.Name == name));
        }

        /// <summary>
        /// Puts one or two bombs side by side at the centre, leaves them in view for a moment and
        /// then sets them off. Play yields this routine, so it starts with the board at rest.
        /// </summary>
        private static IEnumerator Explode((string Name, BombType First, BombType Second) show)
        {
            var (cell, other) = (Engine.grid.GetCellAt(Middle, Middle)!, Engine.grid.GetCellAt(Middle, Middle + 1)!);
            // The cell must hold a piece, for the bomb takes its place; the neighbour needs one
            // only when there is a second bomb.
            Engine.ReplaceElement(cell.element!, ElementModel.CreateBomb(show.First, ElementColor.None), true, true);
            if (show.Second != BombType.None) Engine.ReplaceElement(other.element!, ElementModel.CreateBomb(show.Second, ElementColor.None), true, true);
            yield return Wait.Seconds(LookTime);
            // "square" is tapped, while "two squares" and "colour, jelly" are swapped with the
            // neighbour. If TrySwapping gives null, no swap is done and the bombs stay where they
            // are.
            if (show.Second == BombType.None && show.First != BombType.Color) Engine.TriggerBombByClick(cell);
            else if (Engine.TrySwapping(cell, other) is { } pair) Engine.DoSwapping(pair);
        }
    }
}
