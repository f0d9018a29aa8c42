namespace Velvet.Assets;

/// <summary>
/// Replaces several files as one. What they will hold lies in a pending file first, with marks of what it replaces: the next start goes on with it where the
/// game has ended.
/// </summary>
internal static class JointSave
{
    public static bool Write(string pending, params (string Path, byte[] Content)[] files)
    {
        PendingFile[] parts =
            [.. files.Select(static file => new PendingFile { before = MarkOf(file.Path) ?? "", after = Checksum.Of(file.Content), content = file.Content })];
        if (!SavedFiles.WriteOnce(pending, FileUtil.StringToByteArr(PlainJson.Write(parts))) || !WriteAll(files)) return false;
        Files.Delete(pending);
        return true;
    }

    /// <summary>
    /// Finishes a save that was cut off, before anybody reads its files. It is dropped when one of them was written by somebody else since, or is damaged.
    /// False when it has to wait, because it or one of its files cannot be read now.
    /// </summary>
    public static bool Finish(string pending, params string[] paths)
    {
        if (!Files.TryRead(pending, out var found)) return false;
        if (found is null) return true;
        string?[] marks = [.. paths.Select(MarkOf)];
        if (marks.Contains(null)) return false;
        var parts = SavedFiles.Parse<PendingFile[]>(pending, Files.Decode(found)) ?? [];
        var isNext = parts.Length == paths.Length && marks.Zip(parts).All(static file => Fits(file.First!, file.Second));
        if (!isNext) Log.Warning("A save that was cut off does not fit its files and is dropped");
        if (!isNext || WriteAll([.. paths.Zip(parts, static (path, part) => (path, part.content))])) Files.Delete(pending);
        return true;
    }

    /// <summary>Also tries the second file when the first one fails: what cannot be written is kept in mind.</summary>
    private static bool WriteAll((string Path, byte[] Content)[] files) => files.Count(static file => !SavedFiles.Write(file.Path, file.Content)) == 0;

    /// <summary>The file is as it was before, or has been replaced already.</summary>
    private static bool Fits(string now, PendingFile part) => (now == part.before || now == part.after) && Checksum.Of(part.content) == part.after;

    /// <summary>A missing file is like an empty one; there is no mark of one that cannot be read.</summary>
    private static string? MarkOf(string path) => Files.TryRead(path, out var content) ? Checksum.Of(content ?? []) : null;
}
