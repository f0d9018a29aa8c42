using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Velvet.Foundation;

/// <summary>The members of a JSON object in the order in which their keys came; a key without a value holds null.</summary>
public sealed class JxJSONDict : IReadOnlyDictionary<string, JxJSONObject?>
{
    // Up to here, comparing the keys one by one is faster than hashing.
    private const int SmallCount = 8;

    private string[] _keys = [];
    private RawValue[] _entries = [];

    private Dictionary<string, int>? _places;

    public JxJSONDict()
    {
    }

    internal JxJSONDict(ReadOnlySpan<string> keys, ReadOnlySpan<RawValue> entries)
    {
        _keys = new string[keys.Length];
        _entries = new RawValue[keys.Length];
        for (var i = 0; i < keys.Length; i++) Set(keys[i], entries[i]);
    }

    public int Count { get; private set; }

    public IEnumerable<string> Keys
    {
        get
        {
            for (var i = 0; i < Count; i++) yield return _keys[i];
        }
    }

    public IEnumerable<JxJSONObject?> Values
    {
        get
        {
            for (var i = 0; i < Count; i++) yield return _entries[i].Wrapped;
        }
    }

    /// <summary>The value of a key, which must be there; a new value takes the place of the old one.</summary>
    public JxJSONObject? this[string key]
    {
        get => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"No JSON key \"{key}\".");
        set => Set(key, new RawValue(value));
    }

    internal ReadOnlySpan<string> KeySpan => _keys.AsSpan(0, Count);
    internal ReadOnlySpan<RawValue> Entries => _entries.AsSpan(0, Count);

    public bool ContainsKey(string key) => Find(key) >= 0;

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out JxJSONObject? value)
    {
        var at = Find(key);
        value = at < 0 ? null : _entries[at].Wrapped;
        return at >= 0;
    }

    public bool Remove(string key)
    {
        var at = Find(key);
        if (at < 0) return false;
        Count--;
        Array.Copy(_keys, at + 1, _keys, at, Count - at);
        Array.Copy(_entries, at + 1, _entries, at, Count - at);
        (_keys[Count], _entries[Count], _places) = ("", default, null);
        return true;
    }

    public IEnumerator<KeyValuePair<string, JxJSONObject?>> GetEnumerator()
    {
        for (var i = 0; i < Count; i++) yield return new(_keys[i], _entries[i].Wrapped);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The entry of a key as it stands; nothing for a missing key.</summary>
    internal RawValue Read(string key)
    {
        var at = Find(key);
        return at < 0 ? default : _entries[at].Unwrapped;
    }

    private void Set(string key, RawValue entry)
    {
        var at = Find(key);
        if (at >= 0)
        {
            _entries[at] = entry;
            return;
        }
        if (Count == _keys.Length)
        {
            Array.Resize(ref _keys, Math.Max(4, Count * 2));
            Array.Resize(ref _entries, _keys.Length);
        }
        (_keys[Count], _entries[Count]) = (key, entry);
        _places?.Add(key, Count);
        Count++;
    }

    private int Find(string key)
    {
        if (Count > SmallCount) return (_places ??= Places()).GetValueOrDefault(key, -1);
        for (var i = 0; i < Count; i++)
        {
            if (_keys[i] == key) return i;
        }
        return -1;
    }

    private Dictionary<string, int> Places()
    {
        var places = new Dictionary<string, int>(Count);
        for (var i = 0; i < Count; i++) places.Add(_keys[i], i);
        return places;
    }
}
