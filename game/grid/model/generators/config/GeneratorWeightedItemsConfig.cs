namespace Velvet.GridCore;

/// <summary>Weights of one generator, in the place of those of the level or before them.</summary>
public sealed class GeneratorWeightedItemsConfig
{
    public GeneratorWeightedItemsConfig() { }

    public GeneratorWeightedItemsConfig(JxJSONObject dict)
    {
        if (dict["elemWeights"] is { } list) weights = new WeightedItemsConfig(list).entries;
        mode = dict.GetInt("mode");
    }

    public List<(ElementConfig Element, int Weight)> weights { get; } = [];
    public int mode { get; set; }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["elemWeights"] = WeightedItemsConfig.Write(weights);
        json["mode"] = mode;
        return json;
    }
}
