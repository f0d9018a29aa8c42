using System.Globalization;
using System.IO;
using System.Xml.Linq;
using SkiaSharp;

namespace Velvet.Tools.Skeletons;

/// <summary>Changes to drawings before they are cut.</summary>
internal static class Shapes
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private static readonly Lazy<SKTypeface> Numbers = new(() => SKTypeface.FromFile(Path.Combine(Repository.Root, "content/fonts/LilitaOne.ttf")));

    /// <summary>Makes groups of shapes that the drawing has no group for: each from one shape to another, both counted.</summary>
    public static Action<XElement> Named(params (string Name, int From, int To)[] groups) => root => Group(root, groups);

    /// <summary>The same inside of a group of the drawing.</summary>
    public static Action<XElement> NamedWithin(int group, params (string Name, int From, int To)[] groups) =>
        root => Group(root.Elements().Where(IsShape).ElementAt(group), groups);

    /// <summary>Leaves groups of the drawing out.</summary>
    public static Action<XElement> Without(params string[] groups) => root =>
        root.Descendants().Where(group => groups.Contains((string?)group.Attribute("id"))).ToList().ForEach(group => group.Remove());

    /// <summary>Leaves only one group of the drawing.</summary>
    public static Action<XElement> Only(string group) => root =>
        root.Elements().Where(shape => IsShape(shape) && (string?)shape.Attribute("id") != group).ToList().ForEach(shape => shape.Remove());

    /// <summary>Cuts one cell out of a larger drawing, from its upper left corner.</summary>
    public static Action<XElement> Cell(float x, float y) => root => root.SetAttributeValue("viewBox", FormattableString.Invariant($"{x} {y} 100 100"));

    /// <summary>Turns what looks left to the right.</summary>
    public static void Mirrored(XElement root)
    {
        XElement[] shapes = [.. root.Elements().Where(IsShape)];
        foreach (var shape in shapes)
        {
            var id = shape.Attribute("id");
            var turned = new XElement(Svg + "g", id, new XAttribute("transform", "translate(100 0) scale(-1 1)"));
            shape.ReplaceWith(turned);
            id?.Remove();
            turned.Add(shape);
        }
    }

    /// <summary>The whole drawing as a part of that name.</summary>
    public static Action<XElement> Whole(string name) => root => Group(root, [(name, 0, root.Elements().Count(IsShape) - 1)]);

    /// <summary>Leaves only the soft shadow of everything.</summary>
    public static void Cast(XElement root)
    {
        foreach (var shape in root.Elements().Where(IsShape)) shape.SetAttributeValue("filter", "url(#cast)");
        root.AddFirst(XElement.Parse("""
            <defs xmlns="http://www.w3.org/2000/svg"><filter id="cast" filterUnits="userSpaceOnUse" x="-60" y="-60" width="420" height="420" color-interpolation-filters="sRGB">
            <feGaussianBlur in="SourceAlpha" stdDeviation="4" result="soft"/><feFlood flood-color="#1d0733" flood-opacity="0.5"/>
            <feComposite in2="soft" operator="in"/></filter></defs>
            """));
    }

    public static Action<XElement> All(params Action<XElement>[] changes) => root => Array.ForEach(changes, change => change(root));

    /// <summary>Writes a number as the game does, centred on a point.</summary>
    public static Action<XElement> Written(string text, float x, float y, float size, string colour) => root =>
    {
        using var font = new SKFont(Numbers.Value, size);
        using var outline = font.GetTextPath(text);
        var box = outline.TightBounds;
        root.Add(new XElement(Svg + "path",
            new XAttribute("fill", colour),
            new XAttribute("transform", string.Create(CultureInfo.InvariantCulture, $"translate({x - box.MidX} {y - box.MidY})")),
            new XAttribute("d", outline.ToSvgPathData())));
    };

    private static void Group(XElement parent, (string Name, int From, int To)[] groups)
    {
        XElement[] shapes = [.. parent.Elements().Where(IsShape)];
        foreach (var (name, from, to) in groups)
        {
            var group = new XElement(Svg + "g", new XAttribute("id", name));
            shapes[from].AddBeforeSelf(group);
            foreach (var shape in shapes[from..(to + 1)])
            {
                shape.Remove();
                group.Add(shape);
            }
        }
    }

    private static bool IsShape(XElement element) => element.Name != Svg + "defs";
}
