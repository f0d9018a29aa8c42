using System.IO;
using System.Xml;

namespace Velvet.Ui;

/// <summary>Reads the rows of a table of texts, each with its key and a cell for every language.</summary>
internal static class LanguageRows
{
    /// <summary>None when the document is no table.</summary>
    public static List<(string Key, string?[] Cells)> Read(string document)
    {
        var rows = new List<(string, string?[])>();
        using var reader = XmlReader.Create(new StringReader(document), new() { IgnoreWhitespace = true });
        while (reader.Read())
            if (reader is { Depth: 1, NodeType: XmlNodeType.Element }) rows.Add((reader.GetAttribute("key") ?? "", Cells(reader)));
        return rows;
    }

    /// <summary>A comment in place of a cell leaves that language without a text.</summary>
    private static string?[] Cells(XmlReader row)
    {
        var cells = new List<string?>();
        if (row.IsEmptyElement) return [];
        while (row.Read() && row.NodeType is not XmlNodeType.EndElement) cells.Add(row.NodeType is XmlNodeType.Element ? Written(row) : null);
        return [.. cells];
    }

    /// <summary>A cell as it stands in the document, with its marks and signs.</summary>
    private static string Written(XmlReader cell)
    {
        if (cell.IsEmptyElement) return "";
        var (text, depth) = ("", cell.Depth);
        cell.Read();
        while (cell.Depth > depth)
        {
            if (cell.NodeType is XmlNodeType.Text)
            {
                text += WithSigns(cell.Value);
                cell.Read();
            }
            else text += cell.ReadOuterXml();
        }
        return text;
    }

    private static string WithSigns(string text) =>
        text.AsSpan().IndexOfAny('&', '<', '>') < 0 ? text : text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");
}
