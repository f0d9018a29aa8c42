namespace Velvet.Players;

/// <summary>The usual shape of a table: an object with one member, which holds the rows.</summary>
public static class ConfigTable
{
    /// <summary>Hands over the rows of a table one by one, in its order. One that cannot be read is logged and left out.</summary>
    public static void Read(string name, string reader, Action<string, JxJSONObject> read, string ending = "") =>
        Read(name, Rows(name, reader, ending), read);

    public static void Read(string name, JxJSONObject? rows, Action<string, JxJSONObject> read)
    {
        foreach (var (id, row) in rows.Members())
        {
            try
            {
                read(id, row);
            }
            catch (Exception error) when (IsFaultOfRow(error))
            {
                JxDebug.LogError($"Table {name}: row \"{id}\" is left out: {error.Message}");
            }
        }
    }

    /// <summary>What a row can be to blame for: values of a wrong kind, missing ones, and keys that stand there twice.</summary>
    internal static bool IsFaultOfRow(Exception error) =>
        error is FormatException or OverflowException or InvalidCastException or ArgumentException or KeyNotFoundException;

    /// <summary>The rows of a table; none when there is nothing to read, which the log then tells in the words of the reader.</summary>
    public static JxJSONObject? Rows(string name, string reader, string ending = "")
    {
        if (GameConfig.GetConfigCompeleteScene(name) is not { } members)
        {
            JxDebug.LogError(reader + (reader.StartsWith('[') ? " is null" : " is null.") + ending);
            return null;
        }
        if (members.Count != 1) JxDebug.LogError(reader + " should has only one object." + ending);
        var rows = members.Values.FirstOrDefault();
        if (rows?.count > 0) return rows;
        JxDebug.LogError(reader + " has no items." + ending);
        return null;
    }
}
