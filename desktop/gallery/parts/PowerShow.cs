/*
 * Demonstrates powers on a board of chips, alone or in pairs. The Player starts the tray on its
 * first frame and fills the names from Shows. Each choice starts the routine Play, which waits for
 * the board, places the powers, leaves them in view for a moment and sets them off.
 */
using System.Collections;
using Velvet.ChipCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Puts powers into the middle of a board of chips and sets them off: one alone is hit, two are swapped.</summary>
internal sealed class PowerShow : Part
{
    private const int Middle = 4;

    /// <summary>
    /// A second power of None means that the first is hit alone; any other is laid beside it and
    /// swapped with it.
    /// </summary>
    private static readonly (string Name, Powerup First, Powerup Second)[] Shows =
    [
        ("two bombs", Powerup.SimpleBomb, Powerup.SimpleBomb),
        ("bomb", Powerup.SimpleBomb, Powerup.None),
        ("row", Powerup.ColorHBomb, Powerup.None),
        ("column", Powerup.ColorVBomb, Powerup.None),
        ("rainbow", Powerup.RainbowBomb, Powerup.None),
        ("candy", Powerup.CandyChip, Powerup.None),
        ("bomb, row", Powerup.SimpleBomb, Powerup.ColorHBomb),
        ("bomb, column", Powerup.SimpleBomb, Powerup.ColorVBomb),
        ("row, column", Powerup.ColorHBomb, Powerup.ColorVBomb),
        ("rainbow, chip", Powerup.RainbowBomb, Powerup.Chameleon),
        ("rainbow, bomb", Powerup.RainbowBomb, Powerup.SimpleBomb),
        ("rainbow, row", Powerup.RainbowBomb, Powerup.ColorHBomb),
        ("two rainbows", Powerup.RainbowBomb, Powerup.RainbowBomb),
        ("candy, row", Powerup.CandyChip, Powerup.ColorHBomb),
        ("candy, bomb", Powerup.CandyChip, Powerup.SimpleBomb),
        ("candy, rainbow", Powerup.CandyChip, Powerup.RainbowBomb),
        ("two candies", Powerup.CandyChip, Powerup.CandyChip),
    ];

    private readonly Choices names = new("Names", Pinned(Alignment.LowerCenter, 0, 128, 1000, 124));

    public PowerShow() : base("Show", new RectTransform().Fill())
    {
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)));
        Add(names);
        Add(new Player { Names = names });
    }

    /// <summary>Plays what was chosen as soon as the board is at rest.</summary>
    private sealed class Player : Component
    {
        /// <summary>Seconds that the powers are seen before they go off.</summary>
        private const float LookTime = 0.9f;

        public required Choices Names { get; init; }

        protected override void OnFirstFrame()
        {
            EndlessTray.Start(MapData.MaxHeight);
            Names.Fill([.. Shows.Select(static show => show.Name)]);
            // Added after the names are filled, so filling them plays nothing and the first show
            // waits for a choice.
            Names.Changed.Add(name => StartRoutine(Play(Array.Find(Shows, show => show.Name == name))));
        }

        private static IEnumerator Play((string Name, Powerup First, Powerup Second) show)
        {
            // Nothing is placed before the tray's turn comes, and the board is read only then, so
            // that it is the one in use at that time.
            yield return EndlessTray.AwaitTurn();
            var (board, pair) = (BoardManager.main, show.Second != Powerup.None);
            var piece = board.AddPowerup(Middle, Middle, show.First, -1);
            // The second power lies one column to the right, at (5, 4) beside (4, 4), which is why
            // the swap below goes to Side.Right.
            if (pair) board.AddPowerup(Middle + 1, Middle, show.Second, -1);
            yield return Wait.Seconds(LookTime);
            // Without a first piece there is nothing to swap or hit, so the show ends here.
            if (piece is null) yield break;
            // A pair goes off through a swap, as a player would do it: "bomb, row" draws the bomb
            // onto the row power. A single one is set off by crushing its slot.
            if (pair) ControlAssistant.Draw(piece, Side.Right);
            else board.SlotCrush(Middle, Middle, new(ScoreType.Match3));
        }
    }
}
