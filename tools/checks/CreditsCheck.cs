/*
 * Reports the media files in the listed content folders that no path quoted in CREDITS.md matches.
 * Each quoted path serves as a pattern, so one entry can cover many files.
 */
using System.IO;
using System.IO.Enumeration;
using System.Text.RegularExpressions;

namespace Velvet.Tools.Checks;

/// <summary>Every picture, font and sound file must have an origin and a licence in the credits.</summary>
public sealed partial class CreditsCheck : ICheck
{
    private static readonly string[] Folders = ["pictures", "fonts", "sounds", "music"];

    private static readonly string[] Media = [".webp", ".png", ".svg", ".ttf", ".otf", ".ogg", ".wav"];

    public IEnumerable<Fault> Run()
    {
        var credits = File.ReadAllText(Path.Combine(Repository.Content, "CREDITS.md"));
        var patterns = QuotedPaths().Matches(credits).Select(m => m.Groups[1].Value).ToArray();

        return from folder in Folders
               let path = Path.Combine(Repository.Content, folder)
               where Directory.Exists(path)
               from file in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories)
               where Media.Contains(Path.GetExtension(file))
               let name = Repository.Relative(Repository.Content, file)
               where !patterns.Any(p => FileSystemName.MatchesSimpleExpression(p, name))
               select new Fault(Repository.Relative(file), "content/CREDITS.md does not say where it comes from");
    }

    /// <summary>
    /// Only a quotation that starts with lower-case letters and a slash counts as a path; the group
    /// leaves the backticks out.
    /// </summary>
    [GeneratedRegex("`([a-z]+/[^`]+)`")]
    private static partial Regex QuotedPaths();
}
