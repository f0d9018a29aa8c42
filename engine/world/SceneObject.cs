using System.Collections;

namespace VelvetEngine;

/// <summary>
/// A thing in the world: a name, a place in the tree and a list of components. Trees are written with initialisers:
/// <c>new SceneObject("Card") { new Image { Sprite = card }, new SceneObject("Title") { new Label { Text = "Hello" } } }</c>.
/// </summary>
public sealed partial class SceneObject : WorldItem, IEnumerable
{
    private readonly List<Component> components;
    private bool active = true;

    /// <summary>A new object at the root of the active scene, or part of the template that is being built.</summary>
    public SceneObject(string name = "") : this(name, new Transform()) { }

    /// <summary>
    /// A new object whose place is the given transform. An element of the interface sleeps until it hangs in the living world or carries a canvas:
    /// what an initialiser writes comes to life whole.
    /// </summary>
    public SceneObject(string name, Transform transform) : this(name, transform, 2) { }

    internal SceneObject(string name, Transform transform, int room)
    {
        components = new(room);
        Name = name;
        Transform = transform;
        transform.Owner = this;
        components.Add(transform);
        IsInert = Templates.IsBuilding || transform.Area is not null;
        if (IsInert)
        {
            Templates.Note(this);
            return;
        }
        World.Enter(transform);
        Scenes.Active.Enter(this);
        RefreshActivity();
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

    /// <summary>Where it stands in the tree of all scenes; see <see cref="TreeOrder"/>.</summary>
    internal int PlaceInTree { get; set; }

    /// <summary>Its place in a pool; none for most objects.</summary>
    internal PooledObject? Pooled { get; set; }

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

    public Listing<Component> Components => new(components);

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
        if (Gone)
        {
            component.MarkGone();
            return;
        }
        components.Add(component);
        if (IsInert && component.StandsAlone && !Templates.IsBuilding && Transform.Parent is null) ComeToLife();
        else if (!IsInert) ComeToLife(component);
    }

    private void ComeToLife(Component component)
    {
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

    internal void ForgetComponents() => components.Clear();

    public override string ToString() => Name;

    IEnumerator IEnumerable.GetEnumerator() => components.GetEnumerator();
}
