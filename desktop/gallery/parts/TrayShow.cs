using System.Collections;
using Velvet.ChipCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A tray with two rows of names below it: what is touched there is done as soon as the board is at rest.</summary>
internal abstract class TrayShow : Part
{
    /// <param name="begin">Lays out the tray.</param>
    /// <param name="acts">What can be done, by name.</param>
    protected TrayShow(Action begin, params (string Name, Action<GameMain> Do)[] acts) : base("Show", new RectTransform().Fill())
    {
        var player = new Player { Begin = begin };
        Add(player);
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)));
        Choices[] rows = [new("Names", Pinned(Alignment.LowerCenter, 0, 188, 1000, 124)), new("More", Pinned(Alignment.LowerCenter, 0, 70, 1000, 124))];
        foreach (var (row, half) in rows.Zip(acts.Chunk(acts.Length / 2)))
        {
            row.Fill([.. half.Select(static act => act.Name)]);
            row.Changed.Add(name => player.StartRoutine(Play(Array.Find(half, act => act.Name == name).Do)));
            Add(row);
        }
    }

    private static IEnumerator Play(Action<GameMain> act)
    {
        yield return EndlessTray.AwaitTurn();
        act(GameMain.main);
    }

    private sealed class Player : Component
    {
        public required Action Begin { get; init; }

        protected override void OnFirstFrame() => Begin();
    }
}
