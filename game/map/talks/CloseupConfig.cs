/*
 * Keeps the lines of all talks by id, each naming the next, so Closeup can follow a talk from line
 * to line; Init has to fill them first.
 */
namespace Velvet.HomeMap;

/// <summary>What people say to each other large over the map, line by line.</summary>
public sealed class CloseupConfig : Singleton<CloseupConfig>
{
    public static CloseupConfig Current => Instance;

    public Dictionary<string, CloseupItem> items { get; } = [];

    public IReadOnlyCollection<string> GetItemKeys() => items.Keys;
    public CloseupItem? GetItem(string id) => items.GetValueOrDefault(id);

    public void Init()
    {
        items.Clear();
        // Both arrays share one order, speaker then listener, which Closeup.Place relies on. A
        // missing next becomes empty and ends the talk.
        ConfigTable.Read("Closeup", "[CloseupConfig] Init Config", (id, row) => items.Add(
            id,
            new(id, [Text(row, "obj"), Text(row, "obj2")], [Text(row, "anim"), Text(row, "anim2")], Text(row, "next"))));
    }

    private static string Text(JxJSONObject row, string key) => row.GetString(key, "");
}
