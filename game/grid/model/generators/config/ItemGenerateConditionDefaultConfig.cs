/*
 * Keeps an ordered list of pieces with their spawn limits, reads it from JSON and writes it back.
 * AddByWeightedItem and Remove edit the list and tell by their result whether it changed.
 */
namespace Velvet.GridCore;

/// <summary>How many of which pieces come by chance.</summary>
public sealed class ItemGenerateConditionDefaultConfig
{
    public ItemGenerateConditionDefaultConfig() { }

    public ItemGenerateConditionDefaultConfig(JxJSONObject? list) =>
        entries = list.Records(static json => (new ElementConfig(json.Required("element")), new DefaultConditionData(json)));

    public List<(ElementConfig Element, DefaultConditionData Limits)> entries { get; } = [];

    /// <summary>Adds limits for the next piece that has a weight; for popcorn when there is none. Something always changes.</summary>
    public bool AddByWeightedItem(WeightedItemsConfig weightedItems)
    {
        // The number of entries serves as the index, whichever pieces they are for. With weights
        // 5, 0 and 3 and one entry in the list, the third piece is next; with two entries there is
        // none left.
        var next = weightedItems.entries.Where(static entry => entry.Weight > 0).Select(static entry => entry.Element).ElementAtOrDefault(entries.Count);
        entries.Add((next ?? new(ElementType.Jelly, ElementColor.Popcorn, 1, 0), new()));
        return true;
    }

    public bool Remove(int index)
    {
        // An index outside the list changes nothing and gives false.
        if (index < 0 || index >= entries.Count) return false;
        entries.RemoveAt(index);
        return true;
    }

    public JxJSONObject GetJsonData() => entries.Json(static entry => entry.Limits.GetJsonData(entry.Element));

    /// <summary>The limits of one piece.</summary>
    public sealed record DefaultConditionData(int maxLimit = 0, int maxSpawnPerRound = 0, int maxSpawnTotal = RecordList.Unlimited, int reductionRate = 100)
    {
        /// <summary>
        /// A missing total means unlimited and a missing rate means 100, the same as in a new
        /// record.
        /// </summary>
        public DefaultConditionData(JxJSONObject json) : this(
            json.GetInt("maxLimit"), json.GetInt("maxSpawnPerRound"), json.Number("maxSpawnTotal", RecordList.Unlimited), json.Number("reductionRate", 100))
        {
        }

        public JxJSONObject GetJsonData(ElementConfig element)
        {
            var json = JxJSONObject.CreateDict();
            json["element"] = element.GetJsonData();
            json.SetAbove0("maxLimit", maxLimit);
            json.SetAbove0("maxSpawnPerRound", maxSpawnPerRound);
            // A total of 0 has to be written, because a missing key would be read back as
            // unlimited.
            if (maxSpawnTotal >= 0) json["maxSpawnTotal"] = maxSpawnTotal;
            // Only 100 can be left out, as that is what a missing key gives; a rate of 0 is
            // written.
            if (reductionRate != 100) json["reductionRate"] = reductionRate;
            return json;
        }
    }
}
