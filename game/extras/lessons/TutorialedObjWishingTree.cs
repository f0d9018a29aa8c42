using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>The wishing tree with its ribbons, each of which is sorted by itself.</summary>
public sealed class TutorialedObjWishingTree : TutorialedObj
{
    private readonly List<int> layers = [];
    private SortingGroup? selfGroup;

    public List<SortingGroup> groups = [];

    protected override void ChangeTargetSortingLayer()
    {
        base.ChangeTargetSortingLayer();
        selfGroup = Get<SortingGroup>();
        layers.Clear();
        layers.AddRange(groups.Select(static group => group.SortingLayer));
        foreach (var group in groups) group.SortingLayer = SortingLayers.Find(Layer);
    }

    /// <summary>Every ribbon goes back to the layer that it came from.</summary>
    protected override void BackTargetSortingLayer()
    {
        base.BackTargetSortingLayer();
        for (var i = 0; i < layers.Count; i++) groups[i].SortingLayer = layers[i];
        layers.Clear();
        if (selfGroup != null) selfGroup.SortingLayer = SortingLayers.Find("Default");
    }
}
