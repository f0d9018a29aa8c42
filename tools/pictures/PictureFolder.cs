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

    public IEnumerable<string> Files => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(f => Endings.Contains(Path.GetExtension(f))).Order(StringComparer.Ordinal)
        : [];

    public IEnumerable<Picture> Load() => Files.AsParallel().AsOrdered().Select(Load);

    /// <summary>The picture's name within its atlas.</summary>
    public string NameOf(string file) => Path.ChangeExtension(Repository.Relative(folder, file), null);

    public Picture Load(string file)
    {
        var own = Settings.Pictures.GetValueOrDefault(NameOf(file));
        var size = own is { Size: > 0 } ? own.Size : Settings.Size;
        var pixels = Path.GetExtension(file) == ".svg" ? DrawSvg(file, size) : Decode(file, size);
        var picture = new Picture($"{name}/{NameOf(file)}", pixels)
        {
            Split = own?.Split is [var left, var right, var top, var bottom] ? new Insets(left, right, top, bottom) : null,
        };
        return Settings.Shadow > 0 ? SoftShadow.Under(picture, Settings.Shadow) : picture;
    }

    private static SKBitmap DrawSvg(string file, int size)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{Repository.Relative(file)} is no SVG picture");
        var bounds = picture.CullRect;
        var scale = size > 0 ? size / Math.Max(bounds.Width, bounds.Height) : 1;

        var pixels = Picture.NewPixels((int)MathF.Ceiling(bounds.Width * scale), (int)MathF.Ceiling(bounds.Height * scale));
        using var canvas = new SKCanvas(pixels);
        canvas.Scale(scale);
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPicture(picture);
        return pixels;
    }

    private static SKBitmap Decode(string file, int size)
    {
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException($"{Repository.Relative(file)} is no picture");
        var pixels = Picture.NewPixels(codec.Info.Width, codec.Info.Height);
        var result = codec.GetPixels(pixels.Info, pixels.GetPixels());
        if (result != SKCodecResult.Success) throw new InvalidDataException($"{Repository.Relative(file)} is damaged: {result}");
        var longer = Math.Max(pixels.Width, pixels.Height);
        return size > 0 && size < longer ? Resampler.Shrink(pixels, pixels.Width * size / longer, pixels.Height * size / longer) : pixels;
    }
}
