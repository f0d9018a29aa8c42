using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>Draws the state of the world after its latest step, camera by camera.</summary>
internal sealed class Painter(GraphicsDevice device)
{
    private readonly DeviceBatch batch = new(device);

    /// <summary>The covers that masks of this view have drawn into.</summary>
    private readonly List<Cover> covers = [];

    /// <summary>Comes before each picture of the window: time to draw what it will show.</summary>
    public static event Action<Painter>? Preparing;

    /// <summary>Device calls of the window's latest picture.</summary>
    public int Calls => batch.Calls;

    /// <summary>Draws what lies around the portrait view and, in it, every camera without a target and what lies over all cameras.</summary>
    public void DrawWindow(int width, int height, Portrait portrait, Action<DrawBatch, Rect, Rect> drawAround)
    {
        batch.Calls = 0;
        var scale = (float)portrait.Height / Screen.Height;
        Texture.BeginPicture(device, scale);
        foreach (var camera in Camera.InOrder) if (camera.Target is not null) DrawInto(camera);
        Preparing?.Invoke(this);
        device.Clear(Microsoft.Xna.Framework.Color.Black);
        if (portrait.Width < width || portrait.Height < height)
        {
            batch.Begin(new View(new(width / 2f, height / 2f, -500), Quaternion.Identity, width / 2f, height / 2f), 1);
            drawAround(batch, new(0, 0, width, height), new(portrait.X, height - portrait.Y - portrait.Height, portrait.Width, portrait.Height));
            batch.Flush();
        }
        device.Viewport = new(portrait.X, portrait.Y, portrait.Width, portrait.Height);
        DrawScreen(scale);
        batch.Marks.Clear();
        device.Viewport = new(0, 0, width, height);
    }

    /// <summary>Draws what the portrait view shows into a texture, up to a renderer, which is the last.</summary>
    public void DrawScreen(RenderTexture target, Renderer last)
    {
        var before = Enter(target, Color.Black);
        DrawScreen((float)target.Height / Screen.Height, last);
        batch.Marks.Clear();
        Leave(before);
    }

    /// <summary>Lets a camera draw into its target.</summary>
    public void DrawInto(Camera camera)
    {
        if (camera.Target is not { } target) return;
        var before = Enter(target, camera.Background);
        DrawRenderers(camera, (float)target.Height / Screen.Height);
        batch.Marks.Clear();
        Leave(before);
    }

    /// <summary>Draws a picture over a whole texture.</summary>
    public void Copy(VelvetEngine.Texture from, RenderTexture to, Material material)
    {
        var before = Enter(to, default);
        Fill(from, material, Color.White);
        Leave(before);
    }

    /// <summary>Draws a picture where nobody sees it: the window is cleared before all that it shows.</summary>
    public void DrawUnseen(VelvetEngine.Texture picture, Material material, Material? mark, RenderTexture? target)
    {
        var before = target is null ? (device.GetRenderTargets(), device.Viewport) : Enter(target, default);
        if (mark is not null) Fill(VelvetEngine.Texture.White, mark, Color.White);
        Fill(picture, material, Color.White);
        batch.Marks.Clear();
        Leave(before);
    }

    /// <summary>
    /// Lets shapes be drawn into a cover instead of the picture, until the answer is disposed of. The cover begins closed,
    /// or open wherever the masks around it are.
    /// </summary>
    public Turned TurnTo(Cover cover, bool isOpen)
    {
        batch.Flush();
        if (cover.Texture is null) covers.Add(cover);
        cover.Texture ??= RenderTexture.Borrow(device.Viewport.Width, device.Viewport.Height);
        var before = Enter(cover.Texture, isOpen && cover.Around is null ? Color.White : default);
        if (isOpen && cover.Around?.Texture is { } around)
        {
            var (view, scale) = (batch.View, batch.PixelScale);
            Fill(around, Material.Sprite, Color.White);
            batch.Begin(view, scale);
        }
        return new(this, before);
    }

    private void ReturnCovers()
    {
        foreach (var cover in covers)
        {
            cover.Texture!.Return();
            cover.Texture = null;
        }
        covers.Clear();
    }

    private (RenderTargetBinding[] Targets, Viewport Area) Enter(RenderTexture target, Color background)
    {
        var before = (device.GetRenderTargets(), device.Viewport);
        device.SetRenderTarget(target.TargetOn(device));
        device.Clear(ToDevice(background));
        return before;
    }

    private void Leave((RenderTargetBinding[] Targets, Viewport Area) before)
    {
        device.SetRenderTargets(before.Targets);
        device.Viewport = before.Area;
    }

    private void DrawScreen(float scale, Renderer? last = null)
    {
        var cameras = Camera.InOrder;
        // A still shows all up to its end, the window only what is not hidden.
        for (var i = last is null ? FirstSeen(cameras) : 0; i < cameras.Count; i++) if (cameras[i].Target is null && Draw(cameras[i], scale, last)) return;
        Draw(Camera.Overlay, scale, last);
    }

    /// <summary>The place of the first camera that is seen: a full cover hides what all before it draw.</summary>
    private static int FirstSeen(Listing<Camera> cameras)
    {
        if (FullCover.Fills(Camera.Overlay)) return cameras.Count;
        var first = int.Max(cameras.Count - 1, 0);
        while (first > 0 && !FullCover.Fills(cameras[first])) first--;
        return first;
    }

    private bool Draw(Camera camera, float scale, Renderer? last)
    {
        if (camera.Background.A > 0) Fill(VelvetEngine.Texture.White, Material.Sprite, camera.Background);
        return DrawRenderers(camera, scale, last);
    }

    /// <summary>Draws what a camera sees, or only up to a renderer; tells whether it has come to that one.</summary>
    private bool DrawRenderers(Camera camera, float scale, Renderer? last = null)
    {
        var order = camera.Drawn;
        order.Fill(camera);
        batch.Begin(camera.View, scale);
        SpriteMask.Begin(camera);
        var hasEnded = false;
        for (var i = last is null ? order.FirstSeen : 0; i < order.Count && !hasEnded; i++)
        {
            order[i].DrawSafely(batch);
            hasEnded = ReferenceEquals(order[i], last);
        }
        batch.Flush();
        ReturnCovers();
        return hasEnded;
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

    /// <summary>Drawing goes into a cover until this is disposed of, which turns it back.</summary>
    public readonly ref struct Turned(Painter painter, (RenderTargetBinding[] Targets, Viewport Area) before)
    {
        private readonly (RenderTargetBinding[] Targets, Viewport Area) before = before;

        public void Dispose()
        {
            painter.batch.Flush();
            painter.Leave(before);
        }
    }

    private static Microsoft.Xna.Framework.Color ToDevice(Color color)
    {
        Color32 bytes = color;
        bytes = bytes.Premultiplied;
        return new(bytes.R, bytes.G, bytes.B, bytes.A);
    }
}
