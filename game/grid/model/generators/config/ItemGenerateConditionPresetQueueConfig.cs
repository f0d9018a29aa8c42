/*
 * Holds the list of pieces that GenerateConditionItemQueue runs through, and the number of runs.
 * The order of the list is the order in which the pieces come, so loading, editing and saving have
 * to keep it.
 */
namespace Velvet.GridCore;

/// <summary>Pieces that come in a fixed order.</summary>
public sealed class ItemGenerateConditionPresetQueueConfig
{
    public ItemGenerateConditionPresetQueueConfig() { }

    public ItemGenerateConditionPresetQueueConfig(JxJSONObject dict) =>
        (elements, cycleTimes) = (dict["presetQueue"].Records(static json => new ElementConfig(json)), dict.Number("cycleTimes", 1));

    public List<ElementConfig> elements { get; } = [];

    /// <summary>How often the queue is run through.</summary>
    public int cycleTimes { get; set; } = 1;

    public bool Add()
    {
        // New pieces go to the end with a blue jelly as the start value, and Remove takes from the
        // same end.
        elements.Add(new(ElementType.Jelly, ElementColor.Blue, 1, 0));
        return true;
    }

    public bool Remove() => elements.RemoveLast();

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["presetQueue"] = elements.Json(static element => element.GetJsonData());
        // Written even at 0, since a missing key would be read back as 1.
        json["cycleTimes"] = cycleTimes;
        return json;
    }
}
