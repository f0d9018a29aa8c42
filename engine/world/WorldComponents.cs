/*
 * Keeps one list of all components and one per phase, so that a step visits only those whose
 * Overrides flags name its callback. Enter fills the lists, and RunAll calls a phase list by
 * index. Leaving only sets a flag; CloseHoles later drops the entries, so indexes hold while
 * callbacks run.
 */
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>Who is called in which phase, in the order in which components were added to the world.</summary>
public static partial class World
{
    private static readonly List<Component> frames = [];
    private static readonly List<Component> afterFrames = [];
    private static readonly List<Component> fixedIntervals = [];
    private static readonly List<Component> all = [];
    private static readonly List<Component> awaitingFirstFrame = [];
    private static bool hasHoles;

    /// <summary>All components of the world, surviving scenes included, in order of creation.</summary>
    public static IEnumerable<T> All<T>(bool inactiveToo = false) where T : class
    {
        // Runs lazily and reads the count anew each turn, so components entered during the
        // enumeration are found too.
        for (var i = 0; i < all.Count; i++)
            if (all[i] is T found && !all[i].Gone && (inactiveToo || all[i].Owner.ActiveInScene)) yield return found;
    }

    /// <summary>The first active component of a type in all loaded scenes.</summary>
    public static T? First<T>() where T : class
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i] is T found && !all[i].Gone && all[i].Owner.ActiveInScene) return found;
        return null;
    }

    internal static void Enter(Component component)
    {
        all.Add(component);
        if (component is Renderer renderer) Renderers.Enter(renderer);
        if ((component.Overrides & Callbacks.Frame) != 0) frames.Add(component);
        if ((component.Overrides & Callbacks.AfterFrame) != 0) afterFrames.Add(component);
        if ((component.Overrides & Callbacks.FixedInterval) != 0) fixedIntervals.Add(component);
    }

    /// <summary>
    /// Removes nothing itself: CloseHoles picks entries by their HasLeft, not by this argument.
    /// </summary>
    internal static void Leave(Component component) => hasHoles = true;

    internal static void AwaitFirstFrame(Component component) => awaitingFirstFrame.Add(component);

    private static void RunFirstFrames()
    {
        awaitingFirstFrame.Sort(static (a, b) => a.Id.CompareTo(b.Id));
        // The count is read anew, so a component queued by another's Start gets its own in this
        // same pass, after the sorted ones.
        for (var i = 0; i < awaitingFirstFrame.Count; i++)
        {
            var component = awaitingFirstFrame[i];
            // One that is off is skipped yet still cleared from the queue below, so it has to be
            // queued again to start.
            if (component.IsOn && !component.HasStarted) component.Start();
        }
        awaitingFirstFrame.Clear();
    }

    private static void RunAll(List<Component> components, Callbacks callback)
    {
        // Fixed before the loop: with 5 entries, a sixth added by a callback waits for the next
        // run.
        var count = components.Count;
        for (var i = 0; i < count; i++)
            if (components[i] is { IsOn: true, Gone: false, HasStarted: true } component) component.Call(callback);
    }

    /// <summary>Drops the components that have left, keeping the order of the others.</summary>
    private static void CloseHoles()
    {
        if (!hasHoles) return;
        hasHoles = false;
        all.RemoveAll(static c => c.HasLeft);
        frames.RemoveAll(static c => c.HasLeft);
        afterFrames.RemoveAll(static c => c.HasLeft);
        // A component may sit in several lists, so each is swept.
        fixedIntervals.RemoveAll(static c => c.HasLeft);
        Renderers.CloseHoles();
    }

    private static void ClearComponents()
    {
        all.Clear();
        frames.Clear();
        afterFrames.Clear();
        fixedIntervals.Clear();
        awaitingFirstFrame.Clear();
        dying.Clear();
    }
}
