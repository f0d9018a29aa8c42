using System.IO;
using System.Text;

namespace VelvetEngine;

/// <summary>A packaged text or a few packaged bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    private string? text;

    public string Name { get; } = name;
    public byte[] Bytes { get; } = bytes;

    /// <summary>The bytes read as UTF-8, without a byte-order mark.</summary>
    public string Text => text ??= new StreamReader(new MemoryStream(Bytes), Encoding.UTF8).ReadToEnd();

    internal static TextAsset FromFile(string name, string file) => new(name, File.ReadAllBytes(file));
}
