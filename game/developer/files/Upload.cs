using System.IO;
using System.Text;

namespace JxCore.Net;

/// <summary>
/// Stores the files that a browser's form sends into one folder, byte by byte as they were. Each takes the place of an older one when it is whole.
/// </summary>
internal sealed class Upload(string folder, string boundary, Encoding encoding) : IDisposable
{
    private const string NameStart = "filename=\"";

    private readonly byte[] delimiter = encoding.GetBytes("--" + boundary);
    private readonly byte[] closeDelimiter = encoding.GetBytes("--" + boundary + "--");

    private Part part = Part.None;
    private string? name;
    private FileStream? file;

    /// <summary>The line end before a delimiter belongs to that, so each waits until the next line is known.</summary>
    private byte[] held = [];

    private enum Part { None, Head, Body }

    public void Receive(Stream stream)
    {
        var lines = new UploadLines(stream);
        while (lines.MoveNext()) Take(lines);
        // Not everybody ends the last line.
        if (part == Part.Body && !lines.IsContinued && lines.Content.SequenceEqual(closeDelimiter)) EndFile();
    }

    /// <summary>What has not come whole goes again.</summary>
    public void Dispose()
    {
        if (file is null) return;
        file.Dispose();
        File.Delete(file.Name);
    }

    /// <summary>The last step of the name as the browser tells it: files never land anywhere else than in the folder.</summary>
    private static string? NameIn(string line)
    {
        var at = line.LastIndexOf(NameStart, StringComparison.Ordinal);
        if (at < 0) return null;
        var told = line[(at + NameStart.Length)..];
        if (told.IndexOf('"') is not (>= 0 and var close)) return null;
        var last = Uri.UnescapeDataString(told[..close]).Split('/', '\\')[^1];
        return last is "" or "." or ".." || last.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0 ? null : last;
    }

    private void Take(UploadLines line)
    {
        var isWhole = !line.IsContinued && line.Ending.Length > 0;
        switch (part)
        {
            case Part.None:
                if (isWhole && line.Content.SequenceEqual(delimiter)) part = Part.Head;
                break;
            case Part.Head when isWhole:
                TakeHead(line.Content);
                break;
            case Part.Body when isWhole && (line.Content.SequenceEqual(delimiter) || line.Content.SequenceEqual(closeDelimiter)):
                EndFile();
                break;
            case Part.Body:
                Write(line);
                break;
        }
    }

    private void TakeHead(ReadOnlySpan<byte> line)
    {
        if (line.Length > 0) name ??= NameIn(encoding.GetString(line));
        // A folder of that name stays.
        else if (name is null || Directory.Exists(Path.Combine(folder, name))) (part, name) = (Part.None, null);
        else (part, file, held) = (Part.Body, new(Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew), []);
    }

    private void Write(UploadLines line)
    {
        file!.Write(held);
        file.Write(line.Content);
        held = line.Ending;
    }

    /// <summary>A link is replaced, not followed: it may lead out of the folder.</summary>
    private void EndFile()
    {
        file!.Flush(flushToDisk: true);
        file.Dispose();
        File.Move(file.Name, Path.Combine(folder, name!), overwrite: true);
        (file, name, part) = (null, null, Part.Head);
    }
}
