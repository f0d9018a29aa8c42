using System.Text.Json;

namespace Velvet.ChipCore;

/// <summary>Tables as files: a JSON list of rows, or an object that holds it.</summary>
internal static class TableFile
{
    /// <summary>
    /// The rows of a table, none without one. A damaged row is left out; when a whole saved table is damaged, it stays and the packaged one is read.
    /// </summary>
    public static List<T>? Read<T>(string fileName, string member = "") where T : class
    {
        if (!LocalDataManager.HasSaved(fileName)) return Parse<T>(LocalDataManager.GetPackaged(fileName), fileName, member);
        try
        {
            return Parse<T>(LocalDataManager.GetFileContents(fileName), fileName, member);
        }
        catch (JsonException error)
        {
            JxDebug.LogError($"The saved \"{fileName}\" is damaged and does not count: {error.Message}");
            return Parse<T>(LocalDataManager.GetPackaged(fileName), fileName, member);
        }
    }

    public static void Save(string fileName, object table) => LocalDataManager.SaveFile(fileName, PlainJson.Write(table, JsonForm.Table));

    private static List<T>? Parse<T>(string text, string fileName, string member) where T : class
    {
        if (text == "") return null;
        using var json = JsonDocument.Parse(text);
        var list = json.RootElement;
        if (list.ValueKind == JsonValueKind.Object && !list.TryGetProperty(member, out list)) throw new JsonException($"it lacks \"{member}\"");
        if (list.ValueKind != JsonValueKind.Array) throw new JsonException("it is no list");
        var rows = new List<T>();
        foreach (var item in list.EnumerateArray())
        {
            try
            {
                if (PlainJson.Read<T>(item.GetRawText()) is { } row) rows.Add(row);
            }
            catch (JsonException error)
            {
                JxDebug.LogError($"A row of \"{fileName}\" is damaged and left out: {error.Message}");
            }
        }
        return rows;
    }
}
