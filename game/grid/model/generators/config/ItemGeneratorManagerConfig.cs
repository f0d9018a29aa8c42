/*
 * Reads the drop settings of a level from JSON, lets them be edited and writes them back. The
 * constructor fills the generator records, the weighted pieces and the optional multi-drop rounds.
 * The Add and Remove methods then change these in place and return whether they did so.
 * GetJsonData leaves out an empty generator list and a missing multi-drop.
 */
namespace Velvet.GridCore;

/// <summary>What falls into a level, and when.</summary>
public sealed class ItemGeneratorManagerConfig
{
    public ItemGeneratorManagerConfig() { }

    public ItemGeneratorManagerConfig(JxJSONObject? dict)
    {
        // Without a dictionary the initial values stand: no generators, no multi-drop and the six
        // default colours.
        if (dict is null) return;
        useNewMethod = dict.GetBool("UseNewMethod");
        itemGenerators = dict["itemGenerators"].Records(static json => new ItemGeneratorConfig(json));
        weightedItems = new(dict["weightedItems"]);
        if (dict["multiDrop"] is { } drops) multiDrop = new(drops);
        MinRedCarpetOnBoard = dict.GetInt("minRedCarpetOnBoard");
        ContinuesRedCarpetRollsStop = dict.GetBool("continuesRedCarpetRollsStop");
    }

    /// <summary>Without it the older generators serve.</summary>
    public bool useNewMethod { get; set; }

    /// <summary>The first record serves the cells with generator 1, and so on.</summary>
    public List<ItemGeneratorConfig> itemGenerators { get; } = [];
    public WeightedItemsConfig weightedItems { get; } = new();
    public MultiDropModeConfig? multiDrop { get; private set; }
    public int MinRedCarpetOnBoard { get; }
    public bool ContinuesRedCarpetRollsStop { get; }

    public bool AddGenerator()
    {
        // The count is read before the record joins the list, so with two records present the new
        // one gets ID 3.
        itemGenerators.Add(new() { generatorID = itemGenerators.Count + 1, defaultConfig = new() });
        return true;
    }

    /// <summary>
    /// Taking only the last record keeps the places of the others, by which they belong to their
    /// cells. An empty list gives false.
    /// </summary>
    public bool RemoveGenerator() => itemGenerators.RemoveLast();

    public bool AddMultiDrop()
    {
        if (multiDrop is not null) return false;
        multiDrop = new();
        return true;
    }

    public bool RemoveMultiDrop()
    {
        if (multiDrop is null) return false;
        multiDrop = null;
        return true;
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["UseNewMethod"] = useNewMethod;
        if (itemGenerators.Count > 0) json["itemGenerators"] = itemGenerators.Json(static generator => generator.GetJsonData());
        json["weightedItems"] = weightedItems.GetJsonData();
        if (multiDrop is not null) json["multiDrop"] = multiDrop.GetJsonData();
        json.SetAbove0("minRedCarpetOnBoard", MinRedCarpetOnBoard);
        if (ContinuesRedCarpetRollsStop) json["continuesRedCarpetRollsStop"] = true;
        return json;
    }
}
