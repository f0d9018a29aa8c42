namespace Velvet.Ui;

/// <summary>Brings the back key to whoever answers it.</summary>
public static class EscapeTraverse
{
    /// <summary>
    /// The panel on top hears it alone: nothing happens behind it, and one that is going has been answered. Without a panel the bars of the screen are asked.
    /// </summary>
    public static bool CanEscape()
    {
        if (UIBoxOverlay.Top is { } top)
        {
            top.Get<IEscape>()?.CanEscape();
            return true;
        }
        foreach (var listener in World.All<IEscape>())
        {
            if (listener is PopupPanel panel && panel.IsHiding()) return true;
            if (!listener.CanEscape()) continue;
            HastyTouches.HoldBack();
            return true;
        }
        return false;
    }
}
