using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>Draws the state of the world after its latest step, camera by camera.</summary>
internal sealed class Painter(GraphicsDevice device)
{
    private readonly DeviceBatch batch = new(device);

    /// <summary>Draws the backdrop and, in the portrait view, every camera without a target and what lies over all cameras.</summary>
    public void DrawWindow(int width, int height, Portrait portrait)
    {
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

    public void DrawInto(Camera camera)
    {
        if (camera.Target is not { } target) return;
        var before = device.GetRenderTargets();
        var area = device.Viewport;
        device.SetRenderTarget(target.TargetOn(device));
        device.Clear(ClearOptions.Target | ClearOptions.DepthBuffer | ClearOptions.Stencil, ToDevice(camera.Background), 1, 0);
        DrawRenderers(camera, (float)target.Height / Screen.Height);
        device.SetRenderTargets(before);
        device.Viewport = area;
    }

    private void Draw(Camera camera, float scale)
    {
        if (camera.Background.A > 0) Fill(camera.Background);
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

    private void Fill(Color color)
    {
        batch.Begin(Camera.Overlay.View, 1);
        Color32 tint = color.WithA(color.A);
        tint = tint.Premultiplied;
        batch.Quad(VelvetEngine.Texture.White, Material.Sprite,
            new(Vector3.Zero, tint, Vector2.Zero),
            new((0, Screen.Height, 0), tint, Vector2.Zero),
            new((Screen.Width, Screen.Height, 0), tint, Vector2.Zero),
            new((Screen.Width, 0, 0), tint, Vector2.Zero));
        batch.Flush();
    }

    private static Microsoft.Xna.Framework.Color ToDevice(Color color)
    {
        Color32 bytes = color;
        bytes = bytes.Premultiplied;
        return new(bytes.R, bytes.G, bytes.B, bytes.A);
    }
}
