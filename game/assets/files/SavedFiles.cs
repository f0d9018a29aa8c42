using System.IO;
using System.Text.Json;

namespace Velvet.Assets;

/// <summary>Sees to it that nothing is ever written over a saved game that this one cannot read.</summary>
public static class SavedFiles
{
    /// <summary>What a file would hold if it could be written.</summary>
    private static readonly Dictionary<string, byte[]> Unwritten = [];

    /// <summary>What has to get another name before a file can take its place.</summary>
    private static readonly Dictionary<string, string> InTheWay = [];

    /// <summary>The files as the game has read or written them last.</summary>
    private static readonly Dictionary<string, string> Known = [];

    static SavedFiles() => World.OnReset(static () =>
    {
        Known.Clear();
        HasLost = false;
        Unwritten.Clear();
        InTheWay.Clear();
    });

    /// <summary>Something cannot be written any more, or all is well again.</summary>
    internal static event Action? IsFailingChanged;

    public static bool IsFailing => Unwritten.Count > 0;

    /// <summary>
    /// Somebody else's file lies in the place of one of them: the disk was late, or another machine has brought its own. The running game knows nothing of it,
    /// and writes nothing any more.
    /// </summary>
    private static bool AreForeign => Known.Any(static file => StampOf(file.Key) is { Length: > 0 } now && now != file.Value);

    /// <summary>Something could not be read, and the player has not been told yet.</summary>
    public static bool HasLost { get; set; }

    /// <summary>
    /// Each file is kept twice. The second one is written after the first, and read when that one is damaged or missing. That of the purse, which lies beside the
    /// player's folder, lies in it: whoever carries over the folder has everything.
    /// </summary>
    public static string CopyOf(string path) =>
        (path.StartsWith(Folders.PlayerData, StringComparison.Ordinal) && path[Folders.PlayerData.Length] != '/' ? path.Insert(Folders.PlayerData.Length, "/") : path) + ".copy";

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
        var (wasFailing, isWritten) = (IsFailing, !AreForeign && MakeRoom(path) && Files.WriteBytes(path, content));
        if (isWritten)
        {
            Unwritten.Remove(path);
            Known[path] = StampOf(path);
        }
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
        var stamp = StampOf(path);
        var isFileKnown = Files.TryRead(path, out var file);
        if (isFileKnown) Known[path] = stamp;
        var isCopyKnown = Files.TryRead(CopyOf(path), out var copy);
        var texts = new[] { file, copy }.OfType<byte[]>().Select(content => Checksum.Take(decode(content))).ToArray();
        if (Array.Find(texts, static text => text.Fits) is { Fits: true } sound)
        {
            if (!isFileKnown) GiveWay(path, "unreadable");
            return [sound.Record];
        }
        if (!isFileKnown || !isCopyKnown) return null;
        return [.. texts.Select(static text => text.Record)];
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

    /// <summary>Empty for a missing file.</summary>
    private static string StampOf(string path) => new FileInfo(path) is { Exists: true } file ? $"{file.LastWriteTimeUtc.Ticks} {file.Length}" : "";

    private static string FreeName(string path, string kind)
    {
        for (var number = 1; ; number++)
        {
            var name = $"{path}.{kind}-{number}";
            if (!Files.Exists(name)) return name;
        }
    }
}
