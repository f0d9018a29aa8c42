namespace Velvet.Ui;

/// <summary>Knows which panels are open.</summary>
public static class UIBoxOverlay
{
    private static readonly List<UIBoxOverlayInfo> open = [];
    private static Backdrop? backdrop;

    static UIBoxOverlay() => World.OnReset(static () =>
    {
        open.Clear();
        backdrop = null;
    });

    /// <summary>The panel that came last; none when all have gone.</summary>
    public static UIBoxOverlayInfo? Top => open.Count > 0 ? open[^1] : null;

    public static bool HasBox() => open.Count > 0;

    internal static void Enter(UIBoxOverlayInfo info)
    {
        if (open.Count == 0 && info.Transform.Parent is { } holder) backdrop = Backdrop.In(holder.Owner);
        open.Add(info);
    }

    internal static void Leave(UIBoxOverlayInfo info)
    {
        if (!open.Remove(info) || open.Count > 0) return;
        backdrop?.Leave();
        backdrop = null;
    }
}
