using System.Collections.Concurrent;
using System.IO;
using System.Security.Cryptography;
using System.Threading;

namespace VelvetEngine;

/// <summary>
/// The files that hold the game in play. Should another one lie in their place, since a disk came late or another machine has brought its own, it is kept
/// elsewhere before <see cref="Files"/> changes anything that belongs to the player.
/// </summary>
public static class KnownFiles
{
    /// <summary>The time and the length of each file when it was last seen to be the game's own.</summary>
    private static readonly ConcurrentDictionary<string, string> Stamps = [];

    /// <summary>
    /// Marks of all contents that the game has read, written or kept: what it had an hour ago is no other game.
    /// Each path has its own marks, since a kept copy of a file does not mean that the file itself was kept.
    /// </summary>
    private static readonly ConcurrentDictionary<(string Path, string Mark), bool> Own = [];

    private static readonly Lock Keeping = new();

    static KnownFiles() => World.OnReset(Forget);

    /// <summary>Keeps files of another game, by their paths; false when they have to stay where they are.</summary>
    public static Func<IReadOnlyDictionary<string, byte[]>, bool> Keep { private get; set; } = static _ => true;

    /// <summary>The game goes on with this content of a file; without one, whatever lies there is not its own.</summary>
    public static void Know(string path, byte[]? content)
    {
        Stamps[path] = "";
        Expect(path, content);
    }

    /// <summary>Forgets all of them, since the files are about to be read anew.</summary>
    public static void Forget()
    {
        Stamps.Clear();
        Own.Clear();
    }

    /// <summary>Whether anything may be written there. Another game is in safety then, also one that has come in the meantime.</summary>
    public static bool LetWrite(string path)
    {
        if (!IsPlayers(path)) return true;
        lock (Keeping)
        {
            while (FindOthers() is { } others)
            {
                if (others.Count == 0) return true;
                if (!Keep(others)) return false;
                foreach (var (place, content) in others) Expect(place, content);
                Log.Warning($"{string.Join(", ", others.Keys)}: not what this game has read or written, and kept elsewhere");
            }
            return false;
        }
    }

    /// <summary>The game is about to write this. Even if that fails, the new content may have reached the disk.</summary>
    internal static void Expect(string path, byte[]? content)
    {
        if (content is not null && Stamps.ContainsKey(path)) Own[(path, MarkOf(content))] = true;
    }

    /// <summary>The time and the length of a file, which tell a change without reading it; empty for a missing one.</summary>
    internal static string StampOf(string path) => new FileInfo(path) is { Exists: true } file ? $"{file.LastWriteTimeUtc.Ticks} {file.Length}" : "";

    /// <summary>
    /// The files that hold another game; none when one of them cannot be read. Missing files do not count, nor those that somebody has only touched or copied.
    /// </summary>
    private static Dictionary<string, byte[]>? FindOthers()
    {
        Dictionary<string, byte[]> others = [];
        foreach (var (path, known) in Stamps)
        {
            var stamp = StampOf(path);
            if (stamp.Length == 0 || stamp == known || !IsPlayers(path)) continue;
            if (!Files.TryRead(path, out var content)) return null;
            if (content is null) continue;
            if (Own.ContainsKey((path, MarkOf(content)))) Stamps[path] = stamp;
            else others[path] = content;
        }
        return others;
    }

    /// <summary>Whether a file belongs to who plays now. While that is a guest, the player's own files are left alone.</summary>
    private static bool IsPlayers(string path) => path.StartsWith(Folders.PlayerData, StringComparison.Ordinal);

    private static string MarkOf(byte[] content) => Convert.ToHexString(SHA256.HashData(content));
}
