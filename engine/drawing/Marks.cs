using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>
/// The stencil of what is drawn into now. Each value that was written has a texture that tells how much of each pixel carries it,
/// so windows and holes are as smooth as the shapes that made them.
/// </summary>
internal sealed class Marks(GraphicsDevice device)
{
    private readonly List<(byte Value, RenderTexture Texture)> written = [];

    public int Count => written.Count;

    /// <summary>The texture of a value that was written; it is drawn into by each writer after that one.</summary>
    public (byte Value, RenderTexture Texture) this[int index] => written[index];

    /// <summary>Makes room for a value. 0 has none: it only takes the others away.</summary>
    public void Open(byte value)
    {
        if (value == 0 || Of(value) is not null) return;
        var texture = RenderTexture.Borrow(device.Viewport.Width, device.Viewport.Height);
        written.Add((value, texture));
        var (targets, area) = (device.GetRenderTargets(), device.Viewport);
        device.SetRenderTarget(texture.TargetOn(device));
        device.Clear(Microsoft.Xna.Framework.Color.Transparent);
        device.SetRenderTargets(targets);
        device.Viewport = area;
    }

    /// <summary>Whether a material shows anything, and through which texture.</summary>
    public bool Lets(Material material, out RenderTexture? through)
    {
        through = material.StencilTest is Compare.Equal or Compare.NotEqual ? Of(material.StencilRef) : null;
        return material.StencilTest switch
        {
            Compare.Never => false,
            Compare.Equal => through is not null,
            _ => true,
        };
    }

    public void Clear()
    {
        foreach (var (_, texture) in written) texture.Return();
        written.Clear();
    }

    private RenderTexture? Of(byte value)
    {
        foreach (var (known, texture) in written)
            if (known == value) return texture;
        return null;
    }
}
