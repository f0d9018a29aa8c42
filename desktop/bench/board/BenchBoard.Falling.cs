/*
 * Keeps the columns full. In LetFall, Sink first assigns cells and orders new jellies, then Fall
 * moves the pictures down towards them frame by frame, so a jelly's cell is ahead of its Height
 * while it falls. Swap exchanges two jellies in the grid at once and lets actions show the move.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Bench;

/// <summary>How jellies come in, fall, land and change places.</summary>
internal sealed partial class BenchBoard
{
    private const float Gravity = 42;
    private const float MostSpeed = 16;

    /// <summary>Seconds for which a column rests after a break, so that the break can be seen.</summary>
    private const float FallPause = 0.16f;
    private const float SwapTime = 0.22f;

    /// <summary>Seconds by which each jelly starts later than the one below it, and each column of a new board later than the one before.</summary>
    private const float Ripple = 0.022f;

    private readonly float[] pauses = new float[Side];

    private void LetFall(int x)
    {
        pauses[x] -= Clock.Delta;
        if (pauses[x] > 0) return;
        Sink(x);
        // Starts at -1, so that the lowest jelly may sink to 0. Going upwards, each jelly is held
        // one cell above the height that the one below has just reached.
        var above = -1f;
        for (var y = 0; y < Side; y++)
        {
            if (cells[x, y] is not { } jelly) continue;
            if (jelly.IsFalling) Fall(jelly, x, y, above + 1);
            above = jelly.Height;
        }
    }

    /// <summary>Gives each jelly the lowest free cell, and the top cells new ones.</summary>
    private void Sink(int x)
    {
        // With jellies at 0, 2 and 3, the one at 2 gets cell 1 and no wait, the one at 3 gets cell
        // 2 and waits 0.022 seconds. One already falling keeps its wait and speed.
        var (free, moved) = (0, 0);
        for (var y = 0; y < Side; y++)
        {
            if (cells[x, y] is not { } jelly) continue;
            if (free < y)
            {
                (cells[x, free], cells[x, y]) = (jelly, null);
                if (!jelly.IsFalling) (jelly.IsFalling, jelly.Wait) = (true, Ripple * moved++);
            }
            free++;
        }
        // New jellies start above the board, one cell apart. If the one below is still higher than
        // that, say at Side + 0.5, the next starts at Side + 1.5, so they never overlap. The count
        // of moved ones runs on, so they start after those already in the column.
        for (var first = free; free < Side; free++)
            cells[x, free] = Enter(x, MathF.Max(Side + free - first, free > 0 ? cells[x, free - 1]!.Height + 1 : 0), Ripple * moved++);
    }

    private Jelly Enter(int x, float height, float wait)
    {
        var colour = RandomSource.Range(1, BreathingJelly.Colours + 1);
        var item = AssetUtility.InstantiatePrefab(BreathingJelly.Path)!;
        item.Transform.SetParent(pieces.Transform, keepWorld: false);
        item.Transform.LocalPosition = PlaceOf(x, height);
        item.Transform.LocalScale = new(BreathingJelly.Scale, BreathingJelly.Scale, 1);
        var jelly = new Jelly(item, colour) { Height = height, Wait = wait };
        jelly.Dress();
        jelly.EnterThrough(window);
        return jelly;
    }

    private void Fall(Jelly jelly, int x, int y, float lowest)
    {
        jelly.Wait -= Clock.Delta;
        if (jelly.Wait > 0) return;
        jelly.Speed = MathF.Min(MostSpeed, jelly.Speed + Gravity * Clock.Delta);
        // Stops at its own cell or on top of the jelly below, whichever is higher, so a fast one
        // cannot pass through a slow one.
        jelly.Height = MathF.Max(MathF.Max(y, lowest), jelly.Height - jelly.Speed * Clock.Delta);
        jelly.Item.Transform.LocalPosition = PlaceOf(x, jelly.Height);
        jelly.EnterThrough(window);
        // A jelly held up by the one below is still above its cell and goes on falling in the next
        // frame.
        if (jelly.Height > y) return;
        // Read before the speed is cleared. From rest, a speed of 9 takes a drop of about one cell
        // (81 / 84); while Breaks is 0, no landing is hard.
        var isHard = jelly.Speed > 9 && Breaks > 0;
        (jelly.IsFalling, jelly.Speed) = (false, 0);
        jelly.Play("dropped_d", loop: false);
        if (!isHard) return;
        Show(DustPath, PlaceOf(x, y - 0.4f), 0.8f);
        Sounds.PlayLimited("land_1", volume: 0.5f);
    }

    private void Swap((int X, int Y) from, (int X, int Y) to)
    {
        if (CellOf(from) is not { } one || CellOf(to) is not { } other) return;
        (cells[from.X, from.Y], cells[to.X, to.Y]) = (other, one);
        (one.Height, other.Height) = (to.Y, from.Y);
        // From (2, 3) to (3, 3) gives (1, 0): the first plays "move0_r", the other "move1_l". The
        // last case takes all that remains, which for neighbours is a move down.
        var direction = (to.X - from.X, to.Y - from.Y) switch { (1, _) => ("_r", "_l"), (-1, _) => ("_l", "_r"), (_, 1) => ("_u", "_d"), _ => ("_d", "_u") };
        Move(one, "move0" + direction.Item1, to);
        Move(other, "move1" + direction.Item2, from);
        Sounds.Play("swap");
    }

    private static void Move(Jelly jelly, string animation, (int X, int Y) to)
    {
        jelly.Play(animation, loop: false);
        jelly.Item.RunActions(new JxEaseSineInOut(new JxMoveTo(SwapTime, PlaceOf(to.X, to.Y))));
    }
}
