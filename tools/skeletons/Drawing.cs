using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Svg.Skia;
using static System.FormattableString;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// An SVG picture of a whole figure, cut into its parts: each group with an id at the top level is one part and keeps its place.
/// What the picture hides (<c>display="none"</c>), such as another face, is a part all the same.
/// The drawing may name these filters without defining them: <c>blur-R</c>, a blur of R pixels, and
/// <c>soft-R-RRGGBB</c> or <c>soft-R-RRGGBB-L</c>, which rounds a shape as light from above does, with a rim R pixels
/// deep, shaded in that colour below and lit by L percent of white above.
/// </summary>
public sealed partial class Drawing
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly Dictionary<string, Part> parts;

    private Drawing(Dictionary<string, Part> parts) => this.parts = parts;

    /// <summary>The part drawn by the group of that id.</summary>
    public Part this[string id] => parts.TryGetValue(id, out var part) ? part : throw new KeyNotFoundException($"The drawing has no part \"{id}\".");

    /// <summary>Whether there is a part of that id.</summary>
    public bool Has(string id) => parts.ContainsKey(id);

    /// <summary>Every part by the id of its group, in drawing order.</summary>
    public IReadOnlyDictionary<string, Part> Groups => parts;

    /// <summary>Draws SVG text; part names get the prefix, so that several drawings can share a page.</summary>
    public static Drawing Parse(string text, string prefix = "")
    {
        var root = XDocument.Parse(text).Root!;
        Strands.Expand(root);
        var shared = root.Elements().Where(e => e.Name == Svg + "defs" || e.Name == Svg + "style").ToList();
        var groups = root.Elements(Svg + "g").Where(g => g.Attribute("id") is not null).ToList();
        var drawn = groups.AsParallel().AsOrdered().Select(group => (Id: group.Attribute("id")!.Value, Part: Draw(root, shared, group, prefix)));
        return new(drawn.ToDictionary(part => part.Id, part => part.Part));
    }

    private static Part Draw(XElement root, List<XElement> shared, XElement group, string prefix)
    {
        var alone = new XElement(root.Name, root.Attributes(), shared, group);
        alone.Elements().Last().Attribute("display")?.Remove();
        var text = alone.ToString(SaveOptions.DisableFormatting);
        var svg = new SKSvg();
        svg.FromSvg(text.Insert(text.IndexOf('>') + 1, $"<defs>{Filters(text)}</defs>"));
        return Part.Draw(prefix + group.Attribute("id")!.Value, svg.Picture!);
    }

    private static string Filters(string text)
    {
        var filters = new StringBuilder();
        foreach (var name in FilterName().Matches(text).Select(match => match.Groups[1].Value).Distinct())
        {
            var words = name.Split('-');
            var size = float.Parse(words[1], CultureInfo.InvariantCulture);
            filters.Append(words[0] == "blur"
                ? Blur(name, size)
                : Soft(name, size, words[2], words.Length > 3 ? float.Parse(words[3], CultureInfo.InvariantCulture) / 100 : 0.55f));
        }

        return filters.ToString();
    }

    private static string Blur(string name, float size) =>
        Invariant($"""<filter id="{name}" filterUnits="userSpaceOnUse" x="-260" y="-260" width="2260" height="2260"><feGaussianBlur stdDeviation="{size}"/></filter>""");

    private static string Soft(string name, float size, string shade, float light) => Invariant($"""
        <filter id="{name}" filterUnits="userSpaceOnUse" x="-260" y="-260" width="2260" height="2260" color-interpolation-filters="sRGB">
          <feGaussianBlur in="SourceAlpha" stdDeviation="{size}" result="round"/>
          <feOffset in="round" dx="{-size * 0.35f}" dy="{-size * 0.8f}" result="up"/>
          <feComposite in="SourceAlpha" in2="up" operator="out" result="below"/>
          <feFlood flood-color="#{shade}" flood-opacity="0.75"/><feComposite in2="below" operator="in" result="shade"/>
          <feOffset in="round" dx="{size * 0.35f}" dy="{size * 0.8f}" result="down"/>
          <feComposite in="SourceAlpha" in2="down" operator="out" result="above"/>
          <feFlood flood-color="#ffffff" flood-opacity="{light}"/><feComposite in2="above" operator="in" result="light"/>
          <feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/><feMergeNode in="light"/></feMerge>
        </filter>
        """);

    [GeneratedRegex(@"url\(#((?:soft|blur)-[0-9A-Za-z.-]+)\)")]
    private static partial Regex FilterName();
}
