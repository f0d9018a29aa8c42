namespace Velvet.GridCore;

/// <summary>How often each colour lies on the board at the start.</summary>
public sealed class InitUnmatchConfig
{
    /// <summary>Written as an object of colour names, or as a list of colour numbers.</summary>
    public InitUnmatchConfig(JxJSONObject json)
    {
        foreach (var (name, weight) in json.Members()) colors[DataUtil.ParseEnum<ElementColor>(name)] = weight.i;
        if (!json.isList) return;
        foreach (var entry in json.Entries()) colors[(ElementColor)entry.Required("color").i] = entry.Required("weight").i;
    }

    public Dictionary<ElementColor, int> colors { get; } = [];
}
