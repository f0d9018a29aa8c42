using System.Collections.Concurrent;
using System.IO;
using System.Security.Cryptography;
using System.Threading;

namespace VelvetEngine;

/// <summary>
/// The player's records as the game has read or written them. Should others lie in their place, since a disk came late or another machine has brought its own,
/// they are kept elsewhere before <see cref="Files"/> changes anything that belongs to the player.
/// </summary>
public static class KnownFiles
{
    /// <summary>What each looked like when it was last seen to be the game's own.</summary>
    private static readonly ConcurrentDictionary<string, string> Stamps = [];

    /// <summary>Marks of all that the game has read or written: what it had yesterday in the same run is no other game.</summary>
    private static readonly ConcurrentDictionary<string, bool> Own = [];

    private static readonly Lock Keeping = new();

    static KnownFiles() => World.OnReset(Forget);

    /// <summary>Keeps files of somebody else, by their paths; false when that failed, and they have to stay where they are.</summary>
    public static Func<IReadOnlyDictionary<string, byte[]>, bool> Keep { private get; set; } = static _ => true;

    /// <summary>Reads a file as <see cref="Files.TryRead"/> does, and knows it from then on, also when it is missing.</summary>
    public static bool TryRead(string path, out byte[]? content)
    {
        var stamp = StampOf(path);
        if (!Files.TryRead(path, out content)) return false;
        if (content is not null) Own[MarkOf(content)] = true;
        Stamps[path] = stamp;
        return true;
    }

    /// <summary>The game has read it, and found that it is somebody else's.</summary>
    public static void Disown(string path)
    {
        if (Files.ReadBytes(path) is { } content) Own.TryRemove(MarkOf(content), out _);
        Stamps[path] = "";
    }

    /// <summary>All files are about to be read anew.</summary>
    public static void Forget()
    {
        Stamps.Clear();
        Own.Clear();
    }

    /// <summary>Whether anything may be written there. What somebody else has left is in safety then.</summary>
    public static bool LetWrite(string path)
    {
        if (!IsPlayers(path)) return true;
        lock (Keeping)
        {
            if (FindOthers() is not { } others || others.Count > 0 && !Keep(others)) return false;
            foreach (var content in others.Values) Own[MarkOf(content)] = true;
            if (others.Count > 0) Log.Error($"{string.Join(", ", others.Keys)}: not what this game has read or written, and kept elsewhere");
            return true;
        }
    }

    /// <summary>The game is about to write this. Should that fail, it may have done its work all the same.</summary>
    internal static void Expect(string path, byte[] content)
    {
        if (Stamps.ContainsKey(path)) Own[MarkOf(content)] = true;
    }

    /// <summary>Tells without reading it whether a file is as it was. Empty for a missing one.</summary>
    internal static string StampOf(string path) => new FileInfo(path) is { Exists: true } file ? $"{file.LastWriteTimeUtc.Ticks} {file.Length}" : "";

    /// <summary>None when something lies there that cannot be read. A missing file is no other one, and neither is one that somebody has only touched or copied.</summary>
    private static Dictionary<string, byte[]>? FindOthers()
    {
        Dictionary<string, byte[]> others = [];
        foreach (var (path, known) in Stamps)
        {
            var stamp = StampOf(path);
            if (stamp.Length == 0 || stamp == known || !IsPlayers(path)) continue;
            if (!Files.TryRead(path, out var content)) return null;
            if (content is null) continue;
            if (Own.ContainsKey(MarkOf(content))) Stamps[path] = stamp;
            else others[path] = content;
        }
        return others;
    }

    /// <summary>While a guest plays, the player's own files are out of reach.</summary>
    private static bool IsPlayers(string path) => path.StartsWith(Folders.PlayerData, StringComparison.Ordinal);

    private static string MarkOf(byte[] content) => Convert.ToHexString(SHA256.HashData(content));
}
