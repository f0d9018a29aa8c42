namespace Velvet.GridCore;

/// <summary>The views of what lies on a board beside its pieces, by their models. Each kind has a layer.</summary>
internal sealed class Overlays<TModel, TView>(Grid grid, GridHolderType layer) where TModel : class where TView : Component
{
    private readonly Dictionary<TModel, TView> views = [];

    public IEnumerable<TView> All => views.Values;

    public TView? Find(TModel? model) => model is null ? null : views.GetValueOrDefault(model);

    /// <summary>Takes the place of the view that the model had.</summary>
    public bool Add(TModel? model, TView? view)
    {
        if (model is null) return false;
        Remove(model, destroy: true);
        if (view == null) return true;
        views[model] = view;
        view.Transform.SetParent(grid.GetHolder(layer), keepWorld: false);
        return true;
    }

    public bool Remove(TModel? model, bool destroy)
    {
        if (Find(model) is not { } view) return false;
        views.Remove(model!);
        if (destroy) World.Destroy(view.Owner);
        return true;
    }
}
