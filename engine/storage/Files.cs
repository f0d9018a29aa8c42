using System.IO;
using System.Text;

namespace VelvetEngine;

/// <summary>Whole files as UTF-8 text or bytes. Paths may use either slash. What goes wrong is logged here and told by the result.</summary>
public static class Files
{
    public static bool Exists(string path) => File.Exists(Native(path));

    /// <summary>The text without its byte-order mark; none when the file is missing or cannot be read.</summary>
    public static string? ReadText(string path) => Try("read", path, static (at, _) => File.Exists(at) ? File.ReadAllText(at) : null, 0);

    public static byte[]? ReadBytes(string path) => Try("read", path, static (at, _) => File.Exists(at) ? File.ReadAllBytes(at) : null, 0);

    public static bool WriteText(string path, string text, bool withMark = false) => WriteBytes(path, Encode(text, withMark));

    /// <summary>
    /// Writes a side file, flushes it to the disk and puts it in place in one step:
    /// whoever reads the path finds the old content or the new one, never a part.
    /// </summary>
    /// <param name="waits">False leaves the flushing to the system, for what a loss of power may cost.</param>
    public static bool WriteBytes(string path, byte[] content, bool waits = true) => Try("write", path, static (at, value) =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(at))!);
        var side = at + ".new";
        using (var file = new FileStream(side, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(value.content);
            file.Flush(value.waits);
        }
        File.Move(side, at, overwrite: true);
        return true;
    }, (content, waits));

    /// <summary>Adds to the end of a file at once, without waiting for the disk.</summary>
    public static bool Append(string path, string text) => Try("write", path, static (at, text) =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(at))!);
        File.AppendAllText(at, text);
        return true;
    }, text);

    public static bool Delete(string path) => Try("delete", path, static (at, _) =>
    {
        if (File.Exists(at)) File.Delete(at);
        return true;
    }, 0);

    /// <summary>Moves a file over the one that may be there.</summary>
    public static bool Move(string path, string target) => Try("move", path, static (at, target) =>
    {
        File.Move(at, target, overwrite: true);
        return true;
    }, Native(target));

    public static bool MakeFolder(string path) => Try("make folder", path, static (at, _) => Directory.CreateDirectory(at).Exists, 0);

    private static string Native(string path) => path.Replace('\\', '/');

    private static byte[] Encode(string text, bool withMark)
    {
        var encoding = new UTF8Encoding(withMark);
        return [.. encoding.GetPreamble(), .. encoding.GetBytes(text)];
    }

    private static TResult? Try<TResult, TValue>(string what, string path, Func<string, TValue, TResult?> work, TValue value)
    {
        try
        {
            return work(Native(path), value);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Cannot {what} {path}: {error.Message}");
            return default;
        }
    }
}
