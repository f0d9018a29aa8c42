using System.Globalization;

namespace VelvetEngine;

/// <summary>One change of a preference as a line of its file; without a value the key is forgotten.</summary>
internal readonly record struct PreferenceLine(string Key, object? Value)
{
    /// <summary>None when the line is damaged.</summary>
    public static PreferenceLine? Read(string line)
    {
        // Older games wrote no checksum.
        if (line.Split('\t') is not [var kind, var key, var value, .. var checksum] || checksum is not [] && line != Check($"{kind}\t{key}\t{value}")) return null;
        object? found = kind switch
        {
            "text" => Unescape(value),
            "int" when int.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole) => whole,
            "float" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var real) => real,
            _ => null,
        };
        return found is null && kind != "none" ? null : new(Unescape(key), found);
    }

    public override string ToString() => Check(Value switch
    {
        string text => $"text\t{Escape(Key)}\t{Escape(text)}",
        int whole => string.Create(CultureInfo.InvariantCulture, $"int\t{Escape(Key)}\t{whole}"),
        float real => string.Create(CultureInfo.InvariantCulture, $"float\t{Escape(Key)}\t{real:R}"),
        _ => $"none\t{Escape(Key)}\t",
    }) + "\n";

    /// <summary>A line with its checksum: no wrong bit makes another sound value.</summary>
    private static string Check(string line) => $"{line}\t{line.Aggregate(2166136261, static (sum, letter) => (sum ^ letter) * 16777619):x8}";

    private static string Escape(string text) =>
        text.Replace(@"\", @"\s").Replace("\t", @"\t").Replace("\n", @"\n").Replace("\r", @"\r");

    private static string Unescape(string text) =>
        text.Replace(@"\t", "\t").Replace(@"\n", "\n").Replace(@"\r", "\r").Replace(@"\s", @"\");
}
