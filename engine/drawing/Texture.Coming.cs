using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>
/// The way of pictures to the device. Each frame begins with one that is decoded and was not drawn yet, so that a new screen does not bring all of its own at once.
/// Behind a curtain, where nobody misses a picture, no drawing waits for the others.
/// </summary>
public partial class Texture
{
    /// <summary>What one frame brings behind a curtain: a large page, or many small ones.</summary>
    private const int MostHiddenPixels = 1 << 21;

    private static readonly Texture Nothing = FromPixels("nothing", 3, 3, new Color32[9], mipmaps: true);
    private static readonly Queue<WeakReference<Texture>> Coming = [];
    private static int hiddenPixels;

    static Texture() => World.OnReset(Coming.Clear);

    /// <summary>Hears how large the virtual screen is shown.</summary>
    internal static void BeginPicture(GraphicsDevice device, float scale)
    {
        SystemMemory.BeginPicture();
        (IsWindowSmall, hiddenPixels) = (scale <= SmallWindow, 0);
        for (var left = Coming.Count; left > 0; left--)
        {
            var next = Coming.Dequeue();
            if (!next.TryGetTarget(out var texture) || texture is { pending: null } or { onDevice: not null }) continue;
            if (texture.pending.IsCompleted)
            {
                texture.OnDevice(device);
                return;
            }
            Coming.Enqueue(next);
        }
    }

    /// <summary>Tells whether the picture has to wait for a later frame. Whatever is still missing when a curtain opens is drawn at once.</summary>
    private bool MayWait()
    {
        if (!Scenes.AreHidden) return false;
        if (pending is { IsCompleted: false } || (hiddenPixels > 0 && hiddenPixels + Width * Height > MostHiddenPixels)) return true;
        hiddenPixels += Width * Height;
        return false;
    }
}
