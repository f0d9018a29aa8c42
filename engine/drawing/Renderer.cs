namespace VelvetEngine;

/// <summary>
/// Something seen in the world. Drawn by sorting layer, order in the layer, distance along the camera's view, then order in the tree.
/// The component's own switch shows and hides it.
/// </summary>
public abstract class Renderer : Component
{
    private Material? ownMaterial;
    private MaterialValues? ownValues;

    static Renderer() => World.OnStep(Phase.Visibility, Visibility.Update);

    /// <summary>The sorting layer; see <see cref="SortingLayers"/>.</summary>
    [RestoredByPools]
    public int SortingLayer { get; set; }

    [RestoredByPools]
    public int SortingOrder { get; set; }

    /// <summary>The material shared with others; compared by identity.</summary>
    [RestoredByPools]
    public Material SharedMaterial { get; set; } = Material.Sprite;

    /// <summary>A copy of the shared material for this renderer alone, made when it is first asked for. It is drawn apart from others.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (ownMaterial is null || !ReferenceEquals(ownMaterial, SharedMaterial)) SharedMaterial = ownMaterial = SharedMaterial.Copy(SharedMaterial.Name);
            return ownMaterial;
        }
    }

    /// <summary>Copies the values that were given to this renderer alone.</summary>
    public void GetValues(MaterialValues into)
    {
        if (ownValues is null) into.Clear();
        else ownValues.CopyTo(into);
    }

    /// <summary>Gives this renderer values of its own, above those of its material; none takes them away. It is drawn apart from others.</summary>
    public void SetValues(MaterialValues? values)
    {
        if (values is null or { IsEmpty: true }) ownValues = null;
        else values.CopyTo(ownValues ??= new());
    }

    /// <summary>For pools: values end with the use in which they were given.</summary>
    [RestoredByPools]
    internal MaterialValues? OwnValues
    {
        get => ownValues;
        set => SetValues(value);
    }

    /// <summary>What it takes up in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>In the view of at least one camera. For an object whose components hear of it, as they heard last.</summary>
    public bool IsVisible => CheckedAt >= Clock.Step - 1 ? WasVisible : Visibility.IsSeen(this);

    /// <summary>Where it stood in the latest <see cref="DrawOrder"/>, and the number of that one. Others sort it in anew.</summary>
    internal int PlaceInOrder { get; set; }
    internal int OrderOfPlace { get; set; }

    /// <summary>The sorted group around it, and when it was looked for.</summary>
    internal SortingGroup? Group { get; set; }

    internal (int Tree, int Groups) GroupFoundAt { get; set; } = (-1, -1);

    internal bool WasVisible { get; set; }

    /// <summary>The step in which visibility was last looked at for those who listen.</summary>
    internal long CheckedAt { get; set; } = -2;

    /// <summary>What decided last whether it is visible.</summary>
    internal Sight Sight { get; set; }

    /// <summary>Another number for each other shape of the bounds; -1 where that is not known.</summary>
    internal virtual int Shape => -1;

    /// <summary>Whether a camera draws it at all, wherever it looks.</summary>
    protected internal virtual bool IsSeenBy(Camera viewer) =>
        (viewer.Layers & 1 << Owner.RenderLayer) != 0 && !ReferenceEquals(viewer, Camera.Overlay);

    /// <summary>Writes its triangles in world space.</summary>
    protected internal abstract void Draw(DrawBatch batch);

    /// <summary>A material as this renderer draws with it.</summary>
    protected Material WithOwnValues(Material material) => ownValues is null or { IsEmpty: true } ? material : ownValues.Over(material);

    /// <summary>The same for a sprite: some shaders have to know which part of the texture it is.</summary>
    protected Material WithOwnValues(Material material, Sprite sprite)
    {
        if (material.KnowsPart) (ownValues ??= new()).Set(Shader.PartName, Material.ToVector(sprite.Uv));
        else ownValues?.Remove(Shader.PartName);
        return WithOwnValues(material);
    }

    /// <summary>An error in one renderer leaves the others in the picture.</summary>
    internal void DrawSafely(DrawBatch batch)
    {
        try
        {
            Draw(batch);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
