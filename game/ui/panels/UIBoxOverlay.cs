namespace Velvet.Ui;

/// <summary>Knows which panels are open.</summary>
public static class UIBoxOverlay
{
    /// <summary>A panel has come or gone; another one is on top now, or none.</summary>
    public const string UIBoxOverlayInfoUpdateEvent = "UIBoxOverlayInfoUpdate", UIBoxOverlayInfoChangedEvent = "UIBoxOverlayInfoChangedEvent";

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
        Tell(hasNewTop: true);
    }

    internal static void Leave(UIBoxOverlayInfo info)
    {
        var wasTop = Top == info;
        if (!Open.Remove(info)) return;
        if (Open.Count == 0)
        {
            backdrop?.Leave();
            backdrop = null;
        }
        Tell(wasTop);
    }

    private static void Tell(bool hasNewTop)
    {
        EventManager.ExecuteEvent(UIBoxOverlayInfoUpdateEvent);
        if (hasNewTop) EventManager.ExecuteEvent(UIBoxOverlayInfoChangedEvent);
    }
}
