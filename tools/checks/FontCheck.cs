/*
 * Tries each file directly in the fonts folder, except .txt files, in two steps: the game's own
 * Font must accept it, then SkiaSharp must find an outline table in it.
 */
using System.IO;
using SkiaSharp;

namespace Velvet.Tools.Checks;

/// <summary>Fonts must be readable and have TrueType outlines: others are drawn badly or not at all.</summary>
public sealed class FontCheck : ICheck
{
    private const uint Outlines = 0x676C7966; // "glyf"

    public IEnumerable<Fault> Run() =>
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Content, "fonts"))
        where Path.GetExtension(file) != ".txt"
        let fault = FaultOf(file)
        where fault is not null
        select new Fault(Repository.Relative(file), fault);

    private static string? FaultOf(string file)
    {
        try
        {
            // The font itself is not kept; building it is the test, and the message of a
            // FormatException becomes the fault.
            _ = new Font(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file));
        }
        catch (FormatException error)
        {
            return error.Message;
        }
        using var face = SKTypeface.FromFile(file);
        return face.GetTableTags().Contains(Outlines) ? null : "has no TrueType outlines";
    }
}
