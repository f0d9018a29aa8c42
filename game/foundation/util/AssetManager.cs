using System.IO;

namespace Velvet.Foundation;

/// <summary>Plain colours as textures, and addresses of files.</summary>
public static class AssetManager
{
    private const int Side = 4;
    private const string Packed = "jar:file://";
    private static readonly Dictionary<Color, Texture> SmallTextures = [];

    static AssetManager() => World.OnReset(SmallTextures.Clear);

    /// <summary>The material of sprites that have no other.</summary>
    public static Material spritesDefaultMaterial => Material.Sprite;

    /// <summary>A small texture of one colour, shared by all who ask for that colour.</summary>
    public static Texture GetSmallTexture(Color c)
    {
        if (SmallTextures.TryGetValue(c, out var known)) return known;
        var pixels = new Color32[Side * Side];
        Array.Fill(pixels, c);
        return SmallTextures[c] = Texture.FromPixels($"{c}", Side, Side, pixels);
    }

    /// <summary>The address of a file; every character of its name keeps its meaning.</summary>
    public static string GetFileURL(string filePath) =>
        filePath.StartsWith(Packed, StringComparison.Ordinal) ? Packed + Escape(filePath[Packed.Length..]) : "file://" + Escape(filePath);

    private static string Escape(string path) =>
        string.Join('/', path.Split(Path.DirectorySeparatorChar, '/').Select(part => Uri.EscapeDataString(part).Replace("%3A", ":")));
}
