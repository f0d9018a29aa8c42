using System.Text.Json;

namespace Velvet.Assets;

/// <summary>Sees to it that nothing is ever written over a saved game that this one cannot read.</summary>
public static class SavedFiles
{
    /// <summary>What a file would hold if it could be written.</summary>
    private static readonly Dictionary<string, byte[]> Unwritten = [];

    /// <summary>What has to get another name before a file can take its place.</summary>
    private static readonly Dictionary<string, string> InTheWay = [];

    static SavedFiles() => World.OnReset(static () =>
    {
        HasLost = false;
        Unwritten.Clear();
        InTheWay.Clear();
    });

    /// <summary>Something cannot be written any more, or all is well again.</summary>
    internal static event Action? IsFailingChanged;

    public static bool IsFailing => Unwritten.Count > 0;

    /// <summary>Something could not be read, and the player has not been told yet.</summary>
    public static bool HasLost { get; set; }

    /// <summary>Each file is kept twice. The second one is written after the first, and read when that one is damaged.</summary>
    public static string CopyOf(string path) => path + ".copy";

    /// <summary>Replaces a file, and its copy after it, in one step each.</summary>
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
        var (wasFailing, isWritten) = (IsFailing, MakeRoom(path) && Files.WriteBytes(path, content));
        if (isWritten) Unwritten.Remove(path);
        else Unwritten[path] = content;
        if (IsFailing != wasFailing) IsFailingChanged?.Invoke();
        return isWritten;
    }

    /// <summary>Tries again what could not be written; false when something still cannot.</summary>
    public static bool WriteAgain()
    {
        foreach (var (path, content) in Unwritten.ToArray()) WriteOnce(path, content);
        return !IsFailing;
    }

    /// <summary>A record out of a file, or out of its copy when that is damaged or missing; none when both are.</summary>
    public static T? Read<T>(string path) where T : class => ReadAlone<T>(path) ?? ReadAlone<T>(CopyOf(path));

    /// <summary>
    /// The texts of a record and of its copy, as far as they are there. One whose checksum fits stands alone.
    /// None when something cannot be read that may be the only sound one.
    /// </summary>
    internal static string[]? ReadBoth(string path, Func<byte[], string> decode)
    {
        if (Unwritten.TryGetValue(path, out var latest)) return [Checksum.Take(decode(latest)).Record];
        var isFileKnown = Files.TryRead(path, out var file);
        var isCopyKnown = Files.TryRead(CopyOf(path), out var copy);
        var texts = new[] { file, copy }.OfType<byte[]>().Select(content => Checksum.Take(decode(content))).ToArray();
        if (Array.Find(texts, static text => text.Fits) is { Fits: true } sound)
        {
            if (!isFileKnown) GiveWay(path, "unreadable");
            return [sound.Record];
        }
        return isFileKnown && isCopyKnown ? [.. texts.Select(static text => text.Record)] : null;
    }

    /// <summary>Gives a damaged file another name, so that a new one can take its place. Until that succeeds nothing is written there.</summary>
    public static void SetAside(string path)
    {
        HasLost = true;
        GiveWay(path, "damaged");
    }

    /// <summary>Keeps a copy of a file that a newer game has written, since this one writes only what it knows.</summary>
    public static void KeepCopy(string path)
    {
        if (Files.ReadBytes(path) is { } content) Files.WriteBytes(FreeName(path, "newer"), content);
    }

    /// <summary>None of what is damaged.</summary>
    internal static T? Parse<T>(string path, byte[] content) where T : class
    {
        try
        {
            return PlainJson.Read<T>(Files.Decode(content));
        }
        catch (JsonException error)
        {
            Log.Warning($"{path} is damaged: {error.Message}");
            return null;
        }
    }

    private static T? ReadAlone<T>(string path) where T : class => Files.ReadBytes(path) is { } content ? Parse<T>(path, content) : null;

    private static void GiveWay(string path, string reason)
    {
        InTheWay[path] = reason;
        MakeRoom(path);
    }

    private static bool MakeRoom(string path)
    {
        if (!InTheWay.TryGetValue(path, out var reason)) return true;
        var name = FreeName(path, reason);
        if (!Files.Move(path, name)) return false;
        Log.Error($"{path} is {reason}; what is left of it is kept as {name}");
        return InTheWay.Remove(path);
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
