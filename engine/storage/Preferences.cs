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

    /// <summary>Both files; none while there may be values that cannot be read.</summary>
    private static string[] files = [];

    /// <summary>What both looked like after the latest change; none when it could not be written, or only in part.</summary>
    private static string? stamps;

    static Preferences() => World.OnReset(() => folder = null);

    private static string Stamps => string.Join(' ', files.Select(KnownFiles.StampOf));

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
        Write(file => Files.WriteText(file, text));
    }

    /// <summary>Reads them anew. False when there may be values that cannot be read: until this succeeds, all have their defaults, and nothing is written.</summary>
    public static bool TryOpen()
    {
        folder = null;
        Open();
        return files.Length > 0;
    }

    /// <summary>Reads the values once for each folder: the file with more intact lines holds.</summary>
    private static void Open()
    {
        if (folder == Folders.PlayerData) return;
        (folder, stamps) = (Folders.PlayerData, null);
        Values.Clear();

        files = [Path.Combine(folder, "preferences.txt"), Path.Combine(folder, "preferences.copy.txt")];
        var isKnown = true;
        var texts = Array.ConvertAll(files, file =>
        {
            isKnown &= Files.TryRead(file, out var content);
            return content is null ? null : Files.Decode(content);
        });
        if (texts is [null, null])
        {
            if (!isKnown) files = [];
            return;
        }
        var whole = new[] { ReadLines(texts[0], texts[1]), ReadLines(texts[1], texts[0]) }.MaxBy(static lines => lines.Count)!;
        foreach (var line in whole) Apply(line);

        var isDamaged = texts[0] != texts[1] || texts[0] is [.., not '\n'];
        if (isDamaged) Log.Warning($"The preferences in {folder} were damaged; {Values.Count} values were restored");
        if (isDamaged || whole.Count > Values.Count + SupersededLines) Save();
        else stamps = Stamps;
    }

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

    /// <summary>Adds lines to both files. When somebody has removed or changed one of them, both are written afresh from the values in play.</summary>
    private static void Append(params IEnumerable<PreferenceLine> lines)
    {
        var text = string.Concat(lines);
        if (stamps == Stamps) Write(file => Files.Append(file, text));
        else Save();
    }

    private static void Write(Func<string, bool> write) => stamps = files.Count(file => !write(file)) == 0 ? Stamps : null;

    /// <summary>
    /// A line counts only with its end: what a crash cut short is no value. A damaged line is taken from the other file, if that has as many lines.
    /// </summary>
    private static List<PreferenceLine> ReadLines(string? text, string? other)
    {
        var (lines, others) = ((text ?? "").Split('\n')[..^1], (other ?? "").Split('\n')[..^1]);
        return [.. lines.Select((line, i) => PreferenceLine.Read(line) ?? (others.Length == lines.Length ? PreferenceLine.Read(others[i]) : null)).OfType<PreferenceLine>()];
    }

    private static void Apply(PreferenceLine line)
    {
        if (line.Value is not null) Values[line.Key] = line.Value;
        else Values.Remove(line.Key);
    }
}
