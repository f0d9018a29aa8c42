namespace Velvet.GridCore;

/// <summary>A kind of piece that an older generator gives.</summary>
public sealed class GenerateElementModel
{
    public GenerateElementModel() : this(new()) { }

    public GenerateElementModel(GeneratorElementConfig conf) =>
        (type, subType, weight, useCustom, colorWeights) = (conf.type, conf.subType, conf.weight, conf.useCustom, conf.colorWeights.ToArray());

    public ElementType type { get; set; }
    public int subType { get; set; }
    public int weight { get; set; }
    public bool useCustom { get; }

    /// <summary>The first is that of <see cref="ElementColor.Red"/>.</summary>
    public int[] colorWeights { get; }
}
