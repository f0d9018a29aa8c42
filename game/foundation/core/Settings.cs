using System.IO;

namespace Velvet.Foundation;

/// <summary>
/// Keys and addresses that belong to a build and not to its code, by name: the texts of <c>settings/settings.json</c>
/// among the content. What has no value there is switched off.
/// </summary>
public static class Settings
{
    private static readonly Dictionary<string, string?> Given = [];
    private static readonly HashSet<string> Missed = [];
    private static JxJSONObject? file;

    static Settings() => World.OnReset(() =>
    {
        Given.Clear();
        Missed.Clear();
        file = null;
    });

    /// <summary>The value of a setting; without one the first call logs an error.</summary>
    public static string? Get(string name)
    {
        if (Has(name)) return Find(name);
        if (Missed.Add(name)) JxDebug.LogError($"The setting \"{name}\" has no value; what needs it is switched off.");
        return null;
    }

    /// <summary>Whether a setting has a value, without an error when it has none: for what may well be switched off.</summary>
    public static bool Has(string name) => !string.IsNullOrEmpty(Find(name));

    /// <summary>Gives a setting another value until the next world begins.</summary>
    public static void Set(string name, string? value) => Given[name] = value;

    private static string? Find(string name) => Given.TryGetValue(name, out var text) ? text : File.GetString(name);

    private static JxJSONObject File => file ??= Read(Files.ReadText(Path.Combine(Folders.Content, "settings", "settings.json"))) ?? JxJSONObject.CreateDict();

    /// <summary>Reads the settings. Of a damaged file all counts that can still be read.</summary>
    private static JxJSONObject? Read(string? text)
    {
        try
        {
            return JxJSON.Deserialize(text);
        }
        catch (FormatException error)
        {
            JxDebug.LogError($"The settings are missing or damaged: {error.Message}");
            return StringUtil.DeserializeFromStringToJxJson(text);
        }
    }
}
