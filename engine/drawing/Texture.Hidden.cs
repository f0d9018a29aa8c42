namespace VelvetEngine;

/// <summary>Behind a curtain nobody misses a picture: there no drawing waits for one that is still being decoded, and each frame brings only a few to the device.</summary>
public partial class Texture
{
    /// <summary>What one frame brings behind a curtain: a large page, or many small ones.</summary>
    private const int MostHiddenPixels = 1 << 20;

    private static readonly Texture Nothing = FromPixels("nothing", 1, 1, [default]);
    private static int hiddenPixels;

    static Texture() => World.OnReset(static () => AreHidden = false);

    /// <summary>A closed curtain hides the scene. Whatever is still missing when it opens is drawn at once.</summary>
    public static bool AreHidden { get; set; }

    /// <summary>Tells whether the picture has to wait for a later frame.</summary>
    private bool MayWait()
    {
        if (!AreHidden) return false;
        if (pending is { IsCompleted: false } || hiddenPixels >= MostHiddenPixels) return true;
        hiddenPixels += Width * Height;
        return false;
    }
}
