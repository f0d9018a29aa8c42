using System.Collections;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>
/// A thing in the world: a name, a place in the tree and a list of components. Trees are written with initialisers:
/// <c>new SceneObject("Card") { new Image { Sprite = card }, new SceneObject("Title") { new Label { Text = "Hello" } } }</c>.
/// </summary>
public sealed partial class SceneObject : WorldItem, IEnumerable
{
    private readonly List<Component> components = new(2);
    private bool active = true;

    /// <summary>A new object at the root of the active scene, or part of the template that is being built.</summary>
    public SceneObject(string name = "") : this(name, new Transform()) { }

    /// <summary>A new object whose place is the given transform, for example a rectangle of the UI.</summary>
    public SceneObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        IsInert = Templates.IsBuilding;
        transform.Owner = this;
        components.Add(transform);
        if (!IsInert)
        {
            Scenes.Active.Enter(this);
            RefreshActivity();
        }
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>Says which cameras draw the object and which ray queries find it; see <see cref="RenderLayers"/>.</summary>
    public int RenderLayer { get; set; }

    public Transform Transform { get; }

    /// <summary>The scene of the object's root; none for a template.</summary>
    public Scene? Scene { get; internal set; }

    /// <summary>Part of a template: its data can be read and set, but no callback ever runs on it.</summary>
    public bool IsInert { get; internal set; }

    /// <summary>The object's own flag.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Gone) return;
            active = value;
            RefreshActivity();
        }
    }

    /// <summary>Active itself and below active objects only.</summary>
    public bool ActiveInScene { get; private set; }

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>Adds a component; on an active object its creation and enabled callbacks run inside this call.</summary>
    public void Add(Component component)
    {
        component.Owner = this;
        components.Add(component);
        if (IsInert) return;
        World.Enter(component);
        component.Call(Callbacks.FieldsRead);
        component.Awaken();
        component.Sync();
    }

    /// <summary>Adds a child that keeps its local values.</summary>
    public void Add(SceneObject child) => child.Transform.SetParent(Transform, keepWorld: false);

    /// <summary>Sets the render layer of the whole subtree.</summary>
    public void SetRenderLayer(int layer)
    {
        RenderLayer = layer;
        foreach (var child in Transform.Children) child.Owner.SetRenderLayer(layer);
    }

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>
    /// Works out which objects of the subtree are active, then creates what wakes for the first time,
    /// then tells each component that was switched on or off.
    /// </summary>
    internal void RefreshActivity()
    {
        var parent = Transform.Parent;
        var now = active && !IsInert && (parent is null || parent.Owner.ActiveInScene);
        if (now == ActiveInScene) return;
        using var touched = Rented<Component>.List();
        Spread(now, touched.Items);
        foreach (var component in touched.Items) component.Awaken();
        foreach (var component in touched.Items) component.Sync();
        if (!now) foreach (var component in touched.Items) Routine.StopAll(component);
    }

    private void Spread(bool now, List<Component> touched)
    {
        ActiveInScene = now;
        touched.AddRange(components);
        foreach (var child in Transform.Children)
        {
            var below = child.Owner;
            var childNow = now && below.active && !below.Gone;
            if (childNow != below.ActiveInScene) below.Spread(childNow, touched);
        }
    }

    public override string ToString() => Name;

    IEnumerator IEnumerable.GetEnumerator() => components.GetEnumerator();
}
