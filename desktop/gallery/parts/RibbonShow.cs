using System.Collections;
using Velvet.ChipCore;
using static VelvetEngine.RectTransform;
using Ribbon = Velvet.ChipCore.Ribbon;

namespace Velvet.Desktop.Gallery;

/// <summary>Does what was chosen as soon as the board is at rest.</summary>
internal sealed class RibbonShow : Part
{
    private const float Push = 500;

    private static readonly (int X, int Y)[] Way = [(1, 6), (2, 6), (3, 6), (3, 5), (3, 4), (4, 4), (5, 4), (5, 5), (5, 6), (6, 6), (7, 6)];

    private static readonly (string Name, Action<GameMain> Do)[] Acts =
    [
        ("ribbon", static _ => BoardManager.LayRibbon([.. Way.Select(static place => At(place.X, place.Y))], (2, 1), (8, 2))),
        ("cut", static _ => Blocks<Ribbon>().Where(static piece => piece.knotLevel > 0).ToList().ForEach(static piece => piece.BlockCrush(-1, -1))),
        ("lantern", static _ => BoardManager.LayLantern(At(4, 2))),
        ("free it", static _ => Blocks<ConnectionObj>().ForEach(static lantern => lantern.Rescue())),
        ("push", static _ => Chip.impulse = new(Push, Push, 0)),
        ("lean", static level => Chip.CloseToYou(level.eventCount, new(0, 1, 0))),
        ("pulse", static level => Chip.Flashing(level.eventCount)),
        ("gift", static level => level.StartRoutine(level.playWithBuffItems(5, 1))),
    ];

    public RibbonShow() : base("Show", new RectTransform().Fill())
    {
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)));
        var rows = new[]
        {
            new Choices("Names", Pinned(Alignment.LowerCenter, 0, 188, 1000, 124)),
            new Choices("More", Pinned(Alignment.LowerCenter, 0, 70, 1000, 124)),
        };
        foreach (var row in rows) Add(row);
        Add(new Player { Names = rows });
    }

    private static Chip Chip => At(4, 1).GetChip()!;

    private static Slot At(int x, int y) => BoardManager.main.GetSlot(x, y)!;

    private static List<T> Blocks<T>() where T : BlockInterface => [.. BoardManager.main.Cells().Select(static cell => cell.GetBlock()).OfType<T>()];

    private sealed class Player : Component
    {
        public required Choices[] Names { get; init; }

        protected override void OnFirstFrame()
        {
            EndlessTray.Start(MapData.MaxHeight);
            foreach (var (row, acts) in Names.Zip(Acts.Chunk(Acts.Length / 2)))
            {
                row.Fill([.. acts.Select(static act => act.Name)]);
                row.Changed.Add(name => StartRoutine(Play(Array.Find(acts, act => act.Name == name).Do)));
            }
        }

        private static IEnumerator Play(Action<GameMain> act)
        {
            yield return EndlessTray.AwaitTurn();
            act(GameMain.main);
        }
    }
}
