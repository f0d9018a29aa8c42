/*
 * Holds the content types by file ending and turns them into the lookup that SimpleHTTPServer
 * starts with. Each call of ByEnding makes a new dictionary, so a type set on one server leaves
 * the others as they are.
 */
namespace JxCore.Net;

/// <summary>Which type a browser is told for files of an ending; the ending with its full stop, in small letters.</summary>
internal static class MimeTypes
{
    /// <summary>
    /// An ending may stand here only once, or ToDictionary throws. Small letters matter, since the
    /// server lowers an ending before it looks it up. It also asks by name for ".html", ".txt" and
    /// ".bin", the last for files of unknown endings.
    /// </summary>
    private static readonly (string Type, string[] Endings)[] Rows =
    [
        ("text/html", [".html", ".htm", ".shtm", ".shtml"]),
        ("text/css", [".css"]),
        ("application/x-javascript", [".js"]),
        ("image/x-icon", [".ico"]),
        ("image/gif", [".gif"]),
        ("image/jpeg", [".jpg", ".jpeg"]),
        ("image/png", [".png"]),
        ("image/svg+xml", [".svg"]),
        ("image/bmp", [".bmp"]),
        ("text/plain", [".txt"]),
        ("text/xml", [".xml"]),
        ("application/json", [".json"]),
        ("application/xml", [".xslt", ".xsl"]),
        ("application/x-bittorrent", [".torrent"]),
        ("audio/x-wav", [".wav"]),
        ("audio/x-mp3", [".mp3"]),
        ("audio/mid", [".mid"]),
        ("audio/x-mpegurl", [".m3u"]),
        ("application/ogg", [".ogg"]),
        ("audio/x-pn-realaudio", [".ram", ".ra"]),
        ("application/msword", [".doc"]),
        ("application/excel", [".xls"]),
        ("application/rtf", [".rtf"]),
        ("application/pdf", [".pdf"]),
        ("application/octet-stream", [".bin", ".exe", ".apk", ".ipa"]),
        ("application/x-zip-compressed", [".zip"]),
        ("application/x-tar-gz", [".tgz"]),
        ("application/x-tar", [".tar"]),
        ("application/x-gunzip", [".gz"]),
        ("application/x-arj-compressed", [".arj"]),
        ("application/x-rar-compressed", [".rar"]),
        ("application/x-shockwave-flash", [".swf"]),
        ("video/mpeg", [".mpg", ".mpeg"]),
        ("video/webm", [".webm"]),
        ("video/quicktime", [".mov"]),
        ("video/mp4", [".mp4"]),
        ("video/x-m4v", [".m4v"]),
        ("video/x-ms-asf", [".asf"]),
        ("video/x-msvideo", [".avi"]),
        ("application/x-font-ttf", [".ttf"]),
    ];

    /// <summary>
    /// Gives each ending an entry of its own: ".jpg" and ".jpeg" both lead to "image/jpeg". Values
    /// may be null because SetMimeTypeEqualTo can store the missing type of an unknown ending.
    /// </summary>
    public static Dictionary<string, string?> ByEnding() =>
        (from row in Rows from ending in row.Endings select (ending, row.Type)).ToDictionary(static one => one.ending, static one => (string?)one.Type);
}
