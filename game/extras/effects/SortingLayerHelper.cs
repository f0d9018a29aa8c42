namespace Velvet.Extras;

/// <summary>Gives everything on and below its object one sorting layer; what stands below another helper belongs to that one.</summary>
public sealed class SortingLayerHelper : Component, IPooled
{
    public string SortingLayerName = "Default";

    /// <summary>The order in the layer; -1 leaves each renderer its own.</summary>
    public int SortingOrder = -1;

    /// <summary>Reaches what has come in since.</summary>
    public void Refresh() => ChangeSortingLayer(Transform);

    /// <summary>Pools put back the layers of the template.</summary>
    void IPooled.OnSpawned() => Refresh();
    void IPooled.OnDespawned() { }

    protected override void OnFirstFrame() => Refresh();

    private void ChangeSortingLayer(Transform trans)
    {
        if (trans.Owner.Get<Renderer>() is { } renderer)
        {
            renderer.SortingLayer = Math.Max(0, SortingLayers.Find(SortingLayerName));
            if (SortingOrder != -1) renderer.SortingOrder = SortingOrder;
        }
        foreach (var child in trans.Children)
            if (child.Owner.Get<SortingLayerHelper>() == null) ChangeSortingLayer(child);
    }
}
