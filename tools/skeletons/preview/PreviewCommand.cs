/*
 * Finds one rig among those that the skeleton families make and saves a sheet of its looks and
 * moments as a PNG. Run parses the options, pairs each look with each moment, and passes the list
 * to Draw. Draw lays the pairs out as equal cells, row by row, and lets a single Preview paint
 * them.
 */
using System.IO;
using SkiaSharp;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Skeletons;

/// <summary>Draws looks and moments of a skeleton side by side into a picture: a row a look, a column a moment, or so many in a row as are asked for.</summary>
public sealed class PreviewCommand : ICommand
{
    private const float MostScale = 8;

    public string Name => "skeleton-preview";

    public string Help => "NAME [--skin a+b,c] [--animation x] [--at 0,0.2] [--scale 1] [--columns 8] --out FILE.png: draws a skeleton";

    public int Run(string[] args)
    {
        var options = Arguments.Options(args.Skip(1), "--skin", "--animation", "--at", "--scale", "--columns", "--out");
        // The option is sought after the name only, so a call without arguments ends here, before
        // args[0] is read.
        if (!options.TryGetValue("--out", out var file)) throw new Misuse();

        var rigs = SkeletonStep.Families.SelectMany(family => family.Make()).ToArray();
        // The first path with this ending wins, and case counts: "Gem" finds "Effects/Skel/Gem".
        var rig = Array.Find(rigs, made => made.Path.EndsWith(args[0], StringComparison.Ordinal));
        if (rig is null) return ICommand.Fail($"There is no skeleton \"{args[0]}\". There are: {string.Join(", ", rigs.Select(static made => made.Path))}.");

        // Commas part looks and plus signs part skins worn together: "a+b,c" gives [a, b] and [c].
        var looks = options.GetValueOrDefault("--skin", "default").Split(',').Select(look => look.Split('+')).ToArray();
        var moments = options.GetValueOrDefault("--at", "0").Split(',').Select(Arguments.Number).ToArray();
        var scale = Math.Clamp(Arguments.Number(options.GetValueOrDefault("--scale", "1")), 0.1f, MostScale);
        // At least one column, because Draw divides by this number.
        var columns = options.TryGetValue("--columns", out var wished) ? Math.Max(1, Arguments.Whole(wished)) : moments.Length;
        Draw(rig, [.. looks.SelectMany(look => moments.Select(moment => (look, moment)))], options.GetValueOrDefault("--animation"), columns, scale, file);
        return 0;
    }

    private static void Draw(Rig rig, (string[] Look, float Moment)[] shown, string? animation, int columns, float scale, string file)
    {
        var (width, height) = (rig.Width * scale, rig.Height * scale);
        // The row count is rounded up: 6 cells in 4 columns give (6 + 3) / 4 = 2 rows.
        using var sheet = new SKBitmap((int)(width * columns), (int)(height * ((shown.Length + columns - 1) / columns)));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xff, 0xe6, 0xee));
        var preview = new Preview(rig);
        for (var i = 0; i < shown.Length; i++)
        {
            canvas.Save();
            // Moves to the cell's corner and on to the rig's origin inside it; Save and Restore
            // keep the moves from adding up.
            canvas.Translate(i % columns * width + rig.OriginX * scale, i / columns * height + rig.OriginY * scale);
            canvas.Scale(scale);
            preview.Draw(canvas, shown[i].Look, animation, shown[i].Moment);
            canvas.Restore();
        }

        // Opened only after the drawing, so an unknown skin or animation fails before an existing
        // file is overwritten.
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
