using System.Diagnostics.CodeAnalysis;

namespace Velvet.Foundation;

/// <summary>
/// A JSON value: nothing, text, bool, number, object or array. Missing entries, a JSON null and a value that wraps
/// nothing all read as absent. Values are shared, never copied, until <see cref="Clone"/>.
/// </summary>
public sealed class JxJSONObject : IEquatable<JxJSONObject>
{
    private RawValue content;

    public JxJSONObject(object? o = null) => content = new RawValue(o);
    public JxJSONObject(string? text) => content = new RawValue(text);
    public JxJSONObject(bool truth) => content = new RawValue(truth);
    public JxJSONObject(long number) => content = new RawValue(number);
    public JxJSONObject(ulong number) => content = new RawValue((object)number);
    public JxJSONObject(double number) => content = new RawValue(number);
    public JxJSONObject(float number) => content = new RawValue((object)number);
    public JxJSONObject(char character) => content = new RawValue(character.ToString());
    internal JxJSONObject(RawValue raw) => content = raw;

    /// <summary>A value wrapping a new empty object.</summary>
    public static JxJSONObject CreateDict() => new((object)new JxJSONDict());

    /// <summary>A value wrapping a new empty array.</summary>
    public static JxJSONObject CreateList() => new((object)new JxJSONList());

    public static implicit operator JxJSONObject(string? text) => new(text);
    public static implicit operator JxJSONObject(bool truth) => new(truth);
    public static implicit operator JxJSONObject(int number) => new((long)number);
    public static implicit operator JxJSONObject(long number) => new(number);
    public static implicit operator JxJSONObject(ushort number) => new((long)number);
    public static implicit operator JxJSONObject(uint number) => new((long)number);
    public static implicit operator JxJSONObject(ulong number) => new(number);
    public static implicit operator JxJSONObject(double number) => new(number);
    public static implicit operator JxJSONObject(float number) => new(number);
    public static implicit operator JxJSONObject(char character) => new(character);

    /// <summary>The wrapped raw value.</summary>
    public object? o => content.Boxed;

    public bool isNull => content.IsNothing;
    public bool isDict => dict != null;
    public bool isList => list != null;

    /// <summary>The members of an object, none for every other kind.</summary>
    public JxJSONDict? dict => content.Reference as JxJSONDict;

    /// <summary>The entries of an array, none for every other kind.</summary>
    public JxJSONList? list => content.Reference as JxJSONList;

    /// <summary>How many entries an object or array has; -1 for every other kind.</summary>
    public int count => dict?.Count ?? list?.Count ?? -1;

    public string s => content.Text;
    public bool b => content.Bool;
    public long l => content.Long;
    public int i => content.Int;
    public int si => content.Short;
    public double d => content.Double;
    public float f => content.Float;

    internal RawValue Raw => content;

    public JxJSONObject? this[string key]
    {
        get => Get(key);
        set => Set(key, value);
    }

    public JxJSONObject? this[int index]
    {
        get => Get(index);
        set => Set(index, value);
    }

    public static bool operator ==(JxJSONObject? a, JxJSONObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.isNull;
        if (b is null) return a.isNull;
        return a.isNull ? b.isNull : a.content.Reference is { } raw && ReferenceEquals(raw, b.content.Reference);
    }

    public static bool operator !=(JxJSONObject? a, JxJSONObject? b) => !(a == b);

    /// <summary>With a plain value it asks for that value: <c>row["type"] == "food"</c>.</summary>
    public static bool operator ==(JxJSONObject? a, string? b) => b is null ? a is null or { isNull: true } : a?.o is string text && text == b;
    public static bool operator !=(JxJSONObject? a, string? b) => !(a == b);
    public static bool operator ==(JxJSONObject? a, double b) => a?.o is long or ulong or int or double or float && a.d == b;
    public static bool operator !=(JxJSONObject? a, double b) => !(a == b);
    public static bool operator ==(JxJSONObject? a, bool b) => a?.o is bool truth && truth == b;
    public static bool operator !=(JxJSONObject? a, bool b) => !(a == b);

    /// <summary>The entry of a key, or none.</summary>
    public JxJSONObject? Get(string key) => dict is { } members && members.TryGetValue(key, out var value) ? value : null;

    /// <summary>The entry at a place of an array, or none.</summary>
    public JxJSONObject? Get(int index) => list is { } entries && (uint)index < (uint)entries.Count ? entries[index] : null;

    /// <summary>The entry of a key; true only when it wraps something.</summary>
    public bool TryGet(string key, out JxJSONObject? json)
    {
        json = Get(key);
        return json != null;
    }

    [return: NotNullIfNotNull(nameof(def))]
    public string? GetString(string key, string? def = null) => Read(key) is { IsNothing: false } raw ? raw.Text : def;
    public int GetInt(string key, int def = 0) => Read(key) is { IsNothing: false } raw ? raw.Int : def;
    public long GetLong(string key, long def = 0) => Read(key) is { IsNothing: false } raw ? raw.Long : def;
    public float GetFloat(string key, float def = 0) => Read(key) is { IsNothing: false } raw ? raw.Float : def;
    public double GetDouble(string key, double def = 0) => Read(key) is { IsNothing: false } raw ? raw.Double : def;
    public bool GetBool(string key, bool def = false) => Read(key) is { IsNothing: false } raw ? raw.Bool : def;

    /// <summary>Stores a value at a key of an object, in the place of an earlier one.</summary>
    public void Set(string key, JxJSONObject? value)
    {
        if (dict is { } members) members[key] = value;
    }

    public void Set(string key, object? value) => Set(key, Wrap(value));
    public void Add(string key, JxJSONObject? value) => Set(key, value);
    public void Add(string key, object? value) => Set(key, Wrap(value));

    /// <summary>Stores an entry of an array, which grows as far as needed.</summary>
    public void Set(int index, JxJSONObject? item)
    {
        if (list is not { } entries || index < 0) return;
        while (entries.Count <= index) entries.Add(null);
        entries[index] = item;
    }

    public void Set(int index, object? item) => Set(index, Wrap(item));
    public void Add(JxJSONObject? item) => Set(count, item);
    public void Add(object? item) => Set(count, Wrap(item));

    public void Remove(string key) => dict?.Remove(key);

    public void RemoveAt(int index)
    {
        if (list is { } entries && (uint)index < (uint)entries.Count) entries.RemoveAt(index);
    }

    /// <summary>Moves a value to another key; a key without a value stays as it is.</summary>
    public void ChangeKeyName(string beforeName, string newName)
    {
        if (!TryGet(beforeName, out var value)) return;
        Remove(beforeName);
        Set(newName, value);
    }

    /// <summary>A deep copy; its numbers are of the kinds that the reader makes of their text.</summary>
    public JxJSONObject? Clone() => count < 0 ? new JxJSONObject(content) : JxJSON.Deserialize(ToString(), true);

    public override string ToString() => s;

    public bool Equals(JxJSONObject? other) => other is null ? isNull : Equals(content.Boxed, other.content.Boxed);
    public override bool Equals(object? obj) => obj is null ? isNull : obj is JxJSONObject other && Equals(other);
    public override int GetHashCode() => content.Boxed?.GetHashCode() ?? 0;

    private static JxJSONObject? Wrap(object? value) => value is null or JxJSONObject ? (JxJSONObject?)value : new JxJSONObject(value);

    private RawValue Read(string key) => dict?.Read(key) ?? default;
}
