namespace VelvetEngine;

/// <summary>Who is called in which phase, in the order in which components were added to the world.</summary>
public static partial class World
{
    private static readonly Roll<Component> Frames = new(static kind => (kind.Overrides & Callbacks.Frame) != 0);
    private static readonly Roll<Component> AfterFrames = new(static kind => (kind.Overrides & Callbacks.AfterFrame) != 0);
    private static readonly Roll<Component> FixedIntervals = new(static kind => (kind.Overrides & Callbacks.FixedInterval) != 0);
    private static readonly List<Component> AwaitingFirstFrame = [];
    private static long entered;

    internal static Roll<Component> Everything { get; } = new(static _ => true);
    internal static Roll<Component> VisibilityListeners { get; } = new(static kind => (kind.Overrides & (Callbacks.Visible | Callbacks.Invisible)) != 0);

    internal static void Enter(Component component)
    {
        component.Order = ++entered;
        Roll.Enter(component);
    }

    internal static void AwaitFirstFrame(Component component) => AwaitingFirstFrame.Add(component);

    /// <summary>Tells components of their first frame. Those that a first frame adds hear of theirs at the end of the phase.</summary>
    private static void RunFirstFrames()
    {
        if (AwaitingFirstFrame.Count == 0) return;
        AwaitingFirstFrame.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        for (var i = 0; i < AwaitingFirstFrame.Count; i++) AwaitingFirstFrame[i].Start();
        AwaitingFirstFrame.Clear();
    }

    private static void RunAll(Roll<Component> roll, Callbacks callback)
    {
        var items = roll.Items;
        var count = items.Count;
        for (var i = 0; i < count; i++)
            if (items[i] is { IsOn: true, Gone: false, HasStarted: true } component) component.Call(callback);
    }

    private static void ClearComponents()
    {
        Roll.ClearAll();
        AwaitingFirstFrame.Clear();
        Dying.Clear();
        Doomed.Clear();
        entered = 0;
    }
}
