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
        HasLost = SavesNothing = false;
        Unwritten.Clear();
        InTheWay.Clear();
    });

    /// <summary>Something cannot be written any more, or all is well again.</summary>
    internal static event Action? IsFailingChanged;

    public static bool IsFailing => Unwritten.Count > 0;

    /// <summary>The game in play has only begun, and another one has come to its place: nothing of it is to be saved.</summary>
    internal static bool SavesNothing { get; set; }

    /// <summary>Something could not be read, and the player has not been told yet.</summary>
    public static bool HasLost { get; set; }

    /// <summary>
    /// Each file is kept twice. The second one is written after the first, and read when that one is damaged or missing. All copies lie in the player's folder:
    /// whoever carries it over has everything, also the purse, which lies beside it.
    /// </summary>
    public static string CopyOf(string path) => $"{Folders.PlayerData}/{path[Folders.PlayerData.Length..].TrimStart('/')}.copy";

    /// <summary>Older games had the copy of the purse beside it.</summary>
    private static string OldCopyOf(string path) => path + ".copy";

    /// <summary>The file itself first.</summary>
    internal static IEnumerable<string> PlacesOf(string path) => new[] { path, CopyOf(path), OldCopyOf(path) }.Distinct();

    /// <summary>Replaces a file, and its copy after it, in one step each.</summary>
    public static bool Write(string path, byte[] content)
    {
        if (!WriteOnce(path, content)) return false;
        var copy = CopyOf(path);
        // The file itself is safe on the disk, so nobody has to wait until its copy is.
        var isCopied = MakeRoom(copy) && Files.WriteBytes(copy, content, waits: false);
        if (isCopied && copy != OldCopyOf(path)) Files.Delete(OldCopyOf(path));
        return true;
    }

    /// <summary>The same without a copy.</summary>
    internal static bool WriteOnce(string path, byte[] content)
    {
        var (wasFailing, isWritten) = (IsFailing, MakeRoom(path) && Files.WriteBytes(path, content));
        if (isWritten || SavesNothing) Unwritten.Remove(path);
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

    /// <summary>A record wherever it may lie, the file itself first. Nothing is changed by it.</summary>
    internal static FoundFile[] Find(string path, Func<byte[], string> decode, Func<string, bool> isWhole, params IEnumerable<string> otherPlaces)
    {
        if (Unwritten.TryGetValue(path, out var latest)) return [Take(path, latest)];
        FoundFile[] found =
        [
            .. PlacesOf(path).Concat(otherPlaces).Select(place =>
                !Files.TryRead(place, out var content) ? new(place, IsReadable: false) : content is null ? new(place) : Take(place, content)),
        ];
        // An older version of the game writes back the checksum that it has read, which no longer fits, but its two files are equal.
        found = Array.ConvertAll(found, file => file.Text is { IsSound: false } text && found.Count(other => other.Text == text) > 1 && isWhole(text.Record)
            ? file with { Text = text with { IsSound = true } } : file);
        if (Array.Exists(found, static file => file.IsSound) || found.Select(static file => file.Content).OfType<byte[]>().ToArray() is not [var one, var other, ..]) return found;
        return Twins.Join(one, other, content => Take(path, content).IsSound) is { } whole ? [.. found, Take(path, whole)] : found;

        FoundFile Take(string place, byte[] content) => new(place, content, Checksum.Take(decode(content), isWhole));
    }

    /// <summary>
    /// The texts that a record is read from: the first sound one alone, otherwise all that there are.
    /// None when a file cannot be read now, which may hold the only sound one.
    /// </summary>
    internal static SavedText[]? TextsOf(FoundFile[] found) =>
        Array.Find(found, static file => file.IsSound) is { Text: { } sound } ? [sound]
        : Array.TrueForAll(found, static file => file.IsReadable) ? [.. found.Select(static file => file.Text).OfType<SavedText>()]
        : null;

    /// <summary>Gives a damaged file another name, so that a new one can take its place. Until that succeeds nothing is written there.</summary>
    public static void SetAside(string path)
    {
        HasLost = true;
        GiveWay(Files.Exists(path) ? path : CopyOf(path), "damaged");
    }

    /// <summary>Keeps a copy of a file that a newer game has written, since this one writes only what it knows.</summary>
    public static void KeepCopy(string path)
    {
        if (Files.ReadBytes(path) is { } content) Files.WriteBytes(FreeName(path, "newer"), content);
    }

    /// <summary>Gives the file another name before anything is written there.</summary>
    internal static void GiveWay(string path, string reason)
    {
        InTheWay[path] = reason;
        MakeRoom(path);
    }

    /// <summary>The record in a text; none when it is damaged.</summary>
    internal static T? Parse<T>(string path, string text) where T : class
    {
        try
        {
            return PlainJson.Read<T>(text);
        }
        catch (JsonException error)
        {
            Log.Warning($"{path} is damaged: {error.Message}");
            return null;
        }
    }

    private static T? ReadAlone<T>(string path) where T : class => Files.ReadText(path) is { } text ? Parse<T>(path, text) : null;

    private static bool MakeRoom(string path)
    {
        if (!InTheWay.TryGetValue(path, out var reason)) return true;
        if (Files.TryRead(path, out var content) && content is null) return InTheWay.Remove(path);
        var name = FreeName(path, reason);
        if (!Files.Move(path, name)) return false;
        Log.Error($"{path} ({reason}) is kept as {name}");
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
