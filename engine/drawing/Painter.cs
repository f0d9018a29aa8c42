using System;
using System.Collections.Generic;
using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>Draws the state of the world after its latest step, camera by camera.</summary>
internal sealed class Painter(GraphicsDevice device)
{
    private readonly DeviceBatch batch = new(device);
    private readonly List<Renderer> seen = [];

    public DeviceBatch Batch => batch;

    /// <summary>Draws every camera that has no target, then what lies over all cameras, into a part of the window.</summary>
    public void DrawScreen(Viewport area)
    {
        foreach (var camera in Camera.InOrder) if (camera.Target is not null) DrawInto(camera);
        device.Viewport = area;
        var scale = (float)area.Height / Screen.Height;
        foreach (var camera in Camera.InOrder) if (camera.Target is null) Draw(camera, scale);
        Draw(Camera.Overlay, scale);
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
        seen.Clear();
        foreach (var renderer in Renderers.All)
            if (renderer.IsOn && renderer.IsSeenBy(camera)) seen.Add(renderer);
        seen.Sort(static (a, b) => (a.SortingLayer, a.SortingOrder, -a.Transform.Position.Z, a.Id).CompareTo((b.SortingLayer, b.SortingOrder, -b.Transform.Position.Z, b.Id)));
        batch.Begin(camera.View, scale);
        foreach (var renderer in seen)
        {
            try
            {
                renderer.Draw(batch);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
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
