using System.Collections.Concurrent;
using System.IO;
using System.Text;

namespace VelvetEngine;

/// <summary>Whole files as UTF-8 text or bytes. Paths may use either slash. What goes wrong is logged here and told by the result.</summary>
public static class Files
{
    /// <summary>Faults that were logged of a path, until it goes well again: who tries again and again would fill the log.</summary>
    private static readonly ConcurrentDictionary<(string What, string Path), string> Faults = [];

    static Files() => World.OnReset(Faults.Clear);

    public static bool Exists(string path) => File.Exists(Native(path));

    /// <summary>The text without its byte-order mark; none when the file is missing or cannot be read.</summary>
    public static string? ReadText(string path) => ReadBytes(path) is { } content ? Decode(content) : null;

    public static byte[]? ReadBytes(string path)
    {
        TryRead(path, out var content);
        return content;
    }

    /// <summary>
    /// False when there may be something that cannot be read, for instance because the disk behind a link is not there yet.
    /// A missing file gives true and no content.
    /// </summary>
    public static bool TryRead(string path, out byte[]? content)
    {
        content = null;
        try
        {
            content = File.ReadAllBytes(Native(path));
            Forgive("read", path);
            return true;
        }
        // Where the folder cannot be read, File.Exists would say no, too: only these errors mean that the file is missing.
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return !LeadsNowhere(Native(path));
        }
        catch (Exception error) when (IsOfDisk(error))
        {
            Tell("read", path, error.Message);
            return false;
        }
    }

    public static bool WriteText(string path, string text, bool withMark = false) => WriteBytes(path, Encode(text, withMark));

    /// <summary>
    /// Writes a side file, flushes it to the disk and puts it in place in one step: whoever reads the path finds the old content or the new one, never a part.
    /// Flushed once more, the new one is there after a loss of power, too.
    /// </summary>
    /// <param name="waits">False leaves the flushing to the system, for what a loss of power may cost.</param>
    public static bool WriteBytes(string path, byte[] content, bool waits = true)
    {
        KnownFiles.Expect(path, content);
        return Try("write", path, static (at, value) =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(at))!);
            var side = at + ".new";
            using var file = new FileStream(side, FileMode.Create, FileAccess.Write, FileShare.Delete);
            file.Write(value.content);
            file.Flush(value.waits);
            // The flush takes a while, in which another program may have put a file there.
            if (!KnownFiles.LetWrite(at)) return false;
            File.Move(side, at, overwrite: true);
            file.Flush(value.waits);
            return true;
        }, (content, waits));
    }

    /// <summary>Adds to the end of a file at once, without waiting for the disk.</summary>
    public static bool Append(string path, string text) => KnownFiles.LetWrite(path) && Try("write", path, static (at, text) =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(at))!);
        File.AppendAllText(at, text);
        return true;
    }, text);

    public static bool Delete(string path) => KnownFiles.LetWrite(path) && Try("delete", path, static (at, _) =>
    {
        if (File.Exists(at)) File.Delete(at);
        return true;
    }, 0);

    /// <summary>Moves a file over the one that may be there.</summary>
    public static bool Move(string path, string target) => KnownFiles.LetWrite(path) && Try("move", path, static (at, target) =>
    {
        File.Move(at, target, overwrite: true);
        return true;
    }, Native(target));

    /// <summary>The paths of files in a folder; none when it is missing.</summary>
    public static string[] List(string path, string pattern) => List(path, pattern, Directory.GetFiles);

    public static string[] ListFolders(string path, string pattern) => List(path, pattern, Directory.GetDirectories);

    public static bool MakeFolder(string path) => Try("make folder", path, static (at, _) => Directory.CreateDirectory(at).Exists, 0);

    private static string[] List(string path, string pattern, Func<string, string, string[]> find) =>
        Directory.Exists(path) ? Try("list", path, find, pattern) ?? [] : [];

    /// <summary>Whether the way to a missing file ends at a link to something that is not there, such as a disk that has not come yet.</summary>
    private static bool LeadsNowhere(string? path)
    {
        for (; !string.IsNullOrEmpty(path); path = Path.GetDirectoryName(path))
        {
            if (!Path.Exists(path)) continue;
            if (new FileInfo(path).ResolveLinkTarget(returnFinalTarget: true) is { } end && !Path.Exists(end.FullName))
            {
                Tell("follow", path, $"{end.FullName} is not there");
                return true;
            }
            Forgive("follow", path);
            return false;
        }
        return false;
    }

    private static string Native(string path) => path.Replace('\\', '/');

    /// <summary>The text of a file without its byte-order mark.</summary>
    public static string Decode(ReadOnlySpan<byte> content) =>
        Encoding.UTF8.GetString(content.StartsWith(Encoding.UTF8.Preamble) ? content[Encoding.UTF8.Preamble.Length..] : content);

    private static byte[] Encode(string text, bool withMark)
    {
        var encoding = new UTF8Encoding(withMark);
        return [.. encoding.GetPreamble(), .. encoding.GetBytes(text)];
    }

    private static TResult? Try<TResult, TValue>(string what, string path, Func<string, TValue, TResult?> work, TValue value)
    {
        try
        {
            var result = work(Native(path), value);
            Forgive(what, path);
            return result;
        }
        catch (Exception error) when (IsOfDisk(error))
        {
            Tell(what, path, error.Message);
            return default;
        }
    }

    /// <summary>The last one is what a write beyond the system's limit on the size of files fails with.</summary>
    private static bool IsOfDisk(Exception error) => error is IOException or UnauthorizedAccessException or ArgumentOutOfRangeException;

    private static void Tell(string what, string path, string reason)
    {
        if (Faults.TryGetValue((what, path), out var told) && told == reason) return;
        Faults[(what, path)] = reason;
        Log.Error($"Cannot {what} {path}: {reason}");
    }

    private static void Forgive(string what, string path) => Faults.TryRemove((what, path), out _);
}
