using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>Entering, changing and leaving the tree.</summary>
public sealed partial class SceneObject
{
    /// <summary>Takes over scene and inertness of the new parent; a template's parts come to life when they are hung into the world.</summary>
    internal void EnterTree(Transform? parent)
    {
        if (parent is not null) SetScene(parent.Owner.Scene, parent.Owner.IsInert);
        World.TreeChanged();
    }

    /// <summary>An inert tree that was built or copied enters the world where it hangs, whole before its first callback.</summary>
    internal void ComeToLife()
    {
        if (Transform.Parent is { } parent) EnterTree(parent);
        else Scenes.Active.Enter(this);
        RefreshActivity();
    }

    internal void SetScene(Scene? scene, bool inert)
    {
        var wakes = IsInert && !inert;
        Scene = scene;
        IsInert = inert;
        if (wakes) foreach (var component in components) World.Enter(component);
        foreach (var child in Transform.Children) child.Owner.SetScene(scene, inert);
        if (wakes) foreach (var component in components) component.Call(Callbacks.FieldsRead);
    }

    internal void TellParentChanged()
    {
        if (IsInert) return;
        foreach (var component in components) component.Call(Callbacks.ParentChanged);
        foreach (var child in Transform.Children) child.Owner.TellParentChanged();
    }

    /// <summary>From now on the subtree equals null and is neither stepped, hit nor drawn.</summary>
    internal void MarkGone()
    {
        Gone = true;
        foreach (var component in components) component.Gone = true;
        foreach (var child in Transform.Children) child.Owner.MarkGone();
    }

    /// <summary>Runs the last callbacks of the subtree.</summary>
    internal void Leave()
    {
        using var leaving = Rented<Component>.List();
        CollectAll(leaving.Items);
        foreach (var component in leaving.Items) component.Leave();
        foreach (var component in leaving.Items) World.Leave(component);
    }

    private void CollectAll(List<Component> found)
    {
        found.AddRange(components);
        foreach (var child in Transform.Children) child.Owner.CollectAll(found);
    }
}
