using System.Globalization;
using System.IO;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;
using Velvet.Tools.Pictures;
using Picture = Velvet.Tools.Pictures.Picture;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// A folder of figures that come with finished skeleton files, movements and all; a new one needs no code. What a file calls
/// "figure/part" is a group of the drawing "figure.svg" beside it, "pictures/atlas/name" a picture of the game, any other name a picture of its own.
/// </summary>
public sealed class Cutouts(string folder, string page, params string[] borrowed) : Family
{
    private const string Content = "content/skeletons";

    private readonly string home = Path.Combine(Repository.Root, Content, folder);
    private readonly Dictionary<string, Drawing> drawings = [];
    private readonly Dictionary<string, (Part Part, bool IsCut)> pictures = [];

    public override string Page => page;

    /// <summary>Its own folder, and those of which it shows parts.</summary>
    public override IReadOnlyList<string> Drawings => [.. borrowed.Prepend(folder).Select(name => $"{Content}/{name}")];

    public override IEnumerable<Rig> Make() =>
        from file in Directory.GetFiles(home, "*.json").Order()
        let figure = JsonNode.Parse(File.ReadAllText(file))!.AsObject()
        where figure.ContainsKey("bones")
        select Rig.Ready($"{page}/{Path.GetFileNameWithoutExtension(file)}", figure, Draw);

    private (Part Part, bool IsCut) Draw(string path)
    {
        if (pictures.TryGetValue(path, out var known)) return known;
        if (path.Split('/') is ["pictures", var atlas, var picture]) return pictures[path] = (new(Stored(new(atlas), picture), 0, 0), false);
        var file = Path.GetFullPath(Path.Combine(home, path));
        var name = Path.GetRelativePath(Path.Combine(Repository.Root, Content), file);
        return pictures[path] = path.Contains('/') ? (PartOf(Path.GetDirectoryName(file)!, Path.GetDirectoryName(name) + "/", Path.GetFileName(file)), true)
            : File.Exists(file + ".webp") ? (new(new(name, Decode(file + ".webp")), 0, 0), false)
            : (Paint(name, file + ".svg"), true);
    }

    private Part PartOf(string figure, string prefix, string part)
    {
        if (!drawings.TryGetValue(figure, out var drawing)) drawings[figure] = drawing = Drawing.Load(figure + ".svg", prefix);
        return drawing[part];
    }

    /// <summary>As large as its atlas keeps it.</summary>
    private static Picture Stored(PictureFolder atlas, string picture) => atlas.Load(atlas.Files.First(file => atlas.NameOf(file) == picture));

    /// <summary>A drawing that is larger than its view box is stored in more detail, for a figure that is seen from near.</summary>
    private static Part Paint(string name, string file)
    {
        using var svg = new SKSvg();
        var part = Part.Draw(name, svg.Load(file)!);
        var root = XElement.Load(file);
        return (string?)root.Attribute("viewBox") is { } box && (float?)root.Attribute("width") is { } width
            ? part with { Scale = float.Parse(box.Split(' ')[2], CultureInfo.InvariantCulture) / width }
            : part;
    }

    private static SKBitmap Decode(string file)
    {
        using var picture = SKCodec.Create(file);
        var pixels = Picture.NewPixels(picture.Info.Width, picture.Info.Height);
        picture.GetPixels(pixels.Info, pixels.GetPixels());
        return pixels;
    }
}
