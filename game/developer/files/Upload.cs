using System.IO;
using System.Text;

namespace JxCore.Net;

/// <summary>Stores the files that a browser's form sends into one folder, byte by byte as they were.</summary>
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
    }

    public void Dispose() => file?.Dispose();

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
        else if (name is null || !BeginFile(Path.Combine(folder, name))) (part, name) = (Part.None, null);
        else part = Part.Body;
    }

    /// <summary>A link is replaced, not followed: it may lead out of the folder. A folder of that name stays.</summary>
    private bool BeginFile(string path)
    {
        if (new FileInfo(path).LinkTarget is not null) File.Delete(path);
        if (Directory.Exists(path)) return false;
        (file, held) = (new(path, FileMode.Create), []);
        return true;
    }

    private void Write(UploadLines line)
    {
        file!.Write(held);
        file.Write(line.Content);
        held = line.Ending;
    }

    private void EndFile()
    {
        file!.Dispose();
        (file, name, part) = (null, null, Part.Head);
    }
}
