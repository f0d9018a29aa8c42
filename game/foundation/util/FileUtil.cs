using System.Globalization;
using System.IO;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velvet.Foundation;

/// <summary>
/// The game's own files. A safe write fills a side file first and puts it in place in one step, so that a crash leaves
/// the old content or the new one. Failures are told by the result alone: callers know what a missing file means.
/// </summary>
public static class FileUtil
{
    public static readonly Encoding utf8NoBOM = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);
    public static readonly string[] SizeSuffixes = ["Bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    private const string Meta = ".meta";

    /// <summary>Object files hold the fields of their records as data; only the type that the reader asks for is ever made.</summary>
    private static readonly JsonSerializerOptions ObjectFile = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static bool SafeWriteAllBytes(string path, byte[] bytes) => KnownFiles.LetWrite(path) && Try(() =>
    {
        var temp = Temp(path);
        using (var file = new FileStream(temp, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(temp, path, overwrite: true);
    });

    public static bool SafeWriteAllText(string path, string contents) =>
        Get(() => utf8NoBOM.GetBytes(contents)) is { } bytes && SafeWriteAllBytes(path, bytes);

    /// <summary>Writes a text, a record or a list of either as an object file.</summary>
    public static bool SafeBinaryFormatterWrite<T>(string path, T contents) =>
        Encode(contents) is { } bytes && SafeWriteAllBytes(path, bytes);

    /// <summary>The file, or its side file when the file itself cannot be read.</summary>
    public static byte[]? SafeReadAllBytes(string path) => ReadAllBytes(path) ?? ReadAllBytes(Temp(path));

    /// <summary>The text in the encoding that its byte-order mark tells, else UTF-8.</summary>
    public static string? SafeReadAllText(string path) => Get(() => File.ReadAllText(path)) ?? Get(() => File.ReadAllText(Temp(path)));

    /// <summary>The list of an object file; the newer one of a side file that is whole. A missing or empty file is an empty list.</summary>
    public static List<T> SafeBinartFormatterReadList<T>(string path)
    {
        if (Decode<List<T>>(ReadAllBytes(Temp(path))) is not { } newer) return Decode<List<T>>(ReadAllBytes(path)) ?? [];
        // The newer list takes its place at once: the next write begins with the side file, and if that is cut off, only the older list would be left.
        Try(() => File.Move(Temp(path), path, overwrite: true));
        return newer;
    }

    public static string? SafeBinartFormatterReadText(string path) => ReadObject<string>(Temp(path)) ?? ReadObject<string>(path);

    public static byte[]? ReadAllBytes(string path) => Get(() => File.ReadAllBytes(path));

    public static bool WriteAllBytes(string path, byte[] bytes) => KnownFiles.LetWrite(path) && Try(() => File.WriteAllBytes(path, bytes));

    /// <summary>The whole file as text; a byte-order mark stays in it.</summary>
    public static string? ReadAllText(string path, Encoding? encoding = null) =>
        ReadAllBytes(path) is { } bytes ? Get(() => ByteArrToString(bytes, encoding)) : null;

    public static bool WriteAllText(string path, string contents, Encoding? encoding = null) =>
        Get(() => StringToByteArr(contents, encoding)) is { } bytes && WriteAllBytes(path, bytes);

    public static T? ReadObject<T>(string path) where T : class => Decode<T>(ReadAllBytes(path));

    public static bool WriteObject<T>(string path, T o) => Encode(o) is { } bytes && WriteAllBytes(path, bytes);

    public static string ByteArrToString(byte[] content, Encoding? encoding = null) => (encoding ?? utf8NoBOM).GetString(content);
    public static byte[] StringToByteArr(string content, Encoding? encoding = null) => (encoding ?? utf8NoBOM).GetBytes(content);

    /// <summary>Gives a file or folder another name in the place where it is.</summary>
    public static bool RenameFile(string path, string newName)
    {
        var target = Path.Combine(Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(path)) ?? "", newName);
        if (File.Exists(path)) return Try(() => File.Move(path, target));
        return Directory.Exists(path) && Try(() => Directory.Move(path, target));
    }

    public static bool FileEquals(string file1, string file2)
    {
        var (a, b) = (new FileInfo(file1), new FileInfo(file2));
        return a.Exists && b.Exists && a.Length == b.Length && File.ReadAllBytes(file1).AsSpan().SequenceEqual(File.ReadAllBytes(file2));
    }

    /// <summary>A number of bytes in the unit that keeps it below 1000.</summary>
    public static string SizeSuffix(long value, int decimalPlaces = 1)
    {
        var (size, unit) = (Math.Abs((decimal)value), 0);
        while (Math.Round(size, decimalPlaces) >= 1000)
        {
            size /= 1024;
            unit++;
        }
        return (value < 0 ? "-" : "") + size.ToString("n" + decimalPlaces, CultureInfo.InvariantCulture) + " " + SizeSuffixes[unit];
    }

    /// <summary>Copies a folder over another; with sync, the target loses whatever the source does not have.</summary>
    public static void CopyDirectory(
        string sourcePath, string destinationPath, string fileFilter = "*", bool skipMetaFile = false, bool sync = false)
    {
        var source = new DirectoryInfo(Path.TrimEndingDirectorySeparator(Path.GetFullPath(sourcePath)));
        var target = new DirectoryInfo(Path.TrimEndingDirectorySeparator(Path.GetFullPath(destinationPath)));
        if (source.FullName == target.FullName || !source.Exists) return;
        if (IsWithin(source, target) || IsWithin(target, source))
            throw new ArgumentException($"Cannot copy between nested folders: {sourcePath}, {destinationPath}");

        var copied = new HashSet<string>();
        target.Create();
        foreach (var folder in source.EnumerateDirectories("*", SearchOption.AllDirectories))
        {
            Directory.CreateDirectory(Target(folder));
        }
        foreach (var file in source.EnumerateFiles(fileFilter, SearchOption.AllDirectories))
        {
            if (!skipMetaFile || !file.Name.EndsWith(Meta)) file.CopyTo(Target(file), overwrite: true);
        }
        if (sync) RemoveOthers(target, copied, skipMetaFile);

        string Target(FileSystemInfo item)
        {
            var path = Path.Combine(target.FullName, Path.GetRelativePath(source.FullName, item.FullName));
            copied.Add(path);
            return path;
        }
    }

    private static void RemoveOthers(DirectoryInfo target, HashSet<string> copied, bool keepsMetaFiles)
    {
        foreach (var folder in target.GetDirectories("*", SearchOption.AllDirectories))
        {
            if (!copied.Contains(folder.FullName) && Directory.Exists(folder.FullName)) folder.Delete(recursive: true);
        }
        foreach (var file in target.GetFiles("*", SearchOption.AllDirectories).Where(file => !copied.Contains(file.FullName)))
        {
            var belongsToKept = keepsMetaFiles && file.Name.EndsWith(Meta) && copied.Contains(file.FullName[..^Meta.Length]);
            if (!belongsToKept) file.Delete();
        }
    }

    private static bool IsWithin(DirectoryInfo folder, DirectoryInfo outer) =>
        folder.FullName.StartsWith(Path.TrimEndingDirectorySeparator(outer.FullName) + Path.DirectorySeparatorChar);

    private static string Temp(string path) => path + "_temp";

    private static byte[]? Encode<T>(T value) => Get(() => JsonSerializer.SerializeToUtf8Bytes(value, ObjectFile));

    private static T? Decode<T>(byte[]? content) where T : class =>
        content is { Length: > 0 } ? Get(() => JsonSerializer.Deserialize<T>(content, ObjectFile)) : null;

    private static bool Try(Action work) => Get(() =>
    {
        work();
        return work;
    }) != null;

    private static T? Get<T>(Func<T?> work) where T : class
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException
            or JsonException or NotSupportedException)
        {
            return null;
        }
    }
}
