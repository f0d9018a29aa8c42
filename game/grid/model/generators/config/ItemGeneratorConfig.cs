/*
 * Gathers the conditions of one generator and carries them between JSON and the objects that
 * describe them. The default and queue conditions exist at most once and are null when absent,
 * while the elim, round and keep conditions are lists that may be empty. The constructor and
 * GetJsonData share one set of keys and have to be changed together. The methods for adding and
 * removing work by short names instead, and tell by their result whether something changed.
 */
namespace Velvet.GridCore;

/// <summary>One generator: the conditions under which pieces come from it.</summary>
public sealed class ItemGeneratorConfig
{
    public ItemGeneratorConfig() { }

    public ItemGeneratorConfig(JxJSONObject? dict)
    {
        // A null source gives the same empty generator as the constructor without parameters.
        if (dict is null) return;
        generatorID = dict.GetInt("generatorID");
        GeneRedCarpetRolls = dict.GetBool("geneRedCarpetRolls");
        if (dict["geneConditionDefault"] is { } entries) defaultConfig = new(entries);
        if (dict["geneConditionPresetQueue"] is { } queue) presetQueueConfig = new(queue);
        elimConfigs = dict["geneConditionElim"].Records(static json => new ItemGenerateConditionElimConfig(json));
        roundConfigs = dict["geneConditionRound"].Records(static json => new ItemGenerateConditionRoundConfig(json));
        keepConfigs = dict["geneConditionKeep"].Records(static json => new ItemGenerateConditionKeepConfig(json));
        if (dict["generatorWeights"] is { } weights) weightConfig = new(weights);
    }

    public int generatorID { get; set; }
    public bool GeneRedCarpetRolls { get; set; }
    /// <summary>
    /// Null means that the generator has no such condition, which is not the same as one without
    /// entries.
    /// </summary>
    public ItemGenerateConditionDefaultConfig? defaultConfig { get; set; }
    public ItemGenerateConditionPresetQueueConfig? presetQueueConfig { get; set; }
    public List<ItemGenerateConditionElimConfig> elimConfigs { get; } = [];
    public List<ItemGenerateConditionRoundConfig> roundConfigs { get; } = [];
    public List<ItemGenerateConditionKeepConfig> keepConfigs { get; } = [];
    public GeneratorWeightedItemsConfig? weightConfig { get; set; }

    public bool AddGeneratorCondition(string name)
    {
        switch (name)
        {
            // The guard protects an existing condition: a second "default" falls through to the
            // last case and gives false, so its entries are not replaced by an empty list.
            case "default" when defaultConfig is null: defaultConfig = new(); return true;
            case "presetQueue" when presetQueueConfig is null: presetQueueConfig = new(); return true;
            case "elim": elimConfigs.Add(new()); return true;
            case "round": roundConfigs.Add(new()); return true;
            case "keep": keepConfigs.Add(new()); return true;
            // Unknown names end here as well. Carpet rolls and weights have no name in this switch
            // and are set through their properties.
            default: return false;
        }
    }

    public bool RemoveGeneratorCondition(string name)
    {
        switch (name)
        {
            case "default" when defaultConfig is not null: defaultConfig = null; return true;
            case "presetQueue" when presetQueueConfig is not null: presetQueueConfig = null; return true;
            // The name does not say which one is meant, so the condition added last goes first.
            case "elim": return elimConfigs.RemoveLast();
            case "round": return roundConfigs.RemoveLast();
            case "keep": return keepConfigs.RemoveLast();
            default: return false;
        }
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["generatorID"] = generatorID;
        if (GeneRedCarpetRolls) json["geneRedCarpetRolls"] = true;
        // Written even when it has no entries, so that the condition is still there after loading.
        if (defaultConfig is not null) json["geneConditionDefault"] = defaultConfig.GetJsonData();
        if (presetQueueConfig is not null) json["geneConditionPresetQueue"] = presetQueueConfig.GetJsonData();
        // An empty list can be left out, because the property starts as an empty list.
        if (elimConfigs.Count > 0) json["geneConditionElim"] = elimConfigs.Json(static condition => condition.GetJsonData());
        if (roundConfigs.Count > 0) json["geneConditionRound"] = roundConfigs.Json(static condition => condition.GetJsonData());
        if (keepConfigs.Count > 0) json["geneConditionKeep"] = keepConfigs.Json(static condition => condition.GetJsonData());
        if (weightConfig is not null) json["generatorWeights"] = weightConfig.GetJsonData();
        return json;
    }
}
