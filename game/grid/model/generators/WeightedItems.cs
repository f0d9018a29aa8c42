/*
 * Holds the level's pieces with their weights, filled once by InitElemWeights. Generators draw
 * from this list or merge it with their own, and the two colour methods sum it up anew on each
 * call. Before InitElemWeights has run, all results are empty.
 */
namespace Velvet.GridCore;

/// <summary>How often which piece falls into a level.</summary>
public sealed class WeightedItems
{
    public List<(ElementPrototype Prototype, int Weight)> elemWeights { get; } = [];

    /// <summary>Colours that can come, in the order of their first piece.</summary>
    public List<ElementColor> SharedColors { get; } = [];

    public void InitElemWeights(WeightedItemsConfig weights, ElementPrototypeHelper epHelper)
    {
        foreach (var (element, weight) in weights.entries)
        {
            var prototype = epHelper.GetSharedPrototype(element);
            elemWeights.Add((prototype, weight));
            // Pieces without colour or with weight 0 add none, and a colour is listed once.
            if (prototype.Color is not ElementColor.None && weight > 0 && !SharedColors.Contains(prototype.Color)) SharedColors.Add(prototype.Color);
        }
    }

    public Dictionary<ElementColor, int> GetJellyColorWeights()
    {
        var weights = new Dictionary<ElementColor, int>();
        foreach (var (prototype, weight) in elemWeights)
        {
            // Plain and marked jellies of a colour are added up: 30 and 10 give 40.
            if (IsJelly(prototype)) weights[prototype.Color] = weights.GetValueOrDefault(prototype.Color) + weight;
        }
        return weights;
    }

    public Dictionary<ElementColor, ElementColorPairWeight> GetJellyColorWeightsWithMarkedJelly()
    {
        var weights = new Dictionary<ElementColor, ElementColorPairWeight>();
        foreach (var (prototype, weight) in elemWeights)
        {
            if (!IsJelly(prototype)) continue;
            if (!weights.TryGetValue(prototype.Color, out var pair)) weights.Add(prototype.Color, pair = new());
            // The pair is changed after it went into the dictionary, which relies on its being a
            // reference type. Weights of 30 plain and 10 marked give 40 here and 10 for the marked
            // ones.
            pair.normalAndMarkedColorWeight += weight;
            if (prototype.Type is ElementType.MarkedJelly) pair.markedColorWeight += weight;
        }
        return weights;
    }

    private static bool IsJelly(ElementPrototype prototype) => prototype.Type is ElementType.Jelly or ElementType.MarkedJelly;
}
