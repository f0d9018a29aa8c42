namespace Velvet.Ui;

/// <summary>Knows which panels are open.</summary>
public static class UIBoxOverlay
{
    private static readonly List<UIBoxOverlayInfo> Open = [];
    private static Backdrop? backdrop;

    static UIBoxOverlay() => World.OnReset(static () =>
    {
        Open.Clear();
        backdrop = null;
    });

    /// <summary>The panel that came last; none when all have gone.</summary>
    public static UIBoxOverlayInfo? Top => Open.Count > 0 ? Open[^1] : null;

    public static bool HasBox() => Open.Count > 0;

    internal static void Enter(UIBoxOverlayInfo info)
    {
        if (Open.Count == 0 && info.Transform.Parent is { } holder) backdrop = Backdrop.In(holder.Owner);
        Open.Add(info);
    }

    internal static void Leave(UIBoxOverlayInfo info)
    {
        if (!Open.Remove(info) || Open.Count > 0) return;
        backdrop?.Leave();
        backdrop = null;
    }
}
