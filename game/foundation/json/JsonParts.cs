namespace Velvet.Foundation;

/// <summary>The lists and maps that records are full of, to and from JSON. Absent and null entries are left out when reading.</summary>
public static class JsonParts
{
    public static JxJSONObject From(IEnumerable<int> numbers) => List(numbers.Select(static number => (JxJSONObject)number));
    public static JxJSONObject From(IEnumerable<string> texts) => List(texts.Select(static text => (JxJSONObject)text));

    public static JxJSONObject From(IEnumerable<KeyValuePair<string, int>> numbers) =>
        Map(numbers.Select(static pair => KeyValuePair.Create(pair.Key, (JxJSONObject?)pair.Value)));

    public static JxJSONObject List(IEnumerable<JxJSONObject> entries)
    {
        var list = JxJSONObject.CreateList();
        foreach (var entry in entries) list.Add(entry);
        return list;
    }

    public static JxJSONObject Map(IEnumerable<KeyValuePair<string, JxJSONObject?>> members)
    {
        var map = JxJSONObject.CreateDict();
        foreach (var (key, value) in members) map[key] = value;
        return map;
    }

    /// <summary>The members of an object; none of anything else.</summary>
    public static IEnumerable<(string Key, JxJSONObject Value)> Members(this JxJSONObject? json)
    {
        if (json?.dict is not { } members) yield break;
        foreach (var (key, value) in members)
        {
            if (value is { isNull: false }) yield return (key, value);
        }
    }

    /// <summary>The entries of an array; none of anything else.</summary>
    public static IEnumerable<JxJSONObject> Entries(this JxJSONObject? json)
    {
        if (json?.list is not { } entries) yield break;
        foreach (var entry in entries)
        {
            if (entry is { isNull: false }) yield return entry;
        }
    }

    /// <summary>Makes something of each record. One that is damaged costs only itself.</summary>
    public static List<T> ReadEach<T>(this IEnumerable<JxJSONObject> records, Func<JxJSONObject, T> read)
    {
        var made = new List<T>();
        foreach (var record in records)
        {
            try
            {
                made.Add(read(record));
            }
            catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
            {
                Log.Warning($"A damaged {typeof(T).Name} is left out: {error.Message}");
            }
        }
        return made;
    }

    public static IEnumerable<int> Numbers(this JxJSONObject? json) => json.Entries().Select(static entry => entry.i);
    public static IEnumerable<string> Texts(this JxJSONObject? json) => json.Entries().Select(static entry => entry.s);
}
