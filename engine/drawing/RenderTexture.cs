using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>A texture that a camera draws into, with depth and an 8-bit stencil.</summary>
public sealed class RenderTexture(string name, int width, int height) : Texture(name, width, height)
{
    private RenderTarget2D? target;

    /// <summary>Gives the memory of the graphics device back; drawing into it again takes it anew.</summary>
    public void Release()
    {
        target?.Dispose();
        target = null;
    }

    internal override Texture2D OnDevice(GraphicsDevice device) => TargetOn(device);

    internal RenderTarget2D TargetOn(GraphicsDevice device) =>
        target ??= new(device, Width, Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
}
