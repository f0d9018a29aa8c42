namespace Velvet.GridCore;

/// <summary>How often each colour lies on the board at the start.</summary>
public sealed class InitUnmatchConfig
{
    private const int UsualWeight = 1000;

    private static readonly ElementColor[] UsualColors =
    [
        ElementColor.Blue, ElementColor.Brown, ElementColor.Green, ElementColor.Yellow, ElementColor.Red, ElementColor.Purple, ElementColor.MagicMirror,
    ];

    public InitUnmatchConfig() { }

    /// <summary>Written as an object of colour names, or as a list of colour numbers.</summary>
    public InitUnmatchConfig(JxJSONObject json)
    {
        foreach (var (name, weight) in json.Members()) colors[ConfigJson.Named<ElementColor>(name)] = weight.i;
        if (!json.isList) return;
        foreach (var entry in json.Entries()) colors[(ElementColor)entry.Number("color")] = entry.Number("weight");
    }

    public Dictionary<ElementColor, int> colors { get; } = [];

    /// <summary>Takes all colours away, or begins with those that most boards have.</summary>
    public void Add()
    {
        if (colors.Count > 0) colors.Clear();
        else foreach (var color in UsualColors) colors[color] = UsualWeight;
    }

    public JxJSONObject GetJsonData() => colors.Where(static entry => entry.Value > 0).Json(static entry =>
    {
        var json = JxJSONObject.CreateDict();
        (json["color"], json["weight"]) = ((int)entry.Key, entry.Value);
        return json;
    });
}
