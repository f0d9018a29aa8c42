using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>The threads between neighbouring buttons.</summary>
public sealed partial class ElimButtonElemCmd
{
    private const float TimeToBreak = 0.45f;

    /// <summary>Threads that lead from these cells toward the button that came off.</summary>
    private void BreakThreads(CellModel[] cells)
    {
        foreach (var cell in cells)
        {
            var (up, right) = (Math.Sign(_element.row - cell.row), Math.Sign(_element.col - cell.col));
            if (up != 0) Play(cell.pos, up, 0, "break", breaks: true);
            if (right != 0) Play(cell.pos, 0, right, "break", breaks: true);
        }
    }

    private void ShakeThreads()
    {
        foreach (var way in GridCore.Engine.SIDE_DIRECTIONS)
        {
            if (_gridModel.GetActiveCellByDirection(_element.row, _element.col, (int)way.X, (int)way.Y) is not { element.isButton: true } cell) continue;
            Play(cell.pos, -(int)way.Y, -(int)way.X, "move", breaks: false);
        }
    }

    /// <summary>Threads are known by the lower or left one of their buttons first.</summary>
    private static void Play(GridPosition from, int up, int right, string animation, bool breaks)
    {
        var to = from.Add(up, right);
        var isBack = up + right < 0;
        if (GridView is not { } grid || !grid.buttonLines.TryGetValue(isBack ? (to, from) : (from, to), out var thread) || thread == null) return;
        thread.state?.SetAnimation(0, animation + (isBack ? "_r" : "_l"), false);
        if (breaks) thread.Transform.Parent?.Owner.RunActions(new JxDelayTime(TimeToBreak), new JxDestroy(0));
    }
}
