using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>The threads of buttons that come off.</summary>
public sealed partial class ElimButtonElemCmd
{
    private const float TimeToBreak = 0.45f;

    /// <summary>Threads that lead from these cells toward the button that came off first.</summary>
    private void BreakThreads(CellModel[] cells)
    {
        foreach (var cell in cells)
        {
            var (up, right) = (Math.Sign(_element.row - cell.row), Math.Sign(_element.col - cell.col));
            if (up != 0) Break(cell.pos, up, 0);
            if (right != 0) Break(cell.pos, 0, right);
        }
    }

    private void ShakeThreads()
    {
        foreach (var way in GridCore.Engine.SIDE_DIRECTIONS) ButtonThread.Play(_element.position, (int)way.Y, (int)way.X, "move");
    }

    private static void Break(GridPosition from, int up, int right) =>
        ButtonThread.Play(from.Add(up, right), -up, -right, "break")?.Transform.Parent?.Owner.RunActions(new JxDelayTime(TimeToBreak), new JxDestroy(0));
}
