/*
 * Keeps the rates of the last frameRange frames in a ring. OnFrame hands Add the picture time
 * whenever a new picture was shown; Add replaces the oldest rate, then works the figures out from
 * the whole ring.
 */
namespace Velvet.Developer;

/// <summary>Shows the average frame rate in two digits, without a new text for each frame.</summary>
public sealed class FpsTool : Component
{
    private static readonly string[] StringsFrom00To99 = [.. Enumerable.Range(0, 100).Select(static number => $"{number:00}")];

    private int[] fpsBuffer = [];
    private int fpsBufferIndex;
    private long seen;

    /// <summary>How many frames the average is taken of.</summary>
    public int frameRange { get; set; } = 60;
    public Label? disPlayLabel { get; set; }

    public int AverageFPS { get; private set; }
    public int HighestFPS { get; private set; }
    public int LowestFPS { get; private set; }

    /// <summary>A frame took so many seconds.</summary>
    public void Add(float seconds)
    {
        frameRange = Math.Max(1, frameRange);
        // A changed range drops the old rates. The new ring holds zeros, which count in the
        // average and the lowest until it is full.
        if (fpsBuffer.Length != frameRange) (fpsBuffer, fpsBufferIndex) = (new int[frameRange], 0);
        // The fraction is cut off: 0.03 seconds give 33.
        fpsBuffer[fpsBufferIndex] = seconds > 0 ? (int)(1 / seconds) : 0;
        fpsBufferIndex = (fpsBufferIndex + 1) % frameRange;
        var (sum, most, least) = (0, 0, int.MaxValue);
        foreach (var rate in fpsBuffer) (sum, most, least) = (sum + rate, Math.Max(most, rate), Math.Min(least, rate));
        (AverageFPS, HighestFPS, LowestFPS) = (sum / frameRange, most, least);
        // The table ends at 99, so an average of 144 reads as 99.
        if (disPlayLabel is not null) disPlayLabel.Text = StringsFrom00To99[Math.Clamp(AverageFPS, 0, 99)];
    }

    protected override void OnFrame()
    {
        if (seen == Screen.PicturesShown) return;
        seen = Screen.PicturesShown;
        Add(Screen.PictureTime);
    }
}
