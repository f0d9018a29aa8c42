using System.IO;

namespace VelvetEngine;

/// <summary>
/// Small values that survive restarts, by key. Each change is one line at the end of two equal files,
/// so that neither a crash in the middle of a line nor the loss of one file costs a value.
/// </summary>
public static class Preferences
{
    /// <summary>So many may gather before the files are written afresh.</summary>
    private const int SupersededLines = 200;

    private static readonly Dictionary<string, object> Values = new(StringComparer.Ordinal);
    private static string? folder;

    /// <summary>Those of both files that could be read, or are missing. Nothing is written over the others.</summary>
    private static string[] open = [];

    /// <summary>A change could not be written, or a part of it stands at the end of a file: the next one writes all afresh.</summary>
    private static bool isBehind;

    static Preferences() => World.OnReset(() => folder = null);

    public static string GetText(string key, string otherwise = "") => Get(key, otherwise);
    public static int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public static float GetFloat(string key, float otherwise = 0) => Get(key, otherwise);
    public static void SetText(string key, string value) => Set(key, value);
    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);

    public static bool Has(string key)
    {
        Open();
        return Values.ContainsKey(key);
    }

    public static void Delete(string key)
    {
        Open();
        if (Values.Remove(key)) Append(new PreferenceLine(key, null));
    }

    public static void DeleteAll()
    {
        Open();
        PreferenceLine[] lines = [.. Values.Keys.Select(static key => new PreferenceLine(key, null))];
        Values.Clear();
        Append(lines);
    }

    /// <summary>Rewrites both files without superseded lines and flushes them to the disk.</summary>
    public static void Save()
    {
        Open();
        var text = string.Concat(Values.Select(pair => new PreferenceLine(pair.Key, pair.Value)));
        isBehind = open.Count(file => !Files.WriteText(file, text)) > 0;
    }

    /// <summary>Reads them anew. False when there may be values that cannot be read: until this succeeds, all have their defaults, and nothing is written.</summary>
    public static bool TryOpen()
    {
        folder = null;
        Open();
        return open.Length > 0;
    }

    /// <summary>Reads the values once for each folder: the file with more intact lines holds.</summary>
    private static void Open()
    {
        if (folder == Folders.PlayerData) return;
        (folder, isBehind) = (Folders.PlayerData, false);
        Values.Clear();

        var files = new[] { "preferences.txt", "preferences.copy.txt" }.Select(static name => Read(Path.Combine(folder!, name))).ToArray();
        var isThere = Array.Exists(files, static file => file.Text is not null);
        open = isThere || Array.TrueForAll(files, static file => file.IsKnown) ? [.. files.Where(static file => file.IsKnown).Select(static file => file.Path)] : [];
        if (!isThere) return;
        var whole = files.Select(static file => ReadLines(file.Text ?? "")).MaxBy(static lines => lines.Count)!;
        foreach (var line in whole) Apply(line);

        var isDamaged = files[0].Text != files[1].Text || files[0].Text is [.., not '\n'];
        if (isDamaged) Log.Warning($"The preferences in {folder} were damaged; {Values.Count} values were restored");
        if (isDamaged || whole.Count > Values.Count + SupersededLines) Save();
    }

    private static (string Path, bool IsKnown, string? Text) Read(string path) =>
        (path, KnownFiles.TryRead(path, out var content), content is null ? null : Files.Decode(content));

    private static T Get<T>(string key, T otherwise)
    {
        Open();
        return Values.TryGetValue(key, out var found) && found is T value ? value : otherwise;
    }

    private static void Set(string key, object value)
    {
        Open();
        if (Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        Values[key] = value;
        Append(new PreferenceLine(key, value));
    }

    /// <summary>Where a file is missing, others may have taken both away: the lines alone would be all that is left.</summary>
    private static void Append(params IEnumerable<PreferenceLine> lines)
    {
        if (isBehind || !Array.TrueForAll(open, Files.Exists))
        {
            Save();
            return;
        }
        var text = string.Concat(lines);
        isBehind = open.Count(file => !Files.Append(file, text)) > 0;
    }

    /// <summary>A line counts only with its end: what a crash cut short is no value.</summary>
    private static List<PreferenceLine> ReadLines(string text) =>
        [.. text.Split('\n')[..^1].Select(PreferenceLine.Read).OfType<PreferenceLine>()];

    private static void Apply(PreferenceLine line)
    {
        if (line.Value is not null) Values[line.Key] = line.Value;
        else Values.Remove(line.Key);
    }
}
