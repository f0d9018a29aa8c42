using System.Collections.Concurrent;
using System.IO;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using Picture = Velvet.Tools.Pictures.Picture;

namespace Velvet.Tools.Skeletons;

/// <summary>Soft edges take long to draw, so drawn parts are kept until their drawing, or the code that draws, changes.</summary>
public sealed partial class Drawing
{
    private static readonly string[] DrawnBy = ["Drawing.cs", "Drawing.Kept.cs", "Strands.cs", "Part.cs"];

    private static readonly Lazy<byte[]> Painter =
        new(() => SHA256.HashData([.. DrawnBy.SelectMany(file => File.ReadAllBytes(Path.Combine(Repository.Root, "tools/skeletons", file)))]));

    /// <summary>Families that show the same drawing are made at the same time: the first one draws it, the others take what it kept.</summary>
    private static readonly ConcurrentDictionary<string, Lock> Turns = [];

    /// <summary>
    /// Draws an SVG file, or takes what was drawn of it before. Part names get the prefix, which is a drawing's own; what changes
    /// the text, such as a dye, makes another drawing of it.
    /// </summary>
    public static Drawing Load(string file, string prefix, Func<string, string>? change = null)
    {
        var text = File.ReadAllText(file);
        if (change is not null) text = change(text);
        var stamp = SHA256.HashData([.. Painter.Value, .. Encoding.UTF8.GetBytes(prefix + text)]);
        var kept = Path.Combine(Repository.Root, ".build", "drawings", prefix.TrimEnd('/') + ".parts");
        lock (Turns.GetOrAdd(kept, static _ => new()))
        {
            if (Read(kept, stamp) is { } parts) return new(parts);

            var drawing = Parse(text, prefix);
            drawing.Keep(kept, stamp);
            return drawing;
        }
    }

    private static Dictionary<string, Part>? Read(string kept, byte[] stamp)
    {
        if (!File.Exists(kept)) return null;
        using var file = File.OpenRead(kept);
        var known = new byte[stamp.Length];
        if (file.ReadAtLeast(known, known.Length, throwOnEndOfStream: false) < known.Length || !known.SequenceEqual(stamp)) return null;

        using var reader = new BinaryReader(new ZLibStream(file, CompressionMode.Decompress));
        var parts = new Dictionary<string, Part>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (id, name, x, y) = (reader.ReadString(), reader.ReadString(), reader.ReadSingle(), reader.ReadSingle());
            var pixels = Picture.NewPixels(reader.ReadInt32(), reader.ReadInt32());
            reader.BaseStream.ReadExactly(pixels.GetPixelSpan());
            parts.Add(id, new(new(name, pixels), x, y));
        }

        return parts;
    }

    /// <summary>The file takes its place whole: several tools may draw at the same time.</summary>
    private void Keep(string kept, byte[] stamp)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(kept)!);
        var half = $"{kept}.{Environment.ProcessId}";
        using (var file = File.Create(half))
        {
            file.Write(stamp);
            using var writer = new BinaryWriter(new ZLibStream(file, CompressionLevel.Fastest));
            writer.Write(parts.Count);
            foreach (var (id, part) in parts)
            {
                writer.Write(id);
                writer.Write(part.Name);
                writer.Write(part.X);
                writer.Write(part.Y);
                writer.Write(part.Width);
                writer.Write(part.Height);
                writer.Write(part.Picture.Pixels.GetPixelSpan());
            }
        }

        File.Move(half, kept, overwrite: true);
    }
}
