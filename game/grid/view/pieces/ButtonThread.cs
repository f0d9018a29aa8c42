using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Threads between neighbouring buttons, known by the lower or left one of the two first.</summary>
internal static class ButtonThread
{
    /// <summary>Plays "move" or "break" on the thread that leads by a step from the button which pushes it, and gives it back.</summary>
    public static MySkeletonAnimation? Play(GridPosition from, int up, int right, [Names<MySkel.Animation>(end: "_l")] string animation)
    {
        var to = from.Add(up, right);
        var isBack = up + right < 0;
        if (LevelController.current?.currGridView is not { } grid || !grid.buttonLines.TryGetValue(isBack ? (to, from) : (from, to), out var thread))
            return null;
        if (thread == null) return null;
        thread.state?.SetAnimation(0, animation + (isBack ? "_l" : "_r"), false);
        return thread;
    }
}
