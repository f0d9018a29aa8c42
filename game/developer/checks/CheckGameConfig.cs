using Velvet.Assets;
using Velvet.HomeMap;

namespace Velvet.Developer;

/// <summary>Checks that the tables of the map name its rooms, things and looks rightly. What is wrong is written into the log.</summary>
public static class CheckGameConfig
{
    /// <summary>Looks that open in this room, or before it, may belong to things of any later room.</summary>
    private const string FirstArea = "Entrance";

    public static void CheckAreaId()
    {
        var orders = GetDataDic("AreaConfig").ToDictionary(static area => area.Key, static area => area.Value.GetInt("order"));
        var areas = GetDataDic("ObjectConfig").ToDictionary(static thing => thing.Key, static thing => thing.Value.GetString("areaId", "")!);
        foreach (var place in orders.Keys.SelectMany(MapPlaces.In)) Check(place, areas.GetValueOrDefault(place.Id, ""));
        foreach (var (skin, row) in GetDataDic("SkinConfig")) Check(skin, row, areas, orders);
    }

    /// <summary>The rows of a table by their keys; none when there is nothing to read, which the log then tells.</summary>
    public static Dictionary<string, JxJSONObject> GetDataDic(string configName) =>
        ConfigTable.Rows(configName, $"[{configName}] Init ObjectConfig").Members().ToDictionary(static row => row.Key, static row => row.Value);

    /// <summary>What stands in the plan of a room belongs to that room.</summary>
    private static void Check(MapPlace place, string area)
    {
        if (area.Length == 0) JxDebug.LogError($"Object表中 Object(\"{place.Id}\") 在 Zelenv 对应的路径下找不到");
        else if (area != place.Area) JxDebug.LogError($"Object表中 Object(\"{place.Id}\") 在 areaId 与ZELENV 下的 路径不相符 ");
    }

    private static void Check(string skin, JxJSONObject row, Dictionary<string, string> areas, Dictionary<string, int> orders)
    {
        var (area, icon) = (row.GetString("areaId", ""), row.GetString("icon", ""));
        var things = row["objs"].Entries().Select(static thing => thing.s).ToArray();
        if (things.Length == 0) JxDebug.LogError($"皮肤\"{skin}\"的 物品 为空");
        foreach (var thing in things.Where(thing => !areas.ContainsKey(thing))) JxDebug.LogError($"皮肤的Obj(\"{skin}\") , 的obj(\"{thing}\")没有在 Object表中找到");
        if (!orders.TryGetValue(area, out var order)) JxDebug.LogError($"Skin \"{skin}\" belongs to \"{area}\", which is no room");
        var last = things.Select(areas.GetValueOrDefault).OfType<string>().MaxBy(orders.GetValueOrDefault);
        if (last is not null && order < orders.GetValueOrDefault(last) && orders.GetValueOrDefault(FirstArea) < order)
            JxDebug.LogError($"皮肤\"{skin}\"的area({area}) 在物品所在area({last})之前");
        if (AssetUtility.CreateSkinImage($"{area}/{icon}") is null) JxDebug.LogError($"此皮肤找不到icon           {area}/{icon}");
    }
}
