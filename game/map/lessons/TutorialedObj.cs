namespace Velvet.HomeMap;

/// <summary>Lets a lesson lift its object by a layer of its own, where it stands. Afterwards everything is as it was.</summary>
public class TutorialedObj : Component
{
    internal const string Layer = "Tutor";

    private CachedTargetInfo? cached;

    /// <summary>The lesson has begun while the object was switched off, so it is lifted as soon as it is switched on.</summary>
    public bool couldChangeSortingLayer { get; private set; }

    public Action? onBegin;
    public Action? onEnd;

    public virtual void Begin()
    {
        if (Owner.ActiveInScene) ChangeTargetSortingLayer();
        else couldChangeSortingLayer = true;
        onBegin?.Invoke();
    }

    public virtual void End()
    {
        BackTargetSortingLayer();
        couldChangeSortingLayer = false;
        onEnd?.Invoke();
    }

    protected virtual void ChangeTargetSortingLayer()
    {
        var isUI = Owner.GetAbove<Canvas>() is not null;
        Renderer? own = isUI ? Get<Canvas>() : Get<SortingGroup>();
        cached = new(own ?? NewSorted(isUI), own is null, isUI ? Get<CanvasTouches>() : null);
        cached.Lift(SortingLayers.Find(Layer));
        // A canvas of its own takes touches only with a component of its own.
        if (isUI && cached.Touches is null) Owner.Add(cached.AddedTouches = new JxGraphicRaycaster());
    }

    protected virtual void BackTargetSortingLayer()
    {
        cached?.PutBack();
        cached = null;
    }

    protected override void OnEnabled()
    {
        if (!couldChangeSortingLayer) return;
        couldChangeSortingLayer = false;
        ChangeTargetSortingLayer();
    }

    private Renderer NewSorted(bool isUI)
    {
        Renderer sorted = isUI ? new Canvas() : new SortingGroup();
        Owner.Add(sorted);
        return sorted;
    }
}
