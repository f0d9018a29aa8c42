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

    /// <summary>The number of the window's latest picture, and of the latest that had to go without something.</summary>
    private static int picture, lacking;

    static Texture() => World.OnReset(Coming.Clear);

    /// <summary>
    /// Ends once a hidden scene was drawn with all that it shows. A curtain that opens earlier shows a picture that fetches the rest at once, and takes long.
    /// Nobody waits for a disk that hangs.
    /// </summary>
    public static Wait UntilAllAreThere()
    {
        var (begun, latest) = (picture, Clock.RealNow + (float)Patience.TotalSeconds);
        return Wait.Until(() => Gpu.Device is null || (picture > begun && lacking < picture) || Clock.RealNow > latest);
    }

    /// <summary>Hears how large the virtual screen is shown.</summary>
    internal static void BeginPicture(GraphicsDevice device, float scale)
    {
        SystemMemory.BeginPicture();
        picture++;
        (isWindowSmall, hiddenPixels) = (scale <= SmallWindow, 0);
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
        if (pending is { IsCompleted: false } || (hiddenPixels > 0 && hiddenPixels + Width * Height > MostHiddenPixels))
        {
            lacking = picture;
            return true;
        }
        hiddenPixels += Width * Height;
        return false;
    }
}
