using System.Collections.Concurrent;
using System.IO;
using System.Security.Cryptography;

namespace VelvetEngine;

/// <summary>
/// The player's files as the game has read or written them last. Should other ones lie in their place, since a disk came late or another machine has brought its
/// own, the running game knows nothing of what they hold: until they have gone, <see cref="Files"/> changes nothing that belongs to the player.
/// </summary>
public static class KnownFiles
{
    private static readonly ConcurrentDictionary<string, Known> All = [];

    /// <summary>So that it is logged once.</summary>
    private static bool wereReplaced;

    static KnownFiles() => World.OnReset(static () =>
    {
        wereReplaced = false;
        All.Clear();
    });

    /// <summary>Other files were found for the first time, perhaps by somebody who has nothing to tell the player.</summary>
    public static event Action? Replaced;

    /// <summary>Other files lie in the place of those of the running game.</summary>
    public static bool AreReplaced => FindOther() is not null;

    /// <summary>Reads a file as <see cref="Files.TryRead"/> does, and knows it from then on, also when it is missing.</summary>
    public static bool TryRead(string path, out byte[]? content)
    {
        var stamp = StampOf(path);
        if (!Files.TryRead(path, out content)) return false;
        All[path] = new(stamp, [MarkOf(content)]);
        return true;
    }

    /// <summary>All files are about to be read anew.</summary>
    public static void Forget() => All.Clear();

    /// <summary>Whether anything may be written there. Who is the first to be refused has others told of it.</summary>
    public static bool LetWrite(string path)
    {
        if (!path.StartsWith(Folders.PlayerData, StringComparison.Ordinal)) return true;
        var other = FindOther();
        var isNews = other is not null && !wereReplaced;
        wereReplaced = other is not null;
        if (isNews)
        {
            Log.Error($"{other} is not what this game has read or written; nothing is saved while it lies there");
            Replaced?.Invoke();
        }
        return other is null;
    }

    /// <summary>The game is about to write this. Should that fail, it may have done its work all the same.</summary>
    internal static void Expect(string path, byte[] content)
    {
        if (All.TryGetValue(path, out var known)) All[path] = known with { Marks = [.. known.Marks, MarkOf(content)] };
    }

    /// <summary>The game has just changed it: what lies there is its own.</summary>
    internal static void Renew(string path)
    {
        if (All.ContainsKey(path) && Files.ReadBytes(path) is { } content) All[path] = new(StampOf(path), [MarkOf(content)]);
    }

    private static string? FindOther() => All.FirstOrDefault(static file => IsOther(file.Key, file.Value)).Key;

    /// <summary>A missing file is no other one, and neither is one that somebody has only touched or copied.</summary>
    private static bool IsOther(string path, Known known)
    {
        var stamp = StampOf(path);
        if (stamp.Length == 0 || stamp == known.Stamp) return false;
        if (!Files.TryRead(path, out var content) || content is not null && !known.Marks.Contains(MarkOf(content))) return true;
        All[path] = known with { Stamp = stamp };
        return false;
    }

    /// <summary>Tells without reading it that a file is as it was. Empty for a missing one.</summary>
    private static string StampOf(string path) => new FileInfo(path) is { Exists: true } file ? $"{file.LastWriteTimeUtc.Ticks} {file.Length}" : "";

    private static string MarkOf(byte[]? content) => content is null ? "" : Convert.ToHexString(SHA256.HashData(content));

    /// <param name="Stamp">When it was seen last.</param>
    /// <param name="Marks">Of every content that is the game's own.</param>
    private sealed record Known(string Stamp, string[] Marks);
}
