namespace Velvet.Foundation;

/// <summary>The stored settings of an owner type, all in one preference of its name.</summary>
public static class PlayerPrefsUtils<T>
{
    /// <summary>The name that the settings are stored under. A namespace of this house is no part of it, since it follows the folders.</summary>
    private static readonly string Entry =
        typeof(T).Namespace?.StartsWith(nameof(Velvet)) ?? true ? typeof(T).Name : typeof(T).FullName!;

    /// <summary>The value of a key, or the default when there is none; another kind of value is the caller's mistake.</summary>
    public static V? Get<V>(string key, V? def)
    {
        if (Read()?[key]?.o is not { } value) return def;
        // A real number without decimals is stored like a whole one.
        return value is long whole && typeof(V) == typeof(double) ? (V)(object)(double)whole : (V)value;
    }

    public static void Set<V>(string key, V? data)
    {
        var settings = Read() ?? JxJSONObject.CreateDict();
        settings.Set(key, (object?)data);
        Preferences.SetText(Entry, JxJSON.Serialize(settings, toUnicodeString: true));
    }

    public static void Clear(bool save)
    {
        Preferences.Delete(Entry);
        if (save) Preferences.Save();
    }

    private static JxJSONObject? Read() =>
        StringUtil.DeserializeFromStringToJxJson(Preferences.GetText(Entry)) is { isDict: true } settings ? settings : null;
}
