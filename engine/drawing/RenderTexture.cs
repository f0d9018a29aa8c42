using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>A texture that is drawn into: by a camera, or from another texture through a material.</summary>
public sealed class RenderTexture(string name, int width, int height) : Texture(name, width, height)
{
    private static readonly List<RenderTexture> Spare = [];
    private static readonly Material Blur = new("blur", "blur");
    private RenderTarget2D? target;

    /// <summary>The device keeps what was drawn into until it is disposed of, which only the main thread may do.</summary>
    ~RenderTexture()
    {
        if (target is not { } left) return;
        MainThread.Post(() =>
        {
            if (left.GraphicsDevice == Gpu.Device) left.Dispose();
        });
    }

    /// <summary>A texture for a moment; <see cref="Return"/> gives it back.</summary>
    public static RenderTexture Borrow(int width, int height)
    {
        var found = Spare.FindIndex(texture => texture.Width == width && texture.Height == height);
        if (found < 0) return new("borrowed", width, height);
        var texture = Spare[found];
        Spare.RemoveAt(found);
        return texture;
    }

    public void Return()
    {
        if (!Spare.Contains(this)) Spare.Add(this);
    }

    internal static void ForgetSpare() => Spare.Clear();

    /// <summary>
    /// Fills it with a picture as a material shows it. A shader with several passes, such as the blur across and down, is told which one.
    /// Without a window nothing happens.
    /// </summary>
    public void Paint(Texture from, Material material, int pass = 0)
    {
        material.Set(Shader.PassName, pass);
        Gpu.Painter?.Copy(from, this, material);
    }

    /// <summary>Fills it with a picture, or with its own, and blurs it. Each round reaches farther than the one before.</summary>
    /// <param name="from">The picture.</param>
    /// <param name="rounds">How often it is blurred.</param>
    /// <param name="material">Another one than the usual, of a shader that blurs across and down.</param>
    public void PaintBlurred(Texture from, int rounds = 1, Material? material = null)
    {
        var (blur, between) = (material ?? Blur, Borrow(Width, Height));
        for (var round = 1; round <= rounds; round++)
        {
            blur.Set("_TexelSize", new Vector4((float)round / Width, (float)round / Height, 0, 0));
            between.Paint(round == 1 ? from : this, blur, 0);
            Paint(between, blur, 1);
        }
        between.Return();
    }

    /// <summary>Gives the memory of the graphics device back; drawing into it again takes it anew.</summary>
    public override void Release()
    {
        target?.Dispose();
        target = null;
    }

    internal override Texture2D OnDevice(GraphicsDevice device) => TargetOn(device);

    private protected override long BytesOnDevice => target is null ? 0 : Width * Height * 4L;

    internal RenderTarget2D TargetOn(GraphicsDevice device)
    {
        if (target is not null) return target;
        NoteUpload();
        target = new(device, Width, Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
        // Its own finalizer waits for the main thread, which may be waiting for all finalizers.
        GC.SuppressFinalize(target);
        return target;
    }
}
