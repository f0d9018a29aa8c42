using System.Globalization;
using System.IO;
using System.Xml.Linq;
using SkiaSharp;
using Picture = Velvet.Tools.Pictures.Picture;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// A picture of a piece, a hundred units a cell, cut into layers: the groups that move on their own, and before, between and
/// behind them all the rest as "body", "body-2" and so on.
/// </summary>
internal sealed class PieceDrawing
{
    /// <summary>What a cell is wide on a skeleton.</summary>
    public const float Cell = 164;

    /// <summary>What a cell is wide in the pages.</summary>
    private const float Stored = 128;

    /// <summary>Round the drawing, for what reaches beyond it.</summary>
    private const float Margin = 24;

    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <summary>What a face is drawn of: cheeks, two eyes of three shapes each, and a mouth of two.</summary>
    private static readonly string[] Face = ["g", "ellipse", "ellipse", "circle", "ellipse", "ellipse", "circle", "path", "ellipse"];

    private static readonly string[] FaceParts = ["face", "eye-left", "eye-right"];

    private PieceDrawing(string name, IReadOnlyDictionary<string, Part> layers) => (Name, Layers) = (name, layers);

    public string Name { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyDictionary<string, Part> Layers { get; }

    /// <summary>Loads a drawing; <paramref name="edit"/> may change its shapes before it is cut.</summary>
    public static PieceDrawing Load(string name, string[] moving, bool hasShadow = true, Action<XElement>? edit = null, string like = "")
    {
        var file = Path.Combine(Repository.Root, "content/skeletons/grid", (like == "" ? name : like) + ".svg");
        var drawing = Drawing.Load(file, $"grid/{name}/", text => Cut(text, [.. moving, .. FaceParts], edit));
        return new(name, drawing.Groups.ToDictionary(group => group.Key, group => Place(hasShadow && group.Key == "body" ? Shaded(group.Value) : group.Value)));
    }

    /// <summary>The middle of a layer in the drawing.</summary>
    public (float X, float Y) MiddleOf(string layer)
    {
        var part = Layers[layer];
        return ((part.X + part.Width / 2f) * part.Scale * 100 / Cell, (part.Y + part.Height / 2f) * part.Scale * 100 / Cell);
    }

    private static Part Place(Part part) =>
        part with { X = part.X - Margin * Stored / 100, Y = part.Y - Margin * Stored / 100, Scale = Cell / Stored };

    /// <summary>A part with the shadow that it throws on its cell.</summary>
    private static Part Shaded(Part part)
    {
        const int room = 12;
        var pixels = Picture.NewPixels(part.Width + 2 * room, part.Height + 2 * room);
        using var canvas = new SKCanvas(pixels);
        using var paint = new SKPaint();
        paint.ImageFilter = SKImageFilter.CreateDropShadow(0, 0.04f * Stored, 0.024f * Stored, 0.024f * Stored, new SKColor(0x1d, 0x07, 0x33, 0x80));
        canvas.DrawBitmap(part.Picture.Pixels, room, room, SKSamplingOptions.Default, paint);
        return new(part.Picture with { Pixels = pixels }, part.X - room, part.Y - room);
    }

    private static string Cut(string text, string[] moving, Action<XElement>? edit)
    {
        var root = XDocument.Parse(text).Root!;
        edit?.Invoke(root);
        foreach (var face in root.Descendants(Svg + "g").Where(IsFace).ToList()) face.ReplaceWith(FeaturesOf(face));
        var size = ((string)root.Attribute("viewBox")!).Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        var (width, height) = (size[2] + 2 * Margin, size[3] + 2 * Margin);
        var cut = new XElement(root.Name,
            new XAttribute("viewBox", FormattableString.Invariant($"{size[0] - Margin} {size[1] - Margin} {width} {height}")),
            new XAttribute("width", width * Stored / 100),
            new XAttribute("height", height * Stored / 100),
            root.Elements(Svg + "defs"));
        foreach (var (id, content) in Layer(root.Elements().Where(element => element.Name != Svg + "defs"), moving))
            cut.Add(new XElement(Svg + "g", new XAttribute("id", id), content));
        return cut.ToString(SaveOptions.DisableFormatting);
    }

    private static bool IsFace(XElement group) => group.Elements().Select(shape => shape.Name.LocalName).SequenceEqual(Face);

    /// <summary>Faces turn by themselves, and their eyes blink.</summary>
    private static XElement[] FeaturesOf(XElement face)
    {
        XElement[] shapes = [.. face.Elements()];
        XElement[][] features = [[shapes[0], shapes[7], shapes[8]], shapes[1..4], shapes[4..7]];
        return [.. features.Select((feature, i) => new XElement(Svg + "g", new XAttribute("id", FaceParts[i]), face.Attributes(), feature))];
    }

    private static List<(string Id, List<XElement> Content)> Layer(IEnumerable<XElement> shapes, string[] moving)
    {
        var layers = new List<(string Id, List<XElement> Content)>();
        var bodies = 0;
        foreach (var (id, shape) in shapes.SelectMany(shape => Split(shape, moving)))
            if (id is not null) layers.Add((id, [shape]));
            else if (layers is [.., var last] && !moving.Contains(last.Id)) last.Content.Add(shape);
            else layers.Add((++bodies == 1 ? "body" : $"body-{bodies}", [shape]));
        return layers;
    }

    /// <summary>A group that holds a moving one is taken apart; each piece keeps what the group did to it.</summary>
    private static IEnumerable<(string? Id, XElement Shape)> Split(XElement shape, string[] moving)
    {
        if ((string?)shape.Attribute("id") is { } id && moving.Contains(id))
        {
            var shown = new XElement(shape);
            shown.Attribute("display")?.Remove();
            shown.Attribute("id")!.Remove();
            return [(id, shown)];
        }
        if (!shape.Descendants().Any(inner => moving.Contains((string?)inner.Attribute("id")))) return [(null, shape)];
        var around = shape.Attributes().Where(attribute => attribute.Name != "display" && attribute.Name != "id");
        return from inner in shape.Elements() from piece in Split(inner, moving) select (piece.Id, new XElement(shape.Name, around, piece.Shape));
    }
}
