using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>Draws the state of the world after its latest step, camera by camera.</summary>
internal sealed class Painter(GraphicsDevice device)
{
    private readonly DeviceBatch batch = new(device);

    /// <summary>Device calls of the window's latest picture.</summary>
    public int Calls => batch.Calls;

    /// <summary>Draws the backdrop and, in the portrait view, every camera without a target and what lies over all cameras.</summary>
    public void DrawWindow(int width, int height, Portrait portrait)
    {
        batch.Calls = 0;
        foreach (var camera in Camera.InOrder) if (camera.Target is not null) DrawInto(camera);
        device.Clear(ClearOptions.Target | ClearOptions.DepthBuffer | ClearOptions.Stencil, Microsoft.Xna.Framework.Color.Black, 1, 0);
        if (portrait.Width < width || portrait.Height < height)
        {
            batch.Begin(new View(new(width / 2f, height / 2f, -500), Quaternion.Identity, width / 2f, height / 2f), 1);
            Backdrop.Draw(batch, width, height, portrait);
            batch.Flush();
        }
        device.Viewport = new(portrait.X, portrait.Y, portrait.Width, portrait.Height);
        var scale = (float)portrait.Height / Screen.Height;
        foreach (var camera in Camera.InOrder) if (camera.Target is null) Draw(camera, scale);
        Draw(Camera.Overlay, scale);
        device.Viewport = new(0, 0, width, height);
    }

    /// <summary>Lets a camera draw into its target.</summary>
    public void DrawInto(Camera camera)
    {
        if (camera.Target is not { } target) return;
        var before = Enter(target, camera.Background);
        DrawRenderers(camera, (float)target.Height / Screen.Height);
        Leave(before);
    }

    /// <summary>Draws a picture over a whole texture.</summary>
    public void Copy(VelvetEngine.Texture from, RenderTexture to, Material material)
    {
        var before = Enter(to, default);
        Fill(from, material, Color.White);
        Leave(before);
    }

    private (RenderTargetBinding[] Targets, Viewport Area) Enter(RenderTexture target, Color background)
    {
        var before = (device.GetRenderTargets(), device.Viewport);
        device.SetRenderTarget(target.TargetOn(device));
        device.Clear(ClearOptions.Target | ClearOptions.DepthBuffer | ClearOptions.Stencil, ToDevice(background), 1, 0);
        return before;
    }

    private void Leave((RenderTargetBinding[] Targets, Viewport Area) before)
    {
        device.SetRenderTargets(before.Targets);
        device.Viewport = before.Area;
    }

    private void Draw(Camera camera, float scale)
    {
        if (camera.Background.A > 0) Fill(VelvetEngine.Texture.White, Material.Sprite, camera.Background);
        DrawRenderers(camera, scale);
    }

    private void DrawRenderers(Camera camera, float scale)
    {
        var order = camera.Drawn;
        order.Fill(camera);
        batch.Begin(camera.View, scale);
        SpriteMask.Mark(batch, camera);
        for (var i = 0; i < order.Count; i++) order[i].DrawSafely(batch);
        SpriteMask.Erase(batch, camera);
        batch.Flush();
    }

    /// <summary>Covers the whole view.</summary>
    private void Fill(VelvetEngine.Texture texture, Material material, Color color)
    {
        var tint = ((Color32)color).Premultiplied;
        batch.Begin(Camera.Overlay.View, 1);
        batch.Quad(texture, material,
            new(Vector3.Zero, tint, new(0, 0)),
            new((0, Screen.Height, 0), tint, new(0, 1)),
            new((Screen.Width, Screen.Height, 0), tint, new(1, 1)),
            new((Screen.Width, 0, 0), tint, new(1, 0)));
        batch.Flush();
    }

    private static Microsoft.Xna.Framework.Color ToDevice(Color color)
    {
        Color32 bytes = color;
        bytes = bytes.Premultiplied;
        return new(bytes.R, bytes.G, bytes.B, bytes.A);
    }
}
