/*
 * Finds the pictures of one atlas, both in its own folder and among shared drawings, and gives
 * each its name, size, borders and shadow. The public Load joins both sources and passes each file
 * to the private one, which draws SVG files and decodes the others. The settings are read once,
 * when the object is made, and then only read by the parallel loads.
 */
using System.IO;
using SkiaSharp;
using Svg.Skia;

namespace Velvet.Tools.Pictures;

/// <summary>Reads the picture files of one atlas and brings them to the size they are stored with.</summary>
public sealed class PictureFolder(string name)
{
    private static readonly string[] Endings = [".webp", ".png", ".svg"];

    private readonly string folder = Path.Combine(Root, name);

    /// <summary>Where each folder is an atlas.</summary>
    public static string Root { get; } = Path.Combine(Repository.Content, "pictures");

    public AtlasSettings Settings { get; } = AtlasSettings.Load(Path.Combine(Root, name));

    /// <summary>
    /// Endings are compared with their case, so a file ending in .PNG is left out. The fixed order
    /// makes packing repeatable, as the packer's sorting keeps equal pictures in the order they
    /// come. A missing folder gives no files, not an error.
    /// </summary>
    public IEnumerable<string> Files => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(f => Endings.Contains(Path.GetExtension(f))).Order(StringComparer.Ordinal)
        : [];

    /// <summary>Drawings that the atlas shares with others, by their names here.</summary>
    public ILookup<string, string> Shared => Settings.Drawings.SelectMany(FilesOf).ToLookup(static f => f.Name, static f => f.File);

    /// <summary>
    /// The work starts only when the result is enumerated. It runs on several threads, yet
    /// AsOrdered keeps the order: own files first, then shared ones.
    /// </summary>
    public IEnumerable<Picture> Load() => Files.Select(f => (Name: NameOf(f), File: f))
        .Concat(Shared.SelectMany(static files => files, static (files, file) => (Name: files.Key, File: file)))
        .AsParallel().AsOrdered().Select(f => Load(f.Name, f.File));

    /// <summary>The picture's name within its atlas.</summary>
    public string NameOf(string file) => Path.ChangeExtension(Repository.Relative(folder, file), null);

    public Picture Load(string file) => Load(NameOf(file), file);

    /// <summary>A star at the end of the names stands for any one word.</summary>
    private IEnumerable<(string Name, string File)> FilesOf(KeyValuePair<string, string> drawing)
    {
        var drawings = Path.Combine(Repository.Root, Settings.From);
        // With the value `gift-*` the star is at 5, so `gift-red.svg` gives the word `red`, and
        // the key `box-*` becomes `box-red`. `gift-dark-red.svg` is passed over, since its rest
        // holds a hyphen and is more than one word. The index is counted in the value but used on
        // the bare file name, so the value must not begin with a folder.
        var star = drawing.Value.IndexOf('*');
        if (star < 0) return [(drawing.Key, Path.Combine(drawings, drawing.Value + ".svg"))];
        return
            from file in Directory.EnumerateFiles(drawings, drawing.Value + ".svg").Order(StringComparer.Ordinal)
            let word = Path.GetFileNameWithoutExtension(file)[star..]
            where !word.Contains('-')
            select (drawing.Key.Replace("*", word), file);
    }

    private Picture Load(string pictureName, string file)
    {
        var own = Settings.Pictures.GetValueOrDefault(pictureName);
        // A picture's own size wins only if it is above 0; an entry that just sets borders keeps
        // the folder's size.
        var size = own is { Size: > 0 } ? own.Size : Settings.Size;
        var pixels = Path.GetExtension(file) == ".svg" ? DrawSvg(file, size) : Decode(file, size);
        // Borders count only if there are exactly four numbers; any other length leaves Split
        // null.
        var picture = new Picture($"{name}/{pictureName}", pixels)
        {
            Split = own?.Split is [var left, var right, var top, var bottom] ? new Insets(left, right, top, bottom) : null,
        };
        // The shadow comes after the scaling, so its room is added to the size that was set.
        return Settings.Shadow > 0 ? SoftShadow.Under(picture, Settings.Shadow) : picture;
    }

    private static SKBitmap DrawSvg(string file, int size)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{Repository.Relative(file)} is no SVG picture");
        var bounds = picture.CullRect;
        // Unlike decoded pictures, drawings are also enlarged to the size. Bounds of 200 by 100
        // with size 50 give a scale of 0.25 and 50 by 25 pixels; fractions round up so that no
        // edge is cut off.
        var scale = size > 0 ? size / Math.Max(bounds.Width, bounds.Height) : 1;

        var pixels = Picture.NewPixels((int)MathF.Ceiling(bounds.Width * scale), (int)MathF.Ceiling(bounds.Height * scale));
        using var canvas = new SKCanvas(pixels);
        canvas.Scale(scale);
        // Bounds need not begin at zero; this moves their corner to the bitmap's.
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPicture(picture);
        return pixels;
    }

    private static SKBitmap Decode(string file, int size)
    {
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException($"{Repository.Relative(file)} is no picture");
        var pixels = Picture.NewPixels(codec.Info.Width, codec.Info.Height);
        // Asking for the bitmap's own format lets the codec convert colours and alpha, so later
        // steps meet a single format. A file that ends too early is not a success either and stops
        // the build.
        var result = codec.GetPixels(pixels.Info, pixels.GetPixels());
        if (result != SKCodecResult.Success) throw new InvalidDataException($"{Repository.Relative(file)} is damaged: {result}");
        var longer = Math.Max(pixels.Width, pixels.Height);
        // Pictures are only made smaller, and sides round down: 301 by 200 with size 150 becomes
        // 150 by 99.
        return size > 0 && size < longer ? Resampler.Shrink(pixels, pixels.Width * size / longer, pixels.Height * size / longer) : pixels;
    }
}
