using System.Text.Json;

namespace Velvet.Assets;

/// <summary>Sees to it that nothing is ever written over a saved game that this one cannot read.</summary>
public static class SavedFiles
{
    private static readonly HashSet<string> Failing = [];

    static SavedFiles() => World.OnReset(static () =>
    {
        HasLost = false;
        Failing.Clear();
    });

    /// <summary>A file cannot be written.</summary>
    internal static event Action? NotSaved;

    /// <summary>Something could not be read, and the player has not been told yet.</summary>
    public static bool HasLost { get; set; }

    /// <summary>Each file is kept twice. The second one is written after the first, and read when that one is damaged.</summary>
    public static string CopyOf(string path) => path + ".copy";

    /// <summary>
    /// Replaces a file, and its copy after it, in one step each. The player hears once when that fails, and again only after all was well in between.
    /// </summary>
    public static bool Write(string path, byte[] content)
    {
        if (!WriteOnce(path, content)) return false;
        // The file itself is safe on the disk.
        Files.WriteBytes(CopyOf(path), content, waits: false);
        return true;
    }

    /// <summary>The same without a copy.</summary>
    internal static bool WriteOnce(string path, byte[] content)
    {
        var isWritten = Files.WriteBytes(path, content);
        if (isWritten) Failing.Remove(path);
        else if (Failing.Add(path) && Failing.Count == 1) NotSaved?.Invoke();
        return isWritten;
    }

    /// <summary>A record out of a file, or out of its copy when that is damaged or missing; none when both are.</summary>
    public static T? Read<T>(string path) where T : class => ReadAlone<T>(path) ?? ReadAlone<T>(CopyOf(path));

    /// <summary>Gives a damaged file another name, so that a new one can take its place.</summary>
    public static void SetAside(string path)
    {
        var name = FreeName(path, "damaged");
        Log.Error($"{path} is damaged; what is left of it is kept as {name}");
        Files.Move(path, name);
        HasLost = true;
    }

    /// <summary>Keeps a copy of a file that a newer game has written, since this one writes only what it knows.</summary>
    public static void KeepCopy(string path)
    {
        if (Files.ReadBytes(path) is { } content) Files.WriteBytes(FreeName(path, "newer"), content);
    }

    /// <summary>The same without a look at the copy.</summary>
    internal static T? ReadAlone<T>(string path) where T : class
    {
        try
        {
            return PlainJson.Read<T>(Files.ReadText(path) ?? "");
        }
        catch (JsonException error)
        {
            Log.Warning($"{path} is damaged: {error.Message}");
            return null;
        }
    }

    private static string FreeName(string path, string kind)
    {
        for (var number = 1; ; number++)
        {
            var name = $"{path}.{kind}-{number}";
            if (!Files.Exists(name)) return name;
        }
    }
}
