using System.Diagnostics;

namespace VelvetEngine;

/// <summary>Counts the pictures of each second and holds them to the wished number.</summary>
internal sealed class PictureRate
{
    /// <summary>A picture that comes this much of its time too early is shown all the same.</summary>
    private const double Tolerance = 0.25;

    /// <summary>The most a second while the player looks at another window.</summary>
    private const int Beside = 12;

    private long lastPicture;
    private long secondStart;
    private int count;

    public bool MayShow(long now, bool isInFront)
    {
        var most = isInFront ? Screen.MostPictures : Beside;
        if (most > 0 && Stopwatch.GetElapsedTime(lastPicture, now).TotalSeconds < (1 - Tolerance) / most) return false;
        (Screen.PictureTime, Screen.PicturesShown) = ((float)Stopwatch.GetElapsedTime(lastPicture, now).TotalSeconds, Screen.PicturesShown + 1);
        lastPicture = now;
        if (Stopwatch.GetElapsedTime(secondStart, now).TotalSeconds >= 1) (Screen.PicturesASecond, count, secondStart) = (count, 0, now);
        count++;
        return true;
    }
}
