namespace Velvet.GridCore;

/// <summary>A generator of the older kind.</summary>
public sealed class GeneratorConfig
{
    public GeneratorConfig() { }

    public GeneratorConfig(JxJSONObject dict)
    {
        generatorId = dict.Number("id", -1);
        elements = dict["elements"].Records(static json => new GeneratorElementConfig(json));
        loopRound = dict.GetInt("loopRound");
        loopStart = dict.GetInt("loopStart");
        isGift = dict.GetBool("isGift");
    }

    public int generatorId { get; set; } = -1;
    public List<GeneratorElementConfig> elements { get; } = [];

    /// <summary>Above 0 it gives one piece every so many rounds, from <see cref="loopStart"/> on.</summary>
    public int loopRound { get; set; }
    public int loopStart { get; set; }

    /// <summary>It fills the gifts of the level.</summary>
    public bool isGift { get; set; }

    /// <summary>Pieces without weights of their own take those of the level.</summary>
    public void SetLevelColorWeight(LevelGenerateWeightConfig? levelGenerator)
    {
        if (levelGenerator is null) return;
        foreach (var element in elements)
        {
            if (!element.useCustom) element.colorWeights = [.. levelGenerator.colorWeight];
        }
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["id"] = generatorId;
        if (elements.Count > 0) json["elements"] = elements.Json(static element => element.GetJsonData());
        if (loopRound > 0)
        {
            json["loopRound"] = loopRound;
            json["loopStart"] = loopStart;
        }
        if (isGift) json["isGift"] = true;
        return json;
    }
}
