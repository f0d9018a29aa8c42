using System.Security.Cryptography;

namespace Velvet.Assets;

/// <summary>
/// Replaces several files as one. What they will hold lies in a pending file first, with marks of what it replaces: the next start goes on with it where the
/// game has ended.
/// </summary>
internal static class JointSave
{
    public static bool Write(string pending, params (string Path, byte[] Content)[] files)
    {
        PendingFile[] parts = [.. files.Select(static file => new PendingFile { before = MarkOf(file.Path), after = MarkOf(file.Content), content = file.Content })];
        if (!SavedFiles.WriteOnce(pending, FileUtil.StringToByteArr(PlainJson.Write(parts))) || !WriteAll(files)) return false;
        Files.Delete(pending);
        return true;
    }

    /// <summary>
    /// Finishes a save that was cut off, before anybody reads its files. It is dropped when one of them was written by somebody else since, or is damaged.
    /// </summary>
    public static void Finish(string pending, params string[] paths)
    {
        if (!Files.Exists(pending)) return;
        var parts = SavedFiles.ReadAlone<PendingFile[]>(pending) ?? [];
        var isNext = parts.Length == paths.Length && paths.Zip(parts).All(static file => Fits(file.First, file.Second));
        if (!isNext) Log.Warning("A save that was cut off does not fit its files and is dropped");
        if (!isNext || WriteAll([.. paths.Zip(parts, static (path, part) => (path, part.content))])) Files.Delete(pending);
    }

    private static bool WriteAll((string Path, byte[] Content)[] files) => Array.TrueForAll(files, static file => SavedFiles.Write(file.Path, file.Content));

    /// <summary>The file is as it was before, or has been replaced already.</summary>
    private static bool Fits(string path, PendingFile part) =>
        MarkOf(path) is var now && (now == part.before || now == part.after) && MarkOf(part.content) == part.after;

    /// <summary>A missing file is like an empty one.</summary>
    private static string MarkOf(string path) => MarkOf(Files.ReadBytes(path) ?? []);

    private static string MarkOf(byte[] content) => Convert.ToHexString(SHA256.HashData(content));
}
