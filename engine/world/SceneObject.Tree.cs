namespace VelvetEngine;

/// <summary>Entering, changing and leaving the tree.</summary>
public sealed partial class SceneObject
{
    /// <summary>
    /// Works out which objects of some trees are active, then creates what wakes for the first time,
    /// then tells each component that was switched on or off.
    /// </summary>
    internal static void RefreshActivity(List<SceneObject> roots)
    {
        using var changed = Rented<Component>.List();
        foreach (var root in roots) root.CollectChanged(changed.Items);
        TellActivity(changed.Items);
    }

    internal void RefreshActivity()
    {
        using var changed = Rented<Component>.List();
        CollectChanged(changed.Items);
        TellActivity(changed.Items);
    }

    /// <summary>An inert tree that was built or copied enters the world where it hangs, whole before its first callback.</summary>
    internal void ComeToLife()
    {
        if (Transform.Parent is { } parent) EnterTree(parent);
        else Scenes.Active.Enter(this);
        RefreshActivity();
    }

    /// <summary>Takes over scene and inertness of the new parent; a template's parts come to life when they are hung into the world.</summary>
    internal void EnterTree(Transform? parent)
    {
        if (parent is not null) SetScene(parent.Owner.Scene, parent.Owner.IsInert);
        World.TreeChanged();
    }

    internal void SetScene(Scene? scene, bool inert)
    {
        var wakes = IsInert && !inert;
        Scene = scene;
        IsInert = inert;
        // What has lived already, and was then hung below something that sleeps, is still listed.
        if (wakes) foreach (var component in components) if (component.Order == 0) World.Enter(component);
        foreach (var child in Transform.Children) child.Owner.SetScene(scene, inert);
        if (wakes) foreach (var component in Components) component.Call(Callbacks.FieldsRead);
    }

    internal void TellParentChanged()
    {
        if (IsInert) return;
        using var moved = Rented<Component>.List();
        CollectAll(moved.Items);
        foreach (var component in moved.Items) if (component.IsCreated) component.Call(Callbacks.ParentChanged);
    }

    /// <summary>From now on the subtree equals null and is neither stepped, hit nor drawn.</summary>
    internal void MarkGone()
    {
        Gone = true;
        foreach (var component in components) component.MarkGone();
        foreach (var child in Transform.Children) child.Owner.MarkGone();
    }

    internal void CollectAll(List<Component> found)
    {
        foreach (var component in components) found.Add(component);
        foreach (var child in Transform.Children) child.Owner.CollectAll(found);
    }

    private void CollectChanged(List<Component> changed)
    {
        var now = active && !IsInert && !Gone && (Transform.Parent is not { } parent || parent.Owner.ActiveInScene);
        if (now != ActiveInScene) Spread(now, changed);
    }

    private void Spread(bool now, List<Component> changed)
    {
        ActiveInScene = now;
        foreach (var component in components) changed.Add(component);
        foreach (var child in Transform.Children)
        {
            var below = child.Owner;
            var belowNow = now && below.active && !below.Gone;
            if (belowNow != below.ActiveInScene) below.Spread(belowNow, changed);
        }
    }

    private static void TellActivity(List<Component> changed)
    {
        foreach (var component in changed) if (!component.Owner.ActiveInScene) Routine.StopAll(component);
        foreach (var component in changed) component.Awaken();
        foreach (var component in changed) component.Sync();
    }
}
