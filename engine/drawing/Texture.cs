using System.Threading.Tasks;
using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>
/// Pixels that can be drawn. Its size is known without a graphics device; the pixels reach the device when it is drawn first.
/// Coordinates count from the lower left corner; row 0 of pixel data is the bottom row.
/// </summary>
public partial class Texture(string name, int width, int height)
{
    /// <summary>How long the first drawing waits for a picture: a disk that hangs costs pictures, not the game.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private static readonly List<WeakReference<Texture>> Uploaded = [];

    /// <summary>Where its pixels can be read.</summary>
    private string? file;
    private Task<Pixels>? pending;
    private Texture2D? onDevice;
    private bool isLate;

    public string Name { get; set; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>All that lie on the graphics device.</summary>
    public static IEnumerable<Texture> All => Uploaded.Select(static held => held.TryGetTarget(out var texture) ? texture : null).OfType<Texture>();

    /// <summary>Memory that all pictures take on the graphics device.</summary>
    public static double Megabytes => Uploaded.Sum(static held => held.TryGetTarget(out var texture) ? texture.BytesOnDevice : 0) / 1e6;

    /// <summary>Picture files are not read, and nothing of them is seen: for runs that nobody watches.</summary>
    public static bool AreBlank { get; set; }

    /// <summary>Nothing but white. Three pixels a side: see <see cref="ShaderMixes"/>.</summary>
    public static Texture White { get; } = FromPixels("white", 3, 3, [.. Enumerable.Repeat(Color32.White, 9)]);

    /// <summary>A texture from pixels that are not premultiplied.</summary>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<Color32> pixels, bool mipmaps = false)
    {
        var texture = new Texture(name, width, height);
        texture.SetPixels(pixels, mipmaps);
        return texture;
    }

    /// <summary>
    /// A texture from a picture file, with all smaller sizes. Only the head is read at once; the pixels are decoded in the background.
    /// None and a line in the log when the file is missing or no picture.
    /// </summary>
    /// <param name="name">The texture's name.</param>
    /// <param name="file">The picture file.</param>
    /// <param name="isAsShown">Nothing shows it larger than it is stored: a small window needs only its smaller sizes.</param>
    public static Texture? FromFile(string name, string file, bool isAsShown = false)
    {
        var texture = Unread(name, file, isAsShown);
        texture?.Prepare();
        return texture;
    }

    /// <summary>The same for a picture that may never be drawn: its pixels are decoded after <see cref="Prepare"/>, or when it is drawn.</summary>
    public static Texture? Unread(string name, string file, bool isAsShown = false)
    {
        if (Pixels.SizeOf(file) is not var (width, height))
        {
            Log.Error($"\"{file}\" is missing or no picture");
            return null;
        }
        return AreBlank ? new(name, width, height) : new(name, width, height) { file = file, isAsShown = isAsShown };
    }

    /// <summary>It will be drawn soon: its pixels are decoded in the background, if they are not there yet.</summary>
    public void Prepare()
    {
        if (file is null || pending is not null || onDevice is not null) return;
        pending = BeginDecoding(file, isAsShown && IsWindowSmall);
        if (Gpu.Device is not null) Coming.Enqueue(new(this));
    }

    /// <summary>Many decoded pictures can wait for the device at once, so the largest size, which a small window never shows, is freed right away.</summary>
    private static Task<Pixels> BeginDecoding(string file, bool isCoarse = false) => Task.Run(() =>
    {
        var pixels = Pixels.Decode(file, mipmaps: true);
        return isCoarse ? pixels.WithoutLargest() : pixels;
    });

    /// <summary>A texture from the bytes of a picture file; none and a line in the log when they are no picture.</summary>
    public static Texture? FromBytes(string name, byte[] picture)
    {
        if (PictureFile.Read(picture) is var (width, height, pixels)) return FromPixels(name, width, height, pixels);
        Log.Error($"\"{name}\" is no picture");
        return null;
    }

    /// <summary>Replaces all pixels; they are not premultiplied.</summary>
    public void SetPixels(ReadOnlySpan<Color32> pixels, bool mipmaps = false)
    {
        onDevice?.Dispose();
        onDevice = null;
        (file, isAsShown) = (null, false);
        pending = Task.FromResult(Pixels.FromColors(Width, Height, pixels, mipmaps));
    }

    /// <summary>Gives its memory back at once, as pictures need that follow each other quickly. Only the mark for missing pictures is left of it.</summary>
    public virtual void Release()
    {
        onDevice?.Dispose();
        onDevice = null;
        pending?.ContinueWith(static decoded => decoded.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        pending = null;
        file = null;
    }

    /// <summary>All pixels, not premultiplied, the bottom row first. After the first drawing they have to come back from the graphics device.</summary>
    public Color32[] GetPixels() => Pixels.ToColors(Width, Height, Premultiplied);

    /// <summary>The picture as a PNG file.</summary>
    public byte[] ToPng() => PictureFile.Png(Premultiplied, Width, Height);

    /// <summary>The picture as a JPEG file; the quality goes up to 100.</summary>
    public byte[] ToJpeg(int quality = 75) => PictureFile.Jpeg(Premultiplied, Width, Height, quality);

    private ReadOnlySpan<Color32> Premultiplied
    {
        get
        {
            Prepare();
            if (IsCoarse) pending ??= BeginDecoding(file!);
            if (pending is null && Gpu.Device is { } device) return ReadBack(OnDevice(device));
            if (file is not null && PixelsOrMark().Width < Width) pending = BeginDecoding(file);
            return PixelsOrMark().Full;
        }
    }

    /// <summary>The texture on the graphics device, uploaded when it is asked for first. Nothing is seen of it while it is late.</summary>
    internal virtual Texture2D OnDevice(GraphicsDevice device)
    {
        if (IsCoarse && !IsWindowSmall) Refine();
        if (onDevice is not null) return onDevice;
        Prepare();
        if ((AreBlank && pending is null) || MayWait() || !HasDecoded()) return Nothing.onDevice ??= Nothing.Upload(device);
        return onDevice = Upload(device);
    }

    /// <summary>Sends its pixels to the graphics device now and not with the first drawing; after that there is no copy in memory.</summary>
    public void Apply()
    {
        if (Gpu.Device is { } device) OnDevice(device);
    }

    /// <summary>The smaller sizes take a third more.</summary>
    private protected virtual long BytesOnDevice => onDevice is null ? 0 : onDevice.Width * onDevice.Height * (onDevice.LevelCount > 1 ? 16L : 12L) / 3;

    private protected void NoteUpload()
    {
        Uploaded.RemoveAll(held => !held.TryGetTarget(out var texture) || ReferenceEquals(texture, this));
        Uploaded.Add(new(this));
    }

    private Texture2D Upload(GraphicsDevice device)
    {
        NoteUpload();
        using var pixels = PixelsOrMark();
        pending = null;
        var first = isAsShown && IsWindowSmall && pixels.HasMipmaps && pixels.Width == Width ? 1 : 0;
        var texture = new Texture2D(device, Math.Max(pixels.Width >> first, 1), Math.Max(pixels.Height >> first, 1), pixels.HasMipmaps, SurfaceFormat.Color);
        pixels.Upload(texture, first);
        return texture;
    }

    private static Color32[] ReadBack(Texture2D texture)
    {
        var pixels = new Color32[texture.Width * texture.Height];
        texture.GetData(0, null, pixels, 0, pixels.Length);
        return pixels;
    }

    /// <summary>Whether the pixels are there. Only the first drawing waits for them; a picture that is late is seen as soon as it has come.</summary>
    private bool HasDecoded()
    {
        if (pending is null || pending.IsCompleted) return true;
        if (!isLate && Task.WaitAny([pending], Patience) == 0) return true;
        if (!isLate) Log.Info($"The picture \"{Name}\" is late");
        isLate = true;
        return false;
    }

    /// <summary>A picture that cannot be decoded shows as a chequered mark, so that the fault is seen and the game goes on.</summary>
    private Pixels PixelsOrMark()
    {
        try
        {
            if (pending is not null) return pending.GetAwaiter().GetResult();
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
        }
        return MissingMark.Pixels(Width, Height);
    }
}
