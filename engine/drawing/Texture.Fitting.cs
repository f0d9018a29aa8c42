namespace VelvetEngine;

/// <summary>
/// In a window of half the virtual screen's size, the largest of a picture's sizes is never seen, and takes three quarters of its memory.
/// It stays away until the window grows.
/// </summary>
public partial class Texture
{
    /// <summary>Up to this share of the virtual screen, half of a picture's pixels across are enough.</summary>
    private const float SmallWindow = 0.55f;

    private protected static bool IsWindowSmall { get; private set; }

    /// <summary>It is never shown larger than it is stored.</summary>
    private bool isAsShown;

    /// <summary>The device has only its smaller sizes.</summary>
    private bool IsCoarse => isAsShown && onDevice is not null && onDevice.Width < Width;

    /// <summary>The finer pixels take the place of the coarse ones as soon as they are decoded.</summary>
    private void Refine()
    {
        pending ??= BeginDecoding(file!);
        if (!pending.IsCompleted) return;
        onDevice!.Dispose();
        onDevice = null;
    }
}
