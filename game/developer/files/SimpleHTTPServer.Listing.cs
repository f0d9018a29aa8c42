/*
 * Writes the HTML page that Serve sends for a folder. ListDirectory puts it together in order:
 * Head, the links of AddWay, the upload form, then a row from AddRow for each folder and file.
 * Names pass through LinkTo for addresses and through SecurityElement.Escape for text.
 */
using System.Globalization;
using System.IO;
using System.Security;
using System.Text;

namespace JxCore.Net;

/// <summary>The page of a folder: the way to it, the form for uploads, what it holds.</summary>
public sealed partial class SimpleHTTPServer
{
    /// <summary>
    /// Leaves body and html open; ListDirectory closes them at the end.
    /// </summary>
    private const string Head = """
        <!DOCTYPE html>
        <html lang="zh">
        <head>
        <meta charset="utf-8" />
        <title>SimpleHTTPServer</title>
        <style>
        body { font-family: 'Courier New', Courier, monospace; }
        h2 { font-size: 20px; }
        li { font-size: 16px; }
        li span { position: absolute; right: 10px; }
        </style>
        </head>
        <body>

        """;

    /// <summary>From the largest on. A unit has 2 to the power of its bits in bytes.</summary>
    private static readonly (int Bits, string Unit)[] Units = [(60, "EB"), (50, "PB"), (40, "TB"), (30, "GB"), (20, "MB"), (10, "KB")];

    /// <summary>What would end or change a link although it belongs to a name. The mark of all escapes comes first.</summary>
    private static readonly (string Sign, string Escaped)[] LinkSigns = [("%", "%25"), ("#", "%23"), ("?", "%3F"), (":", "%3A")];

    private void ListDirectory(string dir, Stream outStream, string userLang)
    {
        var page = new StringBuilder(Head);
        // Comes before the form, which posts to the address returned here. Serve stores an upload
        // before it lists, so the new file is already in the answer.
        var way = AddWay(page, dir);
        page.Append(CultureInfo.InvariantCulture, $"""
            <br />
            <form id="upload-form" action="{way}" method="post" enctype="multipart/form-data" >
            <input type="file" id="file" name="file" />
            <input type="submit" value="{(userLang == "zh" ? "上传" : "Upload")}" />
            </form>
            <hr />
            <ul>

            """);
        // Counts on from folders to files, so the stripes alternate without a break.
        var row = 0;
        foreach (var folder in Directory.GetDirectories(dir).Order(StringComparer.Ordinal))
            AddRow(page, row++, Path.GetFileName(folder) + "/", "", Directory.GetLastWriteTime(folder));
        foreach (var file in Directory.GetFiles(dir).Order(StringComparer.Ordinal))
            AddRow(page, row++, Path.GetFileName(file), GetBytesReadable(new FileInfo(file).Length) + " &nbsp;&nbsp; ", File.GetLastWriteTime(file));
        page.Append("</ul>\n</body>\n</html>\n");
        // Written in one go at the end, so an error while reading the folder comes before any of
        // the page is sent.
        outStream.Write(Encoding.UTF8.GetBytes(page.ToString()));
    }

    /// <summary>A link for each folder from the root on; returns the last one.</summary>
    private string AddWay(StringBuilder page, string dir)
    {
        var way = "/";
        page.Append("<h2><a href=\"/\">[HOME]/</a>");
        // For the root itself the relative path is ".", which is left out: only the home link
        // remains and the way is "/". For "img/a#1" it grows to "/img/" and then "/img/a%231/".
        foreach (var step in Path.GetRelativePath(docRoot, dir).Split(['/', '\\'], StringSplitOptions.RemoveEmptyEntries).Where(static step => step != "."))
        {
            way += LinkTo(step) + "/";
            page.Append(CultureInfo.InvariantCulture, $"<a href=\"{way}\">{SecurityElement.Escape(step)}/</a>");
        }
        page.Append("</h2>\n");
        return way;
    }

    /// <summary>
    /// Name is escaped here, but size goes in as markup, since it holds "&amp;nbsp;".
    /// </summary>
    private static void AddRow(StringBuilder page, int number, string name, string size, DateTime written)
    {
        var start = number % 2 == 0 ? "<li style=\"background: #eeeeee;\">" : "<li>";
        page.Append(
            CultureInfo.InvariantCulture,
            $"{start}<a href=\"{LinkTo(name)}\">{SecurityElement.Escape(name)}</a><span>{size}{written:yyyy-MM-dd HH:mm:ss}</span></li>\n");
    }

    /// <summary>
    /// Signs are replaced in turn: "50%#1" becomes "50%25#1", then "50%25%231". With "%" last, the
    /// "%" of "%23" would be escaped again. A colon could make the start of a name look like a
    /// scheme.
    /// </summary>
    private static string LinkTo(string name) =>
        SecurityElement.Escape(LinkSigns.Aggregate(name, static (link, sign) => link.Replace(sign.Sign, sign.Escaped, StringComparison.Ordinal)));

    private static string GetBytesReadable(long size)
    {
        foreach (var (bits, unit) in Units)
            if (Math.Abs(size) >= 1L << bits) return ((size >> (bits - 10)) / 1024d).ToString("0.### ", CultureInfo.InvariantCulture) + unit;
        return string.Create(CultureInfo.InvariantCulture, $"{size}&nbsp; B");
    }
}
