using Velvet.Assets;
using Velvet.HomeMap;

namespace Velvet.Developer;

/// <summary>Sees to it that rooms, things and looks of the map know each other. What is wrong is written into the log.</summary>
public static class CheckGameConfig
{
    /// <summary>Looks may open before this room, whatever they are for.</summary>
    private const string FirstArea = "Entrance";

    public static void CheckAreaId()
    {
        var orders = GetDataDic("AreaConfig").ToDictionary(static area => area.Key, static area => area.Value.GetInt("order"));
        var areas = GetDataDic("ObjectConfig").ToDictionary(static thing => thing.Key, static thing => thing.Value.GetString("areaId", "")!);
        foreach (var thing in World.All<MapEnviromentObject>())
            if (areas.GetValueOrDefault(thing.Owner.Name, "").Length == 0) JxDebug.LogError($"Object(\"{thing.Owner.Name}\") stands on the map and in no room of its table");
        foreach (var (skin, row) in GetDataDic("SkinConfig")) Check(skin, row, areas, orders);
    }

    /// <summary>The rows of a table by their keys; none when there is nothing to read, which the log then tells.</summary>
    public static Dictionary<string, JxJSONObject> GetDataDic(string configName) =>
        ConfigTable.Rows(configName, $"[{configName}]").Members().ToDictionary(static row => row.Key, static row => row.Value);

    private static void Check(string skin, JxJSONObject row, Dictionary<string, string> areas, Dictionary<string, int> orders)
    {
        var (area, icon) = (row.GetString("areaId", ""), row.GetString("icon", ""));
        var things = row["objs"].Entries().Select(static thing => thing.s).ToArray();
        if (things.Length == 0) JxDebug.LogError($"Skin \"{skin}\" is for nothing");
        foreach (var thing in things.Where(thing => !areas.ContainsKey(thing))) JxDebug.LogError($"Skin \"{skin}\" is for \"{thing}\", which is in no table");
        if (!orders.TryGetValue(area, out var order)) JxDebug.LogError($"Skin \"{skin}\" belongs to \"{area}\", which is no room");
        var last = things.Select(areas.GetValueOrDefault).OfType<string>().MaxBy(orders.GetValueOrDefault);
        if (last is not null && order < orders.GetValueOrDefault(last) && orders.GetValueOrDefault(FirstArea) < order)
            JxDebug.LogError($"Skin \"{skin}\" opens with {area}, before its things in {last}");
        if (AssetUtility.CreateSkinImage($"{area}/{icon}") is null) JxDebug.LogError($"Skin \"{skin}\" has no picture: {area}/{icon}");
    }
}
