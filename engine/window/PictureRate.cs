using System.Diagnostics;

namespace VelvetEngine;

/// <summary>Counts the pictures and holds them to the wished number a second.</summary>
internal sealed class PictureRate
{
    /// <summary>A picture that comes this much of its time too early is shown all the same.</summary>
    private const double Tolerance = 0.25;

    private long lastPicture;

    public bool MayShow(long now)
    {
        if (Screen.MostPictures > 0 && Stopwatch.GetElapsedTime(lastPicture, now).TotalSeconds < (1 - Tolerance) / Screen.MostPictures) return false;
        (Screen.PictureTime, Screen.PicturesShown) = ((float)Stopwatch.GetElapsedTime(lastPicture, now).TotalSeconds, Screen.PicturesShown + 1);
        lastPicture = now;
        return true;
    }
}
