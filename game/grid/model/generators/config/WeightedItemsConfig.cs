/*
 * Keeps a list of pieces with their weights, taken from JSON, from the default colours or from an
 * older list of colour weights. These sources end in the same entries, which GetJsonData hands to
 * Write. An entry with a weight of 0 or less stays in the list but is not written.
 */
namespace Velvet.GridCore;

/// <summary>How often which piece falls in.</summary>
public sealed class WeightedItemsConfig
{
    private const int DefaultWeight = 1000;

    private static readonly ElementColor[] DefaultColors =
        [ElementColor.Blue, ElementColor.Green, ElementColor.Yellow, ElementColor.Red, ElementColor.Brown, ElementColor.Purple];

    /// <summary>Six colours of jellies, each as often as the others.</summary>
    public WeightedItemsConfig() : this(null) { }

    /// <summary>
    /// Only null brings the defaults; an empty list leaves no entries. Records skips an entry whose
    /// reading throws a FormatException.
    /// </summary>
    public WeightedItemsConfig(JxJSONObject? list) =>
        entries = list is null
            ? CreateDefaultWeightedItemsConfig()
            : list.Records(static json => (new ElementConfig(json.Required("element")), json.Number("weight")));

    public List<(ElementConfig Element, int Weight)> entries { get; }

    public static List<(ElementConfig Element, int Weight)> CreateDefaultWeightedItemsConfig() =>
        [.. DefaultColors.Select(static color => (Jelly(color), DefaultWeight))];

    /// <summary>Takes the weights of the colours from 1 on, as older levels have them.</summary>
    public void CreateWeightedItemsConfigByOldConfig(IReadOnlyList<int>? oldWeightColor)
    {
        // Null keeps the present entries, while an empty list clears them.
        if (oldWeightColor is null) return;
        entries.Clear();
        // Index 0 belongs to colour 1, so [0, 500] gives colour 1 the weight 0 and colour 2 the
        // weight 500.
        for (var i = 0; i < oldWeightColor.Count; i++) entries.Add((Jelly((ElementColor)(i + 1)), oldWeightColor[i]));
    }

    public bool Remove() => entries.RemoveLast();

    public JxJSONObject GetJsonData() => Write(entries);

    internal static JxJSONObject Write(IEnumerable<(ElementConfig Element, int Weight)> entries) =>
        entries.Where(static entry => entry.Weight > 0).Json(static entry =>
        {
            var json = JxJSONObject.CreateDict();
            json["element"] = entry.Element.GetJsonData();
            json["weight"] = entry.Weight;
            return json;
        });

    private static ElementConfig Jelly(ElementColor color) => new(ElementType.Jelly, color, 1, 0);
}
