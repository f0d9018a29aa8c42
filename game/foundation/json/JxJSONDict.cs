using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Velvet.Foundation;

/// <summary>The members of a JSON object in the order in which their keys came; a key without a value holds null.</summary>
public sealed class JxJSONDict : IReadOnlyDictionary<string, JxJSONObject?>
{
    /// <summary>Up to here, comparing the keys one by one is cheaper than an index, which every row of a table would hold.</summary>
    private const int SmallCount = 24;

    /// <summary>Never changed in place up to Count, since rows share it.</summary>
    private string[] keys = [];
    private RawValue[] items = [];

    private Dictionary<string, int>? places;

    public JxJSONDict()
    {
    }

    /// <summary>The rows of a table have the same keys: each shares those of an earlier one, when that is alike.</summary>
    internal JxJSONDict(ReadOnlySpan<string> keys, ReadOnlySpan<RawValue> entries, JxJSONDict? earlier)
    {
        if (earlier != null && keys.SequenceEqual(earlier.keys))
        {
            (this.keys, items, Count) = (earlier.keys, entries.ToArray(), keys.Length);
            return;
        }
        this.keys = new string[keys.Length];
        items = new RawValue[keys.Length];
        for (var i = 0; i < keys.Length; i++) Set(keys[i], entries[i]);
        if (Count < keys.Length) Array.Resize(ref this.keys, Count);
    }

    public int Count { get; private set; }

    public IEnumerable<string> Keys
    {
        get
        {
            foreach (var at in Places()) yield return keys[at];
        }
    }

    public IEnumerable<JxJSONObject?> Values
    {
        get
        {
            foreach (var at in Places()) yield return items[at].Wrapped;
        }
    }

    /// <summary>The value of a key, which must be there; a new value takes the place of the old one.</summary>
    public JxJSONObject? this[string key]
    {
        get => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"No JSON key \"{key}\".");
        set => Set(key, new RawValue(value));
    }

    internal ReadOnlySpan<string> KeySpan => keys.AsSpan(0, Count);
    internal ReadOnlySpan<RawValue> Entries => items.AsSpan(0, Count);

    public bool ContainsKey(string key) => Find(key) >= 0;

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out JxJSONObject? value)
    {
        var at = Find(key);
        value = at < 0 ? null : items[at].Wrapped;
        return at >= 0;
    }

    public bool Remove(string key)
    {
        var at = Find(key);
        if (at < 0) return false;
        keys = [.. keys[..at], .. keys[(at + 1)..Count]];
        items = [.. items[..at], .. items[(at + 1)..Count]];
        Count--;
        places = null;
        return true;
    }

    public IEnumerator<KeyValuePair<string, JxJSONObject?>> GetEnumerator()
    {
        foreach (var at in Places()) yield return new(keys[at], items[at].Wrapped);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The entry of a key as it stands; nothing for a missing key.</summary>
    internal RawValue Read(string key)
    {
        var at = Find(key);
        return at < 0 ? default : items[at].Unwrapped;
    }

    /// <summary>Where the keys stand that a loop found when it began; it may add and remove some as it goes.</summary>
    private IEnumerable<int> Places()
    {
        var (known, count) = (keys, Count);
        for (var i = 0; i < count; i++)
        {
            var at = ReferenceEquals(keys, known) ? i : Find(known[i]);
            if (at >= 0) yield return at;
        }
    }

    private void Set(string key, RawValue entry)
    {
        var at = Find(key);
        if (at >= 0)
        {
            items[at] = entry;
            return;
        }
        if (Count == keys.Length)
        {
            Array.Resize(ref keys, Math.Max(4, Count * 2));
            Array.Resize(ref items, keys.Length);
        }
        (keys[Count], items[Count]) = (key, entry);
        places?.Add(key, Count);
        Count++;
    }

    private int Find(string key)
    {
        if (Count > SmallCount) return (places ??= FindPlaces()).GetValueOrDefault(key, -1);
        for (var i = 0; i < Count; i++)
        {
            if (keys[i] == key) return i;
        }
        return -1;
    }

    private Dictionary<string, int> FindPlaces()
    {
        var found = new Dictionary<string, int>(Count);
        for (var i = 0; i < Count; i++) found.Add(keys[i], i);
        return found;
    }
}
