namespace Velvet.GridCore;

/// <summary>How often each colour comes, and how many of some kinds may lie on the board at once.</summary>
public sealed class LevelGenerateWeightConfig
{
    public const int ColorCount = (int)ElementColor.Popcorn;

    public LevelGenerateWeightConfig() : this(JxJSONObject.CreateDict()) { }

    public LevelGenerateWeightConfig(JxJSONObject json)
    {
        var weights = json["colorWeight"].Numbers().ToArray();
        if (weights.Length > ColorCount) JxDebug.LogError("Overlow colorWeight config!");
        for (var i = 0; i < weights.Length && i < ColorCount; i++) colorWeight[i] = weights[i];
        dropController = [.. json["dropController"].Entries().Select(static entry => new GenerateTypeConfig(entry))];
    }

    /// <summary>The first one belongs to red.</summary>
    public int[] colorWeight { get; } = new int[ColorCount];
    public List<GenerateTypeConfig> dropController { get; }

    /// <summary>For editors of levels: a reset takes all weights and limits away.</summary>
    public void Init(bool reset)
    {
        if (!reset) return;
        Array.Clear(colorWeight);
        dropController.Clear();
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        if (Array.Exists(colorWeight, static weight => weight != 0)) json["colorWeight"] = JsonParts.From(colorWeight);
        if (dropController.Count > 0) json["dropController"] = dropController.Json(static limit => limit.GetJsonData());
        return json;
    }
}
