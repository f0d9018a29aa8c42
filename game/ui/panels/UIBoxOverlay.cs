using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Knows which panels are open.</summary>
public static class UIBoxOverlay
{
    private static readonly List<UIBoxOverlayInfo> open = [];

    static UIBoxOverlay() => World.OnReset(open.Clear);

    /// <summary>The panel that came last; none when all have gone.</summary>
    public static UIBoxOverlayInfo? Top => open.Count > 0 ? open[^1] : null;

    public static bool HasBox() => open.Count > 0;

    internal static void Enter(UIBoxOverlayInfo info) => open.Add(info);
    internal static void Leave(UIBoxOverlayInfo info) => open.Remove(info);
}
