namespace Velvet.GridCore;

/// <summary>Weights of one generator.</summary>
public sealed class GeneratorWeightedItems
{
    /// <summary>Only its own pieces come.</summary>
    public const int USE_SELF_MODE = 0;

    /// <summary>Its own weights replace those of the level, whose other pieces come as well.</summary>
    public const int OVERRIDE_MODE = 1;

    public int mode { get; private set; }
    public List<(ElementPrototype Prototype, int Weight)> elemWeights { get; } = [];

    public void Init(int modeValue, IEnumerable<(ElementConfig Element, int Weight)> weights, ElementPrototypeHelper epHelper)
    {
        mode = modeValue;
        foreach (var (element, weight) in weights) elemWeights.Add((epHelper.GetSharedPrototype(element), weight));
    }

    /// <summary>What comes from this generator; nothing in an unknown mode.</summary>
    public List<(ElementPrototype Prototype, int Weight)> Over(WeightedItems level) => mode switch
    {
        USE_SELF_MODE => elemWeights,
        OVERRIDE_MODE => [.. elemWeights, .. level.elemWeights.Where(entry => !Names(entry.Prototype))],
        _ => [],
    };

    private bool Names(ElementPrototype other) => elemWeights.Exists(entry => entry.Prototype.ShallowMatches(other.Type, other.Color, other.SubType));
}
