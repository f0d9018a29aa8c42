using System.Globalization;
using System.IO;
using SkiaSharp;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Pictures;

/// <summary>Joins the pictures of a folder, such as the shots of a run, into one sheet with their names below: motion can be read on it like a comic.</summary>
public sealed class ContactSheetCommand : ICommand
{
    public string Name => "contact-sheet";

    public string Help => "DIR --out FILE.png [--crop x,y,width,height] [--columns 8]: joins shots into one picture";

    public int Run(string[] args)
    {
        var options = Arguments.Options(args.Skip(1), "--out", "--crop", "--columns");
        if (!options.TryGetValue("--out", out var file)) throw new Misuse();
        if (!Directory.Exists(args[0]) || Directory.GetFiles(args[0], "*.png") is not { Length: > 0 } shots)
            return ICommand.Fail($"There are no pictures in \"{args[0]}\".");

        var pictures = shots.OrderBy(MomentOf)
            .ThenBy(static shot => shot, StringComparer.Ordinal)
            .Select(static shot => (Path.GetFileNameWithoutExtension(shot), SKBitmap.Decode(shot)))
            .ToArray();
        var crop = options.GetValueOrDefault("--crop")?.Split(',').Select(Arguments.Whole).ToArray() switch
        {
            null => pictures[0].Item2.Info.Rect,
            [var x, var y, > 0 and var width, > 0 and var height] => SKRectI.Create(x, y, width, height),
            _ => throw new Misuse(),
        };
        ContactSheet.Draw(pictures, crop, Math.Clamp(Arguments.Whole(options.GetValueOrDefault("--columns", "8")), 1, pictures.Length), file);
        return 0;
    }

    /// <summary>Shots of a run are named after their seconds.</summary>
    private static double MomentOf(string shot) => double.TryParse(Path.GetFileNameWithoutExtension(shot), CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
}
