/*
 * Holds the type, weight and colour weights of one piece and turns them into JSON and back. Colour
 * weights are saved only when they are the piece's own, since the others are filled in from the
 * level.
 */
namespace Velvet.GridCore;

/// <summary>A piece of an older generator, with the weights of its colours.</summary>
public sealed class GeneratorElementConfig
{
    public const int Colors = 11;

    public GeneratorElementConfig() { }

    public GeneratorElementConfig(JxJSONObject dict)
    {
        type = (ElementType)dict.Number("type");
        subType = dict.GetInt("subType");
        weight = dict.GetInt("weight");
        useCustom = dict.GetBool("useCustom");
        // Takes over the list at the length it has in the JSON; without the key the zeros from the
        // initializer stay, one for each of the Colors.
        if (dict["colorWeight"] is { } weights) colorWeights = [.. weights.Numbers()];
    }

    public ElementType type { get; set; } = ElementType.Jelly;
    public int subType { get; set; }
    public int weight { get; set; } = 1;

    /// <summary>It keeps its own <see cref="colorWeights"/>.</summary>
    public bool useCustom { get; set; }

    /// <summary>The first is that of <see cref="ElementColor.Red"/>.</summary>
    public List<int> colorWeights { get; set; } = [.. new int[Colors]];

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        // Own weights that are all 0 count as none: useCustom is then saved as false, and after
        // loading the piece can take the weights of the level.
        var hasOwnColors = useCustom && colorWeights.Any(static weight => weight != 0);
        json["type"] = (int)type;
        json.SetAbove0("subType", subType);
        json["weight"] = weight;
        json["useCustom"] = hasOwnColors;
        if (hasOwnColors) json["colorWeight"] = JsonParts.From(colorWeights);
        return json;
    }
}
