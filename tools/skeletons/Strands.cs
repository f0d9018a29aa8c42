using System.Globalization;
using System.Text;
using System.Xml.Linq;
using static System.FormattableString;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// Fills the space between two curves with strands of hair or with cloth that hangs in folds. In a drawing it is written
/// <c>&lt;strands from="M…C…" to="M…C…" count="12" dark="RRGGBB" base="RRGGBB" light="RRGGBB"/&gt;</c>; both curves have equally many
/// pieces. <c>along="x y half-width …"</c> says the same by the middle line. Further attributes: <c>shine</c>, the parts of
/// their length (0 to 1) where hair shines; <c>rough</c>, how much neighbours differ; <c>folds</c>, so many folds instead of
/// single hairs; <c>sag</c> and <c>wave</c>, by how much the hem hangs lower in its middle and at each fold.
/// With an id, the drawing can use its <c>ID-hem</c> and <c>ID-shape</c>.
/// </summary>
public sealed class Strands
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly float[] from, to;
    private readonly byte[][] colors;
    private readonly float[] shines;
    private readonly float count, rough, folds, sag, wave;
    private readonly string name, id;

    private Strands(XElement element)
    {
        string Text(string name, string missing = "") => (string?)element.Attribute(name) ?? missing;
        float Number(string name, float missing) => element.Attribute(name) is { } value ? float.Parse(value.Value, CultureInfo.InvariantCulture) : missing;
        (from, to) = element.Attribute("along") is { } along
            ? (Edge(Numbers(along.Value), -1), Edge(Numbers(along.Value), 1))
            : (Points(Text("from")), Points(Text("to")));
        if (from.Length != to.Length) throw new FormatException($"The curves differ in their number of pieces: {element}");
        colors = [.. new[] { "dark", "base", "light" }.Select(name => Convert.FromHexString(Text(name, "808080")))];
        shines = Numbers(Text("shine"));
        (count, rough, folds, sag, wave) = (Number("count", 12), Number("rough", 0.35f), Number("folds", 0), Number("sag", 0), Number("wave", 0));
        id = Text("id");
        name = "s" + Math.Abs(element.ToString().Aggregate(17, (hash, letter) => hash * 31 + letter));
    }

    /// <summary>Replaces every strands element of a drawing by its paths.</summary>
    public static void Expand(XElement root)
    {
        foreach (var element in root.Descendants(Svg + "strands").ToList()) element.ReplaceWith(XElement.Parse(new Strands(element).Draw()));
    }

    private string Draw()
    {
        var shapes = new StringBuilder();
        var fills = new StringBuilder();
        for (var i = 0; i < count; i++)
        {
            var across = (i + 0.5f) / count;
            var strand = At(across);
            fills.Append(Invariant($"""<linearGradient id="{name}-{i}" gradientUnits="userSpaceOnUse" """));
            fills.Append(Invariant($"""x1="{strand[0]:0.#}" y1="{strand[1]:0.#}" x2="{strand[^2]:0.#}" y2="{strand[^1]:0.#}">"""));
            if (folds > 0) Cloth(fills, across);
            else Hair(fills, i, across);
            fills.Append("</linearGradient>");
            shapes.Append(Invariant($"""<path d="{Shape(At(i / count), At(MathF.Min((i + 1.35f) / count, 1)))}" fill="url(#{name}-{i})"/>"""));
        }

        return $"""<g xmlns="{Svg}"><defs>{fills}{Outlines()}</defs>{shapes}</g>""";
    }

    private void Hair(StringBuilder fill, int i, float across)
    {
        var tone = Math.Clamp(Round(across) * (1 - rough * 0.5f) + rough * (Noise(i) - 0.35f), 0, 1);
        Stop(fill, 0, tone * 0.7f);
        foreach (var shine in shines)
        {
            var glow = shine + 0.06f * (Noise(i + 40) - 0.5f);
            Stop(fill, glow - 0.13f, tone * 0.8f);
            Stop(fill, glow, 0.4f + tone * 0.7f);
            Stop(fill, glow + 0.13f, tone * 0.8f);
        }

        Stop(fill, 0.85f, tone * 0.75f);
        Stop(fill, 1, tone * 0.55f + 0.1f);
    }

    /// <summary>Folds are deep at the hem and lie flat where they are gathered; the side towards the light is the right of each valley.</summary>
    private void Cloth(StringBuilder fill, float across)
    {
        var fold = Fold(across) % 1;
        var depth = MathF.Pow(0.5f + 0.5f * MathF.Cos(MathF.Tau * MathF.Pow(fold, 0.75f)), 1.6f);
        var round = Round(across);
        var tone = Math.Clamp(0.25f + 0.6f * round - rough * 1.3f * depth + 0.22f * (1 - depth) * MathF.Sin(MathF.PI * fold), 0, 1);
        Stop(fill, 0, 0.2f + 0.35f * round);
        Stop(fill, 0.22f, 0.15f + 0.25f * round + tone * 0.4f);
        Stop(fill, 0.75f, tone);
        Stop(fill, 1, tone * 0.9f);
    }

    /// <summary>How many folds lie to the left: no two are equally wide.</summary>
    private float Fold(float across) =>
        folds == 0 ? 0 : folds * (across + 0.1f / folds * (3 + MathF.Sin(across * folds * 2.1f) + 1.3f * MathF.Sin(across * folds * 3.7f + 2)));

    /// <summary>How much a strand faces us: those at the edges turn away.</summary>
    private static float Round(float across) => 0.15f + 0.85f * MathF.Sin(MathF.PI * MathF.Pow(across, 0.85f));

    private string Outlines()
    {
        if (id == "") return "";
        var hem = string.Join(' ', Enumerable.Range(0, 81).Select(i => At(i / 80f)).Select(strand => Invariant($"{strand[^2]:0.#} {strand[^1]:0.#}")));
        var (left, right) = (At(0), At(1));
        return Invariant($"""<path id="{id}-hem" d="M{hem}" stroke-linejoin="round"/>""")
            + Invariant($"""<path id="{id}-shape" d="{Down(left)}L{hem}L{right[^2]:0.#} {right[^1]:0.#}C{Back(right)}Z"/>""");
    }

    private float[] At(float across)
    {
        var strand = from.Zip(to, (a, b) => a + (b - a) * across).ToArray();
        var lower = sag * 4 * across * (1 - across) - wave * MathF.Cos(MathF.Tau * Fold(across));
        for (var i = 1; i < strand.Length; i += 2) strand[i] += lower * (i - 1) / (strand.Length - 2);
        return strand;
    }

    private void Stop(StringBuilder text, float offset, float tone) =>
        text.Append(Invariant($"""<stop offset="{Math.Clamp(offset, 0, 1):0.###}" stop-color="#{Mix(tone)}"/>"""));

    /// <summary>A colour between dark (0), base (0.5) and light (1).</summary>
    private string Mix(float tone)
    {
        tone = Math.Clamp(tone, 0, 1) * 2;
        var (low, high, t) = tone < 1 ? (colors[0], colors[1], tone) : (colors[1], colors[2], tone - 1);
        return Convert.ToHexString([.. low.Zip(high, (a, b) => (byte)(a + (b - a) * t))]);
    }

    /// <summary>One edge of a band that runs softly through points with half widths.</summary>
    private static float[] Edge(float[] band, int side)
    {
        var count = band.Length / 3;
        var edge = Enumerable.Range(0, count).Select(i =>
        {
            var (before, after) = (Math.Max(i - 1, 0) * 3, Math.Min(i + 1, count - 1) * 3);
            var (dx, dy) = (band[after] - band[before], band[after + 1] - band[before + 1]);
            var width = side * band[i * 3 + 2] / MathF.Sqrt(dx * dx + dy * dy);
            return (X: band[i * 3] + dy * width, Y: band[i * 3 + 1] - dx * width);
        }).ToArray();

        (float X, float Y) Pull(int i) =>
            ((edge[Math.Min(i + 1, count - 1)].X - edge[Math.Max(i - 1, 0)].X) / 6, (edge[Math.Min(i + 1, count - 1)].Y - edge[Math.Max(i - 1, 0)].Y) / 6);
        return [edge[0].X, edge[0].Y, .. Enumerable.Range(1, count - 1).SelectMany(i => new[]
        {
            edge[i - 1].X + Pull(i - 1).X, edge[i - 1].Y + Pull(i - 1).Y, edge[i].X - Pull(i).X, edge[i].Y - Pull(i).Y, edge[i].X, edge[i].Y,
        })];
    }

    private static string Shape(float[] down, float[] up) => Invariant($"{Down(down)}L{up[^2]:0.##} {up[^1]:0.##}C{Back(up)}Z");

    private static string Down(float[] strand) =>
        Invariant($"M{strand[0]:0.##} {strand[1]:0.##}C") + string.Join(' ', strand.Skip(2).Select(number => Invariant($"{number:0.##}")));

    private static string Back(float[] strand) =>
        string.Join(' ', Enumerable.Range(0, strand.Length / 2 - 1).Reverse().Select(i => Invariant($"{strand[i * 2]:0.##} {strand[i * 2 + 1]:0.##}")));

    private static float[] Points(string path) => Numbers(path.Replace('M', ' ').Replace('C', ' ').Replace(',', ' '));

    private static float[] Numbers(string text) =>
    [
        .. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture)),
    ];

    private static float Noise(int i) => MathF.Abs(MathF.Sin(i * 12.9898f + 4.1f) * 43758.547f) % 1;
}
