/*
 * Parses an atlas text into pages and named regions. The constructor goes line by line and keeps
 * the current page and region as its state: a blank line ends both, the next line names a page,
 * and indented lines set values of the latest region. PageNames finds the page names by the same
 * blank-line rule, so a caller can load the materials in the order the constructor expects.
 */
using System.Globalization;
using System.IO;

namespace MySkel;

/// <summary>The parts of a skeleton's pictures by name.</summary>
public sealed class Atlas
{
    /// <summary>
    /// Names match by exact case, and a later region replaces an earlier one of the same name.
    /// </summary>
    private readonly Dictionary<string, AtlasRegion> regions = new(StringComparer.Ordinal);

    /// <summary>Reads an atlas text; its pages are drawn with the given materials, in order. A malformed text is an error.</summary>
    public Atlas(string text, IReadOnlyList<Material> materials)
    {
        AtlasPage? page = null;
        AtlasRegion? region = null;
        foreach (var each in text.Split('\n'))
        {
            // Also drops the carriage return that Windows line ends leave after the split.
            var line = each.TrimEnd();
            if (line.Length == 0) (page, region) = (null, null);
            else if (page is null) Pages.Add(page = NewPage(line, materials));
            else if (char.IsWhiteSpace(line[0])) Set(region ?? throw Malformed(line), line);
            else if (region is null && IsPageSetting(line)) Set(page, line);
            else regions[line] = region = new(line, page);
        }
        if (Pages.Count == 0) throw Malformed("it has no page");
    }

    public List<AtlasPage> Pages { get; } = [];

    public AtlasRegion? FindRegion(string name) => regions.GetValueOrDefault(name);

    /// <summary>The files of the pages that an atlas text names, in order.</summary>
    public static IEnumerable<string> PageNames(string text)
    {
        // True at the start and after each blank line, so several blank lines in a row do no harm.
        var begins = true;
        foreach (var each in text.Split('\n'))
        {
            var line = each.TrimEnd();
            if (line.Length > 0 && begins) yield return line;
            begins = line.Length == 0;
        }
    }

    /// <summary>
    /// Pages.Count is the index of the page about to be added; spare materials are ignored.
    /// </summary>
    private AtlasPage NewPage(string name, IReadOnlyList<Material> materials) =>
        Pages.Count < materials.Count ? new(name, materials[Pages.Count]) : throw Malformed($"the page {name} has no material");

    private static bool IsPageSetting(string line) => line.Split(':')[0] is "size" or "format" or "filter" or "repeat";

    private static void Set(AtlasPage page, string line)
    {
        if (line.StartsWith("size:", StringComparison.Ordinal)) (page.width, page.height) = Pair(line);
    }

    private static void Set(AtlasRegion region, string line)
    {
        // Keys are trimmed because region lines are indented, and unknown ones are skipped.
        switch (line.Split(':')[0].Trim())
        {
            case "rotate": region.IsTurned = Value(line) == "true"; break;
            case "xy": (region.X, region.Y) = Pair(line); break;
            case "size": (region.Width, region.Height) = Pair(line); break;
            case "orig": (region.FullWidth, region.FullHeight) = Pair(line); break;
            case "offset": (region.OffsetX, region.OffsetY) = Pair(line); break;
        }
    }

    private static string Value(string line) => line[(line.IndexOf(':') + 1)..].Trim();

    /// <summary>
    /// Takes exactly two whole numbers: "xy: 2, 4" gives (2, 4), while one or three parts are an
    /// error.
    /// </summary>
    private static (int, int) Pair(string line) =>
        Value(line).Split(',') is [var first, var second] ? (Number(first), Number(second)) : throw Malformed(line);

    /// <summary>
    /// Text that is no number fails with the exception of int.Parse, not with Malformed.
    /// </summary>
    private static int Number(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static InvalidDataException Malformed(string what) => new($"This is no atlas: {what}");
}
