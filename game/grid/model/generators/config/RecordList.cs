namespace Velvet.GridCore;

/// <summary>Lists of records: a bad one is named in the log and left out, the others count.</summary>
internal static class RecordList
{
    /// <summary>What a spawn limit of "none" counts as.</summary>
    public const int Unlimited = 99999;

    public static List<T> Records<T>(this JxJSONObject? list, Func<JxJSONObject, T> read)
    {
        var records = new List<T>();
        foreach (var entry in list.Entries())
        {
            try
            {
                records.Add(read(entry));
            }
            catch (FormatException e)
            {
                JxDebug.LogError($"A {typeof(T).Name} is left out: {e.Message}");
            }
        }
        return records;
    }

    public static JxJSONObject Json<T>(this IEnumerable<T> records, Func<T, JxJSONObject> write)
    {
        var list = JxJSONObject.CreateList();
        foreach (var record in records) list.Add(write(record));
        return list;
    }

    /// <summary>Whether there was one to remove.</summary>
    public static bool RemoveLast<T>(this List<T> records)
    {
        if (records.Count == 0) return false;
        records.RemoveAt(records.Count - 1);
        return true;
    }

    /// <summary>One number, or a list of numbers to choose from.</summary>
    public static List<int> Candidates(this JxJSONObject json, string key) =>
        json[key] is not { } value ? [] : value.isList ? [.. value.Numbers()] : [value.i];

    public static void SetAbove0(this JxJSONObject json, string key, int value)
    {
        if (value > 0) json[key] = value;
    }

    public static int OrUnlimited(int limit) => limit < 1 ? Unlimited : limit;

    /// <summary>Rounds between two spawns: neither given means never again, and the smaller one comes first.</summary>
    public static (int Min, int Max) Interval(int min, int max) =>
        min == 0 && max == 0 ? (Unlimited, Unlimited) : (Math.Min(min, max), Math.Max(min, max));
}
